/*
 * Tests how a SkillUser picks, interrupts and loses its skills. Fighter builds the user with plain
 * skills and puts a target straight into the list of his Eyer, so that a skill can start without
 * waiting for the next look. Skills do not start before SetEquipState, which the tests call after
 * preparing skill types, monster flag or stage. The last test leaves out the equipping and calls
 * ApplyUniqueSkills instead.
 */
namespace Orvantis.Game.Tests;

public sealed class SkillUserTests : IDisposable
{
    readonly SideView view = new();

    public void Dispose() => view.Dispose();

    /// <summary>A fighter and somebody to use his skills on.</summary>
    (SkillUser User, Skill[] Skills) Fighter(int skills, bool isMonster = false, params Component[] more)
    {
        var made = Enumerable.Range(0, skills).Select(static _ => new Skill { coolTime = 10 }).ToArray();
        var fighter = view.Fighter("Fighter", skills: made, more: [new Eyer(), .. more]);
        fighter.attr!.isMonster = isMonster;
        var user = fighter.Get<SkillUser>()!;
        user.eyer!.seeingEntities.Add(view.Fighter("Target", team: 1, place: new(1, 0, 0)).SceneObject);
        return (user, made);
    }

    [Fact]
    public void The_last_skill_is_tried_first_and_the_next_comes_when_it_is_over()
    {
        var (user, skills) = Fighter(3);
        List<string> done = [];
        user.eventCompleteSkill += skill => done.Add(skill.Name);
        view.Host.Run(0.1f);
        Assert.Null(user.currentActiveSkill);

        user.SetEquipState();
        // Equipped in reverse order at the end, which is why skill 2 comes first.
        Assert.Equal([skills[2], skills[1], skills[0]], user.equippedSkills[^3..]);
        view.Host.Run(0.1f);
        Assert.Same(skills[2], user.currentActiveSkill);

        // The rest is set by hand so that skill 2 is passed over when the next one is chosen.
        skills[2].remainCoolTime = 5;
        skills[2].EndSkill();
        view.Host.Run(0.1f);
        Assert.Same(skills[1], user.currentActiveSkill);
        skills[2].CancelSkill(false); // broken off earlier: its rest is over only now
        // The late cancel reports skill 2 as completed a second time but leaves the running skill
        // alone; hence the double "2" below.
        Assert.Same(skills[1], user.currentActiveSkill);
        Assert.Equal(1, user.GetCoolSkillCount());
        user.AddCool(-9);
        Assert.Equal(0, user.GetCoolSkillCount());

        // Input breaks off skill 1 and brings in Basic, which is not among the skills made here.
        // Its end by death adds nothing to the list, so the count stays at 3.
        user.UseSkillByInput(0);
        Assert.Same(user.GetSkill("Basic"), user.currentActiveSkill);
        Assert.Equal(["2", "2", "1"], done);
        user.life!.SetLife(0);
        Assert.Equal((false, null, 3), (user.Enabled, user.currentActiveSkill, done.Count));
    }

    [Theory]
    [InlineData(60, 3)]
    [InlineData(61, 4)]
    [InlineData(380, 7)]
    [InlineData(381, 8)]
    public void Ordinary_monsters_learn_with_the_stages(int stage, int known)
    {
        var (user, skills) = Fighter(8, isMonster: true);
        Scene.Current.Add(new("User") { Components = [new User()] });
        User.instance.userInfo.currentChapterNum = stage;

        user.SetEquipState();

        // Slots may hold null. The rows sit on both sides of a step: stage 60 gives three skills
        // and 61 a fourth, 380 gives seven and 381 the eighth.
        Assert.Equal(known, user.equippedSkills.Count(static skill => skill is not null));
        Assert.Equal(8, skills[7].skillNum);
    }

