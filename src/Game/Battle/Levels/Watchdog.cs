namespace Orvantis.Game;

/// <summary>Looks for monsters that died but neither left nor returned: they would keep a stage from ever being cleared.</summary>
public sealed class Watchdog : Component
{
    const float WatchPeriod = 60;

    /// <summary>Nobody has touched the game for that long.</summary>
    internal const float IdleBeforeReload = 60;

    public float remainCheckBugMonsterTime = WatchPeriod;

    static LevelManager Level => LevelManager.Instance;

    public override void OnFrame()
    {
        if (Level is not { IsFighting: true, IsField: true } || (remainCheckBugMonsterTime -= Clock.Delta) > 0)
            return;

        remainCheckBugMonsterTime = WatchPeriod;
        try
        {
            LookForStuckMonsters();
        }
        catch (Exception error)
        {
            zv.traceError(error);
            Report("버그몹체크에러", 0, 0);
        }
    }

    static void LookForStuckMonsters()
    {
        var (monsters, stuck) = (0, 0);
        foreach (var child in Level.Monsters())
        {
            if (child.Get<Character>() is not { attributeContainer.isMonster: true } monster)
                continue;

            monsters++;
            if (monster.ConditionState.CurrentState == ConditionStates.Dead && monster.remainReviveTime == 0)
                stuck++;
        }

        if (stuck >= LevelManager.bugMonsterRestartCount || stuck > 0 && Level.currentChapterData!.IsChapterBossField())
        {
            Report("버그몹발생", stuck, monsters);
            if (!Level.banTeleport && InputSystem.instance is not { elaspsedTimeFromTouch: <= IdleBeforeReload })
                Level.ReTeleportCurrentChapter();
        }
        if (User.IsMulti)
            Report("User.IsMulti", stuck, monsters);
    }

    static void Report(string cause, int stuck, int monsters) => User.Note(
        "게임오류", "필드", cause, Level.currentChapterData?.chapterNum.ToString(), level: stuck, count: monsters, time: Level.elapsedChapterTime);
}
