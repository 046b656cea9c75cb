namespace Orvantis.Game;

/// <summary>Factors by which effects grow with the level of their skill.</summary>
public static class SkillUpgradeCsvData
{
    /// <summary>By the name of the way they grow; place k holds the factor of level k.</summary>
    public static Dictionary<string, List<float>> dict = [];
}
