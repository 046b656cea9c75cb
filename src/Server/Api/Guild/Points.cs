using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>What members earn for their guild; it is also the guild's experience.</summary>
public static class Points
{
    public const int Attendance = 10, Battle = 10, Vote = 1;

    /// <summary>The guild hears of a new level: its members by push, the caller by his reply.</summary>
    public static Reply Earn(Call call, int points, Reply reply)
    {
        if (call.Seat is not { } seat)
            return reply;
        var week = Calendar.GuildWeek(call.Now);
        var before = GuildPages.LevelOf(GuildPages.Experience(call, seat.GuildIdx)).Level;
        call.Data.Run($"""
            update guild_member set point = point + {points}, week_point = iif(week = {week}, week_point, 0) + {points}, week = {week} where user_idx = {call.UserIdx}
            """);
        call.Data.Run($"update guild set exp = exp + {points} where guild_idx = {seat.GuildIdx}");
        var after = GuildPages.LevelOf(GuildPages.Experience(call, seat.GuildIdx)).Level;
        if (after <= before)
            return reply;

        var news = new JsonObject { ["changeLevel"] = after.ToString() };
        GuildNews.Tell(call, seat.GuildIdx, news);
        return reply.With("reservedGuildInfos", news.DeepClone());
    }
}
