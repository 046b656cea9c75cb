namespace Orvantis.Game;

public sealed class CharacterCsvData
{
    public static Dictionary<string, CharacterCsvData> dict = [];
    public string uniqueId;
}
