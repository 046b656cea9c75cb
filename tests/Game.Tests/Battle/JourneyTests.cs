/*
 * Sends a hero between maps and shared rooms and checks where he ends up, how many monsters stand
 * there and what they pay. GoTo only begins a journey; MonstersOnArrival turns the game until it
 * is over, checks the arrival and gives a monster count that a test compares with an earlier one.
 * Share moves the field into a room, which PassBy or a Neighbour can then join by its name to
 * speak as another member. The tests work on one Playthrough per test instance, and Dispose fails
 * a test whose host has gathered errors.
 */
using System.Text.Json.Nodes;
using Orvantis.Game.Tests.Net;

namespace Orvantis.Game.Tests.Battle;

/// <summary>Two things at once on the way: only the newest journey arrives, and it brings a hero.</summary>
public sealed class JourneyTests : IDisposable
{
    readonly Playthrough game = new();

    /// <summary>
    /// xUnit makes a new instance for each test, and field initialisers run before this body, so
    /// the preference is set to 0 with the game already standing.
    /// </summary>
    public JourneyTests() => Preferences.Set("_autoNext_", 0);

    public void Dispose()
    {
        // The errors are copied while the host still lives and judged only after it is disposed,
        // so a failing assertion cannot leave the game open.
        var errors = game.Host.Errors.ToArray();
        game.Dispose();
        Assert.Empty(errors);
    }

    /// <summary>
    /// The journey still needs the host to run before it ends. The second argument is -1 for a map
    /// whose chapter lies below Modes.First and 1 for the others.
    /// </summary>
    void GoTo(string map) => game.Level.TeleportByUI(ChapterCsvData.dict[map], ChapterCsvData.dict[map].chapter < Modes.First ? -1 : 1);

    /// <summary>Rooms answer in real time, however fast the game is turned.</summary>
    void Until(Func<bool> holds) => game.Host.RunUntil(() =>
    {
        if (holds())
            return true;
        // The millisecond gives the room real time to answer between two turns of the game. The
        // condition is tested first, so one that already holds costs no wait.
        Thread.Sleep(1);
        return false;
    }, 60);

    int MonstersOnArrival(string map)
    {
        Until(() => game.Level is { teleporting: false, banTeleport: false });
        // One second more lets a further journey show itself: the next check fails if the hero has
        // been carried on to another map or is teleporting again.
        game.Host.Run(1);
        Assert.Equal((map, false), (game.Level.currentChapterData!.uniqueId, game.Level.teleporting));
        // Single hands back its one match, so this demands both that one human alone is in play
        // and that it is the hero. It would fail while another member's hero stands in the room.
        Assert.Equal(game.Hero, Assert.Single(Character.allHumans, static who => who.InPlay));
        Assert.Equal(game.Level.currentBackground, Assert.Single(game.Level.currentBackground!.Parent!.Children, static map => map.Active));
        var kills = game.Level.killMob;
        // Waiting for a fresh kill proves that hero and monsters really meet, and it has each
        // count taken at the same moment, just after a first kill. The hero must therefore be able
        // to kill something here before the wait runs out.
        Until(() => game.Level.killMob > kills);
        return game.Level.GetCurrentMonsterCount();
    }

    void Share()
    {
        // The same click leads out again when the game is already shared, so call this only while
        // alone; MeetBossInCompany asks User.IsMulti first for that reason.
        game.Level.OnClickModeIndicator();
        Until(() => User.IsMulti && !game.Level.banTeleport);
    }

    [Fact]
    public void Who_falls_as_he_leaves_stands_up_on_arrival_and_not_once_more()
    {
        GoTo("Chapter1_2");
        game.Host.Run(0.1f);
        // The blow falls a tenth of a second into the journey. Its size, with armour ignored, is
        // meant to kill him whatever his health is.
        game.Hero._health!.Damage(1e300, game.Hero.SceneObject, 0, 0, default, new() { ignoreArmor = true });
        Until(() => game.Level is { teleporting: false, banTeleport: false });
        Assert.False(game.Hero._health!.IsDead());

        // The counter is hung on after the arrival, so it sees only a further journey. One begun
        // by the old death within the next three seconds would make it 1.
        var darkened = 0;
        game.Level.eventTeleportStart_FadeStart += () => darkened++;
        game.Host.Run(3);
        Assert.Equal(0, darkened);
    }

