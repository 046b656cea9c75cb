/*
 * Checks how life is lost, regained and ended, and who is told about it. Each test makes its own
 * fighters, with 1000 life unless told otherwise, changes their stats with Set and strikes with
 * Hit. Blows, heals and cures take effect inside the call, so only the tests of a summon's
 * lifetime and of spreading run the host. Event tests collect what they hear in a list or string
 * and compare the order.
 */
namespace Orvantis.Game.Tests;

public sealed class LifeTests : IDisposable
{
    readonly SideView view = new();

    public void Dispose() => view.Dispose();

    /// <summary>
    /// Returns the damage that ApplyDamage reports as dealt. The killed flag is only there because
    /// the call needs a ref; tests read death from the target instead. Without a use a fresh
    /// default one is passed.
    /// </summary>
    static double Hit(Life sender, Life target, double damage, SkillUseInfo? use = null)
    {
        var killed = false;
        return target.ApplyDamage(sender.SceneObject, damage, use ?? new(), ref killed, false, false);
    }

    static void Set(Life fighter, AttributeType type, double value) => fighter.attr!.SetStatValue(ValueType.Base, type, value);

    /// <summary>
    /// Armour is subtracted: 100 - 60 = 40. When it would swallow the blow, a floor takes over: 12
    /// of 100 still get through, and 1 is dealt even for a blow of 1 or 0. The comparisons allow
    /// for rounding after six decimals.
    /// </summary>
    [Theory]
    [InlineData(100, 60, 40)]
    [InlineData(100, 50, 50)]
    [InlineData(100, 200, 12)]
    [InlineData(1, 200, 1)]
    [InlineData(0, 0, 1)]
    public void Armour_takes_its_share_and_something_always_gets_through(double damage, double armor, double dealt)
    {
        var (hero, monster) = (view.Fighter("Hero"), view.Fighter("Monster", team: 1));
        Set(monster, AttributeType.armor, armor);

        Assert.Equal(dealt, Hit(hero, monster, damage), 6);
        Assert.Equal(1000 - dealt, monster.life, 6);
    }

    /// <summary>
    /// The expected figures are products of the stats set below: 100 x 1.2 x 1.2 = 144 for melee,
    /// 100 x 1.2 x 2 = 240 for any range, and 100 x 2 x 2 x 3 = 1200 for a dark ranged hit, where
    /// the 3 comes from fireDamage.
    /// </summary>
    [Theory]
    [InlineData(RangeType.Melee, Element.none, 144)]
    [InlineData(RangeType.Any, Element.none, 240)]
    [InlineData(RangeType.Range, Element.dark, 1200)]
    public void Kind_and_element_of_a_hit_choose_its_factors(RangeType range, Element element, double dealt)
    {
        // 9999 life lets the monster survive even the blow of 1200.
        var (hero, monster) = (view.Fighter("Hero"), view.Fighter("Monster", team: 1, life: 9999));
        Set(hero, AttributeType.meleeDamage, 1.2);
        Set(hero, AttributeType.rangeDamage, 2);
        Set(hero, AttributeType.fireDamage, 3);

        Assert.Equal(dealt, Hit(hero, monster, 100, new() { rangeType = range, element = element }), 6);
    }

    /// <summary>
    /// The same blow of 10 counts once with 120 left on the battle clock, twice with 89.9 and eight
    /// times with 29.9.
    /// </summary>
    [Theory]
    [InlineData(120, 10)]
    [InlineData(89.9f, 20)]
    [InlineData(29.9f, 80)]
    public void A_battle_of_teams_presses_towards_its_end_and_counts_for_the_summoner(float left, double dealt)
    {
        var (hero, summon, monster) = (view.Fighter("Hero"), view.Fighter("Summon"), view.Fighter("Monster", team: 1));
        summon.attr!.summoner = hero.SceneObject;
        var battle = new BattleSystem { battleState = BattleSystem.BattleState.Going, remainBattleTime = left };
        Scene.Current.Add(new("Battle") { Components = [battle] });

        Assert.Equal(dealt, Hit(summon, monster, 10), 6);
        // The summon struck, yet the damage is booked under its summoner, and with the raised
        // figure rather than the plain 10.
        Assert.Equal(dealt, battle.statisticInfos[hero.SceneObject].dealedDamage, 6);
    }

