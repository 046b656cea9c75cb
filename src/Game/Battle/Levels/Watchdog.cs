namespace Orvantis.Game;

/// <summary>
/// Looks for what would keep a hero who is left alone from ever clearing his stage: monsters that died but neither left nor returned, and a hero
/// who gets at nobody. In a room the master looks for all: only he brings the dead back. But whoever he is, and whatever he makes of the place,
/// it has to pay: else the hero goes on alone.
/// </summary>
public sealed class Watchdog : Component
{
    const float WatchPeriod = 60;

    /// <summary>Nobody has touched the game for that long.</summary>
    internal const float IdleBeforeReload = 60;

    public float remainCheckBugMonsterTime = WatchPeriod;

    /// <summary>Somebody was hit here since the last look.</summary>
    bool hasFought;

    const int MostPoorLooks = 5;

    /// <summary>
    /// What has to fall in a minute, as life by the table. Whose attack is a quarter of the power that is advised brings down 700 with any basic
    /// skill, and 450 with nothing but one that has to cool down, though hardly 200 in some minutes. Others may need minutes for one slime, also with
    /// many times that power, where it lies in their armour.
    /// </summary>
    const int LeastForStrong = 300, LeastForWeak = 60;

    /// <summary>Gold of the fallen since the last look.</summary>
    internal double paid;
    int poorLooks;

    /// <summary>Of a boss's whole life, from one look to the next. A hero who is only just strong enough needs half an hour for him.</summary>
    const float LeastWornOfBoss = 0.01f;

    /// <summary>The least that he had at a look; 0 before the first one on this map, and while he lies dead.</summary>
    internal float lifeOfBoss;

    static LevelManager Level => LevelManager.Instance;

    static bool MayReload => !Level.banTeleport && InputSystem.instance is not { elaspsedTimeFromTouch: <= IdleBeforeReload };

    /// <summary>Nobody is there to lead him.</summary>
    static bool IsLeftOnAuto => MayReload && Level.curPlayer is { autoType: 1 } && !Level.IsSemiAutoOrManual();

    public override void OnEnable() => Bus<DamageTakenEvent>.Raised += OnHit;
    public override void OnDisable() => Bus<DamageTakenEvent>.Raised -= OnHit;

    void OnHit(DamageTakenEvent hit) => hasFought = true;

    public override void OnFrame()
    {
        if (Level is not { IsFighting: true, IsField: true } || (remainCheckBugMonsterTime -= Clock.Delta) > 0)
            return;

        remainCheckBugMonsterTime = WatchPeriod;
        if (EarnsTooLittleTogether())
        {
            User.instance.ForceToggleGameMode();
            return;
        }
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

    /// <summary>Only what reaches his purse counts: blows, kills and the master's word may all be false.</summary>
    bool EarnsTooLittleTogether()
    {
        var place = Level.currentChapterData!;
        var wearsDownBoss = WearsDownBoss();
        var isStrong = Level.curPlayer!.attributeContainer?.GetStatBaseValue(AttributeType.attack) >= place.recommendPower / 4;
        var least = User.instance.GetMonsterRewardGold(place.mobLevel, isStrong ? LeastForStrong : LeastForWeak);
        var isPoor = User.IsMulti && IsLeftOnAuto && paid < least && !wearsDownBoss;
        (paid, poorLooks) = (0, isPoor ? poorLooks + 1 : 0);
        return poorLooks >= MostPoorLooks;
    }

    /// <summary>
    /// Before he falls he pays nothing, and on another map he would be whole again. Who heals as fast as he is hit goes up and down, but never lower.
    /// </summary>
    bool WearsDownBoss()
    {
        if (!Level.currentChapterData!.IsChapterBossField())
            return false;

        var life = Level.Monsters().Max(static child => child.Get<Health>()?.GetHealthRatio()) ?? 0;
        var isWorn = life < lifeOfBoss - LeastWornOfBoss;
        if (isWorn || lifeOfBoss == 0 || paid > 0)
            lifeOfBoss = life;
        return isWorn;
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
