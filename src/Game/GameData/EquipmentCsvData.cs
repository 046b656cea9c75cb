/*
 * Holds one row of the equipment table and the indexes over all rows. CsvReader fills the public
 * instance fields whose names match a column, so these names are part of the table's format;
 * nameOri and descOri are internal, out of its reach, and set by Load. The tooltip is stored ready
 * made, so a changed stat1Value shows in it only after SetTooltip has run again.
 */
namespace Orvantis.Game;

/// <summary>Anything that lies in stacks: what is worn, drones, machines, materials, boxes.</summary>
public sealed partial class EquipmentCsvData
{
    public enum Type
    {
        equipmentSub1, equipmentSub2, equipmentSub3, equipmentSub4, equipmentSub5, equipmentSub6, equipmentSub7,
        drone, nanoMachine, amplifier, computer, material, treasureBox, none,
    }

    /// <summary>
    /// The three indexes point to the same objects, so a change made through one shows in the
    /// others.
    /// </summary>
    public static Dictionary<string, EquipmentCsvData> dict = [];
    public static Dictionary<Type, List<EquipmentCsvData>> typeListDict = [];
    public static Dictionary<Type, Dictionary<int, EquipmentCsvData>> typeDictDict = [];

    /// <summary>
    /// A text stays null when its column is missing or the row ends before it; an empty cell gives
    /// an empty text.
    /// </summary>
    public string uniqueId;
    public Type type;

    /// <summary>Its place in its kind.</summary>
    public int idx;
    public Rank rank;
    public string name;
    public string desc;

    /// <summary>In the language of the table, for the next change of languages.</summary>
    internal string nameOri, descOri;

    public string descParam1, descParam2, descParam3, descParam4, descParam5, descParam6;
    public string descGreenColored;
    public string descRedColored;
    public string icon;
    public AttributeType stat1;
    public ValueType stat1ValueType;
    public double stat1Value;
    public double stat1IncreaseNano;
    public AttributeType stat2;
    public ValueType stat2ValueType;
    public double stat2Value;
    public double price;
    public string materialId1;
    public int materialCount1;
    public string materialId2;
    public int materialCount2;
    public string materialId3;
    public int materialCount3;
    public string materialId4;
    public int materialCount4;
    public int modifyPrice;
    public float modifyMinValue;
    public float modifyMaxValue;
    public string _tooltip;

    /// <summary>The filled materials above.</summary>
    public List<MaterialData>? materialDataList;

    public string GetTooltipString() => _tooltip;
}
