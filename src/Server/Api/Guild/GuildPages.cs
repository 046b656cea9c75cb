/*
 * Builds the JSON for a guild and its member list, and derives level and seats from experience.
 * Nothing derived is stored: Experience adds the guild's own sum to the points of its seeded
 * members, LevelOf turns that into a level, and Seats turns the level into room. Because seeded
 * points grow with the clock, the results can change without any write.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>A guild and its members as the client reads them.</summary>
public static class GuildPages
{
    const int ExperiencePerLevel = 1000, BaseSeats = 30, SeatsPerTenLevels = 3;

    /// <summary>The caller's changed guild, for the reply that changed it; the client does not take its number from the guild itself.</summary>
    public static Reply Show(Call call, Reply reply, int guild) =>
        reply.Update("guildIdx", guild).With("guildMemberInfos", Members(call, guild)).With("guildInfo", Info(call, guild));

    /// <summary>
    /// Null when there is no such guild. The master is the member with rank 0, and his name is
    /// empty when none is found.
    /// </summary>
    public static JsonObject? Info(Call call, int guild) => call.Data.First($"""
        select name, description, notice, join_type, mark_idx, buffs, created_at,
            (select nickname from player join guild_member using (user_idx) where guild_idx = {guild} and rank = 0),
            (select count(*) from guild_member where guild_idx = {guild})
        from guild where guild_idx = {guild}
        """, row =>
    {
        // This experience is what is left above the reached level, not the guild's total.
        var (level, experience) = LevelOf(Experience(call, guild));
        var info = new JsonObject
        {
            ["guildName"] = row.GetString(0),
            ["guildDesc"] = row.GetString(1),
            ["notice"] = row.GetString(2),
            ["masterName"] = row.IsDBNull(7) ? "" : row.GetString(7),
            ["level"] = level,
            ["guildIdx"] = guild,
            ["exp"] = experience,
            ["joinType"] = row.GetInt32(3),
            ["humanNum"] = row.GetInt32(8),
            ["buffs"] = Votes(call, row.GetString(5)),
            ["createDate"] = Moments.Text(row.GetInt64(6)),
        };
        if (!row.IsDBNull(4))
            info["guildMarkIdx"] = row.GetInt32(4);
        return info;
    });

    /// <summary>For each buff that a guild can vote for, voted for or not.</summary>
    public static JsonArray Votes(Call call, string stored)
    {
        // What is stored may be no array or a short one: missing entries count as 0, and each is
        // held between 0 and its buff's limit, which is 60000 for buff 0 and 120000 for buff 5.
        var votes = Json.Parse(stored) as JsonArray ?? [];
        return new([.. Enumerable.Range(0, call.Server.Tables.GuildBuffLevels.Count)
            .Select(buff => (JsonNode)(int)Math.Clamp(votes.ElementAtOrDefault(buff).AsNumber() ?? 0, 0, MostVotes(buff)))]);
    }

    /// <summary>They keep a buff running for good.</summary>
    public static int MostVotes(int buff) => (int)((1 + 0.2 * buff) * 60000);

    /// <summary>In the order in which they joined.</summary>
    public static JsonArray Members(Call call, int guild) => new([.. call.Data.All($"""
        select user_idx, nickname, power, seen_at, rank, point, iif(week = {Calendar.GuildWeek(call.Now)}, week_point, 0), joined_at
        from guild_member join player using (user_idx) where guild_idx = {guild} order by joined_at, user_idx
        """, row =>
    {
        var user = row.GetInt32(0);
        var seeded = call.Server.Population.Players.GetValueOrDefault(user);
        // Seeded members have their points computed from time, the others have them in their row.
        // The query gives week points from an earlier week as 0, so no reset is needed.
        var points = seeded is null ? row.GetSum(5) : SeededPoints(seeded, row.GetInt64(7), call.Now);
        return (JsonNode)new JsonObject
        {
            // A seeded member's week points are capped at 10 to 70, rising with the remainder of
            // the division by 7, and never exceed his total.
            ["userNickName"] = row.GetString(1), ["userIdx"] = user, ["power"] = seeded?.At(call.Server.Progress, call.Now).Power ?? row.GetDouble(2),
            ["point"] = points, ["weekPoint"] = seeded is null ? row.GetSum(6) : Math.Min(points, 10 * (1 + (int)(Calendar.Guild.Of(call.Now) % 7))),
            ["rank"] = row.GetInt32(4), ["isLogin"] = call.Server.Population.IsPresent(call, user) ? 1 : 0,
            ["lastTime"] = Moments.Text(seeded?.SeenAt(call.Now) ?? row.GetInt64(3)),
        };
    })]);

    /// <summary>What the real members have earned, and ten points for every day of the others.</summary>
    public static double Experience(Call call, int guild) => call.Data.Value<double>($"select exp from guild where guild_idx = {guild}")
        + call.Data.All($"select user_idx, joined_at from guild_member where guild_idx = {guild}", row => (User: row.GetInt32(0), Joined: row.GetInt64(1)))
            .Sum(member => call.Server.Population.Players.TryGetValue(member.User, out var seeded) ? SeededPoints(seeded, member.Joined, call.Now) : 0);

    /// <summary>
    /// Counts from joining or from BornAt, whichever is later, and never below 0. A pace above 1
    /// earns no more than 1 does: five days at ten points and pace 0.5 give 25.
    /// </summary>
    static int SeededPoints(SeededPlayer player, long joined, long now) =>
        (int)(Math.Max(0, now - Math.Max(joined, player.BornAt)) / Moments.Day * Points.Attendance * Math.Min(1, player.Pace));

    /// <summary>The next level takes a thousand points for each one reached.</summary>
    public static (int Level, double Experience) LevelOf(double experience)
    {
        // With 3500, 1000 go for level 2 and 2000 for level 3; the remaining 500 are below 3000,
        // so the result is (3, 500).
        var level = 1;
        for (; experience >= level * ExperiencePerLevel; level++)
            experience -= level * ExperiencePerLevel;
        return (level, experience);
    }

    /// <summary>
    /// The division drops the remainder, so seats come in steps: level 9 has 30, level 10 has 33
    /// and level 27 has 36.
    /// </summary>
    public static int Seats(Call call, int guild) => BaseSeats + LevelOf(Experience(call, guild)).Level / 10 * SeatsPerTenLevels;

    /// <summary>
    /// True only while a seat is free before the new member is written, so it has to be asked
    /// before Joining.Enter.
    /// </summary>
    public static bool HasSeat(Call call, int guild) =>
        call.Data.Value<long>($"select count(*) from guild_member where guild_idx = {guild}") < Seats(call, guild);
}
