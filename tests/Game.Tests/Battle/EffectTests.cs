/*
 * Tests skill effects from the single pass of SkillEffectSystem up to the icons that show them.
 * Most tests begin an Arena, attach effects with Put or cast a real skill, let time pass, and
 * compare life, stats or events with worked numbers. Ticker and Maker are small helpers that
 * record how often they were called and with what strength. Some tests call OnFixedStep themselves
 * to see exactly one pass, others run the host for a time.
 */
namespace Orvantis.Game.Tests;

public sealed class EffectTests
{
    /// <summary>Lives so many ticks, and may bring another one with each.</summary>
    sealed class Ticker : SkillEffect
    {
        public int life = 1000, ticks, children;

        public override bool FixedUpdateBySystem()
        {
            ticks++;
            // Counts down to zero, so the new ones come with a single tick and not with each.
            for (; children > 0; children--)
                Put(new Ticker(), target!);
            // True keeps the effect alive: with a life of 1 the first tick already gives 1 < 1 and
            // ends it.
            return ticks < life;
        }
    }

    static T Put<T>(T effect, SceneObject target, params SkillEffect[] others) where T : SkillEffect
    {
        // All the effects share one object, which lets a test see when that object goes.
        var home = Scene.Current.Add(new SceneObject(typeof(T).Name) { Components = [effect, .. others] });
        // Init must reach each effect on the object, not just the first, before the system ticks
        // them.
        foreach (var bound in home.GetAllBelow<SkillEffect>())
            bound.Init(target, target, target, rank: 0, remainTime: -1);
        return effect;
    }

    static Arena Begin(params string[] skills)
    {
        var arena = new Arena(skills);
        User.instance.started = true;
        return arena;
    }

    [Fact]
    public void What_a_tick_brings_waits_for_the_next_pass_and_an_object_goes_with_its_last_effect()
    {
        using var arena = Begin();
        var hero = arena.Hero.SceneObject;
        var (brief, lasting) = (new Ticker { life = 1 }, new Ticker());
        Put(brief, hero, lasting);
        var parent = Put(new Ticker { children = 3 }, hero);
        var last = Put(new Ticker(), hero);
        var home = lasting.SceneObject;

        SkillEffectSystem.instance!.OnFixedStep();

        // A destroyed component compares equal to null although the variable still holds it. Their
        // common home stays, because the lasting one is still on it.
        Assert.True(brief == null && home != null);
        Assert.Equal((1, 1, 1), (lasting.ticks, parent.ticks, last.ticks));
        // The three newcomers are listed already but have not ticked in the pass that made them.
        Assert.Equal(3, SkillEffectSystem.instance.allSkillEffects.Count(effect => effect is Ticker { ticks: 0 }));

        // The second tick gives 2 < 0, so the last effect ends and its object goes too.
        lasting.life = 0;
        parent.SceneObject.Destroy();
        SkillEffectSystem.instance.OnFixedStep();
        Assert.True(home == null);
        // Losing its neighbours in the list during a pass must not make this one miss its tick or
        // get two.
        Assert.Equal(2, last.ticks);
        Assert.DoesNotContain(parent, SkillEffectSystem.instance.allSkillEffects);
    }

    [Fact]
    public void A_buff_cast_again_runs_on_and_a_better_one_takes_its_place()
    {
        using var arena = Begin();
        var stats = arena.Hero.attributeContainer!;
        var (attack, template) = (stats.attack, Templates.Get("SkillEffect/Reinforce")!);
        stats.CreateSkillEffect(arena.Hero.SceneObject, template, 0);
        arena.Host.Run(8);
        Assert.Equal(attack * 1.2, stats.attack, 6);

        // The second cast comes while the first still runs. Stacking would give 1.2 × 1.2 = 1.44
        // times the attack.
        stats.CreateSkillEffect(arena.Hero.SceneObject, template, 0);
        arena.Host.Run(8);
        // This is sixteen seconds after the first cast but eight after the second, so the second
        // must have prolonged the buff.
        Assert.Equal(attack * 1.2, stats.attack, 6);

        stats.skillLevels["Reinforce"] = 41;
        stats.CreateSkillEffect(arena.Hero.SceneObject, template, 0);
        arena.Host.Run(0.1f);
        // The stronger buff replaces the weaker: 1.4 times the attack, not 1.2 × 1.4 = 1.68.
        Assert.Equal(attack * 1.4, stats.attack, 6);
        arena.Host.Run(16);
        // The exact starting value must return, with nothing left over from the three casts.
        Assert.Equal(attack, stats.attack, 6);
    }

    [Theory]
    [InlineData(Rank.common, 10)]
    [InlineData(Rank.epic, 2)]
    [InlineData(Rank.mythic, 0)]
    public void The_higher_a_monster_the_sooner_it_is_free(Rank rank, float seconds)
    {
        using var arena = Begin();
        var monster = arena.Monster();
        // A bare row with another rank, so that the rank alone makes the difference between the
        // cases.
        monster.attributeContainer!.csvData = new() { uniqueId = "Slime", rank = rank };

        var effect = Put(new SkillEffectDuration { durationTime = 10, reduceBoss = true }, monster.SceneObject);
        SkillEffectSystem.instance!.OnFixedStep();

        // Of ten seconds an epic monster keeps a fifth and a mythic one nothing. The common one
        // still has its full ten, so the first pass must not use up time.
        Assert.Equal(seconds, effect.remainTime, 4);
    }

