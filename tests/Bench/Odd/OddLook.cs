/*
 * Judges whether the game is still sound after a round of odd deeds. Fault first puts the game
 * back into a state in which it can go on, then checks the journey, the monsters and the fight,
 * and returns the first complaint as text, or null if there is none. The checks wait through Until
 * and Wait, which keep the host running meanwhile. The monster counts in crowds last as long as
 * the object, so one instance has to serve all rounds.
 */
using Orvantis.Engine;
using Orvantis.Game;
using Orvantis.Game.Tests.Battle;

namespace Orvantis.Bench.Odd;

/// <summary>Whatever happened: one hero stands on one map, sees it, fights, and meets the monsters of that place in their number.</summary>
sealed class OddLook(Playthrough game)
{
    const float Patience = 60;

    /// <summary>
    /// How many monsters each map had when first counted; later visits are held against it.
    /// </summary>
    readonly Dictionary<ChapterCsvData, int> crowds = [];

    static LevelManager Level => LevelManager.Instance;
    static bool IsUnderWay => Level.teleporting || Level.banTeleport;

    public static string Place => $"{Level.currentChapterData!.uniqueId}{(User.IsMulti ? ", together" : "")}{(IsUnderWay ? ", under way" : "")}";

    public static void LetTimePass(bool passes)
    {
        GameManager.Instance.systemTimeScale = passes ? 1 : 0;
        GameManager.Instance.RefreshGameTimeScale();
    }

    /// <summary>Rooms answer in real time.</summary>
    public void Wait(float seconds)
    {
        var end = Clock.RealNow + seconds;
        game.Host.RunUntil(() =>
        {
            if (Level.teleporting)
                Thread.Sleep(1);
            return Clock.RealNow >= end;
        }, atMost: seconds + 1);
    }

    bool Until(Func<bool> holds)
    {
        // Looks before it waits, so a condition that already holds costs no time. Otherwise it
        // asks again every 0.05 s, for up to 60 s.
        for (var end = Clock.RealNow + Patience; !holds() && Clock.RealNow < end;)
            Wait(0.05f);
        return holds();
    }

    public string? Fault()
    {
        // The deeds may have left the host paused, time stopped, windows open or the hero without
        // his automatic fighting. All that is undone first, or the waiting below would report a
        // fault that isn't one.
        game.Host.SetPaused(false);
        LetTimePass(true);
        foreach (var popup in new BaseFrame?[] { PopupConfirm.instance, PopupBattleResult.instance, PopupOffLineReward.instance })
            popup?.SetOff(false);
        GotoUtil.Instance!.CloseAllframes();
        Scene.First<ButtonAuto>()!.SetFullAuto();

        // The game may notice only now that the line has broken, and take the hero away until the room has answered.
        if (FaultOfJourney() is not null)
        {
            // A first complaint is only a suspicion: it counts if the journey still fails after
            // the server has had time.
            GiveServerTime();
            if (FaultOfJourney() is { } fault)
                return fault;
        }
        // While he is on the way there is no verdict, not even on the host's errors. Otherwise the
        // first complaint wins, and those errors come last.
        return IsUnderWay ? null : FaultOfCrowd() ?? FaultOfFight() ?? game.Host.Errors.FirstOrDefault();
    }

    /// <summary>A real second; the game's own may pass in a moment.</summary>
    void GiveServerTime()
    {
        // Fifty sleeps of 20 ms make up the real second, with a short stretch of game between
        // them.
        for (var i = 0; i < 50; i++, Thread.Sleep(20))
            Wait(0.02f);
    }

    string? FaultOfJourney()
    {
        if (!Until(static () => !IsUnderWay && Level.curPlayer is { ConditionState.CurrentState: not ConditionStates.Dead }))
            return "he never arrives";

        // A new journey may begin just after the arrival. So it waits a second and leaves the
        // place unjudged if he is off again.
        Wait(1);
        return IsUnderWay ? null : FaultOfArrival();
    }

    /// <summary>
    /// The first condition that holds names the fault. Comparing with exactly 1 catches a hero or
    /// map that is missing as well as one that is doubled.
    /// </summary>
    static string? FaultOfArrival() =>
        Character.allHumans.Count(static who => who is { InPlay: true, isAi: false }) != 1 ? "there is not one hero"
        : Level.curPlayer!.ConditionState.CurrentState == ConditionStates.Frozen ? "he is frozen"
        : Level.currentBackground!.Parent!.Children.Count(static map => map.Active) != 1 ? "there is not one map"
        : !FieldCamera.Instance!.IsFollowing || FieldCamera.Instance.Target != Level.curPlayer.CameraTarget ? "the camera has lost him"
        : Level.travelScreen!.iris.SceneObject.Active || Level.travelScreen.loading.Active ? "the screen stays dark"
        : !Level.IsDefense && Level.AIPlayersOrDrones.Any() ? "a partner was left behind"
        : null;

    string? FaultOfCrowd()
    {
        var map = Level.currentChapterData!;
        if (!Level.IsField)
            return null;

        var monsters = Level.Monsters();
        if (monsters.Find(thing => !thing.Name.StartsWith(map.mobId1) && !thing.Name.StartsWith(map.mobId2)) is { } stranger)
            return $"{stranger.Name} does not belong there";
        // TryAdd succeeds on the first visit, which stores the count and passes. If 12 were stored
        // and 13 stand there now, the answer is "13 monsters, and 12 before".
        return crowds.TryAdd(map, monsters.Count) || crowds[map] == monsters.Count ? null : $"{monsters.Count} monsters, and {crowds[map]} before";
    }

    string? FaultOfFight()
    {
        // Remembered before the waiting, since the checks below look for a change from these
        // values.
        var (map, kills, time) = (Level.currentChapterData!, Level.killMob, Level.elapsedChapterTime);
        if (map.chapter == 0)
            return null;
        // First the chapter's clock has to move, then a kill or damage to a boss has to show.
        // Leaving the map ends the waiting too, without a complaint.
        return !Until(() => Level.elapsedChapterTime != time || IsUnderWay) ? "the clock stands"
            : !Until(() => Level.killMob != kills || Level.bossTotalDamage > 0 || IsUnderWay || Level.currentChapterData != map) ? "he does not fight"
            : null;
    }
}
