using System.Globalization;
using System.Text.Json.Nodes;
using Kind = Orvantis.Game.QELReward.Type;

namespace Orvantis.Server;

/// <summary>Rewards as our tables write them, "dia 50 | gold 1e6 | skill 1 FireBall", and as the client reads them.</summary>
public static class Rewards
{
    /// <summary>Counted in fractions; everything else in pieces.</summary>
    static readonly Kind[] Large = [Kind.gold, Kind.cpu, Kind.abilityCoin, Kind.powerCoin, Kind.darkMatter, Kind.quantum, Kind.patternCoin];

    /// <summary>One that the game can't read would keep players from signing in, or from all their mails.</summary>
    public static JsonArray Read(CsvRow row, string column, GameTables tables) =>
        new([.. row.Text(column).Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(text => Parse(text, tables) ?? throw row.Fault($"\"{text}\" is no reward. It looks like \"dia 50\" or \"skill 1 FireBall\"."))]);

    public static JsonNode? Parse(string text, GameTables tables)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var id = words.ElementAtOrDefault(2);
        if (words.Length > 3 || !Enum.TryParse<Kind>(words[0], ignoreCase: true, out var kind) || !Enum.IsDefined(kind) || !tables.Has(kind, id)
            || !double.TryParse(words.ElementAtOrDefault(1), NumberStyles.Float, CultureInfo.InvariantCulture, out var amount))
            return null;

        var isLarge = Large.Contains(kind);
        return amount > 0 && amount <= (isLarge ? double.MaxValue : int.MaxValue)
            ? new JsonObject
            {
                ["type"] = $"{kind}",
                ["amount"] = isLarge ? 0 : (int)amount,
                ["doubleAmount"] = amount,
                ["id"] = id,
                ["subType"] = 0,
                ["rewardTime"] = 0,
            }
            : null;
    }
}
