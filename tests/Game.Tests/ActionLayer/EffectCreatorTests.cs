/*
 * Checks how a creator turns one use of a skill into an effect on its target, and how lasting,
 * repeated, conditional and instant effects behave once they are there. The constructor puts a
 * user and two opposing fighters in the scene; a test then usually hangs a creator on the hero
 * with Put, fires it at the monster with Use and lets the host run so that time passes. Lasting
 * effects are copied from a Template, so tests look for them below the monster under the
 * template's name plus "(Clone)". The expected figures rest on a starting life of 1000.
 */
namespace Orvantis.Game.Tests;

public sealed class EffectCreatorTests : IDisposable
{
    readonly SideView view = new();
    readonly Life hero, monster;

    public EffectCreatorTests()
    {
        Scene.Current.Add(new("User") { Components = [new User { started = true }] });
        (hero, monster) = (view.Fighter("Hero"), view.Fighter("Monster", team: 1));
    }

    public void Dispose() => view.Dispose();

    T Put<T>(T creator) where T : SkillEffectCreator => hero.SceneObject.Add(creator);

    /// <summary>
    /// The hero goes in as first and third object and the monster as second, so what is created
    /// ends up on the monster. Nothing advances time here; a test that needs the effect to work or
    /// run out must run the host itself.
    /// </summary>
    void Use(SkillEffectCreator creator, SkillUseInfo use) =>
        creator.Create(hero.SceneObject, monster.SceneObject, hero.SceneObject, default, null, use, 0);

    /// <summary>
    /// The object is never added to the scene: it only holds the components together, and the
    /// returned CreatedStuff is the handle through which a creator reaches them to copy them.
    /// </summary>
    static CreatedStuff Template(string name, params SkillEffect[] effects)
    {
        var stuff = new CreatedStuff();
        _ = new SceneObject(name) { Components = [stuff, .. effects] };
        return stuff;
    }

    /// <summary>
    /// A harmful use is first announced to both sides, then dodged or landed: a dodge rate of 1e9
    /// leaves life at 1000, a rate of 0 costs 15.625. The last case shows that a use which is not
    /// harmful skips both the announcement and the dodge, even at 1e9.
    /// </summary>
    [Theory]
    [InlineData(true, 1e9, "try tried dodge dodged ", 1000)]
    [InlineData(true, 0, "try tried harmful hit hitted ", 984.375)]
    [InlineData(false, 1e9, "useful hit hitted ", 984.375)]
    public void A_dodged_blow_does_nothing_and_both_sides_hear_of_it(bool harmful, double dodge, string expected, double life)
    {
        // All handlers append to one string, so the comparison checks the order of calls across
        // both fighters and not just that each was called.
        var (his, its, heard) = (hero.Get<SkillUser>()!, monster.Get<SkillUser>()!, "");
        his.eventTryHarmfulSkill.Add((_, _) => heard += "try ");
        its.eventTryHarmfuledSkill.Add((_, _) => heard += "tried ");
        its.eventDodgeSkill.Add((_, _) => heard += "dodge ");
        his.eventDodgedSkill.Add((_, _) => heard += "dodged ");
        his.eventHarmfulHitSkill.Add((_, _) => heard += "harmful ");
        his.eventUsefulHitSkill.Add((_, _) => heard += "useful ");
        his.eventHitSkill.Add((_, _) => heard += "hit ");
        its.eventHittedSkill.Add((_, _) => heard += "hitted ");
        monster.attr!.SetStatValue(ValueType.Base, AttributeType.dodgeRatePoint, dodge);

        Use(Put(new SkillEffectCreator()), new() { isHarmful = harmful, canDodge = true });
        view.Host.Run(0.1f);

        Assert.Equal((expected, life), (heard, monster.life));
    }

    [Fact]
    public void What_runs_already_starts_afresh_and_stacks_as_far_as_it_may()
    {
        var slow = Template("Slow", new SkillEffectDuration { durationTime = 5 });
        var creator = Put(new SkillEffectCreator { duplicateDuration = 2, skillEffectTemplate = slow });
        // Uses fall at 0, 2 and 4 seconds and the loop ends at 6. An effect of 5 seconds that was
        // not restarted would be over by then; restarted at 4, it has 5 - 2 = 3 seconds left.
        for (var i = 0; i < 3; i++)
        {
            Use(creator, new());
            view.Host.Run(2);
        }

        // Three uses leave a single running effect, and its count stops at the 2 allowed by
        // duplicateDuration. The range around 3 leaves room for the length of a step.
        var running = Assert.Single(monster.SceneObject.GetAllBelow<SkillEffectDuration>());
        Assert.Equal(2, running.duplicateCount);
        Assert.InRange(running.remainTime, 2.9f, 3.1f);
    }

