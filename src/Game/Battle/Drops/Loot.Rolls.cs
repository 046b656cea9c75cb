/*
 * Rolls the drops for a number of kills and returns them as one merged reward list. GetLoots works
 * out the bonus factors once, then rolls equipment, materials, gems or moon tickets, and keys for
 * each kill. The helpers add their finds through Count to the shared list found, which is sorted
 * into lootList at the end. Both lists are static and reused, so a caller must be done with one
 * result, or have copied it, before asking for the next.
 */
namespace Orvantis.Game;

// The dice behind every drop, watched or not.
public sealed partial class Loot
{
    const int LastGrade = 31;
    const float MostBoxFactor = 16, GradeStep = 5;
    const float RareChance = 0.25f, GemChance = 10, KeyChance = 0.0005f, FieldGemChance = 0.05f, BattleGemChance = 0.5f;

    /// <summary>Percent, by the rank of what would fall.</summary>
    static readonly float[] boxChances = [2, 1, 0.55f, 0.2f, 0.1f, 0.05f];

    /// <summary>Of the latest roll; the next one refills it.</summary>
    static readonly List<QELReward> lootList = [];
    static readonly List<(EquipmentCsvData Row, int Count)> found = [];

    [AtLoad]
    static void StaticInit()
    {
        lootList.Clear();
        found.Clear();
    }

    /// <summary>Drops of that many kills on a stage; the next call refills the list.</summary>
    /// <param name="rmobData">Null lets the stage's monsters take turns.</param>
    /// <param name="useDropModRate">For kills that the player watches: they pay the stage's factor, and hot hours count.</param>
    public static List<QELReward> GetLoots(ChapterCsvData chapterData, CharacterCsvData? rmobData, int lootCount, bool useDropModRate)
    {
        lootList.Clear();
        found.Clear();
        var (gems, moonTickets) = (0, 0);
        var equipmentFactor = Factor(chapterData, AttributeType.equipmentDropUp, "Equipment", useDropModRate);
        var materialFactor = Factor(chapterData, AttributeType.materialDropUp, "Material", useDropModRate);
        var isMoonTime = User.instance.IsServerEvent(ServerEvent.Type.changeEvent2);
        for (var i = 0; i < lootCount; i++)
        {
            if (chapterData.equipmentRates.Count > 0)
                RollEquipment(chapterData, equipmentFactor, useDropModRate);
            // The monster is drawn anew for each kill when none is given. One without
            // mobMaterialData yields no nanos either.
            if ((rmobData ?? MonsterOf(chapterData)) is { mobMaterialData: not null } monster)
                RollMaterials(chapterData, monster, materialFactor, useDropModRate);

            // A kill rolls for gems or for moon tickets, not both: tickets get their turn only
            // when the 10 percent gem roll fails. The inner roll makes one try, so either adds 0
            // or 2.
            if (Chance.Range(0f, 100) < GemChance)
                gems += 2 * GetRewardEventCoinOrDia(chapterData, 1, useDropModRate);
            else if (isMoonTime)
                moonTickets += 2 * GetRewardEventCoinOrDia(chapterData, 1, useDropModRate);
            if (chapterData.IsChapterField() && Chance.Range(0f, 1) < KeyChance * (useDropModRate ? chapterData.dropModRate : 1))
                Count(Material(GameConst.SatelliteKeyIdx), 1);
        }

        // In chapters from Modes.First up, gems and tickets are rolled but left out of the list.
        if (moonTickets > 0 && chapterData.chapter < Modes.First)
            lootList.Add(new(QELReward.Type.moonTicket, moonTickets));
        if (gems > 0 && chapterData.chapter < Modes.First)
            lootList.Add(new(QELReward.Type.dia, gems));
        foreach (var (row, count) in found.OrderByDescending(static find => find.Row.type).ThenByDescending(static find => find.Row.rank))
            lootList.Add(new(QELReward.Type.equipment, count, row.uniqueId));
        return lootList;
    }

    public static int GetRewardEventCoinOrDia(ChapterCsvData chapterCsvData, int count, bool useDropModRate)
    {
        // The stage's factor raises only the field chance: at a factor of 4 it is 0.05 * 4 = 0.2.
        // From 1 upwards each try hits.
        var chance = chapterCsvData.chapter >= Modes.First ? BattleGemChance : FieldGemChance * (useDropModRate ? chapterCsvData.dropModRate : 1);
        var hits = 0;
        for (var i = 0; i < count; i++)
            if (Chance.Range(0f, 1) < chance)
                hits++;
        return hits;
    }

    /// <summary>One of that grade, for any slot but the last.</summary>
    public static EquipmentCsvData GetChapterDropEquipmentData(int dropIdx) =>
        EquipmentCsvData.typeListDict[(EquipmentCsvData.Type)Chance.Range((int)EquipmentCsvData.Type.equipmentSub1,
            (int)EquipmentCsvData.Type.equipmentSub7)][dropIdx];

    static double Factor(ChapterCsvData chapter, AttributeType bonus, string hotTime, bool useDropModRate)
    {
        // The stat is in percent, so 50 gives 1.5; without a first entry in attrList the factor
        // starts at 1. This bonus counts for unwatched kills too.
        var factor = 1 + 0.01 * (User.instance.attrList is [{ } hero, ..] ? hero.GetStatValue(bonus) : 0);
        return useDropModRate ? factor * chapter.dropModRate * LevelManager.GetHotTimeRewardMultiply(hotTime) : factor;
    }

