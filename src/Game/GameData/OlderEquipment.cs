/*
 * Holds the types of the older item design, a drop table that uses their enums, and a helper for
 * present items. EquipmentCsvDataRank pairs an older item with a grade, for the lists in
 * listForDrop. TableBatches starts no load from here, so EquipmentDropCsvData stays empty until
 * something calls its Load. DropData stands apart from the older design: it takes its item from
 * EquipmentCsvData.
 */
using System.Text.Json.Serialization;

namespace Orvantis.Game;

/// <summary>An item of the older design. No table fills these; records and looks still know the kinds.</summary>
public sealed class EquipmentCsvDataDep
{
    public enum Slot { weapon, helmet, armor, guntlet, accessory }
    public enum SubType { none, sword, staff, dagger, bow, hammer, heavy, leather, clothing, necklace, ring, shield, earring }

    public static Dictionary<string, EquipmentCsvDataDep> dict = [];
    public static Dictionary<int, List<EquipmentCsvDataDep>> dictForDrop = [];
    public static List<List<EquipmentCsvDataRank>> listForDrop = [];
    public static float[]? totalDropRates;

    public string uniqueId, rank;
    public int level;
    public Slot slot;
    public float dropRate;
    public SubType subType;
    public List<Rank>? ranks;
    public string name, desc, icon, skill;
    public int sellPrice;

    [JsonConverter(typeof(UnfilledFormatter))]
    public object? skills;
    public string[]? descs, descWithStats;
    public List<CharacterCsvData>? equipableCharacters = [];

    [AtLoad]
    public static void StaticInit() => (dict, dictForDrop, listForDrop, totalDropRates) = ([], [], [], null);
}

public sealed class EquipmentCsvDataRank(EquipmentCsvDataDep data, Rank rank)
{
    public EquipmentCsvDataDep data = data;
    public Rank rank = rank;
}

/// <summary>How often a kind of the older items fell.</summary>
public sealed class EquipmentDropCsvData
{
    public static List<EquipmentDropCsvData> list = [];
    public static float totalRate;

    public EquipmentCsvDataDep.Slot slot;
    public EquipmentCsvDataDep.SubType subType;
    public float rate;

    [AtLoad]
    public static void StaticInit() => list = [];

    public static async Task<bool> Load()
    {
        list.Clear();
        (var success, list) = await CsvReader.ReadListAsync<EquipmentDropCsvData>("Tables/Kestrune - EquipmentDrop");
        // A failed read leaves the total as it was; rates of 1, 3 and 4 give 8.
        if (success)
            totalRate = list.Sum(row => row.rate);
        return success;
    }
}

public sealed class DropData(string uniqueId, float dropMin, float dropMax)
{
    /// <summary>
    /// The lookup runs while the object is made, so the equipment table has to be loaded before the
    /// first DropData.
    /// </summary>
    public EquipmentCsvData csvData = EquipmentCsvData.dict[uniqueId];
    public float dropMin = dropMin, dropMax = dropMax;
}