    [Fact]
    public void A_shield_takes_what_it_can_and_lets_the_rest_through()
    {
        using var arena = Begin();
        var (hero, life) = (arena.Hero.SceneObject, arena.Hero.health!);
        Put(new SkillEffectShield { durationTime = 60, totalAmount = 100, count = -1 }, hero);
        SkillEffectSystem.instance!.OnFixedStep();

        // The shield of 100 takes the first 60 whole. Of the second it takes the remaining 40 and
        // lets 20 through, giving 980, and the third strikes in full, giving 920.
        Hit(60);
        Assert.Equal(1000, life.CurrentHealth);
        Hit(60);
        Assert.Equal(980, life.CurrentHealth, 6);
        Hit(60);
        Assert.Equal(920, life.CurrentHealth, 6);

        // Armor is ignored so that the numbers come out exactly.
        void Hit(double damage) => life.Damage(damage, null, 0, 0, default, new() { ignoreArmor = true });
    }

    [Theory]
    [InlineData(1, 520)]
    [InlineData(200, 1515)]
    public void The_skill_of_that_name_shields_up_to_a_share_of_his_life(int level, double amount)
    {
        using var arena = Begin("Shield");
        var life = arena.Hero.health!;
        // Must be set before the cast, which reads the level. With 1000 life both rows fit 515 + 5
        // × level: 520 at level 1 and 1515 at level 200.
        arena.Hero.attributeContainer!.skillLevels["Shield"] = level;
        arena.Cast(1, seconds: 0.5f);

        // Leaves 20 in the shield, so the next 60 costs him 40 and the one after it all 60. At
        // level 200 this first hit of 1495 would kill him unshielded.
        Hit(amount - 20);
        Assert.Equal(1000, life.CurrentHealth);
        Hit(60);
        Assert.Equal(960, life.CurrentHealth, 6);
        Hit(60);
        Assert.Equal(900, life.CurrentHealth, 6);

        void Hit(double damage) => life.Damage(damage, null, 0, 0, default, new() { ignoreArmor = true });
    }

    [Fact]
    public void A_stun_waits_until_he_has_landed_and_ends_with_the_last_who_stuns()
    {
        using var arena = Begin();
        var monster = arena.Monster();
        var forcer = monster.SceneObject.Add(new Forcer());
        var heard = "";
        forcer.eventStartStun += _ => heard += "stun ";
        forcer.eventEndStun += _ => heard += "free ";
        forcer.eventEndKnockBack += _ => heard += "landed ";

        // All three forces are put on at once, but the stun may not begin before the knock-back
        // has ended.
        Force(Forcer.Type.KnockBack, 0.2f);
        Force(Forcer.Type.Stun, 0.5f);
        Force(Forcer.Type.Stun, 0.8f);
        arena.Host.Run(0.6f);
        // Two stuns raise a single start event, and after the shorter one he is still held by the
        // longer.
        Assert.Equal(("landed stun ", ConditionStates.Frozen), (heard, monster.ConditionState.CurrentState));
        arena.Host.Run(0.4f);
        Assert.Equal(("landed stun free ", ConditionStates.Normal), (heard, monster.ConditionState.CurrentState));

        // Immunity is tried after the monster is free again, so a stun seen afterwards could only
        // be the new one.
        Put(new SkillEffectImmune { forcerType = Forcer.Type.Stun, durationTime = 9 }, monster.SceneObject);
        Force(Forcer.Type.Stun, 1);
        arena.Host.Run(0.2f);
        Assert.False(forcer.IsAppliedForce(Forcer.Type.Stun));

        void Force(Forcer.Type type, float seconds) => Put(new SkillEffectForcer { forcerType = type, value = 3, durationTime = seconds }, monster.SceneObject);
    }

    /// <summary>Makes a lasting effect each time, and notes how strong it was.</summary>
    sealed class Maker : SceneObjectCreator
    {
        public readonly List<double> strengths = [];
        public readonly List<SkillEffectDuration> made = [];

        public override CreatedStuff Create(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition, CreateInfo? createInfo)
        {
            // The cast demands a SkillUseInfo; null or another kind of info would fail the test
            // here.
            strengths.Add(((SkillUseInfo)createInfo!).valueRate);
            made.Add(new() { durationTime = 60 });
            var stuff = new CreatedStuff();
            // The effect lies on the same object as the returned CreatedStuff, by which EndStuffs
            // can reach it later.
            Scene.Current.Add(new SceneObject("Made") { Components = [stuff, made[^1]] });
            made[^1].Init(creator, target!, creator, new SkillUseInfo());
            return stuff;
        }
    }

