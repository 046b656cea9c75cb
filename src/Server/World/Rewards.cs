using System.Globalization;
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Rewards as our tables write them, "dia 50 | gold 1e6", and as the client reads them.</summary>
public static class Rewards
{
    /// <summary>Counted in fractions; everything else in pieces.</summary>
    static readonly string[] Large = ["gold", "cpu", "abilityCoin", "powerCoin", "darkMatter", "quantum", "patternCoin"];

    public static JsonArray Parse(string text) => new([.. text.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(One)]);

    static JsonNode One(string text)
    {
        var words = text.Split(' ');
        var amount = double.Parse(words[1], CultureInfo.InvariantCulture);
        return new JsonObject
        {
            ["type"] = words[0],
            ["amount"] = Large.Contains(words[0]) ? 0 : (int)amount,
            ["doubleAmount"] = amount,
            ["id"] = words.Length > 2 ? words[2] : null,
            ["subType"] = 0,
            ["rewardTime"] = 0,
        };
    }
}