    [Fact]
    public void Who_changes_his_mind_on_the_way_finds_no_second_set_of_monsters()
    {
        GoTo("Chapter1_2");
        var usual = MonstersOnArrival("Chapter1_2");
        GoTo("Chapter1_3");
        // He turns round 0.2 seconds into the second journey. If both journeys brought their
        // monsters, the count would exceed the usual one.
        game.Host.Run(0.2f);
        GoTo("Chapter1_2");
        Assert.Equal(usual, MonstersOnArrival("Chapter1_2"));

        Share();
        // This second click leaves the shared room again, and the new journey begins while that is
        // under way. He must arrive alone, with the usual count.
        game.Level.OnClickModeIndicator();
        game.Host.Run(0.2f);
        GoTo("Chapter1_2");
        Assert.Equal(usual, MonstersOnArrival("Chapter1_2"));
        Assert.False(User.IsMulti);
    }

    [Fact]
    public void Who_comes_out_beside_a_portal_may_enter_it_at_once()
    {
        Preferences.Set("_auto_", 0);
        game.Hero.SetAuto(0);
        game.Record.clearedChapterNum = 10100;
        var portal = game.Level.currentBackground!.Find("Checkpoints/PointOfEntry2")!;
        // He is set two units to the left of the portal and put on its ignore list, so the half
        // second of walking right has to start a journey although the portal was told to ignore
        // him.
        game.Hero.Position = portal.Position - new Vector3(2, 0, 0);
        portal.Get<Teleporter>()!.AddToIgnoreList(game.Hero.SceneObject);
        game.Host.Press(Key.Right, 0.5f);
        Assert.True(game.Level.teleporting);
    }

    [Fact]
    public void A_line_that_breaks_between_two_rooms_leaves_no_walls_of_the_first_in_his_way()
    {
        GoTo("Village");
        Until(() => User.IsMulti && !game.Level.banTeleport);
        GoTo("Dungeon");
        // Nothing turns the host between the call for the dungeon and the break, so the line is
        // lost with that journey still open. The arrival check then demands a single active
        // background, which a room left standing would spoil.
        RoomService.Disconnect();
        MonstersOnArrival("Chapter1_1");
    }

    [Fact]
    public void A_window_minimised_on_the_way_into_a_dungeon_brings_the_hero_back_to_his_field()
    {
        var usual = MonstersOnArrival("Chapter1_1");
        GoTo("Dungeon");
        Until(static () => User.IsMulti);
        // The pause comes only once the room is joined, and it ends without a turn of the host in
        // between. The count taken at the start shows that he gets his own field back, not a
        // half-filled one.
        game.Host.SetPaused(true);
        game.Host.SetPaused(false);
        Assert.Equal(usual, MonstersOnArrival("Chapter1_1"));
    }

    [Fact]
    public void A_late_answer_that_stops_the_game_on_the_way_into_a_room_costs_nobody_his_hero()
    {
        GoTo("Dungeon");
        LetTimePass(false);
        // The journey has to end while the game's time stands still. Time must flow again before
        // MonstersOnArrival is called, since that waits for a kill.
        Until(() => User.IsMulti && !game.Level.teleporting);
        LetTimePass(true);
        MonstersOnArrival("Dungeon");

        static void LetTimePass(bool passes)
        {
            GameManager.Instance.systemTimeScale = passes ? 1 : 0;
            GameManager.Instance.RefreshGameTimeScale();
        }
    }

