/*
 * Plays the field and its battle modes as a player would meet them: travel through portals, death
 * and return, timed and defended battles, the screen's layout, loot and the speed of time. Most
 * tests start a Playthrough, change settings or the user's record, travel with TeleportByUI and
 * wait on the level's state. Two flags matter for the order: teleporting ends first, while
 * banTeleport may hold on until the screen has opened. Many tests end by checking that the host
 * has met no errors.
 */
namespace Orvantis.Game.Tests.Battle;

public class FieldTests
{
    static ChapterCsvData Stage(string id) => ChapterCsvData.dict[id];

    /// <summary>
    /// Sets him on the portal directly, without a key held, which is how a fight might carry him
    /// there.
    /// </summary>
    static void StepInto(Playthrough game, string portal) => game.Hero.Position = game.Level.currentBackground!.Find("Checkpoints/" + portal)!.Position;

    [Fact]
    public void Portals_lead_on_once_the_stage_is_cleared_and_nobody_falls_back_through_them()
    {
        using var game = new Playthrough();
        Preferences.Set("_autoNext_", 0);
        User.instance.AddUpgrade("attack", 50);
        StepInto(game, "PointOfEntry2");
        // Chapter1_1 is not cleared yet, so the portal must leave him where he is.
        game.Host.Run(1);
        Assert.Equal("Chapter1_1", game.Level.currentChapterData!.uniqueId);

        game.Record.clearedChapterNum = 10100;
        // Back to the middle, so that the next step is a fresh entry into the portal.
        game.Hero.Position = default;
        game.Host.Run(0.2f);
        StepInto(game, "PointOfEntry2");
        game.Host.Run(0.2f);
        Assert.False(game.Level.teleporting, "The fight carried him there, not the player.");

        game.Hero.Position = default;
        game.Host.Press(Key.Left, 0.1f);
        StepInto(game, "PointOfEntry2");
        game.Host.Run(0.2f);
        Assert.False(game.Level.teleporting, "A short tap led him the other way.");

        // With automatic advance on, a portal may take him without a key, but only the one that
        // leads onward.
        Preferences.Set("_autoNext_", 1);
        StepInto(game, "PointOfEntry3");
        game.Host.Run(0.2f);
        Assert.False(game.Level.teleporting, "He goes on, not back to the village.");
        Assert.True(game.Level.LeadsOn(game.Level.currentBackground!.Find("Checkpoints/PointOfEntry2")!.Need<Teleporter>()));
        Preferences.Set("_autoNext_", 0);

        // Starts 1.5 units to the left and walks in with the key held, so here it is clearly the
        // player who wants to go.
        game.Hero.Position = game.Level.currentBackground!.Find("Checkpoints/PointOfEntry2")!.Position - new Vector3(1.5f, 0, 0);
        game.Host.Press(Key.Right, 0.4f);
        Assert.True(game.Level.teleporting);
        game.Host.RunUntil(() => !game.Level.banTeleport);
        Assert.Equal("Chapter1_2", game.Level.currentChapterData.uniqueId);
        Assert.Equal(10200, game.Record.currentChapterNum);
        // He arrives beside a portal that leads back, and two more seconds show that it does not
        // take him.
        game.Host.Run(2);
        Assert.Equal("Chapter1_2", game.Level.currentChapterData.uniqueId);
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void A_fallen_hero_stands_up_at_the_entrance_and_no_longer_goes_on_by_himself()
    {
        using var game = new Playthrough();
        game.Hero.Position = new(8, 0, 0);
        // A real monster of the field is named as the one who struck, as in an ordinary defeat.
        game.Hero._health!.Damage(1e9, game.Level.levelItemsParent!.Children.First(static child => child.Tag == "Enemies"), 0, 0, default, null);
        Assert.True(game.Hero._health.IsDead());
        // The fallback of -1 tells a setting that was written as 0 from one that was never
        // written.
        Assert.Equal((1, 0), (game.Level.playerDeadCount, Preferences.GetInt("_autoNext_", -1)));

        game.Host.RunUntil(() => !game.Hero._health.IsDead(), atMost: 2);
        // He fell at x = 8, so a place left of -13 shows that he was moved to the entrance.
        Assert.True(game.Hero.Position.X < -13);
        Assert.Equal(game.Hero._health.MaximumHealth, game.Hero._health.CurrentHealth);
        var advice = VfxUtil.Instance!.speechBubbleWarningPool!.ObjectList.Single(static bubble => bubble.InPlay).Get<SpeechBubbleUI>()!;
        Assert.False(advice.buttonMove!.InPlay);
        game.Host.Run(10);
        // After ten seconds there must be kills again: he has gone back to fighting without help.
        Assert.True(game.Level.killMob > 0);
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void The_name_of_a_place_stands_over_the_hero_and_below_his_feet_while_he_gives_advice_there()
    {
        using var game = new Playthrough();
        Preferences.Set("_auto_", 0);
        game.Travel(() => game.Level.TeleportByUI(Stage("Chapter2_1")));
        game.Host.Run(0.2f);
        var title = game.Level.mapTitleForUI!;
        Assert.True(IsOver());
        game.Hero.ShowSpeechMoveButtonBubble(new("!"), Stage("Chapter1_1"), null);
        game.Host.Run(0.1f);
        Assert.False(IsOver());

        game.Hero._health!.Kill_();
        game.Host.RunUntil(() => !title.InPlay, atMost: 2);
        // The title goes away at his death and comes back when he stands up, so both changes are
        // awaited in turn.
        game.Host.RunUntil(() => title.InPlay, atMost: 2);
        game.Host.Run(0.5f);
        Assert.False(IsOver());

        // Both heights are in screen units that grow upward. A hidden title counts as not being
        // over him.
        bool IsOver() => title.InPlay && title.SceneObject.Position.Y > Camera.Main!.ToScreen(game.Hero.Position).Y;
    }

    [Fact]
    public void The_next_stage_waits_until_the_player_has_read_what_his_nap_brought()
    {
        using var game = new Playthrough();
        User.instance.AddUpgrade("attack", 300);
        // The instance may not be set while the popup has never been opened, so it is then looked
        // up in the scene.
        var popup = PopupOffLineReward.instance ?? Scene.First<PopupOffLineReward>()!;
        popup.SetOn();
        game.Host.RunUntil(() => game.Record.clearedChapterNum == 10100, 50);
        // The stage is cleared by now, and five seconds would be time enough to leave if the popup
        // did not hold him.
        game.Host.Run(5);
        Assert.Equal("Chapter1_1", game.Level.currentChapterData!.uniqueId);
        popup.SetOff();
        game.Host.RunUntil(() => game.Level.currentChapterData.uniqueId == "Chapter1_2", 20);
    }

    [Fact]
    public void The_life_bar_of_a_tall_boss_stays_below_the_boards_of_the_screen()
    {
        using var game = new Playthrough();
        Preferences.Set("_auto_", 0);
        Preferences.Set("_autoNext_", 0);
        game.Travel(() => game.Level.TeleportByUI(Stage("Chapter7_41")));
        var boss = game.Level.levelItemsParent!.GetAllBelow<Character>().Single(static who => who.IsMonster);
        // Boss and hero are held still and the hero cannot be hurt, so the height of the bar
        // depends on the layout alone.
        boss.CharacterBrain!.Enabled = false;
        boss.Freeze();
        game.Hero._health!.DamageDisabled();
        (boss.Position, game.Hero.Position) = (default, new(0, -2.5f, 0));
        game.Host.Run(3);
        var height = Camera.Main!.ToScreen(boss._health!.GetHealthBar()!.Position).Y;
        // On a screen 720 high the bar must be above 504 and at least 20 below the boards.
        Assert.InRange(height, Screen.Height * 0.7f, BattleHud.FreeHeight - 20);
        // Checks the limit itself, since a wrong FreeHeight could make the line above pass for
        // nothing.
        Assert.InRange(BattleHud.FreeHeight, Screen.Height * 0.7f, Screen.Height - 100);
    }

    [Fact]
    public void A_narrow_screen_sees_more_and_screens_hear_of_it_once()
    {
        using var game = new Playthrough();
        var heard = 0;
        // Counts the calls, because the event should come once for a change of size and not with
        // each frame after it.
        VfxUtil.eventResizeScreenNextFrame += () => heard++;
        var wide = Camera.Main!.HalfHeight;
        try
        {
            Screen.SetWindow(960, 720, fullScreen: false);
            game.Host.Run(0.2f);
        }
        finally
        {
            // The window's size is shared beyond this test, so it is restored even if the run
            // throws.
            Screen.SetWindow(1280, 720, fullScreen: false);
        }
        // At 4:3 the half height grows from 5.4 to 6.67, which keeps more of the width in view.
        Assert.Equal((5.4f, 6.66666f, 1), (wide, Camera.Main.HalfHeight, heard));
        game.Host.Run(0.2f);
        Assert.Equal((5.4f, 2), (Camera.Main.HalfHeight, heard));
    }

    [Fact]
    public void A_timed_battle_pays_once_and_brings_the_hero_back()
    {
        using var game = new Playthrough();
        Preferences.Set("_autoNext_", 0);
        // Strong enough to survive and to reach the kills needed for a win.
        foreach (var line in (string[])["attack", "life", "armor"])
            User.instance.AddUpgrade(line, 3000);
        User.instance.SetUserInfoInt("arcadeTicket", 2);
        game.Travel(() => game.Level.TeleportByUI(Stage("Arcade"), 3));
        // Read after the arrival, so that what he earned in the field before does not count as the
        // battle's pay.
        var gold = game.Record.gold;

        game.Host.RunUntil(() => game.Level.currentChapterData!.uniqueId == "Chapter1_1", atMost: 40);
        // One of two tickets is spent, stage 3 is recorded as won, and stage 4 is offered next.
        Assert.Equal((1, 3, 4), (game.Record.arcadeTicket, game.Record.arcadeNum, Preferences.GetInt("currentArcadeNum", 0)));
        var run = Assert.Single(game.Record.myArcades);
        // The pay is 13 for each kill, so 100 kills bring 1300. A second payment would make the
        // total differ from the run's best reward.
        Assert.Equal((run.killNum * 13d, run.bestReward), (game.Record.cpu, game.Record.cpu));
        Assert.True(run.killNum >= GameConst.BattleMinClearKillCount && game.Record.gold > gold);
        // The battle must not be stored as his place in the field.
        Assert.Equal(10100, game.Record.currentChapterNum);
        Assert.Empty(game.Host.Errors);
    }

    [Theory]
    [InlineData("Defense")]
    [InlineData("GuildDefense")]
    public void A_defense_begins_afresh_and_its_goal_tells_how_many_may_still_pass(string mode)
    {
        using var game = new Playthrough();
        game.Level.defenseInfo.killedOrGoalMonsterCount = LevelManager.GetDefenseWaveMonsterCount(0); // left by the battle before
        game.Travel(() => game.Level.TeleportByUI(Stage(mode), 1));
        // The count left over is cleared, and the goal again allows ten to pass.
        Assert.Equal((0, "10"), (game.Level.defenseInfo.waveIdx, Shown()));

        game.Host.RunUntil(() => game.Level.GetCurrentMonsterCount() > 0, 20);
        // Setting one enemy on the goal saves waiting for it to walk the whole way.
        game.Level.levelItemsParent!.Children.First(static child => child.Tag == "Enemies").Position = game.Level.defenseGoal!.Position;
        game.Host.Run(0.2f);
        // One has passed, so the wave counts it as done with and the goal has nine left.
        Assert.Equal((1, "9"), (game.Level.defenseInfo.killedOrGoalMonsterCount, Shown()));
        Assert.Empty(game.Host.Errors);

        string Shown() => game.Level.defenseGoal!.remainLifeTexts[0].Text;
    }

    [Fact]
    public void A_beaten_defense_still_names_its_last_wave()
    {
        using var game = new Playthrough();
        game.Travel(() => game.Level.TeleportByUI(Stage("Defense"), 1));
        var last = GameConst.BattleDefenseMaxWave - 1;
        (game.Level.defenseInfo.waveIdx, game.Level.defenseInfo.killedOrGoalMonsterCount) = (last, LevelManager.GetDefenseWaveMonsterCount(last) - 1);
        game.Level.MonsterDeadTest();
        // Waves count from 0 inside and from 1 on the screen: the last index 4 is shown as 5/5,
        // and must not run on to 6.
        Assert.Contains("5/5", game.Level.hud.textRemainBattleTime!.Text);

        game.Host.RunUntil(static () => PopupBattleResult.instance is { InPlay: true }, 5);
        Assert.Equal(1, game.Record.defenseNum);
        Assert.Empty(game.Host.Errors);
    }

    /// <summary>As it does when the player goes into a room or out of it meanwhile.</summary>
    [Fact]
    public void A_battle_that_begins_anew_still_leads_back_to_the_field()
    {
        using var game = new Playthrough();
        Preferences.Set("_autoNext_", 0);
        game.Travel(() => game.Level.TeleportByUI(Stage("Arcade"), 1));
        // This journey starts in the Arcade itself, which must not become the place to return to.
        game.Travel(() => game.Level.TeleportByUI(Stage("Arcade"), 1, checkChangeMode: false));
        // The number of the battle turns negative once he is out of it.
        game.Host.RunUntil(() => game.Level.currentBattleNum < 0, atMost: 40);
        Assert.Equal("Chapter1_1", game.Level.currentChapterData!.uniqueId);
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void Every_place_has_its_monsters()
    {
        using var game = new Playthrough();
        // Places in the field have no battle number and pass -1. In Chapter1_2 the spawn point
        // decides between two kinds of monster.
        foreach (var (place, number, spawnPoint, monster) in new[]
            {
                ("Vr", 4, 0, "Cube"), ("Vr", 5, 0, "CubeGolem"),
                ("Chapter1_2", -1, 0, "Slime"), ("Chapter1_2", -1, 1, "Poltergeist"), ("Defense", 1, 0, "Slime"),
            })
        {
            // The name depends on the chapter's row and the arguments, so no journey is needed.
            game.Level.currentChapterData = Stage(place);
            Assert.Equal(monster, game.Level.GetMonsterTemplateName(number, 0, spawnPoint));
        }
    }

    [Fact]
    public void Watched_kills_drop_ten_times_as_much_and_bosses_no_gems_in_battle_modes()
    {
        using var game = new Playthrough();
        var (watched, away) = (Found(true), Found(false));
        // Drops are random, so even over 10,000 kills the ratio gets a wide range around ten.
        Assert.InRange(watched.Materials / away.Materials, 6, 14);
        Assert.InRange(watched.Gems, 700, 1300);
        // No kills, no loot, not even an empty entry.
        Assert.Empty(Loot.GetLoots(Stage("Chapter1_5"), null, 0, true));
        Assert.DoesNotContain(Loot.GetLoots(Stage("Arcade"), null, 2000, true), static find => find.type == QELReward.Type.dia);

        static (double Materials, int Gems) Found(bool isWatched)
        {
            var finds = Loot.GetLoots(Stage("Chapter1_5"), null, 10_000, isWatched);
            var materials = finds.Where(static find => find.id is { } id && EquipmentCsvData.dict[id].type == EquipmentCsvData.Type.material);
            // Without any gems there is no such entry, which then counts as 0.
            return (materials.Sum(static find => find.amount),
                finds.FirstOrDefault(static find => find.type == QELReward.Type.dia)?.amount ?? 0);
        }
    }

    [Fact]
    public void A_tutorial_cannot_start_time_while_the_server_is_waited_for()
    {
        using var host = new Host();
        // A system scale of 0 is the waiting for the server; the game's own scale of 1 would let
        // time run.
        var game = GameManager.Instance;
        (game.systemTimeScale, game.gameTimeScale) = (0, 1);
        game.RefreshGameTimeScale();
        Assert.Equal(0, Clock.Scale);

        // Ending a pause must work the scale out anew and not simply set it to 1.
        TopDownEngineEvent.Trigger(TopDownEngineEventTypes.UnPause, null);
        Assert.Equal(0, Clock.Scale);
        (game.systemTimeScale, game.cheatTimeScale) = (1, 500);
        game.RefreshGameTimeScale();
        // A cheat scale of 500 is cut to 100, the highest speed that the clock is given.
        Assert.Equal(100, Clock.Scale);
    }

    [Fact]
    public void A_bought_clock_doubles_the_speed_but_no_pause_is_undone_by_it()
    {
        using var game = new Playthrough();
        User.instance.PurchaseProduct("etc_speed2x", -1, 1);
        Assert.Equal(2, Clock.Scale);
        // The button switches between the bought speed and the normal one.
        Scene.First<SpeedButton>()!.button.Clicked.Raise();
        Assert.Equal(1, Clock.Scale);

        GameManager.Instance.Pause(GameManager.PauseMethods.NoPauseMenu);
        // Working out the scale again during a pause must not start time, whatever speed was
        // chosen.
        GameManager.Instance.RefreshGameTimeScale();
        Assert.Equal(0, Clock.Scale);
        // The pause now ends while the system holds time, so the clock must stay at 0.
        GameManager.Instance.systemTimeScale = 0;
        GameManager.Instance.UnPause(GameManager.PauseMethods.NoPauseMenu);
        Assert.Equal(0, Clock.Scale);
    }

    [Fact]
    public void Who_sets_off_again_while_the_screen_still_opens_is_not_sent_a_third_way()
    {
        using var game = new Playthrough();
        Preferences.Set("_autoNext_", 0);
        game.Level.TeleportByUI(Stage("Chapter1_2"));
        // Stops in the short span where the journey is over but the ban still holds, and sets off
        // again within it.
        game.Host.RunUntil(() => !game.Level.teleporting);
        game.Level.TeleportByUI(Stage("Chapter1_3"));
        // Goes frame by frame, since the end of the first opening could lift the ban for a moment
        // in the middle of the second journey.
        for (; game.Level.teleporting; game.Host.Run(1 / 60f))
            Assert.True(game.Level.banTeleport);
        game.Host.RunUntil(() => !game.Level.banTeleport);
    }

    [Fact]
    public void Another_players_hero_owes_nothing_to_mine()
    {
        using var game = new Playthrough();
        User.instance.AddUpgrade("attack", 50);
        var other = ZvPunPool.InstantiateObject("Characters/Human", default, Quaternion.Identity, false)!.Need<Character>();
        var view = other.Need<RoomView>();
        (view.ViewID, view.Owner) = (9, new());
        other.InitPlayer_(false);

        Assert.True(game.Hero.attributeContainer!.attack > 100);
        // Exactly the value of the table's row: none of my fifty upgrades may reach him.
        Assert.Equal(CharacterCsvData.dict[AttributeContainer.HeroRow].attack, other.attributeContainer!.attack);
    }
}