    [Fact]
    public void What_beats_grows_with_each_beat_and_its_works_end_on_call()
    {
        using var arena = Begin();
        var hero = arena.Hero.SceneObject;
        var maker = hero.Add(new Maker());
        var beat = new SkillEffectPeriodic
        {
            durationTime = 2.1f,
            periodicTime = 1,
            startApply = true,
            periodicMultiply = 0.5f,
            maxPeriodicMultiply = 2,
            periodicEffects = new() { creators = [maker] },
        };
        Scene.Current.Add(new SceneObject("Beat") { Components = [beat] });
        // Haste 2 halves the period to 0.5 seconds, so beats fall at 0, 0.5, 1, 1.5 and 2, the
        // last just inside the 2.1 seconds. The strength starts at 1, grows by 0.5 a beat and
        // stops at the maximum of 2.
        beat.Init(hero, hero, hero, new SkillUseInfo { haste = 2, applyPeriodicHaste = true });
        arena.Host.Run(3);
        Assert.Equal([1, 1.5, 2, 2, 2], maker.strengths);

        // These effects would last 60 seconds, so after three they can be finished only by this
        // call.
        maker.EndStuffs();
        Assert.All(maker.made, static effect => Assert.True(effect.isFinished));
    }

    [Fact]
    public void An_answer_comes_so_often_and_no_oftener()
    {
        using var arena = Begin();
        var hero = arena.Hero.SceneObject;
        var maker = hero.Add(new Maker());
        var answer = Put(new SkillEffectEvent { durationTime = 60, count = 2, innerCoolTime = 1, sceneObjectCreators = new() { creators = [maker] } }, hero);
        arena.Host.Run(0.1f);

        for (var i = 0; i < 3; i++)
        {
            // In each round the second event falls into the cool time of one second and is not
            // answered. The 1.1 seconds that follow let it pass.
            Happen();
            Happen();
            arena.Host.Run(1.1f);
        }
        // Two answers use up the count, so the third round finds the effect gone. The strength is
        // 1, not the 7 that came with the event.
        Assert.Equal([1, 1], maker.strengths);
        Assert.True(answer == null);

        void Happen() => answer.CreateByEvent(hero, hero, hero, default, null, new SkillUseInfo { valueRate = 7 });
    }

    [Fact]
    public void What_holds_a_boss_stands_over_his_bar_until_it_ends()
    {
        using var arena = Begin();
        var boss = arena.Monster("SlimeKing");
        var icons = boss.SceneObject.GetBelow<BuffIcons>()!;
        arena.Hero.attributeContainer!.CreateSkillEffect(boss.SceneObject, Templates.Get("SkillEffect/Slowed")!, 0);
        arena.Host.Run(0.1f);
        Assert.Equal([true, false, false, false], icons.buffIcons.Select(icon => icon.InPlay));

        // Long enough for the slowing to run out, after which its icon must go dark by itself.
        arena.Host.Run(4);
        Assert.DoesNotContain(icons.buffIcons, icon => icon.InPlay);
    }

    [Fact]
    public void The_panel_counts_what_works_on_the_hero_as_far_as_it_has_cells()
    {
        using var arena = Begin();
        CombatBuffItem Cell() => new() { button = new(), imageIcon = new(), textRemainTime = new() };
        CombatBuffItem[] cells = [Cell(), Cell()];
        var panel = new CombatBuffPanel { gridLayoutGroup = new(), buffItemParent = new("Items") };
        // The cells start switched off; the panel has to switch on those it fills.
        foreach (var cell in cells)
            panel.buffItemParent.Children.Add(new("Cell") { Active = false, Components = [cell] });
        Scene.Current.Add(new("Panel") { Components = [panel], Children = [panel.buffItemParent, Badge(out panel.textCount, BadgeKind.Info)] });
        Assert.False(panel.textCount!.InPlay);

        var targets = Enumerable.Range(0, 3).Select(_ => Scene.Current.Add(new SceneObject("Target"))).ToArray();
        // Three effects for two cells, each on a target of its own so that one can be ended alone.
        var effects = Array.ConvertAll(targets, static target =>
            new SkillEffectDuration { target = target, remainTime = 9.9f, skillId = "Reinforce", applyedSkillLevel = 1 });
        Array.ForEach(effects, effect => arena.Level.AddPlayerBuffIcon(effect, null));
        // The third effect finds no cell and is not counted, and 9.9 seconds are shown as 9, cut
        // off and not rounded.
        Assert.Equal(("2", "9", 2), (panel.textCount.Text, cells[0].textRemainTime.Text, panel.gridLayoutGroup.Columns));
        Assert.Equal(SkillCsvData.dict["Reinforce"].GetTooltipString(1), cells[0].Explanation);

        // An effect whose target is gone must leave the panel without anybody removing it.
        targets[0].Destroy();
        arena.Host.Run(0.05f);
        Assert.Equal(("1", false), (panel.textCount.Text, cells[0].InPlay));
        arena.Level.RemovePlayerBuffIcon(effects[1]);
        // With the second gone the count is empty and its badge hides: the third effect was turned
        // away, not kept waiting.
        Assert.False(panel.textCount.InPlay);
    }
}
