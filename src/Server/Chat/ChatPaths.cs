namespace Orvantis.Server;

/// <param name="Guild">0 for channels of a language.</param>
public sealed record ChatChannel(string Name, int Guild, bool IsSystem);

/// <summary>Places in the chat database.</summary>
public static class ChatPaths
{
    public static ChatChannel OfGuild(string serverId, int guild) => new($"{serverId}/guild/{guild}", guild, false);

    /// <summary>Null for a place that does not exist.</summary>
    public static ChatChannel? Find(string path, string serverId) => path.Split('/') switch
    {
        ["chat", var server, "guild", var guild] when server == serverId && int.TryParse(guild, out var idx) && idx > 0 => OfGuild(server, idx),
        ["chat", var server, var language, "normal" or "system"] when server == serverId
            && Languages.IsKnown(language) => new(path["chat/".Length..], 0, path.EndsWith("/system")),
        _ => null,
    };
}
