namespace Orvantis.Game;

/// <summary>An item with stats of its own.</summary>
public sealed class ItemInfo
{
    public static readonly double[] StatRates = [1, 1, 1.25, 1.25, 1.25];

    public int level, grade, upgrade, equipIdx, enchant, idx, calcUpgrade;
    public Dictionary<AttributeType, double> attributes = [];
    public int equippedMyCharacterIdx = -1;

    /// <summary>One value for each key of the attributes, in their order.</summary>
    public List<double> attributeValues = [];
    public string[]? descStrs, titleStrs, valueStrs, descUpgradeStrs;

    public ItemInfo() { }

    public ItemInfo(ItemInfo source)
    {
        (level, grade, upgrade, equipIdx, enchant) = (source.level, source.grade, source.upgrade, source.equipIdx, source.enchant);
        attributes = new(source.attributes);
    }

    public void AddUpgrade(int value) => upgrade += value;
    public void SetValues() { }
    public double GetValue(int attributeIdx) => attributeValues[attributeIdx];

    public string[]? GetTitles() => titleStrs;
    public string[]? GetDescs() => descStrs;
    public string[]? GetValues() => valueStrs;
    public string[]? GetUpgradeDescs() => descUpgradeStrs;

    /// <summary>No artifact changes a value so far.</summary>
    public static double CalcArtifactEffect(AttributeType attribute, double value, double[] userStats) => value;
}
