namespace Orvantis.Game;

public sealed class EquipmentCsvData
{
    public enum Type { equipmentSub1, equipmentSub2, equipmentSub3, equipmentSub4, equipmentSub5, equipmentSub6, equipmentSub7, drone, nanoMachine, amplifier, computer, material, treasureBox, none }

    public static Dictionary<string, EquipmentCsvData> dict = [];
    public static Dictionary<Type, List<EquipmentCsvData>> typeListDict = [];
    public static Dictionary<Type, Dictionary<int, EquipmentCsvData>> typeDictDict = [];
    public string uniqueId, name;
    public Type type;
    public int idx;
    public Rank rank;
    public double price;
}
