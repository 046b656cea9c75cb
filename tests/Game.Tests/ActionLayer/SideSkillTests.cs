/*
 * Checks the life of a skill in the side view: choosing targets, walking up, casting, striking,
 * cooldown, bonuses and copying. Begin puts the skill, its casting state and the recording Striker
 * on one object, gives the skill to a fighter and writes its events into heard. Some tests let the
 * fighter act by himself while the host runs, after SetEquipState; others call the skill's steps
 * by hand and so get exact values without time passing.
 */
namespace Orvantis.Game.Tests;

public sealed class SideSkillTests : IDisposable
{
    readonly SideView view = new();

    public void Dispose() => view.Dispose();

    /// <summary>Hits whom it is given.</summary>
    sealed class Striker : SceneObjectCreator
    {
        public readonly List<string> made = [];

        public override CreatedStuff? Create(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition, CreateInfo? createInfo)
        {
            // Index and name together, such as "1Monster" for the second tick on the monster, show
            // the order of strikes. A target is required here.
            made.Add(((SkillUseInfo)createInfo!).createIdx + target!.Name);
            // Binds an effect from the shared template only if it can apply to the target, then
            // initialises it; the result is null when none was bound.
            return AttributeContainer.Bind(Templates.Get("SkillEffect/SkillEffectDamage")!, effect => effect.CanApply(target),
                effect => effect.Init(creator, target, creator, createInfo))?.Get<CreatedStuff>();
        }
    }

    readonly Striker striker = new();
    readonly List<string> heard = [];

    /// <summary>A fighter who uses that skill by himself; half a second of cast, two ticks and a rest.</summary>
    Life Begin(Skill skill)
    {
        // The two channeling times make two strikes, with createIdx 0 and 1.
        var state = new SkillStateCasting { castTime = 0.5f, channelingTime = [0.2f, 0.2f], recoverTime = 0.3f, postDelayTime = 0.2f };
        skill.sceneObjectCreators = new() { creators = [striker] };
        _ = new SceneObject("Strike") { Components = [skill, state, striker] };
        // The user must exist before the fever test reaches it through User.instance.
        Scene.Current.Add(new("User") { Components = [new User { started = true }] });
        var fighter = view.Fighter("Fighter", skills: [skill], more: [new Eyer(), new Forcer()]);
        (fighter.Get<Mover>()!.currentSpeed, fighter.Get<Mover>()!.isCharacter) = (5, true);
        skill.eventStartSkill += _ => heard.Add("start");
        skill.eventUse += _ => heard.Add("use");
        skill.eventKill += (_, _) => heard.Add("kill");
        skill.eventEndRecover += _ => heard.Add("recover");
        skill.eventEndSkill += _ => heard.Add("end");
        skill.eventCancelSkill += (_, _) => heard.Add("cancel");
        return fighter;
    }

    [Fact]
    public void He_walks_up_strikes_with_each_tick_and_waits_for_his_cooldown()
    {
        var skill = new Skill { coolTime = 4, fixedHaste = true, targetSearcher = new() { radius = 1 }, rangeType = RangeType.Melee };
        var fighter = Begin(skill);
        var monster = view.Fighter("Monster", team: 1, life: 15, place: new(6, 0, 0));
        view.Host.Run(0.5f);
        fighter.Get<SkillUser>()!.SetEquipState();

        // The monster stands at 6 and the skill reaches only 1, so he has to walk first; no event
        // may come before he arrives.
        view.Host.Run(0.5f);
        Assert.True(fighter.Get<Mover>()!.Enabled && !skill.usingSkill);
        view.Host.Run(1);
        Assert.Equal(["start"], heard);
        Assert.InRange(fighter.Position.X, 4.4f, 4.7f);
        Assert.Equal(90, fighter.SceneObject.Angles.Y, 1);

        view.Host.Run(1.2f);
        Assert.Equal(["0Monster", "1Monster"], striker.made);
        // Two ticks make two strikes but a single "use", and the death is reported once, before
        // the rest begins.
        Assert.Equal(["start", "use", "kill", "recover", "end"], heard);
        Assert.True(monster.died);
        // Part of the 4 s has already passed by the end of the skill, so the cooldown does not
        // wait for it.
        Assert.InRange(skill.remainCoolTime, 2.5f, 3.9f);
        Assert.Null(fighter.Get<SkillUser>()!.currentActiveSkill);
    }

