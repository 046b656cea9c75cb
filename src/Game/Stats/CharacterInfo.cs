namespace Orvantis.Game;

/// <summary>One hero: owned, spawned or built for a battle.</summary>
public sealed class CharacterInfo
{
    public long characterIdx;
    public string uniqueId;
    public int level = 1;
    public int grade;
    public double exp;

    /// <summary>The hero's row of the table, found by his id.</summary>
    public CharacterCsvData? csvData;
    public Dictionary<string, int> upgrades = [];
}