    [Fact]
    public void A_hero_who_gets_at_nobody_begins_anew_at_the_entrance_unless_his_player_leads_him()
    {
        MonstersOnArrival("Chapter1_1");
        game.Level.buttonAuto!.ToggleAuto();
        game.Hero.Position = new(0, 40, 0); // beyond the walls
        // Under semi-auto he is left where he was put: after 130 seconds his height is still 40
        // and the mode is still on.
        game.Host.Run(130);
        Assert.Equal((true, 40), (game.Level.buttonAuto.IsSemiAutoOn(), game.Hero.Position.Y));

        game.Level.buttonAuto.SetFullAuto();
        var kills = game.Level.killMob;
        // Twenty seconds without a kill confirm that full auto does not reach anybody from there
        // either. Only then is the journey awaited, which has to bring him back to the same map.
        game.Host.Run(20);
        Assert.Equal(kills, game.Level.killMob);
        game.Host.RunUntil(() => game.Level.teleporting, 120);
        MonstersOnArrival("Chapter1_1");
    }

    /// <summary>Anybody may be master of a room for a moment, and its monsters obey him.</summary>
    [Fact]
    public void Where_a_passer_by_has_left_no_monster_alive_new_ones_come()
    {
        Share();
        var usual = MonstersOnArrival("Chapter1_1");
        // Monsters 0, 2, 4 and so on are destroyed through the room, while 1, 3, 5 and so on stay
        // with a maximum health of 0. The field thus holds both vanished monsters and ones without
        // life.
        foreach (var (i, monster) in game.Level.Monsters().Index())
            if (i % 2 == 0)
                RoomService.Destroy(monster);
            else
                monster.Get<AttributeContainer>()!.SetMaxHp_(0);
        // Each look sets a long time since the last touch and no time left until the level's
        // check, so that it falls due in the next tenth of a second. The loop ends early once a
        // journey has begun.
        for (var looks = 0; looks < 2 && !game.Level.teleporting; looks++)
        {
            (InputSystem.instance!.elaspsedTimeFromTouch, game.Level.remainCheckBugMonsterTime) = (100, 0);
            game.Host.Run(0.1f);
        }
        Assert.Equal(usual, MonstersOnArrival("Chapter1_1"));
    }

    [Fact]
    public void However_strong_a_passer_by_has_made_a_monster_it_pays_what_the_map_pays()
    {
        Share();
        MonstersOnArrival("Chapter1_1");
        var monster = game.Level.Monsters()[0].Get<Character>()!;
        monster.InitMob_(0, int.MaxValue, 0, 2);
        var (before, row) = (game.Record.gold, monster.attributeContainer!.csvData!);
        // The expected gold comes from the map's mobLevel and the life in the monster's table row,
        // so the huge number given to InitMob_ must not reach the reward.
        game.Level.GetMonsterRewardGold(monster);
        Assert.Equal(User.instance.GetMonsterRewardGold(game.Level.currentChapterData!.mobLevel, row.life), game.Record.gold - before);

        (game.Level.currentChapterData, game.Level.currentBattleNum) = (ChapterCsvData.dict["Guild"], 1);
        // With the guild map set by hand the same reward is looked for in battleBasicGoldReward,
        // not in the hero's gold.
        game.Level.GetMonsterRewardGold(monster);
        Assert.Equal(User.instance.GetMonsterRewardGold(game.Level.currentChapterData.mobLevel, row.life), game.Level.battleBasicGoldReward);

        // Even an endless gain has to leave the stored gold finite.
        User.instance.Gain(nameof(UserInfo.gold), double.PositiveInfinity);
        Assert.True(double.IsFinite(game.Record.gold));
    }

    /// <summary>Another member's game may be changed: he becomes master, says what he likes, gives the word back, all in one breath, and goes.</summary>
    void PassBy(Action<Neighbour> say, Func<bool> isHeard)
    {
        // Leaving this block is what makes the stranger go, so his words must have been heard
        // before it closes.
        using (var stranger = new Neighbour(HttpNetworkManager.instance.BaseAddress, Until))
        {
            stranger.Say("join", RoomService.CurrentRoom!.Name, new JsonObject());
            stranger.Say("master", (int)stranger.Hear("joined")[1]!);
            say(stranger);
            // The word goes back to the local player before anything is awaited, and the sleep
            // below does not turn the host. His orders and the change of master can so reach the
            // game together.
            stranger.Say("master", RoomService.LocalPlayer.ActorNumber);
            Thread.Sleep(100);
            // This proves that his words had an effect. Without it, a check that nothing has
            // changed would also pass if they had never arrived.
            Until(isHeard);
        }
        game.Host.Run(6);
    }