    [Fact]
    public void A_target_that_is_lost_ends_the_use_before_it_strikes()
    {
        var fighter = Begin(new() { coolTime = 4, fixedHaste = false, disregardSilence = true });
        var monster = view.Fighter("Monster", team: 1, place: new(1, 0, 0));
        view.Host.Run(0.5f);
        fighter.Get<SkillUser>()!.SetEquipState();
        view.Host.Run(0.1f);
        // Dies about 0.1 s into a cast of 0.5 s. The skill then reports "cancel" alone, without
        // "use" or "end".
        monster.SetLife(0);
        view.Host.Run(1);
        Assert.Equal(["start", "cancel"], heard);
        Assert.Empty(striker.made);
    }

    /// <summary>
    /// Stealth moves Hidden to the end for both orders of distance, although it stands nearest. By
    /// MaxLife it does not count: Hidden leads there with 300.
    /// </summary>
    [Theory]
    [InlineData(SortType.Distance, SortOrder.Ascending, "Near Far Hidden")]
    [InlineData(SortType.Distance, SortOrder.Descending, "Far Near Hidden")]
    [InlineData(SortType.MaxLife, SortOrder.Descending, "Hidden Far Near")]
    public void Targets_come_in_order_and_who_hides_comes_last(SortType by, SortOrder order, string expected)
    {
        var skill = new Skill { sortType = by, sortOrder = order };
        Begin(skill);
        Life[] monsters =
        [
            view.Fighter("Hidden", team: 1, life: 300, place: new(1, 0, 0)),
            view.Fighter("Near", team: 1, life: 100, place: new(2, 0, 0)),
            view.Fighter("Far", team: 1, life: 200, place: new(3, 0, 0)),
        ];
        monsters[0].attr!.SetStatValue(ValueType.Base, AttributeType.stealth, 1);
        // The owner is in the list as well and must be missing from the targets.
        List<SceneObject> seen = [skill.owner!, .. monsters.Select(static monster => monster.SceneObject)];

        // The result is not a number of targets, as three are found here and it is 1. The call
        // also fills skill.targets.
        Assert.Equal(1, skill.CanSelectSkill(seen, false));
        Assert.Equal(expected, string.Join(" ", skill.targets.Select(static target => target.Name)));

        // What seems nearer goes before what is.
        if (order == SortOrder.Ascending)
        {
            monsters[2].SceneObject.Tag = "DistanceMod";
            // The limit has to work after sorting: tagged Far, at 3, is then kept before Near, at
            // 2.
            skill.targetSearcher.targetLimitCount = 1;
            skill.ResearchTarget(seen);
            Assert.Equal([monsters[2].SceneObject], skill.targets);
        }
    }

    [Fact]
    public void What_he_may_not_use_now_is_not_chosen()
    {
        var skill = new Skill { type = SkillType.Special, targetSearcher = new() { radius = 2 }, skillSelectConditions = [new() { needAmount = 2 }] };
        var user = Begin(skill).Get<SkillUser>()!;
        List<SceneObject> seen = [view.Fighter("A", team: 1, place: new(1, 0, 0)).SceneObject, view.Fighter("B", team: 1, place: new(5, 0, 0)).SceneObject];
        // The condition wants two enemies. With A alone the skill is refused; B counts towards the
        // two although it stands at 5, beyond the radius of 2.
        Assert.Equal((0, 2, 1), (skill.CanSelectSkill(seen[..1], true), skill.CanSelectSkill(seen, true), skill.CanSelectSkill(seen, false)));

        user.Get<Forcer>()!.AddForce(Forcer.Type.Silence, user.SceneObject, default);
        Assert.Equal(0, skill.CanSelectSkill(seen, false));
        skill.disregardSilence = true;
        Assert.Equal(1, skill.CanSelectSkill(seen, false));
        // Ignoring silence does not help against a running cooldown.
        skill.AddCool(0.5f);
        Assert.Equal(0, skill.CanSelectSkill(seen, false));
    }

