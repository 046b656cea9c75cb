/*
 * Takes the player through the battle modes and satellite challenges and keeps count of how they
 * went. PlayModes picks the next mode, Fight enters it through the lobby, SetOut sees him arrive,
 * and AwaitEnd plays until the result shows and he is back out. Tickets left above the share to be
 * kept are then swept. Fights feeds back into the choice of the next mode, while FirstFights
 * records every battle, satellites included, up to its first victory. All waiting is done in game
 * time, by running the host.
 */
using Orvantis.Engine;
using Mode = Orvantis.Game.BattlePanel.Type;

namespace Orvantis.Game.Tests.Battle;

// Battle modes: as many fights as there is time for, each a step higher until he loses; the other keys are swept.
sealed partial class FullPlayer
{
    /// <summary>
    /// All in seconds: a whole fight, a journey, the time without a kill before he is led, and how
    /// long a key is held.
    /// </summary>
    const float LongestFight = 300, Travel = 60, Standing = 5, Steps = 0.5f;

    static readonly Mode[] modes = [Mode.Arcade, Mode.Vr, Mode.Dungeon, Mode.Defense, Mode.Boss];

    /// <summary>
    /// Has an entry for each mode from the start, so lookups need no check; a longest fight of 0
    /// lets the first one begin whenever any time is left.
    /// </summary>
    public Dictionary<string, Fights> Fights { get; } = modes.ToDictionary(static mode => mode.ToString(), static _ => new Fights(0, 0, 0, 0, 0));

    /// <summary>Of each battle, until it is won.</summary>
    public Dictionary<string, FirstFight> FirstFights { get; } = [];

    /// <param name="seconds">What the fights may take together.</param>
    /// <param name="share">Of the keys that are there; what is left stays for later.</param>
    void PlayModes(double seconds, double share)
    {
        var (start, end) = (Clock.Now, Clock.Now + seconds);
        // Only modes he has reached take part. The number kept is rounded down: of 5 tickets at a
        // share of 0.5, 2 stay and 3 are used; at a share of 0 all stay.
        var keep = modes.Where(static mode => Record.clearedChapterNum >= BattleMode.Of(mode).NeedChapter)
            .ToDictionary(static mode => mode, mode => (int)(BattleMode.Of(mode).Tickets * (1 - share)));
        var open = keep.Keys.ToList();
        while (open.Exists(IsPossible))
        {
            // The mode the main quest asks for goes first, then the one that has had the least
            // fighting time so far.
            var next = open.Where(IsPossible)
                .OrderByDescending(static mode => BattleMode.Of(mode).Mission == Mission)
                .ThenBy(mode => Fights[mode.ToString()].Seconds).First();
            // A defeat, or not getting in, ends this mode's fights for the visit; its tickets are
            // left to the sweep.
            if (!Fight(next))
                open.Remove(next);
        }
        foreach (var mode in keep.Keys)
            Sweep(mode, keep[mode]);
        ClosePopups();
        Ways.CloseAllframes();
        // Moves the mark on by the time spent here, so that these fights do not count as time
        // without progress.
        lastProgress += Clock.Now - start;

        // The longest fight so far serves as the estimate: after one of 80 seconds the next starts
        // with 100 left, but not with 60.
        bool IsPossible(Mode mode) => BattleMode.Of(mode).Tickets > keep[mode] && Clock.Now + Fights[mode.ToString()].Longest < end;
    }

    /// <summary>
    /// False means lost or never entered; only a fight that took place is added to the tally.
    /// </summary>
    bool Fight(Mode mode)
    {
        if (!SetOut(Enter))
            return false;

        var (hasWon, took) = AwaitEnd();
        // Read after the fight, so a level just won is included; the boss is always noted with
        // level 0.
        var (best, before) = (mode == Mode.Boss ? 0 : BattleMode.Of(mode).BestNum, Fights[mode.ToString()]);
        Fights[mode.ToString()] = new(best,
            before.Won + (hasWon ? 1 : 0), before.Lost + (hasWon ? 0 : 1), Math.Max(before.Longest, took), before.Seconds + took);
        return hasWon;

        void Enter()
        {
            OpenLobby(mode).buttonStart.Clicked.Raise();
            game.Host.Run(Look);
            // The question does not have to appear; without it the start button alone has to lead
            // into the battle.
            if (Scene.All<PopupBattleStart>(activeOnly: true) is [var question, ..])
                Press(question.buttonStartChallenge);
        }
    }

    /// <summary>A traveller arrives first; answers whether he came into the battle.</summary>
    bool SetOut(Action enter)
    {
        // Waits out a journey under way before entering, then for the new one to end. Chapters
        // from Modes.First on are battles, and the answer is tested once more because the wait may
        // have run out.
        Wait(static () => !Level.banTeleport && !Level.teleporting, Travel);
        enter();
        Wait(static () => Level.currentChapterData is { chapter: >= Modes.First } && !Level.teleporting, Travel);
        return Level.currentChapterData is { chapter: >= Modes.First };
    }

