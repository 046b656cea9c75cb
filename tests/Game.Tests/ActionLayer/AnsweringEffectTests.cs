/*
 * Tests effects that lie on a fighter and react to blows, kills, low life, team changes or skill
 * use. The constructor sets up a side view with a hero and a monster of 1000 life each, and xUnit
 * makes a new instance for each test, so no fighter is shared between them. Bear puts the effect
 * under test on a fighter, Strike deals exact damage, and Mark leaves a visible trace named
 * "Mark(Clone)" on whoever was answered. Time moves when a test runs the host, which is why pauses
 * can be tested step by step.
 */
namespace Orvantis.Game.Tests;

/// <summary>Effects that wait for something to happen to a fighter.</summary>
public sealed class AnsweringEffectTests : IDisposable
{
    readonly SideView view = new();
    readonly Life hero, monster;

    public AnsweringEffectTests()
    {
        // The view is made by its field initializer before this, so there is a current scene to
        // add the started user to.
        Scene.Current.Add(new("User") { Components = [new User { started = true }] });
        (hero, monster) = (view.Fighter("Hero"), view.Fighter("Monster", team: 1));
    }

    public void Dispose() => view.Dispose();

    /// <summary>
    /// Makes a new template on each call. Its 5 seconds outlast the short runs in which the tests
    /// look for the clone.
    /// </summary>
    static SkillEffectCreator Mark() => new() { skillEffectTemplate = Template("Mark", new SkillEffectDuration { durationTime = 5 }) };

    /// <summary>
    /// The object is kept out of the scene, because it serves as a pattern; effects place clones of
    /// it, which is where the "(Clone)" in the searches comes from.
    /// </summary>
    static CreatedStuff Template(string name, params Component[] parts)
    {
        var stuff = new CreatedStuff();
        _ = new SceneObject(name) { Components = [stuff, .. parts] };
        return stuff;
    }

    /// <summary>An effect of the hero, which lasts for the test.</summary>
    T Bear<T>(T effect, Life? on = null, params SkillEffectCreator[] answers) where T : SkillEffectDuration
    {
        // Longer than any test runs, so an effect that ends here was ended by its own rule and not
        // by its time.
        effect.durationTime = 100;
        if (effect is SkillEffectEvent answering)
            answering.sceneObjectCreators.creators = answers;
        // The creators join the object of the effect before Init, so they belong to the scene when
        // the effect first uses them. The hero is the user even when another fighter bears the
        // effect.
        Scene.Current.Add(new("Effect") { Components = [effect, .. answers] });
        effect.Init(hero.SceneObject, (on ?? hero).SceneObject, hero.SceneObject, new SkillUseInfo { isInstantApply = true });
        return effect;
    }

    static double Strike(Life attacker, Life target, double damage, SkillUseInfo? use = null)
    {
        var killed = false;
        // Armor is ignored so that life falls by the plain damage and the expected numbers stay
        // simple. The with works on a copy, so one use info can serve several strikes; the killed
        // flag is dropped, as the tests read died instead.
        return target.ApplyDamage(attacker.SceneObject, damage, (use ?? new()) with { ignoreArmor = true }, ref killed, false, false);
    }

    /// <summary>
    /// The hero bears the effect in each case. Events in which he is the one acting, such as Hit
    /// and Damage, mark the monster; events in which he is struck, such as Damaged, mark himself.
    /// </summary>
    [Theory]
    [InlineData(CharacterEvent.Hit, false, true)]
    [InlineData(CharacterEvent.TryHarmful, false, true)]
    [InlineData(CharacterEvent.Damage, false, true)]
    [InlineData(CharacterEvent.Damaged, true, false)]
    [InlineData(CharacterEvent.Hitted, true, false)]
    [InlineData(CharacterEvent.MeleeDamaged, true, false)]
    public void An_answer_is_aimed_at_the_other_or_at_its_bearer(CharacterEvent kind, bool onHero, bool onMonster)
    {
        Bear(new SkillEffectCharacterEvent { characterEvent = kind }, null, Mark());
        var use = new SkillUseInfo { isHarmful = true, rangeType = RangeType.Melee };
        // Both fighters use a harmful melee skill on each other, so each kind gets its chance to
        // occur, and the marks tell which side was answered. The empty with gives each use its own
        // copy.
        foreach (var (by, on) in new[] { (hero, monster), (monster, hero) })
            by.SceneObject.Add(new SkillEffectCreator()).Create(by.SceneObject, on.SceneObject, by.SceneObject, default, null, use with { }, 0);
        view.Host.Run(0.1f);

        Assert.Equal((onHero, onMonster), (hero.SceneObject.Find("Mark(Clone)") is not null, monster.SceneObject.Find("Mark(Clone)") is not null));
    }

