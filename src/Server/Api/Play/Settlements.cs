using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Days that end at hours of their own: each player's own first request after it settles his part.</summary>
public static class Settlements
{
    public const string LastPaid = "lastPaidRanking";

    /// <summary>Where a player's record holds the day that he has settled last.</summary>
    public static readonly (string Field, TurningDay Turn)[] Days =
        [("bossDayNum", Calendar.Boss), ("chapterDayNum", Calendar.Chapter), ("guildBattleDayNum", Calendar.Guild)];

    [Action("/calcDayBoss", Who.Player, Changes = true)]
    static Reply CalcDayBoss(Call call) => Settle(call, Calendar.Boss, "bossDayNum", (settled, reply) =>
    {
        var place = Board.OfBoss(call, settled).Of(call.UserIdx);
        call.Record.Set("bossTodayDamage", 0);
        Pay(call, reply, PaidRanking.boss, settled, "월드 보스 순위 보상", place);
        reply.Update("bossTodayDamage", 0);
    });

    [Action("/calcChapterRank", Who.Player, Changes = true)]
    static Reply CalcChapterRank(Call call) => Settle(call, Calendar.Chapter, "chapterDayNum", (settled, reply) =>
        Pay(call, reply, PaidRanking.chapter, settled, "챕터 순위 보상", Board.OfChapters(call).Of(call.UserIdx)));

    /// <summary>Every day, but it pays only when the week has changed.</summary>
    [Action("/calcGuildBattle", Who.Player, Changes = true)]
    static Reply CalcGuildBattle(Call call) => Settle(call, Calendar.Guild, "guildBattleDayNum", (settled, reply) =>
    {
        var week = (int)(settled / 7);
        if (week == Calendar.GuildWeek(call.Now))
            return;

        if (call.Seat is { } seat)
            Pay(call, reply, PaidRanking.guild, week, "길드 전투 순위 보상", Board.OfGuildBattle(call, week).Of(seat.GuildIdx));
        var best = call.Data.Value<string>($"""
            select board from score where owner_idx = {call.UserIdx} and period = {week} and board like 'defense%'
            order by length(board) desc, board desc limit 1
            """);
        if (best is not null)
            Pay(call, reply, PaidRanking.defense, week, "방어전 순위 보상",
                Board.OfDefense(call, int.Parse(best["defense_".Length..]), week).Of(call.UserIdx));
        call.Record.Set("guildWeekDamage", 0);
        reply.Update("guildWeekDamage", 0);
    });

    /// <summary>Nothing opens battles between players yet.</summary>
    [Action("/calcPVPResult", Who.Player)]
    static Reply CalcPVPResult(Call call) => Reply.Ok().With("serverTime", Moments.Text(call.Now)).With("pvpLeague", call.Record.Int("pvpLeague"));

    /// <summary>The number has to be today's by our clock; the day that was stored is the one that ends, unless the clock was set back.</summary>
    static Reply Settle(Call call, TurningDay turn, string field, Action<long, Reply> end)
    {
        var (today, stored) = (turn.Number(call.Now), call.Record.Int(field));
        if (call.Body.Int(field) != today)
            return Reply.Refuse(Refusal.Later).With("serverTime", Moments.Text(call.Now));

        var reply = Reply.Ok().With("serverTime", Moments.Text(call.Now));
        if (stored < today)
            end(Moments.DayOfNumber(stored), reply);
        call.Record.Set(field, today);
        return reply;
    }

    /// <summary>A day or week that comes twice, by a clock that was set back, pays once.</summary>
    static void Pay(Call call, Reply reply, PaidRanking board, long period, string title, Place place)
    {
        if (place.Rank <= 0 || call.Server.RankRewards.For(board, place.Rank) is not { } rewards || call.Record.Moment(LastPaid, $"{board}") >= period)
            return;
        call.Record.Set(LastPaid, period, $"{board}");
        var mails = reply.Json["mails"] as JsonArray ?? [];
        mails.Add(call.Mail(title, "{0}위를 축하드립니다!", rewards, place.Rank));
        reply.Json["mails"] = mails;
    }
}
