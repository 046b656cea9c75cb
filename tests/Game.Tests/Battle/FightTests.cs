/*
 * Plays out short battles in simulated time and checks what the hero, monsters, drones and
 * recorded strangers have done by the end. A test builds its own Battleground, or an Arena for the
 * king, places figures, lets time pass with Run or RunUntil, then compares positions, health or
 * states. Nothing happens between those calls, so whatever is set up takes effect only in the next
 * run. Where RunUntil is the last call, reaching its condition within the limit is itself the
 * check. Player input, the auto preference and the room views are reached through shared statics
 * rather than through the battleground.
 */
namespace Orvantis.Game.Tests;

public sealed class FightTests
{
    /// <summary>
    /// Auto 1 lets him walk and cast, 2 only cast, 0 neither. Walking counts as ending more than 1
    /// from the origin, casting as the monster having lost health.
    /// </summary>
    [Theory]
    [InlineData(1, true, true)]
    [InlineData(2, false, true)]
    [InlineData(0, false, false)]
    public void The_hero_does_by_himself_what_the_player_leaves_to_him(int auto, bool walks, bool casts)
    {
        using var arena = new Battleground(auto, "FireBall");
        var monster = arena.AddMonster("Cube", new(4, 1, 0));
        // With a million health the monster outlives the run, and the smallest hit still shows as
        // a value below 1e6.
        monster._health!.SetMaxHealth(1e6);
        monster.CharacterBrain!.Enabled = false;

        arena.Run(3);

        Assert.Equal((casts, walks), (monster._health.CurrentHealth < 1e6, arena.Hero.Position.Length() > 1));
        Assert.Empty(arena.Errors);
    }

    /// <summary>Nobody else lets go of the button that he holds.</summary>
    [Fact]
    public void Who_stops_thinking_in_the_middle_of_a_heal_lets_go_of_it()
    {
        using var arena = new Battleground(1, "MultiHeal");
        // At a fifth of his health he has a reason to heal; the run below then stops at the moment
        // the button is held, so that auto is switched off in mid-press.
        arena.Hero._health!.SetCurrentHealth(arena.Hero._health.MaximumHealth * 0.2, false);
        arena.RunUntil(() => arena.Hero._characterHandleWeapon!.IsInput(), atMost: 3);

        arena.Hero.SetAuto(0);
        arena.Run(0.2f);

        Assert.False(arena.Hero._characterHandleWeapon!.IsInput());
    }

    /// <summary>Each turn goes to all who play along.</summary>
    [Fact]
    public void Led_away_from_whom_he_cannot_reach_the_hero_does_not_turn_back_and_forth()
    {
        using var arena = new Battleground(1, "Fighting");
        var monster = arena.AddMonster("Cube", new(-1.5f, 0, 0));
        monster._health!.SetMaxHealth(1e6);
        monster.CharacterBrain!.Enabled = false;
        // He must have struck the monster on his left before he is led off to the right, or there
        // would be no pull between target and way.
        arena.RunUntil(() => monster._health.CurrentHealth < 1e6, atMost: 3);
        (InputManager.Instance!.InputDetectionActive, InputManager.Instance.PrimaryMovement) = (false, new(1, 0));
        arena.Run(0.7f);
        var turns = 0;
        // Counting begins only after 0.7 seconds of being led, so the one turn away from the
        // monster is not held against him.
        arena.Hero.Orientation2D!.OnChangeFacingDirection += _ => turns++;
        arena.Run(0.6f);
        Assert.Equal(0, turns);
    }