    [Fact]
    public void What_a_master_has_made_of_the_monsters_of_a_field_ends_when_he_goes()
    {
        Share();
        var usual = MonstersOnArrival("Chapter1_1");
        game.Hero._health!.DamageDisabled();
        game.Hero.Position = new(0, 40, 0); // beyond the walls, so that none of them falls
        game.Host.Run(10);
        var monster = game.Level.Monsters()[0].Get<Character>()!;
        // Both parts are kept from before the visit, so Strength reads the same monster object
        // each time it is called.
        var (stats, health) = (monster.attributeContainer!, monster._health!);
        var before = Strength();
        PassBy(stranger =>
        {
            Say("InitMob_", 0, 500, 100, 2);
            foreach (var stat in new[] { AttributeType.attack, AttributeType.armor, AttributeType.reflection, AttributeType.life30ReceivedDamage })
                Say("SyncStat_", (int)stat, 1e300, 0, 0, 0, 1, 1);
            // This is said last, and its value is what the wait looks for, so the orders before it
            // have been sent by then.
            Say("SetMaxHp_", 1e300);

            void Say(string message, params JsonNode?[] values) => stranger.Say("call", monster.View!.ViewID, message, 0, new JsonArray(values));
        }, () => health.MaximumHealth == 1e300);
        Assert.Equal((before, usual), (Strength(), game.Level.GetCurrentMonsterCount()));

        // All monsters but the first are declared gone, and the wait ends at a count of one. After
        // the stranger has left, the field must be full again.
        PassBy(stranger => Views()[1..].ForEach(view => stranger.Say("gone", view)), () => game.Level.GetCurrentMonsterCount() == 1);
        Assert.Equal(usual, game.Level.GetCurrentMonsterCount());

        var shared = RoomService.views.Count;
        // View numbers here are the member's number times 1000 plus 1, as in the test about
        // holding a hero. With the player as 1, the third stranger is member 4, which gives 4001.
        const int ofThirdStranger = 4001;
        PassBy(stranger => stranger.Say("new", ofThirdStranger, "Characters/Human", new JsonArray(0, 0, 0), new JsonArray(0, 0, 0, 1), true),
            () => RoomService.views.Count > shared);
        Assert.Equal(shared, RoomService.views.Count);

        PassBy(stranger => stranger.Say("call", Views()[0], "InitPlayer_", 0, new JsonArray(false)), () => game.Level.Monsters()[0].Name == "Human");
        // A monster put at (300, 300) is about 424 from the origin, which satisfies the wait;
        // after the visit they must all stand within 50 again.
        PassBy(stranger => Views().ForEach(view => stranger.Say("at", view, new JsonArray(300, 300, 0, 0, 0, 0))), () => Farthest() > 300);
        Assert.Equal((usual, true), (game.Level.Monsters().Count(static one => one.Need<AttributeContainer>().isMonster), Farthest() < 50));

        (int, double, double, double, double, double, float) Strength() => (stats.level, health.MaximumHealth, stats.attack, stats.armor,
            stats.GetStatValue(AttributeType.reflection), stats.GetStatValue(AttributeType.life30ReceivedDamage), stats.remainLevelUpTime);
        List<int> Views() => game.Level.Monsters().ConvertAll(static one => one.Need<RoomView>().ViewID);
        float Farthest() => game.Level.Monsters().Max(static one => one.Position.Length());
    }