    [Fact]
    public void An_aura_works_on_those_near_its_creator_again_and_again()
    {
        var near = new SkillEffectCreator
        {
            targetType = TargetType.SelfSplash,
            targetSearcher = new() { radius = 3 },
            skillEffectTemplate = Template("Chill", new SkillEffectDuration { durationTime = 0.6f }),
        };
        // The chill lasts only 0.6 seconds, so finding it after 2.2 means that the aura has
        // applied it anew in the meantime.
        var aura = new SkillEffectAura { durationTime = 10, auraEffects = new() { creators = [near] } };
        Scene.Current.Add(new("Aura") { Components = [aura, near] });
        aura.Init(hero.SceneObject, hero.SceneObject, hero.SceneObject, new SkillUseInfo { isHarmful = true });
        view.Host.Run(2.2f);
        Assert.NotNull(monster.SceneObject.Find("Chill(Clone)"));
        // At 20 the monster is outside the search radius of 3. One more second is longer than the
        // 0.6 the last chill can have left, so it must be gone although the aura itself still
        // runs.
        monster.SceneObject.LocalPosition = new(20, 0, 0);
        view.Host.Run(1);
        Assert.Null(monster.SceneObject.Find("Chill(Clone)"));
    }

    [Fact]
    public void Lives_choose_between_two_effects()
    {
        // With OrUnder and 0.5 the monster's share of life picks the template: at 1000 of 1000 the
        // check fails and the remainder template "Strong" is used, at 400 of 1000 it is 0.4 and
        // "Weak" is used.
        var creator = Put(new SkillEffectCreatorLifeChecker
        {
            valueCheckType = ValueChecker.CheckType.OrUnder,
            needAmount = 0.5f,
            skillEffectTemplate = Template("Weak", new SkillEffectDuration { durationTime = 5 }),
            skillEffectLifeRemainderTemplate = Template("Strong", new SkillEffectDuration { durationTime = 5 }),
        });
        Use(creator, new());
        Assert.True(monster.SceneObject.Find("Strong(Clone)") is not null && monster.SceneObject.Find("Weak(Clone)") is null);
        monster.SetLife(400);
        // No time passes between the two uses, so "Strong" may still be there; only the arrival of
        // "Weak" is asserted.
        Use(creator, new());
        Assert.NotNull(monster.SceneObject.Find("Weak(Clone)"));
    }

    [Fact]
    public void An_instant_effect_calls_back_the_fallen_and_heals_only_the_living()
    {
        // LifeRate makes the value a share of full life: 0.25 of 1000 is 250 for both kinds.
        SkillEffectCharacterInstant Instant(SkillEffectCharacterInstant.Type type) =>
            new() { type = type, applyType = InstantApplyType.LifeRate, value = 0.25f };
        var heal = Put(new SkillEffectCreator { skillEffectTemplate = Template("Heal", Instant(SkillEffectCharacterInstant.Type.Heal)) });
        var call = Put(new SkillEffectCreator { skillEffectTemplate = Template("Call", Instant(SkillEffectCharacterInstant.Type.Resurrect)) });
        monster.SetLife(0);
        // The heal must leave the dead monster dead. The call then brings it back with 250, and
        // the same heal, now on a living target, adds 250 to make 500.
        Use(heal, new());
        view.Host.Run(0.1f);
        Assert.True(monster.died);
        Use(call, new());
        view.Host.Run(0.1f);
        Assert.Equal((false, 250), (monster.died, monster.life));
        Use(heal, new());
        view.Host.Run(0.1f);
        Assert.Equal(500, monster.life);
    }

    [Fact]
    public void Two_sides_fight_until_one_is_gone()
    {
        // The constructor's two fighters would otherwise join the fight and upset the outcome.
        hero.SceneObject.Destroy();
        monster.SceneObject.Destroy();
        // Even numbers form team 0 with 200 life at x = 0, odd ones team 1 with 150 life at x = 8.
        // ToList is needed because the selector builds fighters: left lazy, it would build none
        // before the run and new ones at every later enumeration.
        var fighters = Enumerable.Range(0, 6).Select(i =>
        {
            var blow = new SkillEffectCreator();
            var skill = SideView.Melee(blow, coolTime: 1);
            _ = new SceneObject("Blow") { Components = [skill, blow, new SkillStateCasting { castTime = 0.2f, channelingTime = [0.1f] }] };
            var (life, place) = (i % 2 == 0 ? 200 : 150, new Vector3(i % 2 * 8, 0, i - 3));
            var fighter = view.Fighter("Fighter" + i, i % 2, life, place, skills: [skill], more: [new Eyer(), new Forcer()]);
            (fighter.Get<Mover>()!.isCharacter, fighter.Get<Mover>()!.currentSpeed) = (true, 3);
            fighter.Get<SkillUser>()!.SetEquipState();
            return fighter;
        }).ToList();

        view.Host.Run(60);

        // Distinct team numbers of the survivors equal to [0] means two things at once: somebody
        // of team 0 lives and nobody of team 1 does.
        Assert.Equal([0], fighters.Where(static fighter => !fighter.died).Select(static fighter => fighter.attr!.teamIdx).Distinct());
        Assert.All(fighters, static fighter => Assert.Null(fighter.Get<SkillUser>()!.currentActiveSkill));
    }
}
