namespace Orvantis.Game;

/// <summary>One hero: owned, spawned or built for a battle.</summary>
public sealed class CharacterInfo
{
    public long characterIdx;
    public string uniqueId;
    public int level = 1;
    public int grade;
    public double exp;
    public Dictionary<string, int> upgrades = [];
}