    [Fact]
    public void Who_falls_is_told_in_order_and_may_be_called_back()
    {
        // The hero stands away from the origin so that the place of the monster's return, one unit
        // in z from him, can be told from where it fell.
        var (hero, monster) = (view.Fighter("Hero", place: new(5, 0, 0)), view.Fighter("Monster", team: 1, life: 10));
        List<string> heard = [];
        monster.eventChangeLife += _ => heard.Add("change");
        // The text includes the flag to show that died is already true when eventDie is raised.
        monster.eventDie += life => heard.Add("die " + life.died);
        monster.Get<SkillUser>()!.eventDamagedSkill.Add((me, other, use) => heard.Add($"{me.Name} by {other.Name} {use.damagedValue}"));
        hero.eventKill += victim => heard.Add("kill " + victim.Name);
        monster.eventKilled += (_, killer) => heard.Add("killed by " + killer.Name);

        Hit(hero, monster, 20);
        // The reported 20 is the whole blow, not just the 10 life that was left.
        Assert.Equal(["change", "die True", "Monster by Hero 20", "kill Monster", "killed by Hero"], heard);
        Assert.Equal(Life.DeadLayer, monster.SceneObject.Layer);
        // A dead target takes no damage, and a heal does not wake it; only Resurrect does. With 5
        // of its 10 life the rate is then 0.5.
        Assert.Equal(0, Hit(hero, monster, 20));
        monster.ApplyHeal(hero.SceneObject, 5, new(), false, false);
        Assert.Equal(0, monster.life);

        monster.Resurrect(hero.SceneObject, 5);
        Assert.Equal((5, 0.5f, false, Life.AliveLayer), (monster.life, monster.lifeRate, monster.died, monster.SceneObject.Layer));
        Assert.Equal(new(5, 0, 1), monster.Position);
    }

    [Fact]
    public void Both_sides_hear_what_kind_of_hit_it_was()
    {
        var (hero, monster) = (view.Fighter("Hero"), view.Fighter("Monster", team: 1, more: new Forcer()));
        var (his, its) = (hero.Get<SkillUser>()!, monster.Get<SkillUser>()!);
        var heard = "";
        his.eventDamageSkill.Add((_, _, _) => heard += "damage ");
        its.eventDamagedSkill.Add((_, _, _) => heard += "damaged ");
        its.eventDamagedWithStunSkill.Add((_, _, _) => heard += "stunned ");
        his.eventPeriodicDamageSkill.Add((_, _) => heard += "periodic ");
        his.eventCriticalHitSkill.Add((_, _) => heard += "critical ");
        its.eventPhysicalDamagedSkill.Add((_, _) => heard += "physical ");
        his.eventMeleeDamageSkill.Add((_, _) => heard += "melee ");
        his.eventRangeDamageSkill.Add((_, _) => heard += "range ");
        // The stun has to be in place before the blow, since the "stunned" event depends on the
        // target's state when it is hit.
        monster.Get<Forcer>()!.AddForce(Forcer.Type.Stun, hero.SceneObject, default);

        Hit(hero, monster, 5, new() { isCritical = true, rangeType = RangeType.Melee });
        Assert.Equal("damage damaged stunned critical physical melee ", heard);

        heard = "";
        monster.Get<Forcer>()!.RemoveForce(Forcer.Type.Stun, hero.SceneObject);
        // A blow of any range is physical but raises neither the melee nor the range event. The
        // second blow has canEvent off and must add nothing, so the whole text comes from the
        // first.
        Hit(hero, monster, 5, new() { isPeriodic = true, rangeType = RangeType.Any });
        Hit(hero, monster, 5, new() { canEvent = false });
        Assert.Equal("damage damaged periodic physical ", heard);
    }

