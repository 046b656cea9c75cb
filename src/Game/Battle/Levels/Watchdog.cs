namespace Orvantis.Game;

/// <summary>
/// Looks for what would keep a hero who is left alone from ever clearing his stage: monsters that died but neither left nor returned, and a hero
/// who gets at nobody. In a room the master looks for all: only he brings the dead back.
/// </summary>
public sealed class Watchdog : Component
{
    const float WatchPeriod = 60;

    /// <summary>Nobody has touched the game for that long.</summary>
    internal const float IdleBeforeReload = 60;

    public float remainCheckBugMonsterTime = WatchPeriod;

    /// <summary>Somebody was hit here since the last look.</summary>
    bool hasFought;

    static LevelManager Level => LevelManager.Instance;

    static bool MayReload => !Level.banTeleport && InputSystem.instance is not { elaspsedTimeFromTouch: <= IdleBeforeReload };

    /// <summary>Nobody is there to lead him.</summary>
    internal static bool IsLeftOnAuto => MayReload && Level.curPlayer is { autoType: 1 } && !Level.IsSemiAutoOrManual();

    public override void OnEnable() => Bus<DamageTakenEvent>.Raised += OnHit;
    public override void OnDisable() => Bus<DamageTakenEvent>.Raised -= OnHit;

    void OnHit(DamageTakenEvent hit) => hasFought = true;

    public override void OnFrame()
    {
        if (Level is not { IsFighting: true, IsField: true } || (remainCheckBugMonsterTime -= Clock.Delta) > 0)
            return;

        remainCheckBugMonsterTime = WatchPeriod;
        try
        {
            LookForStuckMonsters();
            if (!hasFought && RoomService.IsMasterClient && IsLeftOnAuto)
                BeginAnew();
            hasFought = false;
        }
        catch (Exception error)
        {
            zv.traceError(error);
            Report("버그몹체크에러", 0, 0);
        }
    }

    static void BeginAnew()
    {
        if (Level.CountLivingMonsters() > 0)
            Level.TeleportByUI(Level.currentChapterData); // from the entrance, not from where he hangs
        else
            Level.ReTeleportCurrentChapter(); // another member may have left him none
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

        if (RoomService.IsMasterClient && (stuck >= LevelManager.bugMonsterRestartCount || stuck > 0 && Level.currentChapterData!.IsChapterBossField()))
        {
            Report("버그몹발생", stuck, monsters);
            if (MayReload)
                Level.ReTeleportCurrentChapter();
        }
        if (User.IsMulti)
            Report("User.IsMulti", stuck, monsters);
    }

    static void Report(string cause, int stuck, int monsters) => User.Note(
        "게임오류", "필드", cause, Level.currentChapterData?.chapterNum.ToString(), level: stuck, count: monsters, time: Level.elapsedChapterTime);
}
