namespace Orvantis.Game;

public sealed class CostumeCsvData
{
    public enum Type { head, cloth, acc, hat, weapon, wing, tail, balloon }

    public static Dictionary<string, CostumeCsvData> dict = [];
    public string uniqueId, name;
    public Type type;
    public static void ReloadDesc() { }
}