    [Fact]
    public void Who_defends_in_company_hears_of_the_last_of_a_wave_before_the_wave_is_over()
    {
        game.Level.TeleportByUI(ChapterCsvData.dict["Defense"], 1, battleStartType: PopupBattleStart.Type.Normal);
        Until(() => game.Level is { IsDefense: true, teleporting: false } && game.Level.GetCurrentMonsterCount() > 0);
        using var fellow = new Neighbour(HttpNetworkManager.instance.BaseAddress, Until);
        fellow.Say("join", RoomService.CurrentRoom!.Name, new JsonObject());
        fellow.Hear("joined");

        var last = game.Level.Monsters().Find(static one => !one.Get<Health>()!.IsDead())!;
        var view = last.Get<RoomView>()!.ViewID;
        // The counter is set one short of the first wave's size, so a single kill completes it: a
        // wave of 10 would stand at 9.
        game.Level.defenseInfo.killedOrGoalMonsterCount = LevelManager.GetDefenseWaveMonsterCount(0) - 1;
        last.Get<Health>()!.Damage(1e300, game.Hero.SceneObject, 0, 0, default, new() { ignoreArmor = true });
        Assert.Equal(1, game.Level.defenseInfo.waveIdx);
        // Either message would match, the news of wave 1 or the death of this very monster, so the
        // one returned shows which was sent first. In a command, index 2 holds the view, 3 the
        // method's name and 4 its arguments.
        var first = fellow.Hear("call", command => (string)command[3]! switch
        {
            nameof(AttributeContainer.OnReceiveDefenseInfo) => FJson.Deserialize<DefenseInfo>((string)command[4]![0]!)!.waveIdx == 1,
            nameof(Health.Kill_) => (int)command[2]! == view,
            _ => false,
        });
        Assert.Equal(nameof(Health.Kill_), (string)first[3]!);
    }

    [Fact]
    public void Nobody_holds_another_hero_longer_than_the_game_can()
    {
        Share();
        MonstersOnArrival("Chapter1_1");
        using (var stranger = new Neighbour(HttpNetworkManager.instance.BaseAddress, Until))
        {
            stranger.Say("join", RoomService.CurrentRoom!.Name, new JsonObject());
            var number = (int)stranger.Hear("joined")[1]!;
            var hero = number * 1000 + 1;
            stranger.Say("new", hero, "Characters/Human", new JsonArray(0, 0, 0), new JsonArray(0, 0, 0, 1), false);
            stranger.Say("call", hero, "InitPlayer_", 0, new JsonArray(false));
            // Both time bonuses are made enormous before the effect is cast, so that its length
            // would be too if they counted in full.
            foreach (var bonus in new[] { AttributeType.buffTimeBonusRate, AttributeType.debuffTimeBonusRate })
                stranger.Say("call", hero, "SyncStat_", 0, new JsonArray((int)bonus, 1e9, 0, 0, 0, 1, 1));
            stranger.Say("master", number);
            stranger.Say("call", hero, "CreateNewEff", 0, new JsonArray(game.Hero.View!.ViewID, "Stopped", 0));
            Until(() => game.Hero.ConditionState.CurrentState == ConditionStates.Frozen);
        }
        game.Host.Run(3);
        Assert.Equal(ConditionStates.Normal, game.Hero.ConditionState.CurrentState);

        // The same limit is tried without a stranger: an effect and a stun are asked of the hero
        // directly, each for 1e9, and he must be free after 3.1 seconds.
        game.Hero.attributeContainer!.CreateEff("Stopped", 0, 1e9f);
        game.Hero._Stun(1e9f);
        game.Host.Run(3.1f);
        Assert.Equal(ConditionStates.Normal, game.Hero.ConditionState.CurrentState);
    }

