/*
 * Tries skills in a small arena: whom they strike, heal or hold up, and how energy, cooldown,
 * haste and input decide whether a cast starts. Each test builds its own Arena, places monsters,
 * then moves time on with Cast, Press or Host.Run before it looks at health, cooldown or state.
 * The lengths of these runs belong to what is tested, since many checks ask what has or has not
 * happened by then. The last test leaves skills aside and looks at the costume slots.
 */
namespace Orvantis.Game.Tests;

public sealed class SkillTests
{
    /// <summary>
    /// The first monster stands at the given distance, the others each 0.2 farther and 0.6 higher:
    /// for FireBall at (3, 0), (3.2, 0.6) and (3.4, 1.2). The last number is the fewest that must
    /// be hit.
    /// </summary>
    [Theory]
    [InlineData("FireBall", 3, 1)]
    [InlineData("Fighting", 1, 2)]
    [InlineData("Chain", 2, 3)]
    [InlineData("Thunder", 3, 1)]
    [InlineData("Telekinesis", 2, 1)]
    [InlineData("Blizzard", 2, 3)]
    [InlineData("Lightning", 2, 3)]
    [InlineData("MultiLaser", 2, 3)]
    [InlineData("Meteor", 2, 3)]
    public void A_skill_strikes_those_whom_it_should_reach(string skill, float distance, int atLeast)
    {
        using var arena = new Arena(skill);
        var monsters = Enumerable.Range(0, 3).Select(i => arena.Monster(x: distance + 0.2f * i, y: i * 0.6f)).ToList();

        arena.Cast(1, seconds: 1.5f);

        // Below 1000 a monster counts as struck; the hero must keep exactly 1000, so a skill may
        // not hurt its caster.
        Assert.InRange(monsters.Count(monster => monster.health!.CurrentHealth < 1000), atLeast, 3);
        Assert.Equal(1000, arena.Hero.health!.CurrentHealth);
    }

    /// <summary>Blows hurt, heals heal, buffs change the sheet and leave nothing on it.</summary>
    [Fact]
    public void Every_skill_of_the_table_does_what_its_kind_promises()
    {
        using var arena = new Arena();
        User.instance.started = true; // until then no effect runs
        var monsters = Enumerable.Range(0, 4).Select(_ => arena.Monster("Cube", life: 1e12)).ToList();
        var (life, stats, slots) = (arena.Hero.health!, arena.Hero.attributeContainer!, arena.Hero._characterHandleWeapon!);
        // Rows share hero and crowd, so each begins by setting back place, energy and health. The
        // first row that fails ends the test.
        foreach (var row in SkillCsvData.dict.Values)
        {
            arena.Hero.Position = default;
            stats.SetCurrentEp(stats.maxEp);
            life.SetCurrentHealth(life.MaximumHealth * 0.3, false);
            for (var i = 0; i < monsters.Count; i++)
            {
                monsters[i].Position = new(1.2f + 0.7f * i, 0.3f * i, 0);
                monsters[i].health!.ResetHealthToMaxHealth();
            }
            slots.InitSkill(row.uniqueId, 0);
            // Read once the skill is in its slot and before the cast; both the start and the end
            // of a buff are measured against it.
            var before = Sheet();

            arena.Cast(1, seconds: 0.1f);
            var worked = false;
            // Looks after each step for up to three seconds and stops at the first sign, so that a
            // short effect is not missed.
            for (var step = 0; step < 90 && !worked; step++)
            {
                arena.Host.Run(1 / 30f);
                worked = row.type switch
                {
                    SkillCsvData.Type.survive => life.GetHealthRatio() > 0.45f,
                    SkillCsvData.Type.buff => !Sheet().SequenceEqual(before),
                    _ => monsters.Exists(monster => monster.health!.CurrentHealth < monster.health.MaximumHealth),
                };
            }
            Assert.True(worked, $"{row.uniqueId} ({row.type}) did nothing");
            Assert.True(slots.Skills[0]!.WeaponStartFeedback!.Feedbacks[0] is SightFeedback { Clip: not null }, $"{row.uniqueId} is not heard");
            // A skill with a cooldown must be cooling by now; rows with a coolTime of 0 are let
            // through.
            Assert.True(row.coolTime == 0 || !slots.Skills[0]!.Cooldown.IsReady, row.uniqueId);

            // A buff gets its whole duration and a second more, after which the sheet must equal
            // the one from before the cast.
            arena.Host.Run(row.type == SkillCsvData.Type.buff ? row.durationTime + 1 : 0.5f);
            Assert.True(row.type != SkillCsvData.Type.buff || Sheet().SequenceEqual(before), $"{row.uniqueId} left something behind");
        }

        // Time for the last effects to run out, so that what is still listed afterwards was left
        // behind.
        arena.Host.Run(6);
        Assert.Empty(SkillEffectSystem.instance!.allSkillEffects);
        Assert.DoesNotContain(Effect.spawnedObjects, static sight => sight != null);

        // What a shield can take counts as a stat.
        List<double> Sheet() =>
        [
            stats.SceneObject.GetBelow<SkillEffectShield>()?.remainAmount ?? 0,
            .. Enumerable.Range(0, AttributeContainer.AttributeCount).Select(type => Math.Round(stats.GetStatValue((AttributeType)type), 6)),
        ];
    }

