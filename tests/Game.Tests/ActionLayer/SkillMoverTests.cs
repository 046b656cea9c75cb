/*
 * Tests skills that move their user by steps such as charging, running back or dashing on. Use
 * builds the skill with its steps, places a monster at x = 5, starts the skill and checks that it
 * is running, so a test begins in mid-movement. Blow and the three skill events write to the
 * shared list heard, whose order shows what happened when. The fields fighter and skill are filled
 * by Use, so it has to come first.
 */
namespace Orvantis.Game.Tests;

public sealed class SkillMoverTests : IDisposable
{
    readonly SideView view = new();
    readonly List<string> heard = [];
    Life fighter;
    Skill skill;

    public void Dispose() => view.Dispose();

    /// <summary>Notes whom it strikes.</summary>
    sealed class Blow : TargetTypeCreator
    {
        public List<string> heard;

        public override CreatedStuff? Create(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition, CreateInfo? createInfo)
        {
            // Returning null means that nothing is created; the name in the list is the whole
            // effect.
            heard.Add(target?.Name ?? "nobody");
            return null;
        }
    }

    /// <summary>A fighter who walks 4 units a second uses it at once on a monster 5 units to his right.</summary>
    void Use(TargetType strikes, float recoverTime, params SkillMover[] steps)
    {
        var blow = new Blow { targetType = strikes, targetSearcher = new() { radius = 1 }, heard = heard };
        // A rest of 60 seconds keeps the skill from being used twice in one test.
        skill = new() { coolTime = 60, sceneObjectCreators = new() { creators = [blow] } };
        _ = new SceneObject("Dash") { Components = [skill, blow, new SkillStateWithSkillMover { recoverTime = recoverTime }, .. steps] };
        fighter = view.Fighter("Fighter", skills: [skill], more: new Eyer());
        (fighter.Need<Mover>().currentSpeed, fighter.Need<Mover>().oriSpeed, fighter.Need<Mover>().isCharacter) = (4, 4, true);
        view.Fighter("Monster", team: 1, place: new(5, 0, 0));
        skill.eventEndRecover += _ => heard.Add("recover");
        skill.eventEndSkill += _ => heard.Add("end");
        skill.eventCancelSkill += (_, _) => heard.Add("cancel");
        // Gives the Eyer time for a look that takes in the monster, who joined after him;
        // equipping afterwards fixes the moment of the start.
        view.Host.Run(0.5f);
        fighter.Get<SkillUser>()!.SetEquipState();
        view.Host.Run(0.03f);
        Assert.True(skill.usingSkill);
    }

    [Fact]
    public void He_charges_strikes_runs_back_and_rests()
    {
        var glow = new SceneObject("Glow") { Active = false };
        Use(TargetType.Target, 0.4f,
            new() { type = SkillMover.Type.ToTarget, speedMod = 3, durationEffects = [glow] },
            new() { type = SkillMover.Type.ToBack, endTime = 0.5f, createType = SkillMover.CreateType.None });
        skill.SceneObject.Children.Add(glow);
        // Walking speed 4 times speedMod 3 gives 12.
        Assert.Equal((12, true, true), (fighter.Need<Mover>().currentSpeed, fighter.Need<Mover>().isSkillMoving, glow.Active));

        view.Host.Run(0.36f);
        Assert.Equal(["Monster"], heard);
        Assert.InRange(fighter.Position.X, 3.2f, 3.6f);
        Assert.Equal((4, false), (fighter.Need<Mover>().currentSpeed, glow.Active));
        view.Host.Run(0.5f);
        // Back at walking speed, 0.5 seconds cover about 2 units, so he stops near 1.6 and not at
        // his start; the recovery of 0.4 seconds keeps the skill in use.
        Assert.InRange(fighter.Position.X, 1.4f, 1.8f);
        Assert.Equal((false, true), (fighter.Need<Mover>().Enabled, skill.usingSkill));
        view.Host.Run(0.4f);
        Assert.Equal(["Monster", "recover", "end"], heard);
    }

    [Fact]
    public void A_rest_shorter_than_a_step_ends_as_well()
    {
        Use(TargetType.Target, 0.405f, new SkillMover { type = SkillMover.Type.ToTarget, speedMod = 3 });
        skill.Need<SkillStateWithSkillMover>().postDelayTime = 0.001f;
        view.Host.Run(2);
        Assert.Equal(["Monster", "recover", "end"], heard);
    }

    [Theory]
    [InlineData(float.PositiveInfinity, 1)]
    [InlineData(0.1f, 3)]
    public void A_dash_strikes_those_in_its_way_once_or_again_after_a_while(float again, int blows)
    {
        Use(TargetType.SelfSplash, 0, new SkillMover
        {
            type = SkillMover.Type.ToFront,
            createType = SkillMover.CreateType.Collision,
            speedMod = 3,
            endTime = 0.8f,
            targetResetPeriod = again,
        });
        view.Host.Run(1);
        // At 12 units a second a period of 0.1 is 1.2 units of way, so three blows fit while he
        // passes the monster at 5. In 0.8 seconds he gets 9.6 units far.
        Assert.Equal([.. Enumerable.Repeat("Monster", blows), "recover", "end"], heard);
        Assert.InRange(fighter.Position.X, 9, 10);
    }

    [Theory]
    [InlineData(SkillMover.Type.ToTarget, 0.5f, "cancel")]
    [InlineData(SkillMover.Type.ToTargetTime, 0.5f, "cancel")]
    [InlineData(SkillMover.Type.ToTargetTime, 1.5f, "recover end Monster")]
    [InlineData(SkillMover.Type.ToTargetBackTime, 0.5f, "cancel")]
    [InlineData(SkillMover.Type.ToTargetBackTime, 2, "recover end Monster")]
    public void Who_does_not_get_there_in_time_breaks_off(SkillMover.Type type, float time, string expected)
    {
        // The monster is 5 units away: at walking speed 4, 0.5 seconds give 2 units and a cancel,
        // while 1.5 seconds would give 6 and are enough. In the timed kinds the blow is heard
        // last, after recover and end.
        Use(TargetType.Target, 0, new SkillMover { type = type, endTime = time });
        view.Host.Run(time + 0.04f);
        Assert.Equal(expected, string.Join(" ", heard));
        Assert.Equal(4, fighter.Need<Mover>().currentSpeed);
    }

    [Fact]
    public void He_stays_at_a_target_that_moves()
    {
        Use(TargetType.Target, 0, new SkillMover { type = SkillMover.Type.ToTargetTime, endTime = 3 });
        view.Host.Run(1.5f);
        Assert.False(fighter.Need<Mover>().Enabled);
        // He had arrived and his Mover was off, so following the target takes a new start; he ends
        // about 1.4 short of it.
        skill.target!.LocalPosition = new(8, 0, 0);
        view.Host.Run(1);
        Assert.InRange(fighter.Position.X, 6.5f, 6.7f);
    }
}