    [Fact]
    public void Who_is_left_on_auto_in_a_room_that_pays_nobody_goes_on_alone()
    {
        Share();
        GoTo("Chapter1_3"); // hard for him, but he earns
        MonstersOnArrival("Chapter1_3");
        game.Host.Run(420);
        Assert.True(User.IsMulti);

        // With this much health no monster falls any more, so the room stops paying. Semi-auto
        // must hold him there all the same, and only full auto may take him out.
        foreach (var monster in game.Level.Monsters())
            monster.Get<AttributeContainer>()!.SetMaxHp_(1e300);
        game.Hero._health!.DamageDisabled(); // a fall would end semi-auto
        game.Level.buttonAuto!.ToggleAuto();
        game.Host.Run(420);
        Assert.True(User.IsMulti && game.Level.buttonAuto.IsSemiAutoOn());

        game.Level.buttonAuto.SetFullAuto();
        game.Host.RunUntil(static () => !User.IsMulti, 420);
        MonstersOnArrival("Chapter1_3");
    }

    [Fact]
    public void A_few_kills_now_and_then_hold_nobody_in_a_room_that_pays_nothing_else()
    {
        Share();
        MonstersOnArrival("Chapter1_1");
        game.Hero._health!.DamageDisabled();
        foreach (var monster in game.Level.Monsters())
            monster.Get<AttributeContainer>()!.SetMaxHp_(1e300);
        for (var visit = 0; User.IsMulti; visit++)
        {
            // The visits 0, 1 and 2 are allowed, each with at most four reported deaths and 230
            // seconds. He must be out after 690 seconds at the latest, or the fourth turn fails
            // here.
            Assert.InRange(visit, 0, 2);
            foreach (var monster in game.Level.Monsters().Take(4))
                game.Level.MonsterDead(monster.Get<Character>()!);
            game.Host.Run(230);
        }
    }

    [Fact]
    public void Who_thinks_more_of_armour_than_of_blows_stays_in_company_however_slowly_he_earns()
    {
        Share();
        foreach (var (line, level) in new[] { ("attack", 5), ("life", 160), ("armor", 250) })
            User.instance.AddUpgrade(line, level);
        GoTo("Chapter2_1");
        Until(() => !game.Level.banTeleport);
        // This guards the premise: he counts as more than twice as strong as the map advises,
        // although his low attack makes him kill slowly.
        Assert.True(User.instance.Power > 2 * game.Level.currentChapterData!.recommendPower);
        game.Host.Run(720);
        Assert.True(User.IsMulti);
        Assert.InRange(game.Level.killMob, 5, 40);
    }

    AttributeContainer MeetBossInCompany()
    {
        if (!User.IsMulti)
            Share();
        GoTo("Chapter1_11");
        Until(() => !game.Level.banTeleport);
        game.Hero._health!.DamageDisabled();
        // Single also fails if the room holds anything besides the boss, so the callers can rely
        // on having the right monster.
        return Assert.Single(game.Level.Monsters()).Need<AttributeContainer>();
    }

    [Fact]
    public void A_boss_half_worn_down_stays_so_when_the_master_changes()
    {
        var boss = MeetBossInCompany();
        boss.health!.SetCurrentHealth(boss.health.MaximumHealth / 2, bump: false);
        // The stranger says nothing and there is nothing to hear, so the change of master and back
        // is all that happens.
        PassBy(static _ => { }, static () => true);
        Assert.Equal(boss, Assert.Single(game.Level.Monsters()).Need<AttributeContainer>());
        // The hero goes on striking during the visit, so the ratio may sink a little below one
        // half. A boss made anew would stand near 1.
        Assert.InRange(boss.health.GetHealthRatio(), 0.4f, 0.5f);
    }

    [Fact]
    public void Who_wears_down_a_boss_for_long_may_do_so_in_company()
    {
        for (var visit = 0; visit < 2; visit++)
        {
            var boss = MeetBossInCompany();
            boss.SetMaxHp_(boss.health!.MaximumHealth / 20); // else he would need ten hours
            game.Host.Run(480);
            Assert.Equal((true, 0), (User.IsMulti, game.Level.killMob));
            GoTo("Chapter1_1");
            Until(() => !game.Level.banTeleport);
        }

        // Two visits with visible progress have kept him in company. Now the health is so great
        // that his blows hardly show, and he has to leave within 420 seconds.
        MeetBossInCompany().SetMaxHp_(1e300);
        game.Host.RunUntil(static () => !User.IsMulti, 420);
    }