    /// <summary>
    /// The bonus comes off first and the rate then halves the rest: (10 - 2) * 0.5 = 4. Haste is 1
    /// in all cases but counts only with hasteCoolBonus, where 4 / (1 + 1) = 2. A bonus of 12 on 10
    /// seconds ends at 0 and not below.
    /// </summary>
    [Theory]
    [InlineData(2, 0.5, 0, 4)]
    [InlineData(2, 0.5, 1, 2)]
    [InlineData(12, 1, 0, 0)]
    public void Bonuses_shorten_the_cooldown(double bonus, double rate, double haste, float seconds)
    {
        var skill = new Skill { coolTime = 10, coolApplyType = Skill.CoolApplyType.Start, type = SkillType.Special };
        var fighter = Begin(skill);
        var used = 0;
        fighter.Get<SkillUser>()!.eventUseSkill.Add((_, _, _) => used++);
        foreach (var (stat, value) in new[] { (AttributeType.coolBonus, bonus), (AttributeType.coolBonusRate, rate), (AttributeType.hasteCoolBonus, haste),
            (AttributeType.haste, 1) })
            fighter.attr!.SetStatValue(ValueType.Base, stat, value);

        skill.SelectSkill(true);
        // One step by hand starts the use, and with CoolApplyType.Start the cooldown as well. As
        // no further time passes, the rest can be compared exactly.
        skill.OnFixedStep();

        Assert.Equal((seconds, 1), (skill.remainCoolTime, used));
    }

    [Fact]
    public void Effects_change_a_skill_from_its_next_use_on_and_end_with_their_last_one()
    {
        var skill = new Skill { type = SkillType.Special };
        var fighter = Begin(skill).SceneObject;
        // Use skips the choice of targets, so the skill gets its target here.
        skill.ResearchTarget([view.Fighter("Monster", team: 1, place: new(1, 0, 0)).SceneObject]);
        var stepping = Put(new() { values = [0.1f, 0.3f, 0.5f], availableCount = 2 });
        Put(new() { type = SkillEffectSkill.Type.Haste, values = [0.5f], availableCount = 1 });
        var lasting = Put(new() { type = SkillEffectSkill.Type.Haste, values = [0.25f] });

        // Plain values are 1 and haste 2. The first use adds 0.1 and 0.5 + 0.25; in the second the
        // single-use haste is gone and the rate steps on to 0.3. The third is back at 1, because
        // two uses were allowed and the 0.5 is never reached.
        Assert.Equal([(1.1, 2.75), (1.3, 2.25), (1, 2.25)], [Use(), Use(), Use()]);
        lasting.End();
        Assert.Equal((1, 2), Use());
        // Finished by its count, long before its 60 seconds are over.
        Assert.True(stepping.isFinished);

        (double, double) Use()
        {
            skill.SelectSkill(true);
            skill.OnFixedStep();
            skill.Create(0, 0, null);
            // Ends the use so that the next one starts afresh and the effects count it.
            skill.EndSkill();
            return (Math.Round(skill.skillUseInfo.valueRate, 3), Math.Round(skill.skillUseInfo.haste, 3));
        }

        SkillEffectSkill Put(SkillEffectSkill effect)
        {
            (effect.skillName, effect.durationTime) = ("Basic", 60);
            Scene.Current.Add(new("Change") { Components = [effect] });
            effect.Init(fighter, fighter, fighter, new SkillUseInfo { isInstantApply = true });
            return effect;
        }
    }

    [Fact]
    public void A_copied_fighter_has_skills_of_his_own()
    {
        var fighter = Begin(new());
        var copy = Scene.Current.Add(fighter.SceneObject.Copy());
        var skill = copy.Need<SkillUser>().GetSkill("Basic")!;
        Assert.Same(copy, skill.owner);
        // References within the copied object must point to the copy's own Striker, or the copy
        // would strike through the first fighter's.
        Assert.Same(skill.Get<Striker>(), skill.sceneObjectCreators.creators[0]);
    }

    [Fact]
    public void In_fever_he_runs_up_and_strikes_blow_after_blow_until_they_fly()
    {
        var fighter = Begin(new() { fixedHaste = true });
        var monster = view.Fighter("Monster", team: 1, life: 200, place: new(2, 0, 0), more: new Forcer());
        // Fever is set only after Begin, which brings the User that holds the remaining time.
        StageSystem.instance = new();
        User.instance.userInfo.remainFeverTime = 100;
        view.Host.Run(0.5f);
        fighter.Get<SkillUser>()!.SetEquipState();
        view.Host.Run(0.4f);
        // At least 30 life is gone after 0.4 s, less than the 0.5 s the skill needs to cast, so
        // these blows do not come from an ordinary use.
        Assert.InRange(monster.life, 1, 170);
        view.Host.Run(3);
        // Thrown from 2 to beyond 4, while the fighter stays below 1 and does not run after it.
        Assert.True(monster is { died: true, Position.X: > 4 });
        Assert.InRange(fighter.Position.X, 0.5f, 1);
    }
}