    [Fact]
    public void Forces_silence_provoke_and_hold_him()
    {
        var (user, skills) = Fighter(2, isMonster: false, new Forcer());
        var (first, second) = (view.Fighter("First", team: 1), view.Fighter("Second", team: 1));
        var cancelled = 0;
        user.eventCancelSkillByForcer += _ => cancelled++;
        skills[1].type = SkillType.Special;
        user.SetEquipState();
        view.Host.Run(0.1f);
        Assert.Same(skills[1], user.currentActiveSkill);

        var silence = Force(Forcer.Type.Silence, first);
        Assert.Equal((true, null, 1), (user.isSilenced, user.currentActiveSkill, cancelled));
        silence.End();
        Assert.False(user.isSilenced);

        var provocation = Force(Forcer.Type.Provocation, first);
        Assert.Same(first.SceneObject, user.GetProvocateur());
        user.provocateurs.Add(second.SceneObject);
        // The latest provoker wins; once he is dead, the one before him counts again.
        Assert.Same(second.SceneObject, user.GetProvocateur());
        second.SetLife(0);
        Assert.Same(first.SceneObject, user.GetProvocateur());
        var taunt = Force(Forcer.Type.Provocation, second);
        // Ended in the order they began, not in reverse, and First is still removed from the list.
        provocation.End();
        taunt.End();
        Assert.DoesNotContain(first.SceneObject, user.provocateurs);

        var stun = Force(Forcer.Type.Stun, first);
        Assert.False(user.Enabled);
        stun.End();
        Assert.True(user.Enabled);

        // Thawed, he is dizzy again.
        var dizzy = 0;
        user.Get<Forcer>()!.eventStartStun += _ => dizzy++;
        stun = Force(Forcer.Type.Stun, first);
        // The freeze ends while the stun still has time left, so the stun starts a second time:
        // the count goes from 1 to 2, and he stays disabled until the stun itself ends.
        Force(Forcer.Type.Freeze, second).End();
        Assert.Equal((2, false), (dizzy, user.Enabled));
        stun.End();
        Assert.True(user.Enabled);

        SkillEffectForcer Force(Forcer.Type type, Life by)
        {
            // With 60 seconds to last, the force ends here through End and not by time.
            var effect = new SkillEffectForcer { forcerType = type, durationTime = 60 };
            Scene.Current.Add(new("Force") { Components = [effect] });
            // Applied within Init, so the checks can follow without a host run.
            effect.Init(by.SceneObject, user.SceneObject, by.SceneObject, new SkillUseInfo { isInstantApply = true });
            return effect;
        }
    }

    [Theory]
    [InlineData(30, 1.6f, "Physical(Clone)", 1)]
    [InlineData(40, 3.2f, "Magical(Clone)", 1.5f)]
    [InlineData(35, 1.6f, null, 0)]
    public void Strong_monsters_are_protected_on_every_tenth_stage(int stage, float height, string? protection, float size)
    {
        var (user, _) = Fighter(1, isMonster: true);
        Scene.Current.Add(new("User") { Components = [new User()] });
        User.instance.userInfo.currentChapterNum = stage;
        StageSystem.instance = new() { physicalProtectSkillEffectTemplate = Template("Physical"), magicalProtectSkillEffectTemplate = Template("Magical") };
        user.attr!.csvData!.rank = Rank.epic;
        user.Get<Solid>()!.Height = height;

        user.ApplyUniqueSkills();

        var found = user.SceneObject.Find("Physical(Clone)") ?? user.SceneObject.Find("Magical(Clone)");
        // Without protection the name is null and the size falls back to 0. Otherwise the first
        // child is measured: height 1.6 gives 1, and twice that height, 3.2, gives 1.5.
        Assert.Equal((protection, size), (found?.Name, found?.Children[0].LocalScale.Y ?? 0));

        static CreatedStuff Template(string name)
        {
            var stuff = new CreatedStuff();
            _ = new SceneObject(name) { Components = [stuff, new SkillEffectDuration()], Children = [new("Sight")] };
            return stuff;
        }
    }
}
