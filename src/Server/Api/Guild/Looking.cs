/*
 * Answers questions about guilds without changing anything: the caller's own, another one, those
 * open to a search, and join requests seen from either side. The lists of guilds are made in two
 * steps: a query yields guild numbers through Number, then Infos has GuildPages describe each of
 * them.
 */
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Orvantis.Server;

/// <summary>Guilds to read about, and to choose from.</summary>
public static class Looking
{
    const int Offered = 30;

    /// <summary>Always the caller's own one.</summary>
    [Action("/getGuildInfo", Who.Player)]
    static Reply GetGuildInfo(Call call) => call.Seat is { } seat ? GuildPages.Show(call, Reply.Ok(), seat.GuildIdx) : Reply.Ok();

    [Action("/getOtherGuildInfo", Who.Player)]
    static Reply GetOtherGuildInfo(Call call) =>
        GuildPages.Info(call, call.Body.Int("otherGuildIdx")) is { } info ? Reply.Ok().With("otherGuildInfo", info) : Reply.Refuse(Refusal.Gone);

    [Action("/getGuildsForJoin", Who.Player)]
    static Reply GetGuildsForJoin(Call call)
    {
        // Makes the name match literally in the like below. The backslash goes first, or it would
        // double the ones put before % and _: "5%" becomes "5\%". An empty name matches every
        // guild.
        var name = Words.Clean(call.Body.Text("searchGuildName"), Leading.LongestName).Replace("\\", "\\\\").Replace("%", "\\%").Replace("_", "\\_");
        // Asks for three times as many as are shown, because full guilds drop out only afterwards.
        // If fewer than 30 of these 90 have a seat, the list is simply shorter.
        var guilds = call.Data.All($"""
            select guild_idx from guild where join_type = {call.Body.Int("joinType")} and name like {$"%{name}%"} escape '\' order by exp desc, guild_idx limit {Offered * 3}
            """, Number);
        return Reply.Ok().With("guildInfos", Infos(call, guilds.Where(guild => GuildPages.HasSeat(call, guild)).Take(Offered)));
    }

    [Action("/getGuildsJoinRequest", Who.Player)]
    static Reply GetGuildsJoinRequest(Call call) =>
        Reply.Ok().With("guildInfos", Infos(call,
            call.Data.All($"select guild_idx from guild_request where user_idx = {call.UserIdx} order by asked_at", Number)));

    /// <summary>
    /// The guild comes from the officer's seat, not from the body, so he sees only requests to his
    /// own. Those who ask aren't members yet, hence the points of 0.
    /// </summary>
    [Action("/getRequestMembers", Who.Officer)]
    static Reply GetRequestMembers(Call call) => Reply.Ok().With("requestMembers", new JsonArray([.. call.Data.All($"""
        select nickname, user_idx, power, seen_at from guild_request join player using (user_idx) where guild_idx = {call.Seat!.GuildIdx} order by asked_at
        """, row => (JsonNode)new JsonObject
    {
        ["userNickName"] = row.GetString(0), ["userIdx"] = row.GetInt32(1), ["power"] = row.GetDouble(2), ["point"] = 0, ["weekPoint"] = 0,
        ["rank"] = GuildSeat.Member,
        ["isLogin"] = call.Server.Push.IsPresent(row.GetInt32(1)) ? 1 : 0, ["lastTime"] = Moments.Text(row.GetInt64(3)),
    })]));

    /// <summary>
    /// Reads the first column, so guild_idx has to come first in the queries that use it.
    /// </summary>
    static int Number(SqliteDataReader row) => row.GetInt32(0);
    static JsonArray Infos(Call call, IEnumerable<int> guilds) => new([.. guilds.Select(guild => (JsonNode?)GuildPages.Info(call, guild))]);
}