    /// <summary>
    /// Both cases start at x = -11 looking left while his round leads right. With choice 2 the dash
    /// must carry him beyond -12; with 1 it must not, since it follows his way.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void A_dash_follows_the_way_of_who_walks_by_himself_and_else_the_look(int choice, bool goesWhereHeLooks)
    {
        using var arena = new Battleground(1);
        // Near (9, -5) the next point of his round is (9, 5), so once he is put at x = -11 his way
        // leads to the right, against his look.
        arena.RunUntil(() => Vector3.Distance(arena.Hero.Position, new(9, -5, 0)) < 2, atMost: 10);
        Preferences.Set("_auto_", choice);
        arena.Run(0.3f);
        arena.Hero.Position = new(-11, 5, 0);
        AiFacing.Turn(arena.Hero, left: true);

        arena.Hero.FindAbility<CharacterDash2D>()!.DashStart();
        arena.Run(0.3f);

        Assert.Equal(goesWhereHeLooks, arena.Hero.Position.X < -12);
    }

    [Fact]
    public void In_a_crowd_the_hero_neither_dawdles_nor_dithers()
    {
        using var arena = new Battleground(1, "Fighting", "Blizzard");
        // Fills a grid of five columns and four rows: i = 7 gives an Outlaw at x = 2 * 5 - 10 = 0
        // and y = 1 * 3 - 5 = -2.
        for (var i = 0; i < 20; i++)
            arena.AddMonster(i % 2 == 0 ? "Slime" : "Outlaw", new(i % 5 * 5 - 10, i / 5 * 3 - 5, 0));
        arena.Hero._health!.SetMaxHealth(1e6);
        var (dawdled, turned, way) = (0, 0, default(Vector2));

        for (var frame = 0; frame < 60 * 60; frame++)
        {
            arena.Run(1 / 60f);
            var now = arena.Hero._controller!.CurrentMovement.XY();
            // Standing still while a skill is under way is no dawdling.
            if (now.Length() < 0.3f && arena.Hero._characterHandleWeapon!.CurrentSkill is null)
                dawdled++;
            if (now.Length() > 1)
            {
                // More than a right angle between two ways counts as a turn. The way is kept
                // through slow frames, so stopping and then going back counts too, while the zero
                // vector at the start gives a product of 0 and does not.
                if (Vector2.Dot(now, way) < 0)
                    turned++;
                way = now;
            }
        }

        // Of 3600 frames, a minute of play, at most 432 may be idle.
        Assert.InRange(dawdled / 3600f, 0, 0.12f);
        Assert.InRange(turned, 0, 45);
    }

    [Fact]
    public void Without_enemies_he_walks_his_round_and_goes_on_where_the_player_leaves_him()
    {
        using var arena = new Battleground(1);
        arena.RunUntil(() => Vector3.Distance(arena.Hero.Position, new(9, -5, 0)) < 1, atMost: 10);

        InputManager.Instance!.InputDetectionActive = false;
        InputManager.Instance.PrimaryMovement = new(0, 1);
        // From y = -5 he is led past the middle, so going back to the second point would be the
        // longer way and would miss the limit of 3 seconds below.
        arena.RunUntil(() => arena.Hero.Position.Y > 1, atMost: 5);
        InputManager.Instance.PrimaryMovement = default;

        // Between the second and the third point: on to the third.
        arena.RunUntil(() => Vector3.Distance(arena.Hero.Position, new(9, 5, 0)) < 1, atMost: 3);
    }

    [Fact]
    public void A_monster_that_has_lost_him_goes_home()
    {
        using var arena = new Battleground(auto: 0);
        var monster = arena.AddMonster("Slime", new(4, 0, 0));
        // The monster must first have come after him, at least 2 from its place, or resting at
        // home would prove nothing.
        arena.RunUntil(() => monster.Position.X < 2, atMost: 12);

        arena.Hero.Position = new(-14, 8, 0);
        // Both conditions must hold in the same frame: resting somewhere else is not enough, nor
        // is passing by its old place.
        arena.RunUntil(() => monster.CharacterBrain!.State == "Resting" && Vector3.Distance(monster.Position, new(4, 0, 0)) < 0.6f, atMost: 20);
    }

