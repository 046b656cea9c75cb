namespace Orvantis.Game;

public sealed class CraftCsvData
{
    public static Dictionary<string, CraftCsvData> dict = [];
    public string name = "";
}