    /// <summary>The bosses of late lands take a hero as strong as advised that long.</summary>
    [Fact]
    public void Who_needs_a_quarter_of_an_hour_for_a_boss_may_take_it_in_company()
    {
        var boss = MeetBossInCompany();
        User.instance.AddUpgrade("attack", 100);
        boss.SetMaxHp_(1e300);
        game.Host.Run(10);
        boss.health!.SetCurrentHealth(1e9, bump: false);
        game.Host.Run(60);
        // The loss of the measured minute times 17 gives a boss who lasts about 17 minutes: a loss
        // of 1e6 makes 1.7e7. After the 840 seconds below some three minutes of him are left, so
        // killMob stays 0.
        boss.SetMaxHp_((1e9 - boss.health.CurrentHealth) * 17);
        boss.health.ResetHealthToMaxHealth();
        game.Host.Run(840);
        Assert.Equal((true, 0), (User.IsMulti, game.Level.killMob));
    }

    [Fact]
    public void A_boss_who_heals_as_fast_as_he_is_hit_holds_nobody()
    {
        var boss = MeetBossInCompany();
        User.instance.AddUpgrade("attack", 100);
        // The boss regains as much as his whole maximum health, so the hero's blows bring no
        // lasting progress.
        boss.SyncStat_((int)AttributeType.regenLife, boss.health!.MaximumHealth, 0, 0, 0, 1, 1);
        game.Host.RunUntil(static () => !User.IsMulti, 900);
    }

    /// <summary>
    /// The first case sets the life to 0.9, 0.8 and 0.7 of 1e300, a steady fall that the hero has
    /// not caused. The second goes below zero with -1, -2 and -3.
    /// </summary>
    [Theory]
    [InlineData(200, 0.9, 0.1)]
    [InlineData(0, -1, 1)]
    public void A_boss_who_sinks_now_and_then_by_the_masters_word_holds_nobody(int attack, double life, double less)
    {
        var boss = MeetBossInCompany();
        User.instance.AddUpgrade("attack", attack);
        boss.SetMaxHp_(1e300);
        using var stranger = new Neighbour(HttpNetworkManager.instance.BaseAddress, Until);
        stranger.Say("join", RoomService.CurrentRoom!.Name, new JsonObject());
        // Unlike in PassBy, the word is not given back, so the stranger stays master for the whole
        // test.
        stranger.Say("master", (int)stranger.Hear("joined")[1]!);
        var view = boss.Need<RoomView>().ViewID;
        for (var visit = 0; User.IsMulti; visit++, life -= less)
        {
            Assert.InRange(visit, 0, 2);
            stranger.Say("call", view, "SetCurHp_", 0, new JsonArray(life * 1e300, false));
            game.Host.Run(230);
        }
    }

    [Fact]
    public void Whatever_level_the_master_tells_a_fallen_monster_pays()
    {
        Share();
        foreach (var monster in game.Level.Monsters())
        {
            // The lowest possible number is told to each monster, and a maximum health of 1 lets
            // it fall quickly. The kill must still raise the gold.
            monster.Get<Character>()!.InitMob_(0, int.MinValue, 0, 2);
            monster.Get<AttributeContainer>()!.SetMaxHp_(1);
        }
        var (gold, kills) = (game.Record.gold, game.Level.killMob);
        game.Host.RunUntil(() => game.Level.killMob > kills);
        Assert.True(game.Record.gold > gold);
    }

    [Fact]
    public void A_hero_whose_room_does_not_answer_fights_on_in_his_field()
    {
        RoomService.longestStep = 0;
        GoTo("Village");
        MonstersOnArrival("Chapter1_1");
        // The hero is back in his first field, and a label tells the player in Korean that the
        // network connection was lost.
        Assert.Contains("네트워크 접속이 끊겼습니다.", Scene.All<Label>().Select(static label => label.Text));
    }
}