    [Fact]
    public void Who_kills_is_rewarded()
    {
        var reward = Mark();
        // Aimed at the bearer, since the other one in a kill is the dead monster. The blow of 10
        // first shows that damage alone brings no reward.
        reward.targetType = TargetType.Self;
        Bear(new SkillEffectCharacterEvent { characterEvent = CharacterEvent.Kill }, null, reward);
        Strike(hero, monster, 10);
        Assert.Null(hero.SceneObject.Find("Mark(Clone)"));
        Strike(hero, monster, 1e6);
        Assert.NotNull(hero.SceneObject.Find("Mark(Clone)"));
    }

    [Fact]
    public void Answers_follow_their_pause_and_their_number()
    {
        // The first blow uses one of two answers. The second falls in the pause of 1 second and
        // leaves remainCount at 1; after 1.1 seconds the third takes the last answer and the
        // effect ends.
        var effect = Bear(new SkillEffectCharacterEvent { characterEvent = CharacterEvent.Damaged, innerCoolTime = 1, count = 2 }, null, Mark());
        Strike(monster, hero, 10);
        Strike(monster, hero, 10);
        Assert.Equal(1, effect.remainCount);
        view.Host.Run(1.1f);
        Strike(monster, hero, 10);
        Assert.True(effect.isFinished);
    }

    [Fact]
    public void A_stat_is_changed_until_the_next_blow()
    {
        var attack = hero.attr!.GetStatValue(AttributeType.attack);
        Bear(new SkillEffectAttributeEvent
        {
            characterEvent = CharacterEvent.Damage,
            attributeType = AttributeType.attack,
            valueType = ValueType.Multiply1Buff,
            value = 2,
        });
        Assert.Equal(2 * attack, hero.attr.GetStatValue(AttributeType.attack), 3);
        // For the hero this is damage taken and not dealt, so the doubled attack must survive it.
        // His own strike two lines down is the event that ends the bonus.
        Strike(monster, hero, 10);
        Assert.Equal(2 * attack, hero.attr.GetStatValue(AttributeType.attack), 3);
        Strike(hero, monster, 10);
        Assert.Equal(attack, hero.attr.GetStatValue(AttributeType.attack), 3);
    }

    [Fact]
    public void Who_is_saved_by_one_of_two_effects_lives_until_both_must_rest()
    {
        // No time passes between the strikes, so a pause of 60 takes an effect out for good. The
        // first blow uses the rate and leaves 0.3 * 1000 = 300, the second uses the fixed 5, and
        // the third finds both at rest.
        Bear(new SkillEffectSurvive { subType = SkillEffectSurvive.SubType.Rate, surviveLife = 0.3, innerCoolTime = 60 });
        Bear(new SkillEffectSurvive { surviveLife = 5, innerCoolTime = 60 });
        Strike(monster, hero, 1e6);
        Assert.Equal((false, 300), (hero.died, hero.life));
        Strike(monster, hero, 1e6);
        Assert.Equal((false, 5), (hero.died, hero.life));
        Strike(monster, hero, 1e6);
        Assert.True(hero.died);
    }

    [Fact]
    public void A_weak_fighter_has_his_help_only_while_he_is_weak()
    {
        Bear(new SkillEffectCharacterLifeCondition { lifeRate = 0.5f, checkType = ValueChecker.CheckType.OrUnder }, null, Mark());
        // Finished marks are left out, because a clone may still be found after its effect has
        // ended.
        bool IsHelped() => hero.SceneObject.GetAllBelow<SkillEffectDuration>().Any(static effect => effect is { Name: "Mark(Clone)", isFinished: false });
        var seen = new List<bool>();
        // The limit is 0.5 * 1000 = 500, and OrUnder counts 500 itself as weak. 700 after 400
        // checks that help is withdrawn, and 300 that it comes back.
        foreach (var life in new[] { 600, 500, 400, 700, 300 })
        {
            hero.SetLife(life);
            // The life is set directly and not by a blow, so the effect needs a few frames to
            // notice it.
            view.Host.Run(0.05f);
            seen.Add(IsHelped());
        }
        Assert.Equal([false, true, true, false, true], seen);
    }

