namespace Orvantis.Server;

/// <summary>The small questions of a running game.</summary>
public static class Clocks
{
    const int LongestAbsence = 12 * Moments.Hour;

    /// <summary>The gates alone: asked before the device draws a random outcome.</summary>
    [Action("/checkUpdate", Who.Player)]
    static Reply CheckUpdate(Call call) => Reply.Ok();

    [Action("/checkServerTime", Who.Player)]
    static Reply CheckServerTime(Call call) => Reply.Ok().With("serverTime", Moments.Text(call.Now));

    /// <summary>The stamp moves with the save that brings the reward; until then the absence stays unpaid.</summary>
    [Action("/getOffLineCombatTime", Who.Player)]
    static Reply GetOffLineCombatTime(Call call)
    {
        var elapsed = Math.Clamp(call.Now - (call.Record.Moment("savedCombatDateTime") ?? call.Now), 0, LongestAbsence);
        return Reply.Ok().With("elapsedTime", elapsed).With("serverTime", Moments.Text(call.Now));
    }

    [Action("/getHotTimeReward", Who.Player, Changes = true)]
    static Reply GetHotTimeReward(Call call)
    {
        var last = call.Record.Moment("lastGetHotTime");
        if (call.Server.Events.OpenReward(call.Now) is not var (opened, rewards) || last >= opened)
            return Reply.Refuse(Refusal.Wait).With("lastGetHotTime", Moments.Text(last ?? 0)).With("serverTime", Moments.Text(call.Now));

        call.Record.Set("lastGetHotTime", call.Now);
        return Reply.Ok()
            .With("lastGetHotTime", Moments.Text(call.Now))
            .With("serverTime", Moments.Text(call.Now))
            .With("mails", new System.Text.Json.Nodes.JsonArray(call.Mail("핫타임 보상", "핫타임에 접속해 주셔서 감사합니다.", rewards)));
    }

    /// <summary>Never refused, since that would stop the game. The first one of a session also brings the mailbox and the guild.</summary>
    [Action("/checkEventAndNotice", Who.Player, Changes = true, MustSucceed = true)]
    static Reply CheckEventAndNotice(Call call)
    {
        var language = Languages.Of(call.Data, call.UserIdx);
        var reply = Reply.Ok()
            .With("popNotices", Notices.Announcements(call, language))
            .With("notices", Notices.Tickers(call, language))
            .With("serverEvents", Events.ServerEvents(call.Today))
            .With("hotTimes", call.Server.Events.HotTimes(call.Now));
        call.Data.Run($"update player set seen_at = {call.Now} where user_idx = {call.UserIdx}");
        if (call.Data.Run($"update session set greeted = 1 where user_idx = {call.UserIdx} and greeted = 0") == 0)
            return reply;

        reply.With("allMails", Mails.All(call.Data, call.UserIdx, call.Now));
        return call.Seat is { } seat ? GuildPages.Show(call, reply, seat.GuildIdx) : reply;
    }
}
