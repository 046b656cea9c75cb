namespace Orvantis.Game;

/// <summary>A part of the hero's look, with what it adds to his stats.</summary>
public sealed partial class CostumeCsvData
{
    public enum Type { head, cloth, acc, hat, weapon, wing, tail, balloon }

    /// <summary>How it is obtained.</summary>
    public enum SaleType
    {
        none, dia, shop, starter, starter2, battlePass, battlePass2, missionEvent, missionEvent2, changeEvent, changeEvent2, costumeTicket, mileage, lastEvent,
    }

    public static List<CostumeCsvData> list = [];
    public static Dictionary<string, CostumeCsvData> dict = [];
    public static Dictionary<Type, List<CostumeCsvData>> typeListDict = [];

    public string uniqueId = "";
    public string skinName = "", skinNum = "";
    public Type type;
    public SaleType saleType;
    public string name = "", nameOri = "";
    public int price;
    public AttributeType stat1, stat2;
    public ValueType stat1ValueType, stat2ValueType;
    public double stat1Value, stat2Value;

    /// <summary>Place in the list; looks travel as these numbers.</summary>
    public int idx;
    public QELReward reward;
}