    [Fact]
    public void A_reflex_gives_back_what_it_may_and_no_more()
    {
        // The monster bears this one, so the hero's own strikes come back to him. With the count
        // at -1, the end must come from the total of 80.
        var effect = Bear(new SkillEffectReflex
        {
            subType = SkillEffectReflex.SubType.DamageRate,
            reflexAmount = 0.5,
            totalAmount = 80,
            count = -1,
            rangeType = RangeType.Melee,
        }, monster);
        var blow = new SkillUseInfo { canReflex = true, rangeType = RangeType.Melee, ignoreArmor = true };
        // The first strike forbids a reflex and the second has the wrong range, so the hero keeps
        // his 1000.
        Strike(hero, monster, 100, blow with { canReflex = false });
        Strike(hero, monster, 100, blow with { rangeType = RangeType.Range });
        Assert.Equal(1000, hero.life);
        // Half of 100 comes back: the hero falls to 950 and 80 - 50 = 30 remain. The next blow
        // would return 50 but is held to those 30, giving 920. The monster takes all four strikes
        // in full, 1000 - 400 = 600.
        Strike(hero, monster, 100, blow);
        Assert.Equal((950, 30), (hero.life, effect.remainAmount));
        Strike(hero, monster, 100, blow);
        Assert.Equal((920, 600, true), (hero.life, monster.life, effect.isFinished));
    }

    [Fact]
    public void Linked_souls_share_a_blow_by_the_size_of_their_lives()
    {
        var big = view.Fighter("Big", life: 3000);
        Bear(new SkillEffectSoulLink());
        var stage = new StageSystem();
        Scene.Current.Add(new("Stage") { Components = [stage] });
        // Set by hand because the link finds the team through this static instance. The effect is
        // already borne by now, so the team is looked up when the blow falls.
        StageSystem.instance = stage;
        stage.battleCharacters[0].AddRange([hero.attr!, big.attr!]);
        // The lives are 1000 and 3000, so the hero bears a quarter of 400 and the big one the
        // rest: 900 and 2700 remain.
        Strike(monster, hero, 400);
        Assert.Equal((900, 2700), (hero.life, big.life));

        // With no one left to share, the hero takes the whole 400, from 900 to 500.
        stage.battleCharacters[0].Clear();
        Strike(monster, hero, 400);
        Assert.Equal((500, 2700), (hero.life, big.life));
    }

    [Fact]
    public void A_team_buff_reaches_all_of_one_side_and_who_joins_it()
    {
        var (friend, late) = (view.Fighter("Friend"), view.Fighter("Late"));
        var stage = new StageSystem();
        Scene.Current.Add(new("Stage") { Components = [stage] });
        StageSystem.instance = stage;
        stage.battleCharacters[0].AddRange([hero.attr!, friend.attr!]);
        var mark = Mark();
        hero.SceneObject.Add(mark);
        var effect = Bear(new SkillEffectTeamBuff { teamBuffEffects = new() { creators = [mark] } });
        // One fighter joins on each side after the effect has begun. The monster is of the other
        // team and must get no mark, so the effect has to check the side of whoever is announced.
        stage.eventAddStageAttr.Raise(late.attr!);
        stage.eventAddStageAttr.Raise(monster.attr!);

        Life[] all = [hero, friend, late, monster];
        Assert.Equal([true, true, true, false], all.Select(static one => one.SceneObject.Find("Mark(Clone)") is not null));

        // A different attack makes the average differ from the hero's own value. The late one was
        // announced but not put into battleCharacters, so the average is over two fighters.
        friend.attr!.SetStatValue(ValueType.Base, AttributeType.attack, 40);
        var shared = Bear(new SkillEffectAttribute
        {
            attributeType = AttributeType.hitRatePoint,
            valueType = ValueType.AddBuff,
            value = 1,
            attributeValueType = AttiributeValueType.Stat,
            valueStat = AttributeType.attack,
            statTargetType = StatTargetType.TeamAverage,
        });
        Assert.Equal((hero.attr!.GetStatValue(AttributeType.attack) + friend.attr.GetStatValue(AttributeType.attack)) / 2, shared.applyedValue, 3);

        // The marks would last 5 seconds and just 0.1 passes, so their absence shows that the end
        // of the team effect removed them.
        effect.End();
        view.Host.Run(0.1f);
        Assert.All(all, static one => Assert.Null(one.SceneObject.Find("Mark(Clone)")));
    }

