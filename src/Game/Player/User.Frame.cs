/*
 * Advances the player's clock and everything that hangs on it, once per call of Step. Play time
 * comes from real seconds, the calendar from server time. The previous modServerTime is needed to
 * notice a long gap, so it is replaced only after the offline reward and the turn of the day, and
 * before the timed calculations that follow.
 */
namespace Orvantis.Game;

// What the player's state does every frame of play.
public sealed partial class User
{
    /// <summary>Real seconds played in this run, and the minutes of them that are counted.</summary>
    public double elapsedTimeFromStartGame;
    public long elapsedServerlongTime;

    void Step()
    {
        // Also stops when there is no network manager, since null does not match the pattern
        // either.
        if (!started || HttpNetworkManager.instance is not { isFinishedNetwork: false })
            return;

        CountPlayTime(Clock.RealDelta);

        var now = ServerNow;
        // The gap since the last step shows that the game was suspended.
        if ((now - modServerTime).TotalSeconds > GameConst.MinOffLineRewardTime && IsAbsenceDue(now) && GuideManager.instance is not { ingTeleport: true })
            GetOffLineReward(false);
        TurnDay(now);
        modServerTime = now;
        if (!isAbsenceOpen && LevelManager.Instance is { banTeleport: false, currentChapterData: { } here })
        {
            stoppedAt = userInfo.currentChapterNum;
            // Chapter 0 is remembered as a place, but does not count as fighting.
            if (here.chapter != 0)
                foughtUntil = now;
        }

        CalcRefillSomethings();
        CalcBoss();
        CalcChapter();
        CalcGuildBattleAndDefense();
        CalcLiberation();
        CalcGuildBuff();
    }

    void CountPlayTime(float seconds)
    {
        elapsedTimeFromStartGame += seconds;
        // Whole minutes: going from 59.9 to 60.1 seconds turns 0 into 1 and counts once.
        var minutes = (long)(elapsedTimeFromStartGame / 60);
        if (minutes <= elapsedServerlongTime)
            return;

        elapsedServerlongTime = minutes;
        AddQuestCount(QuestCsvData.Mission.playTime, 1, null);
        GameSaveDataManager.instance.SetRemainSaveTime(0.0001f);
    }
}
