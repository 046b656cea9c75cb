/*
 * Runs the timed work of the game from the seconds that CalcRefillSomethings is given. CheckClock
 * sees every call, while the one-second event, the buff switch and the gift claim wait until a
 * full second has been counted. Buffs and gifts both compare the minute of modServerTime with
 * userInfo.hotTimes, where an entry has two spans of hours; an empty schedule gives neither. The
 * server has the last word on a gift.
 */
namespace Orvantis.Game;

// Once a second: hours of buffs and gifts, and a look at the clock.
public sealed partial class User
{
    const double ClockTolerance = 10;

    /// <summary>Buffs of the window that runs now.</summary>
    public HashSet<string>? hotTimeBuffs;
    public bool lastHotTimeBuff;

    /// <summary>
    /// Seconds to wait after each request for the server's time: the first goes out after 10, the
    /// next 15 later, then 30. When the list is used up, CheckClock asks no more.
    /// </summary>
    float[] checkServerTimes = [15, 30, 60, 90, 180, 360, 600, 900, 1800, 3600];
    int checkServerTimeIdx;
    float remainCheckServerTime = 10;
    float remainCheckRefillTime = 1;

    /// <summary>A gift is being claimed.</summary>
    bool reqGetHotTime;

    /// <summary>Stores the schedule, all its dates in server time.</summary>
    public void SetHotTimes(HotTimeInfo[]? hotTimes)
    {
        userInfo.hotTimes = hotTimes ?? [];
        userInfo.lastGetHotTime = userInfo.lastGetHotTime.InServerTime();
        foreach (var hotTime in userInfo.hotTimes)
        {
            hotTime.fromDate = hotTime.fromDate.InServerTime();
            hotTime.toDate = hotTime.toDate.InServerTime();
        }
        Raise(ref eventHotTimes);
    }

    public void CalcRefillSomethings() => CalcRefillSomethings(Clock.RealDelta);

    public void CalcRefillSomethings(float seconds)
    {
        CheckClock(seconds);
        if ((remainCheckRefillTime -= seconds) > 0)
            return;

        // Set back to 1 without carrying the rest over, so a frame of 5 seconds makes one tick,
        // not five.
        remainCheckRefillTime = 1;
        Raise(ref eventOneSecondTime);
        SwitchHotTimeBuffs();
        ClaimHotTimeReward();
    }

    void CheckClock(float seconds)
    {
        // The wait is counted last in this condition, so it runs down only while the clock is off
        // by more than the tolerance.
        if (checkServerTimeIdx >= checkServerTimes.Length || Math.Abs(diffTime) <= ClockTolerance || (remainCheckServerTime -= seconds) > 0)
            return;

        remainCheckServerTime = checkServerTimes[checkServerTimeIdx++];
        HttpNetworkManager.instance.ReqInfo("/checkServerTime", [])?.Then(reply =>
        {
            if (reply.GetFieldBool("success"))
                SetServerTime(reply);
        }).Done();
    }

    void SwitchHotTimeBuffs()
    {
        var minute = MinuteOfDay(modServerTime);
        var day = (int)modServerTime.DayOfWeek;
        var running = userInfo.hotTimes?.FirstOrDefault(hotTime => hotTime.type == HotTimeInfo.Type.buff
            && (IsInFirst(hotTime, minute) || IsInSecond(hotTime, minute)));
        // Buffs and event change only when the answer to whether a window runs flips, not on every
        // tick.
        if (running is not null == lastHotTimeBuff)
            return;

        lastHotTimeBuff = running is not null;
        hotTimeBuffs = running is null ? null : IsInFirst(running, minute) ? FirstBuffs(running, day) : running.buffs2?.ElementAtOrDefault(day);
        Raise(ref eventChangeHotTimeBuff, lastHotTimeBuff, hotTimeBuffs);
    }

    /// <summary>
    /// A filled buffs array wins and is indexed by weekday, Sunday being 0; a day beyond its end
    /// gives null. Otherwise Sunday, the even and the odd days have a set each.
    /// </summary>
    static HashSet<string>? FirstBuffs(HotTimeInfo hotTime, int day) =>
        hotTime.buffs is { Length: > 0 } buffs ? buffs.ElementAtOrDefault(day) :
        day == 0 ? hotTime.buff0 :
        day % 2 == 0 ? hotTime.buff246 : hotTime.buff135;

    void ClaimHotTimeReward()
    {
        if (reqGetHotTime || userInfo.hotTimes is not { Length: > 0 } hotTimes)
            return;

        var minute = MinuteOfDay(modServerTime);
        // A gift taken on an earlier day counts as -1, which lies before even a 00:00 start. For a
        // span from 12:00 (720), one taken today at 09:00 (540) allows a claim, one taken at 12:05
        // (725) does not.
        var last = userInfo.lastGetHotTime.Date < modServerTime.Date ? -1 : MinuteOfDay(userInfo.lastGetHotTime);
        if (!hotTimes.Any(hotTime => hotTime.type == HotTimeInfo.Type.reward
            && (IsInFirst(hotTime, minute) && last < StartOf(hotTime.fromTime) || IsInSecond(hotTime, minute) && last < StartOf(hotTime.fromTime2))))
            return;

        // Set before the request, since the next tick may come before the answer and would claim
        // again.
        reqGetHotTime = true;
        HttpNetworkManager.instance.ReqInfo("/getHotTimeReward", [])?.Then(reply =>
        {
            reqGetHotTime = false;
            if (!reply.GetFieldBool("success"))
                SetServerTime(reply);
            userInfo.lastGetHotTime = reply.GetFieldDate("lastGetHotTime") ?? userInfo.lastGetHotTime;
        }).Catch(error => Log.Error($"{"핫타임 보상 받기 실패.".LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error}"));
    }

    static bool IsInFirst(HotTimeInfo hotTime, int minute) => IsIn(hotTime.fromTime, hotTime.toTime, minute);
    static bool IsInSecond(HotTimeInfo hotTime, int minute) => IsIn(hotTime.fromTime2, hotTime.toTime2, minute);
    /// <summary>
    /// The end is excluded, and an unreadable time matches nothing. "24:00" gives 1440, so a span
    /// can reach to midnight.
    /// </summary>
    static bool IsIn(string? from, string? to, int minute) => StartOf(from) is { } start && StartOf(to) is { } end && start <= minute && minute < end;

    static int MinuteOfDay(DateTimeOffset time) => time.Hour * 60 + time.Minute;

    /// <summary>Minutes of "HH:mm", seconds ignored; null for a text that is no time.</summary>
    static int? StartOf(string? time) =>
        time?.Split(':') is [var hours, var minutes, ..] && int.TryParse(hours, out var hour) && int.TryParse(minutes, out var minute)
            ? hour * 60 + minute : null;
}