    /// <summary>Survival also works on enemies, for a while; and it needs none to heal.</summary>
    [Theory]
    [InlineData("Slow", 0.5f, false)]
    [InlineData("TimeStop", 1, true)]
    [InlineData("Pull", 1, true)]
    [InlineData("MultiHeal", 1, false)]
    public void A_skill_of_survival_heals_and_holds_up_enemies(string skill, float speed, bool holds)
    {
        using var arena = new Arena(skill);
        User.instance.started = true;
        var (life, monster) = (arena.Hero.health!, arena.Monster(x: 40));
        // First with the enemy 40 away, then at 2: the heal from 100 to at least 300 must come
        // both times, while the hold is checked only after the near round.
        foreach (var x in (float[])[40, 2])
        {
            monster.Position = new(x, 0, 0);
            life.SetCurrentHealth(100, false);
            arena.Cast(1, seconds: 0.5f);
            Assert.True(life.CurrentHealth >= 300, $"{skill} at {x}: {life.CurrentHealth}");
            // The second round casts about a second after the first and must not meet a running
            // cooldown.
            arena.Hero._characterHandleWeapon!.Skills[0]!.ResetCool(99);
            arena.Host.Run(0.5f);
        }
        // Slowing and freezing are separate: Slow gives speed 0.5 without Frozen, TimeStop leaves
        // the speed at 1 and sets Frozen.
        Assert.Equal((speed, holds), (monster._controller!.GetModifySpeed(), monster.ConditionState.CurrentState == ConditionStates.Frozen));

        arena.Host.Run(5);
        Assert.Equal((1, ConditionStates.Normal), (monster._controller.GetModifySpeed(), monster.ConditionState.CurrentState));
    }

    [Fact]
    public void Only_the_skill_heals_who_blinks_and_not_the_dash_key()
    {
        using var arena = new Arena("Blink");
        User.instance.started = true;
        var life = arena.Hero.health!;
        life.SetCurrentHealth(100, false);
        // Four dashes by key alone; from 100 his life may rise to 150 at most, far less than the
        // skill gives.
        for (var i = 0; i < 4; i++)
            arena.Host.Press(Key.Space, seconds: 0.7f);
        Assert.True(arena.Hero.Position.Length() > 5, "He dashes.");
        Assert.InRange(life.CurrentHealth, 100, 150);

        arena.Host.Press(Key.Space); // the skill helps also in the middle of a dash
        arena.Cast(1, seconds: 0.7f);
        // At least 100 above the highest value allowed after the dashes, so the gain must come
        // from the cast.
        Assert.InRange(life.CurrentHealth, 250, 999);
    }

    [Fact]
    public void Haste_shortens_the_cast_but_not_the_cooldown()
    {
        using var arena = new Arena("Blizzard");
        var monster = arena.Monster(x: 2);
        // Set before the cast, so that the hit must land within the 0.2 s below, while the
        // cooldown still has nearly eight seconds to go.
        arena.Hero.attributeContainer!.SetStatValue(ValueType.Base, AttributeType.haste, 2);

        arena.Cast(1, seconds: 0.2f);

        Assert.True(monster.health!.CurrentHealth < 1000);
        Assert.InRange(arena.Hero._characterHandleWeapon!.Skills[0]!.Cooldown.TimeLeft, 7.7f, 8);
    }

    [Fact]
    public void A_tap_shorter_than_a_step_still_casts_and_without_energy_nothing_starts()
    {
        using var arena = new Arena("Blizzard");
        var skill = arena.Hero._characterHandleWeapon!.Skills[0]!;
        arena.Hero.attributeContainer!.SetCurrentEp(0);
        arena.Cast(1, seconds: 0.3f);
        // With energy at 0 CanStart answers -3, and the button leaves the weapon idle.
        Assert.Equal((-3, WeaponStates.WeaponIdle), (skill.CanStart(), skill.WeaponState.CurrentState));

        arena.Host.Run(0.2f);
        arena.Hero.attributeContainer.SetCurrentEp(1e9);
        // Down and up with no run between them: the press must be remembered until the next step,
        // or it would be lost.
        arena.Input.Skill1Button.TriggerButtonDown();
        arena.Input.Skill1Button.TriggerButtonUp();
        arena.Host.Run(0.5f);
        // Not the -3 of missing energy: the tap has been used, and the skill cannot start again
        // yet.
        Assert.Equal(-2, skill.CanStart());
    }

