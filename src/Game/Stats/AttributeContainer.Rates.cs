/*
 * Reads the stat sheet for fights and screens, without writing a layer. GetRate turns the value
 * stored by the last fold, buffs included, into a rate, while the power methods work from
 * GetStatBaseValue, which leaves buffs out. PartsOfPower gathers grade, defence and offence,
 * taking the share of the skills from SkillPower, and GetPower and GetPowerOfBlows just combine
 * these parts.
 */
namespace Orvantis.Game;

// What fights and screens make of the stats.
public partial class AttributeContainer
{
    public double GetRate(AttributeType attributeType)
    {
        // Before characterInfo is set, every type gives 0, even the factors that otherwise rest at
        // 1.
        if (info is null)
            return 0;

        var value = GetStatValue(attributeType);
        // The value / (value + 50) curve nears 1 without reaching it: 50 points give 0.5, 150 give
        // 0.75.
        return attributeType switch
        {
            AttributeType.criticalRatePoint or AttributeType.healBonus => value * 0.01,
            AttributeType.criticalValue => GameConst.BaseCriticalValue + value * 0.01,
            AttributeType.hitRatePoint or AttributeType.penetration or AttributeType.dodgeRatePoint => value / (value + 50),
            AttributeType.reflection or AttributeType.drainLife => Math.Min(1, value * 0.01),
            AttributeType.criticalResist => value * 0.005,
            AttributeType.criticalValueReduce => value * 0.1,
            _ => value,
        };
    }

    /// <summary>0 when it is not owned.</summary>
    public int GetSkillLevel(string uniqueId) => skillLevels.GetValueOrDefault(uniqueId);

    // The first level is in the row already.
    int Levels(SkillCsvData row) => Math.Max(0, GetSkillLevel(row.uniqueIdStr) - 1);

    /// <summary>
    /// Level 3 counts two steps: value 10 and addValue 2 give 14, times mulValue. An unowned skill
    /// gives the same as level 1.
    /// </summary>
    public double GetSkillValue1(SkillCsvData csvData, double mulValue) => (csvData.value + csvData.addValue * Levels(csvData)) * mulValue;
    public double GetSkillValue2(SkillCsvData csvData, double mulValue) => (csvData.value2 + csvData.addValue2 * Levels(csvData)) * mulValue;
    public float GetSkillDuration(SkillCsvData csvData) => csvData.durationTime + csvData.addDurationTime * Levels(csvData);

    /// <summary>Levels halve a cooldown at most.</summary>
    public float GetSkillCoolTime(SkillCsvData csvData) =>
        (float)csvData.coolTime * (csvData.mulCoolTime == 0 ? 1 : MathF.Max(0.5f, MathF.Pow(csvData.mulCoolTime, Levels(csvData))));

    public bool IsLearnedSkill(Weapon skill) => true;
    public bool IsLearnedSkill(Skill skill) => true;

    /// <summary>Combat power: the one number that screens show and stages ask for.</summary>
    public virtual double GetPower()
    {
        var (grade, defence, offence) = PartsOfPower();
        // The cap lies just under the largest double, so an overflow to infinity still yields a
        // finite number.
        return Math.Min(1e308, grade * (defence + offence));
    }

    /// <summary>What of it lies in his blows: the rest brings down nobody.</summary>
    internal double GetPowerOfBlows()
    {
        var (grade, _, offence) = PartsOfPower();
        return grade * offence;
    }

    (double Grade, double Defence, double Offence) PartsOfPower()
    {
        var defence = (GetStatBaseValue(AttributeType.armor) * 1.66666 + GetStatBaseValue(AttributeType.life) * 0.1 + GetStatBaseValue(AttributeType.regenLife))
            * (1 + GetStatBaseValue(AttributeType.criticalResist) * 0.01);
        var strength = GetStatBaseValue(AttributeType.attack);
        // Weighted before the percent bonuses; for offence only attack is tripled, not ep or
        // regenEp.
        if (isMonster)
        {
            defence *= 1.5;
            strength *= 3;
        }
        // Ten points of criticalValue weigh as much as one of criticalRatePoint: 20 and 50 give
        // (20 + 5) * 0.01, a factor of 1.25.
        var offence = (strength + GetStatBaseValue(AttributeType.ep) + GetStatBaseValue(AttributeType.regenEp))
            * (1 + (GetStatBaseValue(AttributeType.criticalRatePoint) + GetStatBaseValue(AttributeType.criticalValue) * 0.1) * 0.01);

        var (defenceLevels, offenceLevels, gradePoint) = SkillPower();
        // A best grade point of 11 gives 1 + 10 * 0.11 = 2.1. The floor of 1 matters when no slot
        // held a usable skill and best stayed 0, which would give 0.89.
        var grade = isMonster ? 1 : Math.Max(1, 1 + (gradePoint - 1) * 0.11);
        return (grade, defence * (1 + defenceLevels * 0.01), offence * (1 + offenceLevels * 0.01));
    }

    (double Defence, double Offence, double GradePoint) SkillPower()
    {
        double defence = 0, offence = 0, best = 0;
        if (characterHandleWeapon == null || skillLevels.Count == 0)
            return (0, 0, 1);

        foreach (var skill in characterHandleWeapon!.Skills)
        {
            if (skill == null || skill!.skillCsvData is not { } row)
                continue;

            var skillLevel = GetSkillLevel(row.uniqueIdStr);
            best = Math.Max(best, row.GetSkillGradePoint(skillLevel));
            // Types outside these branches add no levels, but have already counted towards best.
            if (row.type == SkillCsvData.Type.survive)
                defence += skillLevel;
            else if (row.type is SkillCsvData.Type.basic or SkillCsvData.Type.aoe)
                offence += skillLevel;
            else if (row.type == SkillCsvData.Type.buff)
                (defence, offence) = (defence + skillLevel * 0.5, offence + skillLevel * 0.5);
        }
        return (defence, offence, best);
    }
}