    [Fact]
    public void A_drone_stays_with_him_brings_what_lies_about_and_casts_its_skill()
    {
        using var arena = new Battleground(1, "Fighting");
        var monster = arena.AddMonster("Cube", new(8, 4, 0));
        monster._health!.SetMaxHealth(1e6);
        var drone = arena.AddDrone("Thunder", grade: 4);

        arena.RunUntil(() => drone.handleDroneSkill!.CurrentSkill?.WeaponState.CurrentState == WeaponStates.WeaponUse, atMost: 10);
        Assert.InRange(Vector3.Distance(drone.Position, arena.Hero.Position), 0, 3);

        // The same skill in the hero's own slots is the hero's.
        arena.Hero._characterHandleWeapon!.InitSkill("Thunder", 1);
        arena.Run(2);
        Assert.True(drone.handleDroneSkill!.CurrentSkill is null);
    }

    /// <summary>Its powers cost energy of whom it serves.</summary>
    [Fact]
    public void In_a_room_a_drone_serves_no_hero_of_another_player()
    {
        using var arena = new Battleground();
        var (drone, stranger) = (arena.AddDrone(null), arena.AddStranger(default));
        (drone.SceneObject.GetOrAdd<RoomView>().Owner, stranger.SceneObject.GetOrAdd<RoomView>().Owner) = (new(), new());
        RoomService.views[7] = stranger.Get<RoomView>()!;
        drone.SetTargetObjectForMultiplayDrone_(7, "Thunder");
        Assert.Equal(arena.Hero, drone.Get<IDroneMind>()!.Followed);
    }

    [Fact]
    public void A_strangers_hero_walks_as_he_was_recorded_and_then_stands()
    {
        using var arena = new Battleground(auto: 0);
        var stranger = arena.AddStranger(new(-5, 4, 0));
        stranger.moveInfos = [new(1, -5, 4), new(3, -2, 4), new(5, -2, 1)];

        // Each record holds a time, x and y. The level's clock is set to 2, 4 and 6, just past the
        // records at 1, 3 and 5, and every step gets 2 seconds to walk.
        foreach (var seconds in (ReadOnlySpan<int>)[2, 4, 6])
        {
            arena.Level.elapsedChapterTime = seconds;
            arena.Run(2);
        }
        var place = stranger.Position;
        arena.Run(2);

        Assert.InRange(Vector3.Distance(stranger.Position, new(-2, 1, 0)), 0, 0.4f);
        // Another 2 seconds after the last record may move him by no more than 0.02, which tells
        // standing from slow walking.
        Assert.InRange(Vector3.Distance(stranger.Position, place), 0, 0.02f);
    }

    [Fact]
    public void The_boss_of_the_guild_battle_grows_while_it_is_fought()
    {
        using var arena = new Battleground(auto: 0);
        var (boss, other) = (arena.AddMonster("GuildBoss", new(8, 5, 0)).attributeContainer!, arena.AddMonster("Slime", new(-8, 5, 0)).attributeContainer!);
        // Taken before time runs, because the same containers are read again afterwards.
        var (level, attack) = (boss.level, boss.attack);
        arena.Run(16);
        Assert.Equal((level + User.guildBattleIncreaseLevel, level), (boss.level, other.level));
        Assert.True(boss.attack > attack);
        // One rise after 16 seconds and two after 36: if the rises are evenly spaced from the
        // start, they lie more than 12 and at most 16 seconds apart.
        arena.Run(20);
        Assert.Equal(level + 2 * User.guildBattleIncreaseLevel, boss.level);
    }

    [Fact]
    public void A_king_turns_faint_while_he_stands_before_the_hero()
    {
        using var arena = new Arena();
        var king = arena.Monster("GolemKing", x: 0.5f, y: -2.3f);
        var figure = king.CharacterModel!.GetBelow<SkeletonView>()!;
        arena.Host.Run(0.3f);
        // Faint but still visible; once he is moved up to y = 2, full opacity must be back within
        // 0.3 seconds.
        Assert.InRange(figure.Color.A, 0.1f, 0.6f);

        king.Position = new(0.5f, 2, 0);
        arena.Host.Run(0.3f);
        Assert.Equal(1, figure.Color.A);
    }
}