    [Fact]
    public void A_tap_while_another_skill_runs_has_the_next_turn()
    {
        using var arena = new Arena("Fighting", "Blizzard");
        User.instance.started = true;
        var cold = arena.Hero._characterHandleWeapon!.Skills[1]!.Cooldown;
        // The button is not let go, so the first skill is at work when the second is tapped.
        arena.Input.Skill1Button.TriggerButtonDown();
        arena.Host.Run(0.1f);

        arena.Host.Press(Key.D2, seconds: 0.05f);
        // Still ready right after the tap, so the second skill has only been kept waiting; 1.2 s
        // later its cooldown runs, so it was cast.
        Assert.True(cold.IsReady);
        arena.Host.Run(1.2f);
        Assert.False(cold.IsReady);

        // One tap, one use; and what still cools down is not kept for later.
        arena.Host.Press(Key.D2, seconds: 0.05f);
        // Waits out the cooldown and a second more. Had the tap during cooling been kept, the
        // skill would have been cast again and would not be ready.
        arena.Host.Run(cold.TimeLeft + 1);
        Assert.True(cold.IsReady);
    }

    [Fact]
    public void By_hand_he_strikes_also_the_one_behind_him()
    {
        using var arena = new Arena("Fighting");
        // On the negative side, opposite to where the other tests put their monsters, and no key
        // turns him round first.
        var monster = arena.Monster(x: -1);
        arena.Cast(1, seconds: 0.5f);
        Assert.True(monster.health!.CurrentHealth < 1000);
    }

    /// <summary>Letters typed into a screen neither move him nor cast.</summary>
    [Fact]
    public void Keys_play_only_while_no_screen_is_open()
    {
        using var arena = new Arena("Blizzard");
        User.instance.started = true;
        arena.Host.Press(Key.D, seconds: 0.3f);
        var reached = arena.Hero.Position.X;
        Assert.True(reached > 0.2f);
        arena.Host.Run(0.5f);
        // Read again after half a second, since he may move on a little after the key is let go
        // and would spoil the comparison below.
        reached = arena.Hero.Position.X;

        // A count above 0 stands for an open screen. It is shared by the whole game, so it must go
        // back to 0 before the keys are tried again.
        BaseFrame.showCount = 1;
        arena.Host.Press(Key.D, seconds: 0.3f);
        arena.Host.Press(Key.D1, seconds: 0.3f);
        BaseFrame.showCount = 0;
        Assert.Equal(reached, arena.Hero.Position.X, 2);
        Assert.True(arena.Hero._characterHandleWeapon!.Skills[0]!.Cooldown.IsReady);

        // The same key now casts, which shows that the open screen was what held it back.
        arena.Host.Press(Key.D1, seconds: 0.3f);
        Assert.False(arena.Hero._characterHandleWeapon.Skills[0]!.Cooldown.IsReady);
    }

    [Fact]
    public void A_hero_wears_what_he_has_and_shows_nothing_else()
    {
        using var arena = new Arena();
        var costume = arena.Hero.SceneObject.GetBelow<CostumeComponent>()!;
        var upper = costume.skeletonGraphics[0].Skeleton!;
        string?[] worn = ["Head_Nova", "Base_M", null, null, "Weapon_Fork", null, null, "Balloon_Spark"];

        // RefCostume takes one index per place, with -1 for a place where nothing is worn.
        costume.RefCostume([.. worn.Select(id => id is null ? -1 : CostumeCsvData.dict[id].idx)]);
        Assert.Equal([1, 1, 1, 0], AlphaOf("Hair", "Weapon", "Balloon_line_1", "Hat"));

        // Takes off weapon and balloon; the second call must also hide what the first one showed,
        // not just add to it.
        worn[4] = worn[7] = null;
        costume.RefCostume([.. worn.Select(id => id is null ? -1 : CostumeCsvData.dict[id].idx)]);
        Assert.Equal([1, 0, 0, 0], AlphaOf("Hair", "Weapon", "Balloon_line_1", "Leg_R"));

        float[] AlphaOf(params string[] slots) => [.. slots.Select(slot => upper.FindSlot(slot)!.Color.A)];
    }
}