    static void RollEquipment(ChapterCsvData chapter, double factor, bool useDropModRate)
    {
        // The second slot is taken when the first rate lies below a random number up to 0.05. A
        // first rate of 0.02 gives way in about 60 percent of rolls, one of 0.05 or more never
        // does. The caller has checked for a rate, but equipmentDropIdxs must have an entry as
        // well.
        var slot = chapter.equipmentRates.Count >= 2 && chapter.equipmentDropIdxs.Count >= 2 && chapter.equipmentRates[0] < Chance.Range(0f, 0.05f) ? 1 : 0;
        var grade = Math.Min(chapter.equipmentDropIdxs[slot], LastGrade);
        var rate = chapter.equipmentRates[slot];
        var rank = (int)EquipmentCsvData.typeListDict[EquipmentCsvData.Type.equipmentSub1][grade].rank;

        var expected = factor * rate;
        // The rank indexes boxChances, so it must be 0 to 5; a new rank needs a new entry there.
        if (Chance.Range(0f, 100) < boxChances[rank])
        {
            var boxRate = Math.Min(MostBoxFactor, factor) * rate;
            if (Chance.Range(0f, 1) < boxRate)
                Count(EquipmentCsvData.typeListDict[EquipmentCsvData.Type.treasureBox][grade], 1);
            // A box takes the place of one expected piece. With factor 20 and rate 0.1, boxRate is
            // 16 * 0.1 = 1.6: the box is certain and 0.6 pieces remain instead of 2. Below 1
            // nothing remains, even if the box roll fails.
            expected = Math.Max(0, boxRate - 1);
        }

        // Many small finds become few good ones.
        var limit = useDropModRate && chapter.dropModRate > 19 ? GradeStep : 0.5;
        // Each step up in grade divides the expected count by 5. With a limit of 5, 30 becomes 6
        // and then 1.2, two grades higher; with a limit of 0.5, 3 becomes 0.6 and then 0.12. The
        // cap comes after the loop, so steps beyond the last grade still shrink the count.
        for (; expected >= limit; expected /= GradeStep)
            grade++;
        grade = Math.Min(grade, LastGrade);
        for (var pieces = Round(expected); pieces > 0; pieces--)
            Count(GetChapterDropEquipmentData(grade), 1);
    }

    /// <summary>
    /// A coin toss decides for each kill; without a second id it is the first monster.
    /// </summary>
    static CharacterCsvData MonsterOf(ChapterCsvData chapter) =>
        CharacterCsvData.dict[string.IsNullOrEmpty(chapter.mobId2) || Chance.Range(0, 2) == 0 ? chapter.mobId1 : chapter.mobId2];

    static void RollMaterials(ChapterCsvData chapter, CharacterCsvData monster, double factor, bool useDropModRate)
    {
        // Level 2 is the least for nanos, which keeps the exponent in RollNano from going below 0.
        var hasNanos = chapter.mobLevel >= 2 && monster.rewardNanos is { Count: > 0 };
        // A watched kill in a boss field rolls both kinds; elsewhere a coin toss picks one, and
        // without nanos it is material.
        if (useDropModRate && chapter.IsChapterBossField())
        {
            RollMaterial();
            if (hasNanos)
                RollNano();
        }
        else if (hasNanos && Chance.Range(0, 2) == 0)
            RollNano();
        else
            RollMaterial();

        void RollMaterial()
        {
            var amount = Round(Between(factor * chapter.mobMaterialRateMin, factor * chapter.mobMaterialRateMax));
            // The amount is rolled first and stays the same when the journal replaces the
            // monster's own material, in a quarter of the cases.
            Count(Chance.Range(0f, 1) < RareChance ? Material(GameConst.JournalIdx) : monster.mobMaterialData!, amount);
        }

        void RollNano()
        {
            var row = monster.rewardNanos![Chance.Range(0, monster.rewardNanos.Count)];
            if (Chance.Range(0f, 1) < RareChance)
                row = Material(GameConst.NanoAIdx);
            // The upper bound grows by half a percent per level: 1 at level 2, about 1.65 at level
            // 102, before the rate and factor. The draw starts at 0, so the average is half of it.
            Count(row, Round(Between(0, Math.Pow(1.005, chapter.mobLevel - 2) * GameConst.NanoDropRate * factor)));
        }
    }

    static EquipmentCsvData Material(int idx) => EquipmentCsvData.typeDictDict[EquipmentCsvData.Type.material][idx];
    static double Between(double least, double most) => least + (most - least) * Chance.Range(0f, 1);

    /// <summary>The fraction is the chance of one more.</summary>
    static int Round(double amount) => (int)amount + (Chance.Range(0f, 1) < amount - Math.Truncate(amount) ? 1 : 0);

    static void Count(EquipmentCsvData row, int amount)
    {
        if (amount < 1)
            return;

        // Finds merge only if they are the same row object, so rows must come from the shared
        // tables, not from copies.
        var place = found.FindIndex(find => ReferenceEquals(find.Row, row));
        if (place < 0)
            found.Add((row, amount));
        else
            found[place] = (row, found[place].Count + amount);
    }
}
