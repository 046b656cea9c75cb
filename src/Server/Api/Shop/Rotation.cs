using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Which product of a group is on sale: skill packages change at noon and midnight, skills for mileage on Mondays.</summary>
public static class Rotation
{
    public static readonly string[] Packages = ["package_skill"], Mileage = ["mileage_skill_r", "mileage_skill_u", "mileage_skill_l"];

    public static int Of(GameServer server, string group, long now) =>
        server.Tables.Shop.Groups.TryGetValue(group, out var size) && size > 0 ? (int)(TurnOf(now, group) % size) : 0;

    /// <summary>Those of the groups, as the client keeps them.</summary>
    public static JsonObject Show(GameServer server, string[] groups, long now) =>
        new(groups.Select(group => KeyValuePair.Create(group, (JsonNode?)Of(server, group, now))));

    static long TurnOf(long now, string group) => group == Packages[0]
        ? (now + (long)Moments.Offset.TotalSeconds) / (12 * Moments.Hour)
        : Moments.WeekOf(Moments.DayOf(now));
}
