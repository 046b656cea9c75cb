/*
 * Rolls a grade by weights that depend on the level. Load copies the numbered columns of each row
 * into arrays; GetDropRateIdx and GetSummonRateIdx then let Pick add up one column over the rows
 * of a type, in table order, until the sum passes the roll. CeilingTest plays through skill
 * summons with the same rates and needs SkillCsvData.list loaded as well.
 */
namespace Orvantis.Game;

/// <summary>How often drops and summons give each grade, at ten levels.</summary>
public sealed class EquipmentRateCsvData
{
    public enum Type { equipmentSub, skill }

    const int ExpOfSummon = 30, LastLevel = 10, StreakFromLevel = 5;

    public static Dictionary<Type, List<EquipmentRateCsvData>> typeListDict = [];

    public Type type;

    /// <summary>Place of the result in its list.</summary>
    public int idx;
    /// <summary>
    /// Each column needs a field of its own, as CsvReader matches by name; Load makes the arrays
    /// from them.
    /// </summary>
    public float dropRate1, dropRate2, dropRate3, dropRate4, dropRate5, dropRate6, dropRate7, dropRate8, dropRate9, dropRate10;
    public float summonRate1, summonRate2, summonRate3, summonRate4, summonRate5, summonRate6, summonRate7, summonRate8, summonRate9, summonRate10;

    /// <summary>Percent by level, from the first on.</summary>
    public float[] dropRates = [], summonRates = [];

    [AtLoad]
    public static void StaticInit() => typeListDict = [];

    public static async Task<bool> Load()
    {
        (var success, typeListDict) = await CsvReader.ReadEnumListObjectAsync<Type, EquipmentRateCsvData>("type", "Tables/Orvantis - EquipmentRate");
        foreach (var row in typeListDict.Values.SelectMany(rows => rows))
        {
            row.dropRates = [row.dropRate1, row.dropRate2, row.dropRate3, row.dropRate4, row.dropRate5, row.dropRate6, row.dropRate7, row.dropRate8,
                row.dropRate9, row.dropRate10];
            row.summonRates = [row.summonRate1, row.summonRate2, row.summonRate3, row.summonRate4, row.summonRate5, row.summonRate6, row.summonRate7,
                row.summonRate8, row.summonRate9, row.summonRate10];
        }
        return success;
    }

    /// <summary>
    /// The index counts from 0: level 1 reads entry 0, level 10 reads entry 9, and anything beyond
    /// throws.
    /// </summary>
    public static int GetDropRateIdx(Type type, int dropIdx) => Pick(type, row => row.dropRates[dropIdx]);
    public static int GetSummonRateIdx(Type type, int summonIdx) => Pick(type, row => row.summonRates[summonIdx]);

    /// <summary>The first grade when the weights don't reach the roll.</summary>
    static int Pick(Type type, Func<EquipmentRateCsvData, float> weight)
    {
        // With weights 50, 30 and 20 a roll of 65 passes the first sum, 50, and stops at the
        // second, 80. A type without rows throws at the lookup.
        var roll = Chance.Range(0f, 100f);
        var sum = 0f;
        foreach (var row in typeListDict[type])
        {
            sum += weight(row);
            // Strictly less, so a row of weight 0 can't be picked.
            if (roll < sum)
                return row.idx;
        }
        return 0;
    }

    /// <summary>Walks ten players up to a summon level, for a look with the debugger.</summary>
    public static void CeilingTest(int targetLevel)
    {
        var firstMythic = SkillCsvData.list.FindIndex(static skill => skill.rank == Rank.mythic);
        for (var run = 0; run < 10; run++)
            for (int level = 1, exp = 0, streak = 0; level < targetLevel;)
            {
                // Level 1 gets 34 draws a round, level 10 and above 43.
                for (var draws = Math.Min(LastLevel, level) + 33; draws > 0; draws--)
                {
                    // At a streak of 2999 the rates are left aside and the draw starts from
                    // firstMythic, which presumes that the mythics end the list.
                    var idx = streak + 1 < GameConst.MaxCeilingCount ? GetSummonRateIdx(Type.skill, Math.Min(LastLevel, level) - 1)
                        : Chance.Range(firstMythic, SkillCsvData.list.Count);
                    streak = SkillCsvData.list[idx].rank == Rank.mythic ? 0 : level > StreakFromLevel ? streak + 1 : streak;
                }

                exp += ExpOfSummon;
                // Level 1 needs 100: four rounds bring 120, and 20 carry over. The subtraction
                // uses the level before it rises.
                if (exp >= Math.Min(LastLevel, level) * 100)
                    exp -= Math.Min(LastLevel, level++) * 100;
            }
    }
}
