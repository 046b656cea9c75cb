/*
 * Puts a value on the target's stat sheet when the effect starts and takes the same value off when
 * it ends. StartDuration and EndDuration call StartEffects and EndEffects, and SetDuplicateCount
 * uses the pair to swap one stack size for another. CalcValue turns value or values, the stack
 * count, a skill row or a read stat into applyedValue, which stays stored because both sides must
 * use the same number.
 */
namespace Orvantis.Game;

public enum AttiributeValueType { Value, Stat, UpgradeValue1, UpgradeValue2, SkillRank }
public enum StatTargetType { Creator, Target, CreatorAndTeamMostAverage, TeamAverage }

/// <summary>Changes one stat for as long as it lasts.</summary>
public partial class SkillEffectAttribute : SkillEffectDuration
{
    public ValueType valueType;
    public AttributeType attributeType;
    public float value;
    /// <summary>
    /// Only counts with UpgradeValue1 and UpgradeValue2.
    /// </summary>
    public double skillMulValue = 1;

    /// <summary>Values by rank, in place of the one value.</summary>
    public float[] values = [];
    public AttiributeValueType attributeValueType;
    public StatTargetType statTargetType;
    public AttributeType valueStat;

    /// <summary>What stands on the sheet, to be taken back.</summary>
    public double applyedValue;
    public Color textColor = new(0.2f, 0.7f, 1, 1);

    bool IsFactor => valueType is ValueType.Multiply1Fix or ValueType.Multiply1Buff or ValueType.Multiply1Level;

    public override bool StartDuration()
    {
        if (!base.StartDuration())
            return false;

        StartEffects();
        return true;
    }

    public override void EndDuration()
    {
        // Only a value that is still on the sheet may come off; otherwise an effect that never
        // started would change the stat.
        if (isStarted && !isFinished)
            EndEffects();
        base.EndDuration();
    }

    public override void SetDuplicateCount(int count)
    {
        if (count == duplicateCount)
            return;

        // The old value must come off before the count changes. Adding 0.1 per stack, going from 2
        // to 3 takes off 0.2 and puts on 0.3.
        var isOnSheet = isStarted && !isFinished;
        if (isOnSheet)
            EndEffects();
        duplicateCount = count;
        if (isOnSheet)
            StartEffects();
    }

    public void StartEffects()
    {
        applyedSkillLevel = SkillRow is { } row && creatorAttr != null ? creatorAttr.GetSkillLevel(row.uniqueIdStr) : 1;
        applyedValue = CalcValue();
        if (targetAttr == null)
            return;

        if (IsFactor)
            targetAttr.MultiplyStatValue(valueType, attributeType, applyedValue);
        else
            targetAttr.AddStatValue(valueType, attributeType, applyedValue);
        SetTextValue();
    }

    public void EndEffects()
    {
        if (targetAttr == null)
            return;

        // Not calculated anew: 10% of an attack of 1000 put on 100, and 100 comes off even if the
        // attack is 1500 by now.
        if (IsFactor)
            targetAttr.DivideStatValue(valueType, attributeType, applyedValue);
        else
            targetAttr.SubtractStatValue(valueType, attributeType, applyedValue);
    }

    double CalcValue()
    {
        // A rank beyond the list takes its last value; with three values, rank 5 reads the one at
        // 2.
        double single = values.Length == 0 ? value : values[Math.Clamp(skillUseInfo.rank, 0, values.Length - 1)];
        // Three stacks of 0.1 add up to 0.3, while otherwise three of 1.1 multiply to 1.331.
        var stacked = duplicateType == DuplicateType.Add ? single * duplicateCount : Math.Pow(single, duplicateCount);
        // Values from the skill row ignore value and stacks; without a row or creator they fall
        // back to the stacked value.
        return attributeValueType switch
        {
            AttiributeValueType.Stat => stacked * ReadStat(),
            AttiributeValueType.UpgradeValue1 when SkillRow is { } row && creatorAttr != null => creatorAttr.GetSkillValue1(row, skillMulValue),
            AttiributeValueType.UpgradeValue2 when SkillRow is { } row && creatorAttr != null => creatorAttr.GetSkillValue2(row, skillMulValue),
            AttiributeValueType.SkillRank => stacked * skillUseInfo.rank,
            _ => stacked,
        };
    }

    double ReadStat() => statTargetType switch
    {
        StatTargetType.Target => GetStatValue(valueStat, targetAttr),
        StatTargetType.CreatorAndTeamMostAverage => (GetStatValue(valueStat, creatorAttr) + GetCurrentTeamMostValue(valueStat)) / 2,
        StatTargetType.TeamAverage => GetCurrentTeamAverageValue(valueStat),
        _ => GetStatValue(valueStat, creatorAttr),
    };

    /// <summary>
    /// Max and Average would throw on an empty sequence; TeamValues yields at least one.
    /// </summary>
    public double GetCurrentTeamMostValue(AttributeType attributeType) => TeamValues(attributeType).Max();
    public double GetCurrentTeamAverageValue(AttributeType attributeType) => TeamValues(attributeType).Average();

    /// <summary>Where no stage has a line-up, the creator himself is the team.</summary>
    IEnumerable<double> TeamValues(AttributeType attributeType) =>
        (creatorAttr != null && StageSystem.instance?.GetTeam(creatorAttr) is [_, ..] team ? team : [creatorAttr!])
            .Select(member => GetStatValue(attributeType, member));

    public static double GetStatValue(AttributeType attributeType, AttributeContainer? attr) => attr == null ? 0 : attr.GetStatValue(attributeType);

    public void SetTextValue()
    {
        if (isFixedTextMeshStr || textMeshStr == "" || !BattleFx.IsTextShown || target == null)
            return;

        var culture = LocalizeManager.instance?.localCultureInfo;
        // An addition of 0.25 reads +25%.
        var text = IsFactor
            ? $"{textMeshStr.LC()} x{applyedValue.ToString("N0", culture)}"
            : $"{textMeshStr.LC()} +{(applyedValue * 100).ToString("N0", culture)}%";
        textMesh = TextMeshValue.Spawn(TextMeshValue.Type.Normal, target, text, textColor);
    }
}
