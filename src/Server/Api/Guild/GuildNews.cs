using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>What happens in a guild reaches its members at once, or at their next start.</summary>
public static class GuildNews
{
    const string Event = "reservedGuildInfos";

    /// <summary>Who is away hears it later.</summary>
    public static void Send(Call call, int user, string key, string value) => call.Server.Outbox.Add(call, user, Event, new JsonObject { [key] = value });

    public static void ChangedRank(Call call, int user, int rank) =>
        call.Server.Outbox.Add(call, user, Event, new JsonObject { ["changeRank"] = rank.ToString(), ["changeRankUserIdx"] = user.ToString() });

    /// <summary>A line of the guild's chat, which each reader sees in his language.</summary>
    /// <param name="translated">The argument that is a text of the game and no name.</param>
    public static void Say(Call call, int guild, int about, string format, string[] names, int? translated = null)
    {
        var channel = ChatPaths.OfGuild(call.Server.Settings.ServerId, guild);
        ChatLines.Add(call.Data, call.Server, channel, about, ChatLines.News(format, names, translated), isSystem: true, -1);
        call.AfterCommit(() => call.Server.Chat.Tell(channel.Name));
    }

    /// <summary>Only for those who are present: others read the guild anew when they start.</summary>
    public static void Tell(Call call, int guild, JsonObject news) => Present(call, guild, user => call.Server.Push.Send(user, Event, news.DeepClone()));

    public static void ShowChange(Call call, int guild)
    {
        var info = GuildPages.Info(call, guild);
        Present(call, guild, user => call.Server.Push.Send(user, "guildInfoChanged", new JsonObject { ["guildInfo"] = info?.DeepClone() }));
    }

    static void Present(Call call, int guild, Action<int> tell)
    {
        var others = call.Data.All($"select user_idx from guild_member where guild_idx = {guild} and user_idx <> {call.UserIdx}", row => row.GetInt32(0));
        call.AfterCommit(() =>
        {
            foreach (var user in others.Where(call.Server.Push.IsPresent))
                tell(user);
        });
    }
}
