using System.Globalization;

namespace Orvantis.Game;

/// <summary>Factors by skill level, for effects that name a curve of growth.</summary>
public static class SkillUpgradeCsvData
{
    /// <summary>Name of the curve to its factors, from level 0 on.</summary>
    public static Dictionary<string, List<float>> dict = [];

    [AtLoad]
    public static void StaticInit() => dict = [];

    public static async Task<bool> Load()
    {
        (var success, dict) = await ReadSkillUpgrade("Tables/SkillUpgrade", 0);
        return success;
    }

    /// <summary>The last row is not read: it only closes the sheet.</summary>
    public static async Task<(bool success, Dictionary<string, List<float>> dict)> ReadSkillUpgrade(string file, int headerLineIdx)
    {
        var rows = await CsvReader.ReadAsync(file, headerLineIdx);
        var curves = new Dictionary<string, List<float>>();
        foreach (var (curve, factor) in rows.SkipLast(1).SelectMany(row => row))
            curves.GetOrAddDefault(curve, static () => []).Add(float.Parse(factor, CultureInfo.InvariantCulture));
        return (rows.Count > 0, curves);
    }
}
