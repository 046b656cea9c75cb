/*
 * Reads the stage table and turns its rows into linked stages. Load refills the three static
 * lookups and runs Link on the rows in table order, which resolves monsters, rewards, portals and
 * possible drops. It waits for the monsters first, because Link looks them up and DropIds reads
 * their rewardNanos. Equipment and quests get their texts last, once the stages they name are in
 * place.
 */
namespace Orvantis.Game;

public sealed partial class ChapterCsvData
{
    /// <summary>Below it the table's own power stands.</summary>
    const int FirstLevelWithPower = 12;

    [AtLoad]
    public static void StaticInit() => (dict, chapterNumDict, dictList) = ([], [], []);

    public static async Task<bool> Load()
    {
        // Emptied before refilling, since Add below throws on a chapterNum that an earlier load
        // left behind.
        chapterNumDict.Clear();
        dictList.Clear();
        (var success, dict) = await CsvReader.ReadObjectAsync<ChapterCsvData>("uniqueId", "Tables/Orvantis - Chapter");
        if (!success)
            return false;

        // Waits only if LoadMonsters has been called by now; otherwise this is already complete
        // and MonsterOf would not find its ids.
        await CharacterCsvData.MonstersAreThere;
        ChapterCsvData? before = null;
        foreach (var stage in dict.Values)
        {
            stage.Link(before);
            before = stage;
            dictList.GetOrAddDefault(stage.chapter, static () => []).Add(stage);
            chapterNumDict.Add(stage.chapterNum, stage);
        }

        // These texts name places that are known only now.
        await FramePace.Turn();
        foreach (var item in EquipmentCsvData.dict.Values)
            item.NameWhereItIsFound();
        await FramePace.Turn();
        foreach (var quest in QuestCsvData.dict.Values)
            quest.NameWhatItAsksFor();
        return true;
    }

    /// <summary>
    /// The argument is the row above, of whatever kind. Only a field stage ties itself to it, in
    /// both directions, so the order of the table sets the chain.
    /// </summary>
    void Link(ChapterCsvData? before)
    {
        name = name.LC();
        if (IsChapterField())
        {
            name = string.Format(name, chapter, num);
            prevData = before;
            before?.nextData = this;
        }

        monsterData1 = MonsterOf(mobId1);
        monsterData2 = MonsterOf(mobId2);
        if (IsChapterField() && mobLevel >= FirstLevelWithPower)
            (needPower, recommendPower) = PowerFor(monsterData1!, monsterData2, mobLevel);

        rewards = string.IsNullOrEmpty(rewardSkillId) || rewardSkillCount <= 0 ? [] : [new(QELReward.Type.skill, rewardSkillCount, rewardSkillId)];
        foreach (var (type, amount, id) in new[] { (rewardType1, rewardAmount1, rewardId1), (rewardType2, rewardAmount2, rewardId2),
            (rewardType3, rewardAmount3, rewardId3) })
            if (type != QELReward.Type.none)
                rewards.Add(new(type, amount, id));

        teleportDatas = [new(teleportId1, teleportNum1), new(teleportId2, teleportNum2), new(teleportId3, teleportNum3), new(teleportId4, teleportNum4)];
        dropDataLists = IsChapterField() ? [.. DropIds().Select(id => new QELReward(QELReward.Type.equipment, 0, id))] : [];

        (equipmentDropIdxs, equipmentRates) = ([], []);
        // Both lists grow together, so one index gives a grade and its rate; a rate of 0 leaves
        // the grade out.
        foreach (var (idx, rate) in new[] { (equipmentIdx1, equipmentRate1), (equipmentIdx2, equipmentRate2) })
            if (rate > 0)
            {
                equipmentDropIdxs.Add(idx);
                equipmentRates.Add(rate);
            }
    }

    static CharacterCsvData? MonsterOf(string id) => string.IsNullOrEmpty(id) ? null : CharacterCsvData.dict[id];

    /// <summary>A monster's material bears its id; nano parts fall from the second level on.</summary>
    IEnumerable<string> DropIds()
    {
        CharacterCsvData[] monsters = monsterData2 is null ? [monsterData1!] : [monsterData1!, monsterData2];
        var nanos = mobLevel > 1 ? monsters.SelectMany(monster => monster.rewardNanos!) : [];
        return monsters.Select(monster => monster.uniqueId).Concat(nanos.Select(nano => nano.uniqueId)).Distinct();
    }

    /// <summary>The stronger of both monsters sets what the stage asks for, and what it advises.</summary>
    public static (double need, double recommend) PowerFor(CharacterCsvData first, CharacterCsvData? second, int level)
    {
        // A first monster of rank rare or higher counts with a twentieth of its life; the second
        // always counts with all of it.
        var power = Math.Max(PowerOf(first, level, first.rank >= Rank.rare ? first.life / 20 : first.life),
            second is null ? 0 : PowerOf(second, level, second.life));
        return (ThreeDigits(Math.Floor(0.15 * power), 0), ThreeDigits(Math.Floor(2 * power), 0.5));
    }

    internal static double PowerOf(CharacterCsvData monster, int level, double life)
    {
        var growth = Math.Pow(GameConst.LevelIncreaseRate, level - 1);
        // Whole division before the conversion: level 99 adds 0, level 250 adds 2.
        double hundreds = level / 100;
        var offence = growth * monster.attack * 3 * (1 + (monster.criticalRatePoint + hundreds + (monster.criticalValue + hundreds) * 0.1) * 0.01);
        var defence = (growth * monster.armor * 1.66666 + growth * life * 0.1) * (1 + (monster.criticalResist + hundreds) * 0.01) * 1.5;
        return offence + defence;
    }

    /// <summary>
    /// Keeps three leading digits; add picks cutting (0) or rounding (0.5). Power 123456 needs
    /// 18518, where step is 100, so 18500; it recommends 246912, where step is 1000, so 247000.
    /// </summary>
    static double ThreeDigits(double number, double add)
    {
        // Small numbers pass unchanged, which also keeps 0 away from the logarithm.
        if (number <= 4)
            return number;
        var step = Math.Pow(10, Math.Floor(Math.Log10(number) + 1) - 3);
        return step * Math.Floor(number / step + add);
    }
}
