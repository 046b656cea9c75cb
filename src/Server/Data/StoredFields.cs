namespace Orvantis.Server;

public enum FieldKind
{
    Int, Number, Text, Date,

    /// <summary>Always saved whole; empty until then.</summary>
    WholeList, WholeMap,

    /// <summary>A list that is not there until the first save.</summary>
    Json,

    /// <summary>Maps with a row for each entry: JSON, whole numbers, or moments.</summary>
    JsonMap, IntMap, DateMap,

    /// <summary>Upgrades: saved as a number, read as {"level": number}.</summary>
    LevelMap,
}

/// <param name="Saved">The player's own play: a save may write it.</param>
public sealed record RecordField(string Name, FieldKind Kind, bool Saved);

/// <summary>Every field of a player's record that is stored, and who may change it.</summary>
public static class StoredFields
{
    static readonly string[] Slots = ["1", "2", "3", "4", "5", "6", "7"];
    static readonly string[] SummonKinds = ["Sub1", "Sub2", "Sub3", "Sub4", "Sub5", "Sub6", "Sub7", "Skill", "Drone", "Amplifier"];
    static readonly string[] BoxKinds = ["Equipment", "Skill", "Drone", "Amplifier"];

    /// <summary>Maps whose entries are saved one by one, by the first part of the saved key.</summary>
    static readonly Dictionary<string, string> EntryKeys = new()
    {
        ["quest"] = "myQuests",
        ["upgrade"] = "myUpgrades",
        ["materials"] = "materials",
        ["treasureBoxes"] = "treasureBoxes",
        ["equipmentSubs1"] = "equipmentSubs1",
        ["equipmentSubs2"] = "equipmentSubs2",
        ["equipmentSubs3"] = "equipmentSubs3",
        ["equipmentSubs4"] = "equipmentSubs4",
        ["equipmentSubs5"] = "equipmentSubs5",
        ["equipmentSubs6"] = "equipmentSubs6",
        ["equipmentSubs7"] = "equipmentSubs7",
    };

    public static readonly IReadOnlyDictionary<string, RecordField> ByName = new[]
    {
        Saved(FieldKind.Int,
            "dia cashDia quantumCount quantumPoint quantum2Count battleTicket equippedDroneIdx equippedNanoMachineIdx",
            "arcadeNum vrNum dungeonNum defenseNum guildDefenseNum bossBestReward guildBestReward currentSkillSlotIdx",
            "arcadeTicket vrTicket dungeonTicket defenseTicket bossTicket guildBattleTicket guildDefenseTicket ceilingCount",
            "mileage missionCoin missionCoin2 eventCoin rouletteTicket costumeTicket guildCoin dice dicePosIdx moonTicket popNoticeIdx",
            "equippedAbilityIdx equippedPatternIdx mainQuestIdx clearedChapterNum currentChapterNum chapterKilledCount currentWaveIdx equippedSatellite",
            Each("equippedEquipmentSubIdx", Slots), Each("summonLevel", SummonKinds), Each("summonExp", SummonKinds), Each("summonRewarded", SummonKinds),
            Each("summonBox11", BoxKinds), Each("summonBox34", BoxKinds)),
        Saved(FieldKind.Number,
            "cpu abilityCoin powerCoin darkMatter quantum bossTodayDamage bossBestDamage guildWeekDamage guildBestDamage patternCoin gold power1",
            "feverValue remainFeverTime"),
        Saved(FieldKind.Text, "calledTitleKey"),
        Saved(FieldKind.WholeMap, "nanoMachines amplifiers computers drones mySkills mySetBonuses myCostumes"),
        Saved(FieldKind.WholeList,
            "myAbilities myEquippedCostumes myEquippedSkills myPatterns battleEquippedAbilities battleEquippedSkills battleEquippedPatterns",
            "patternDiaCounts satellites buyCounts patternLockedInfos abilityLockedInfos myArcades myVrs myDungeons myDefenses myCharacters"),
        Saved(FieldKind.Json, "randomShopIdxs"),
        Saved(FieldKind.JsonMap, "myQuests materials treasureBoxes", Each("equipmentSubs", Slots)),
        Saved(FieldKind.LevelMap, "myUpgrades"),

        Kept(FieldKind.Int,
            "pushAgree adPushAgree nightPushAgree gdprAgree pvpPoint pvpLeague nickChangeCount bossDayNum chapterDayNum guildBattleDayNum",
            "sevenDayNum victory defeat totalPurchasedCash chatBlock attendanceDay"),
        Kept(FieldKind.Text, "email"),
        Kept(FieldKind.Date,
            "lastRewardAdTime lastGoldAdTime refillBattleTime savedDateTime savedCombatDateTime lastGetPresentTime lastGetHotTime createdDate",
            "lastAttendanceDate lastAttendanceClientDate lastVillageRewardDate"),
        Kept(FieldKind.DateMap, "myDateTimes"),
        Kept(FieldKind.IntMap, "purchasedProducts periodProducts"),
    }.SelectMany(fields => fields).ToDictionary(field => field.Name);

    /// <summary>Where a saved key belongs: a whole field, or one entry of a map. Null for keys that no save may write.</summary>
    public static (RecordField Field, string Entry)? Find(string savedKey)
    {
        if (ByName.TryGetValue(savedKey, out var field))
            return field.Saved && field.Kind is not (FieldKind.JsonMap or FieldKind.LevelMap) ? (field, "") : null;

        var cut = savedKey.IndexOf('_');
        return cut > 0 && cut < savedKey.Length - 1 && EntryKeys.TryGetValue(savedKey[..cut], out var map) ? (ByName[map], savedKey[(cut + 1)..]) : null;
    }

    static string Each(string stem, string[] ends) => string.Join(' ', ends.Select(end => stem + end));

    static IEnumerable<RecordField> Saved(FieldKind kind, params string[] names) => All(kind, true, names);
    static IEnumerable<RecordField> Kept(FieldKind kind, params string[] names) => All(kind, false, names);

    static IEnumerable<RecordField> All(FieldKind kind, bool saved, string[] names) =>
        names.SelectMany(line => line.Split(' ')).Select(name => new RecordField(name, kind, saved));
}
