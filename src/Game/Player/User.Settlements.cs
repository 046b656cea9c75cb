/*
 * Polls the server's clock and asks for a settlement when a day number differs from the one stored
 * in userInfo. Each Calc method has its own countdown, which IsDue runs down frame by frame;
 * SettlementDay shifts the clock, and Settle sends the request and stores the day on success.
 * CalcGuildBuff uses the same countdown to watch guild buffs, without asking the server.
 */
namespace Orvantis.Game;

// Three days that end at hours of their own: the world boss's, the chapter ranking's and the guild's.
public sealed partial class User
{
    const float CheckAgain = 1;
    const float AfterAnswer = 60;

    // 0 while the server settles.
    float remainBossCheckTime = CheckAgain;
    float remainChapterCheckTime = CheckAgain;
    float remainGuildBattleCheckTime = CheckAgain;
    /// <summary>
    /// Nearly zero, so buffs already running count almost from the start instead of after a second.
    /// </summary>
    float remainGuildBuffCheckTime = 0.01f;

    /// <summary>Guild buffs that were running at the last look.</summary>
    readonly HashSet<string> applyedGuildBuffs = [];

    public void CalcBoss()
    {
        // IsDue comes first, so the day is worked out only when a look is due. An hour added makes
        // the day change at 23:00 server time, seen 3 to 10 seconds later.
        if (!IsDue(ref remainBossCheckTime) || SettlementDay(TimeSpan.FromHours(1)) is var day && day == userInfo.bossDayNum)
            return;

        remainBossCheckTime = 0;
        Settle("/calcDayBoss", "bossDayNum", day, "보스 정산 실패.", () => remainBossCheckTime = AfterAnswer, settled => userInfo.bossDayNum = settled);
    }

    public void CalcChapter()
    {
        // Two hours added, so this day changes at 22:00.
        if (!IsDue(ref remainChapterCheckTime) || SettlementDay(TimeSpan.FromHours(2)) is var day && day == userInfo.chapterDayNum)
            return;

        remainChapterCheckTime = 0;
        Settle("/calcChapterRank", "chapterDayNum", day, "챕터 정산 실패.", () => remainChapterCheckTime = AfterAnswer, settled =>
        {
            userInfo.chapterDayNum = settled;
            Raise(ref EventChangeChapterDayNum, settled);
        });
    }

    public void CalcGuildBattleAndDefense()
    {
        // With the default of -25 minutes the day changes at 00:25. An earlier day than the stored
        // one is skipped too, so a shift changed by the server can't settle backwards.
        if (!IsDue(ref remainGuildBattleCheckTime)
            || SettlementDay(TimeSpan.FromMinutes(guildBattleDayAddMinute)) is var day && day <= userInfo.guildBattleDayNum)
            return;

        // A countdown at 0 is never due, so no second request leaves before the answer sets it to
        // 60.
        remainGuildBattleCheckTime = 0;
        Settle("/calcGuildBattle", "guildBattleDayNum", day, "길드 전투 정산 실패.", () => remainGuildBattleCheckTime = AfterAnswer, settled =>
        {
            userInfo.guildBattleDayNum = settled;
            if ((int)modServerTime.DayOfWeek == defenseDayWeekDay)
                HttpNetworkManager.instance.ReqInfo("/getMails", []);
        });
    }

    static bool IsDue(ref float countdown)
    {
        // From 1, frames of 0.4 seconds leave 0.6, 0.2 and -0.2: the third is due and starts again
        // at 1.
        if (countdown <= 0 || (countdown -= Clock.RealDelta) > 0)
            return false;
        countdown = CheckAgain;
        return true;
    }

    /// <summary>A few seconds late, so that not all players ask at once.</summary>
    int SettlementDay(TimeSpan shift) => (modServerTime + shift - TimeSpan.FromSeconds(Chance.Range(3f, 10f))).DayNumber();

    void Settle(string path, string field, int day, string failure, Action answered, Action<int> settled) =>
        HttpNetworkManager.instance.ReqInfo(path, new JSONObject { [field] = day })?.Then(reply =>
        {
            // Runs before success is checked, so a refusal also waits a minute before the next
            // look.
            answered();
            if (reply.GetFieldBool("success"))
            {
                settled(day);
                return;
            }
            SetServerTime(reply);
            Toast(reply.GetFieldString("failReason"));
        }).Catch(error => Log.Error($"{failure.LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error}"));

    /// <summary>Folds the hero's stats anew when a guild buff begins or ends.</summary>
    public void CalcGuildBuff()
    {
        if (!IsDue(ref remainGuildBuffCheckTime))
            return;

        var changed = false;
        foreach (var (key, deadline) in userInfo.myDateTimes)
        {
            // Add and Remove return true only if the set really changed, so a buff that merely
            // goes on running costs no refolding.
            if (key.Contains("gbuff_"))
                changed |= deadline > modServerTime ? applyedGuildBuffs.Add(key) : applyedGuildBuffs.Remove(key);
        }
        if (changed)
            RecalcHero();
    }
}
