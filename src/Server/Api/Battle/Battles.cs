/*
 * Answers whether a timed battle may start, and stores what comes out of one. The checks read the
 * clock, the guild seat or the ranking and change nothing; the saving actions write scores under
 * the guild week of the call. A defense run goes both to the ranking and to defense_run, which
 * keeps loadout and track beside the time.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>When the timed battles are open, and what comes out of them.</summary>
public static class Battles
{
    const int LongestTrack = 256 * 1024, LongestLoadout = 128 * 1024;

    /// <summary>Of one player, the highest levels.</summary>
    const int MostRuns = 100;

    [Action("/checkBossTime", Who.Player)]
    static Reply CheckBossTime(Call call)
    {
        if (call.Body.Text("type") == "Guild")
            return call.Seat is null ? Reply.Refuse(Refusal.Guild) : Reply.Ok();
        return IsBetween(call.Now, 22 * 60 + 50, 23 * 60) ? Reply.Refuse(Refusal.Closed) : Reply.Ok();
    }

    [Action("/checkDefenseTime", Who.Player)]
    static Reply CheckDefenseTime(Call call)
    {
        if (Moments.Weekday(call.Today) == DayOfWeek.Thursday && IsBetween(call.Now, 20, 30))
            return Reply.Refuse(Refusal.Closed);
        // Refused when the first page of this level's ranking for the week holds nobody but the
        // caller, or nobody at all.
        if (call.Body.Text("battleStartType") == "WithRanker"
            && !Board.OfDefense(call, call.Body.Int("defenseNum"), Calendar.GuildWeek(call.Now)).FirstPage.Any(place => place.Owner != call.UserIdx))
            return Reply.Refuse("");
        return Reply.Ok();
    }

    [Action("/saveDefenseInfo", Who.Player, Changes = true)]
    static Reply SaveDefenseInfo(Call call)
    {
        var (data, body, user) = (call.Data, call.Body, call.UserIdx);
        var (level, track) = (body.Int("defenseNum"), body.Text("moveInfo"));
        if (level is < 1 or > 10000 || body.Number("recordTime") is not (> 0 and var time)
            || track.Length > LongestTrack || body.Text("userInfo").Length > LongestLoadout || Json.Parse(body.Text("userInfo")) is not JsonObject loadout)
            return Reply.Refuse(Refusal.Later);

        var card = Profiles.Card(call, user);
        // Who he is comes from the server's card and replaces what the client sent. The clone is
        // needed because a JsonNode can have only one parent.
        foreach (var field in new[] { "userIdx", "userNickName", "guildName", "guildMarkIdx" })
            loadout[field] = card[field]?.DeepClone();
        // Negated, so that a shorter time is a higher score: 90 becomes -90, which is above -120.
        Scores.Set(data, Scores.Defense(level), Calendar.GuildWeek(call.Now), user, -time, body.Number("power") ?? 0);
        // A tie or a slower time leaves the old run with its loadout and track.
        data.Run($"""
            insert into defense_run values ({level}, {user}, {time}, {Json.Write(loadout)}, {track})
            on conflict do update set record_time = excluded.record_time, loadout = excluded.loadout, track = excluded.track where excluded.record_time < record_time
            """);
        // The subquery finds the level at place 101 from the top, and that one and those below it
        // go. With 100 runs or fewer it is null and nothing is deleted.
        data.Run($"""
            delete from defense_run where user_idx = {user}
                and defense_num <= (select defense_num from defense_run where user_idx = {user} order by defense_num desc limit 1 offset {MostRuns})
            """);
        return Reply.Ok();
    }

    [Action("/addGuildDamage", Who.Member, Changes = true)]
    static Reply AddGuildDamage(Call call)
    {
        if (call.Body.Number("damage") is not (>= 0 and var damage))
            return Reply.Refuse(Refusal.Later);
        Scores.Add(call.Data, Scores.Guild, Calendar.GuildWeek(call.Now), call.Seat!.GuildIdx, damage);
        return Points.Earn(call, Points.Battle, Reply.Ok());
    }

    /// <summary>Nothing opens such battles yet, so there is nothing to pay.</summary>
    [Action("/endBattle", Who.Player)]
    static Reply EndBattle(Call call) =>
        Reply.Ok().With("rewardDia", 0).With("addGold", 0).With("pvpPoint", call.Record.Int("pvpPoint")).With("rewardPoint", 0);

    /// <summary>
    /// Counts minutes since the start of the day, the end excluded: 22:50 is 1370 and inside, 23:00
    /// is 1380 and outside.
    /// </summary>
    static bool IsBetween(long now, int from, int to)
    {
        var minute = (now - Moments.StartOfDay(Moments.DayOf(now))) / Moments.Minute;
        return minute >= from && minute < to;
    }
}