    [Fact]
    public void A_last_chance_helps_against_blows_but_not_against_the_end_of_a_summon()
    {
        var hero = view.Fighter("Hero");
        // The hook returns the life to go on with. AddLife asks it and the hero survives -5000,
        // whereas SetLife(0) kills him in spite of it.
        hero.eventBeforeApplyDead += static life => 1;
        Assert.True(hero.AddLife(-5000, false));
        Assert.False(hero.died);
        hero.SetLife(0);
        Assert.True(hero.died);

        var summon = view.Fighter("Summon");
        summon.SetLifeTime(1);
        // The lifetime is 1: the summon is alive at 0.9 and gone at 1.1. Unlike the fallen monster
        // above, which lands on DeadLayer, it ends on GoneLayer and inactive.
        view.Host.Run(0.9f);
        Assert.False(summon.died);
        view.Host.Run(0.2f);
        Assert.Equal((true, Life.GoneLayer, false), (summon.died, summon.SceneObject.Layer, summon.SceneObject.Active));
    }

    [Fact]
    public void A_hook_may_take_the_whole_blow()
    {
        var (hero, monster) = (view.Fighter("Hero"), view.Fighter("Monster", team: 1));
        // The hook changes the damage through the ref: 20 becomes 5 and 15 becomes 0. The least
        // damage of 1 seen with armour is not put back afterwards, so life stays at 995.
        monster.eventBeforeApplyDamageNext += static (SceneObject _, Life _, ref double damage, SkillUseInfo _) => damage -= 15;
        Assert.Equal(5, Hit(hero, monster, 20), 6);
        Assert.Equal(0, Hit(hero, monster, 15));
        Assert.Equal(995, monster.life, 6);
    }

    [Fact]
    public void A_cure_ends_as_many_harmful_effects_as_it_can_and_death_ends_the_rest()
    {
        var hero = view.Fighter("Hero");
        // Order matters: the cure of two takes the first two harmful effects, at indexes 0 and 2,
        // and leaves the third. Death then ends the rest except the passive one.
        SkillEffectDuration[] effects = [Put(harmful: true), Put(harmful: false), Put(harmful: true), Put(harmful: true), Put(harmful: false, passive: true)];

        hero.CureDebuff(2);
        Assert.Equal([true, false, true, false, false], effects.Select(static effect => effect.isFinished));
        hero.SetLife(0);
        Assert.Equal([true, true, true, true, false], effects.Select(static effect => effect.isFinished));

        SkillEffectDuration Put(bool harmful, bool passive = false)
        {
            // With 60 seconds to go and no host run, only the cure or death can finish an effect.
            // Because of isInstantApply it has already started when Init returns.
            var effect = new SkillEffectDuration { durationTime = 60 };
            Scene.Current.Add(new("Effect") { Components = [effect] });
            effect.Init(hero.SceneObject, hero.SceneObject, hero.SceneObject,
                new SkillUseInfo { isHarmful = harmful, isPassive = passive, isInstantApply = true });
            Assert.True(effect.isStarted);
            return effect;
        }
    }

    [Fact]
    public void Two_who_stand_in_each_other_part_while_the_stage_runs()
    {
        // Left and Right are 0.1 apart in x and z, close enough to be parted; Away, 3 units off,
        // must not move at all.
        var (left, right, away) = (view.Fighter("Left"), view.Fighter("Right", place: new(0.1f, 0, 0.1f)), view.Fighter("Away", place: new(3, 0, 0)));
        var spreading = new SpreadSystem();
        Scene.Current.Add(new("Spreading") { Components = [spreading] });
        spreading.SetBattleCharacters(0, [left.attr!, right.attr!, away.attr!]);
        // Without a stage that is going nobody is pushed, so Right keeps its exact place.
        view.Host.Run(0.1f);
        Assert.Equal(0.1f, right.Position.Z);

        StageSystem.instance = new() { stageState = StageSystem.StageState.Going };
        view.Host.Run(0.1f);
        Assert.True(right.Position.Z > 0.2f && left.Position.Z < -0.1f && right.Position.X > 0.1f);
        // Two more seconds are enough for the parting to finish, which clears spreadObject.
        view.Host.Run(2);
        Assert.Null(left.spreadObject);
        Assert.Equal(new(3, 0, 0), away.Position);
    }
}
