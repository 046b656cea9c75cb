/*
 * Reads a room's name to tell whether it is private and who may enter: MayEnter checks the
 * server's prefix, the owner's number and, for a guild battle, the guild.
 */
namespace Orvantis.Server;

/// <summary>A room's name says for whom it is: server, then perhaps a player's number, then the map, then perhaps a guild.</summary>
public static class RoomNames
{
    const int Longest = 200;

    public static bool IsPrivate(string name, string serverId) => OwnerOf(name, serverId) is not null;

    public static bool MayEnter(GameServer server, string name, int userIdx, int guildIdx)
    {
        var serverId = server.Settings.ServerId;
        if (name.Length > Longest || !name.StartsWith(serverId + "-", StringComparison.Ordinal) || OwnerOf(name, serverId) is { } owner && owner != userIdx)
            return false;
        var map = name[(serverId.Length + 1)..];
        // With a battle "Siege", the map "Siege_7_a" admits guild 7 alone; a player without a
        // guild has 0 and is refused.
        foreach (var battle in server.Tables.GuildBattles)
            if (map.StartsWith(battle + "_", StringComparison.Ordinal))
                return guildIdx > 0 && map.StartsWith($"{battle}_{guildIdx}_", StringComparison.Ordinal);
        return true;
    }

    static int? OwnerOf(string name, string serverId)
    {
        // "dev-12-Forest" gives 12; "dev-Forest" has no second hyphen and gives null. Min keeps a
        // name shorter than the prefix from throwing.
        var rest = name.AsSpan(Math.Min(name.Length, serverId.Length + 1));
        var end = rest.IndexOf('-');
        return end > 0 && int.TryParse(rest[..end], out var owner) ? owner : null;
    }
}