    (bool HasWon, float Seconds) AwaitEnd()
    {
        var start = Clock.Now;
        // Noted now, because the level's chapter changes when he leaves.
        var battle = Level.currentChapterData!.uniqueId;
        var first = FirstFights.GetValueOrDefault(battle, new(Clock.Device - QuietMorning.Start, 0, false));
        var (fallen, since) = (0, start);
        while (!IsOver())
        {
            // Stops for the result or for a hero who waits in vain; the limit shrinks by the time
            // already spent, so all rounds together share LongestFight.
            game.Host.RunUntil(() => IsOver() || WaitsInVain(), LongestFight - (float)(Clock.Now - start));
            if (!IsOver())
                WalkToNearest();
        }
        var result = PopupBattleResult.instance!;
        var (hasWon, took) = (result.confetti.SceneObject.Active, (float)(Clock.Now - start));
        // The entry stands still after the first victory: two defeats and then a win leave Times
        // at 3, however often he returns.
        if (!first.IsWon)
            FirstFights[battle] = first with { Times = first.Times + 1, IsWon = hasWon };
        result.OnClickConfirm();
        Wait(static () => Level is { currentChapterData.chapter: < Modes.First, banTeleport: false, teleporting: false }, Travel);
        return (hasWon, took);

        static bool IsOver() => PopupBattleResult.instance is { InPlay: true };

        bool WaitsInVain()
        {
            // Being asked also updates the state: each change in the kill count restarts the
            // clock. Walking does not, so after 5 seconds without a kill he is led step after step
            // until one falls.
            if (User.GetQuestCount("normal_killMonster") is var count && count != fallen)
                (fallen, since) = (count, Clock.Now);
            return Level.IsDefense && Clock.Now - since > Standing && Level.Monsters().Any();
        }
    }

    /// <summary>In defenses the hero walks only where he is led, and shooters keep their distance.</summary>
    void WalkToNearest()
    {
        var hero = Level.curPlayer!.Position.XY();
        // Goes along the longer axis: for a monster at (3, -4) from him that is Down, and a tie
        // goes sideways. With no monster left no key is pressed.
        if (Level.Monsters().Select(monster => monster.Position.XY() - hero).OrderBy(static way => way.LengthSquared()).ToList() is [var way, ..])
            game.Host.Press(Math.Abs(way.X) < Math.Abs(way.Y) ? way.Y > 0 ? Key.Up : Key.Down : way.X > 0 ? Key.Right : Key.Left, Steps);
    }

    BattleLobbyPanel OpenLobby(Mode mode)
    {
        Ways.CloseAllframes();
        Action open = mode switch
        {
            Mode.Arcade => static () => Ways.Goto_BattleFrame_Arcade(0),
            Mode.Vr => static () => Ways.Goto_BattleFrame_VR(0),
            Mode.Dungeon => static () => Ways.Goto_BattleFrame_Dungeon(0),
            Mode.Defense => static () => Ways.Goto_BattleFrame_Defense(0),
            _ => Ways.Goto_BattleFrame_WorldBoss,
        };
        open();
        game.Host.Run(Look);
        // Single demands exactly one open lobby, which is why all frames are closed first.
        return Scene.All<BattleLobbyPanel>(activeOnly: true).Single();
    }

    void Sweep(Mode mode, int keep)
    {
        if (BattleMode.Of(mode).Tickets <= keep)
            return;

        OpenLobby(mode).buttonComplete!.Clicked.Raise();
        game.Host.Run(Look);
        if (Scene.All<PopupBattleSweep>(activeOnly: true) is not [var popup, ..])
            return;

        // Tickets are counted here and not read again: 5 with 2 to keep makes three clicks on the
        // first row.
        for (var tickets = BattleMode.Of(mode).Tickets; tickets > keep; tickets--)
            popup.battleSweepItems[0].buttonSweep.Clicked.Raise();
        game.Host.Run(Look);
        ClosePopups();
    }

    /// <summary>A new one first, else the cheapest.</summary>
    void ChallengeSatellite()
    {
        var panel = Open<SatellitePanel>();
        if (panel.satelliteItems.Where(static item => SatellitePanel.CanChallenge(item.csvData)).MinBy(PriceOrNew) is { } item)
        {
            item.buttonPanel.Clicked.Raise();
            // The order matters: each step runs only if the one before succeeded. The panel is
            // opened anew after the battle, and the satellite is put on only if none is worn; num
            // counts from 1, the rows from 0.
            if (panel.noticeChild.IsNotice() && SetOut(panel.buttonChallenge.Clicked.Raise) && AwaitEnd().HasWon && Record.equippedSatellite < 0)
                Press(Open<SatellitePanel>().satelliteItems[item.csvData.num - 1].buttonEquip);
        }
        Ways.CloseAllframes();

        // A satellite he does not have yet counts as 0, which puts it before those with a price
        // above that.
        static int PriceOrNew(SatelliteItem item) => Record.satellites[item.csvData.num - 1] > 0 ? User.GetSatelliteChallengePrice(item.csvData.num) : 0;
    }
}

/// <summary>Level that was won, victories and defeats, seconds of the longest fight and of all.</summary>
sealed record Fights(int Level, int Won, int Lost, double Longest, double Seconds);

/// <summary>When he came there, and how often he fought until he won.</summary>
sealed record FirstFight(TimeSpan When, int Times, bool IsWon);