    [Fact]
    public void A_blow_becomes_wounds_of_the_same_sum()
    {
        var hurt = new SkillEffectCreator { skillEffectTemplate = Template("Hurt", new SkillEffectDamage { applyType = InstantApplyType.DamagedValue }) };
        // A duration of 5.5 with a period of 1 leaves room for five wounds. The half second keeps
        // the last one clear of the end.
        var dot = new SkillEffectPeriodic { durationTime = 5.5f, periodicTime = 1, periodicEffects = new() { creators = [hurt] } };
        Bear(new SkillEffectMakeDot { skillEffectDotTemplate = Template("Wounds", dot, hurt) });
        // The wounds are damage of their own and do not pass through Strike, so the armor has to
        // be taken away here for exact numbers.
        hero.attr!.SetStatValue(ValueType.Base, AttributeType.armor, 0);
        Strike(monster, hero, 550);
        // The blow itself costs 1. Spread over 5.5 seconds, 550 makes 100 for each wound: two
        // within 2.5 seconds leave 799, and all five leave 499.
        Assert.Equal(999, hero.life);
        view.Host.Run(2.5f);
        Assert.Equal(799, hero.life, 3);
        view.Host.Run(5);
        Assert.Equal(499, hero.life, 3);
    }

    [Fact]
    public void Uses_of_a_skill_are_answered_and_its_pause_is_cut()
    {
        var blow = new SkillEffectCreator();
        var (skill, other) = (SideView.Melee(blow, coolTime: 30, radius: 3), new Skill { coolTime = 30 });
        skill.type = SkillType.Special;
        _ = new SceneObject("Blow") { Components = [skill, blow, new SkillStateCasting { castTime = 0.2f, channelingTime = [0.1f] }] };
        var fighter = view.Fighter("Fighter", skills: [skill, other], more: [new Eyer(), new Forcer()]);
        // Both effects go by the name "Blow", which is also the name of the object that carries
        // the skill. The second skill is there to show that its pause is left alone.
        var less = new SkillEffectSkillInstant { type = SkillEffectSkillInstant.Type.AddCool, skillName = "Blow", value = -20 };
        var shorten = new SkillEffectCreator { skillEffectTemplate = Template("Shorten", less), targetType = TargetType.Self };
        Bear(new SkillEffectSkillEvent { skillName = "Blow", type = SkillEffectSkillEvent.Type.Use }, fighter, shorten);
        fighter.Get<SkillUser>()!.SetEquipState();
        // Starts the other skill on its full pause, which also keeps the fighter from choosing it
        // during the run.
        other.remainCoolTime = 30;
        view.Host.Run(2);

        // The lost life proves that the skill was used. Its pause is then 30 - 20 = 10 less the
        // time since the use, while the other has lost nothing but the 2 seconds of the run.
        Assert.True(monster.life < 1000);
        Assert.InRange(skill.remainCoolTime, 7, 10);
        Assert.InRange(other.remainCoolTime, 27, 30);
    }

    [Fact]
    public void What_runs_on_one_is_copied_to_another()
    {
        var mark = Mark();
        // The monster gets the original with rank 2, the value by which the copy is recognized
        // later.
        mark.Create(hero.SceneObject, monster.SceneObject, hero.SceneObject, default, new SkillUseInfo { rank = 2 });
        var others = new SkillEffectCreatorCopyDuration { targetType = TargetType.Self };
        // The second template runs on nobody, so the effect has to pass over one it cannot find.
        // The creator for the copies aims at the user, which is the hero.
        var copying = new SkillEffectCopyDuration { targetTemplates = [mark.skillEffectTemplate!, Template("Absent")], copyCreator = others };
        var copy = new SkillEffectCreator { skillEffectTemplate = Template("Copy", copying, others) };
        // This use has no rank set, so the 2 found on the hero can come from nothing but the
        // copied effect.
        copy.Create(hero.SceneObject, monster.SceneObject, hero.SceneObject, default, new SkillUseInfo());
        view.Host.Run(0.1f);
        Assert.Equal(2, hero.SceneObject.Find("Mark(Clone)")?.Get<SkillEffectDuration>()?.skillUseInfo.rank);
    }
}
