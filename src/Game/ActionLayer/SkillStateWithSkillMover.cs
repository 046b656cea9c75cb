/*
 * Runs the SkillMovers of its object in component order, then a recovery and a post delay. OnUse
 * hands them the target and enables the first; each arrival, heard through eventTargetArrive,
 * switches to the next, and the last one begins the recovery. While Moving, the movers keep their
 * own time and create through the skill, so OnFixedStep counts only the rest.
 */
namespace Orvantis.Game;

/// <summary>The movements of a skill, one after another, and a rest.</summary>
public sealed class SkillStateWithSkillMover : SkillState
{
    public enum State { Ready, Moving, Recover, PostDelay }

    /// <summary>Seconds at haste 1.</summary>
    public float recoverTime, postDelayTime;

    State currentState;
    SkillMover[] skillMovers = [];
    int skillMoverIdx;

    public override bool CanCancel() => false;
    public override bool CanStart() => true;
    public override float GetTotalStateTime() => 0;
    public override float GetPreStateTime() => 0;

    public override void OnCreate()
    {
        base.OnCreate();
        skillMovers = [.. SceneObject.Components.OfType<SkillMover>()];
        foreach (var step in skillMovers)
            step.eventTargetArrive += OnTargetArrive;
    }

    public override void OnDestroy()
    {
        foreach (var step in skillMovers)
            step.eventTargetArrive -= OnTargetArrive;
        base.OnDestroy();
    }

    protected override void OnUse()
    {
        (currentState, remainStateTime, skillMoverIdx) = (State.Moving, 0, 0);
        for (var i = 0; i < skillMovers.Length; i++)
        {
            // The index can grow inside this loop: a first step already at its target arrives
            // within Init, which enables the second, and the next pass then gives that one its
            // Init.
            if (i == skillMoverIdx)
                skillMovers[i].Enabled = true;
            skillMovers[i].Init(i, skill.target);
        }
    }

    protected override void OnCancel(bool resetCool)
    {
        // Without resetCool, a cancel during recovery or post delay changes no phase, and the rest
        // runs on.
        if (resetCool)
            (currentState, remainStateTime) = (State.Ready, 0);
        else if (currentState == State.Moving)
            (currentState, remainStateTime) = (State.Recover, recoverTime / haste);
    }

    void OnTargetArrive(SkillMover step)
    {
        if (skillMoverIdx + 1 < skillMovers.Length)
        {
            // Switched off before the next goes on, since both steer the owner's one Mover.
            skillMovers[skillMoverIdx].Enabled = false;
            skillMovers[++skillMoverIdx].Enabled = true;
            return;
        }

        (currentState, remainStateTime) = (State.Recover, recoverTime / haste);
        // Without a recovery the use goes on at once instead of waiting for a step.
        if (recoverTime <= 0)
            EndRecover();
    }

    public override void OnFixedStep()
    {
        // A step may have run over by more than the whole rest: then it ends here.
        if (currentState is State.Ready or State.Moving || remainStateTime <= 0 && !usingSkill || (remainStateTime -= Clock.Step) > 0)
            return;

        if (currentState == State.Recover)
            EndRecover();
        else
            End(isOver: usingSkill);
    }

    void EndRecover()
    {
        skill.EndRecover();

        // Whoever heard of it may have begun the next use.
        if (currentState != State.Recover)
            return;
        if (postDelayTime > 0)
        {
            currentState = State.PostDelay;
            // Added to what is left, so a recovery that ran over by 0.01 turns a post delay of 0.2
            // into 0.19 at haste 1.
            remainStateTime += postDelayTime / haste;
        }
        else
            End(isOver: true);
    }

    void End(bool isOver)
    {
        (currentState, remainStateTime, usingSkill) = (State.Ready, 0, false);
        // The state is Ready by now, so a use begun by a handler of the end is not overwritten.
        if (isOver)
            skill.EndSkill();
    }
}
