/*
 * Takes a selected skill from looking for a target to its use. In each fixed step OnFixedStep
 * chooses between fever, a use in progress, a start by input and Prepare, which searches, walks,
 * waits or starts. Approach, Stand and Face steer the owner, and fever borrows some of them.
 */
namespace Orvantis.Game;

// From being selected to being used.
public sealed partial class Skill
{
    bool HasTarget => targetSearcher.IsValidTarget(owner!, target);

    public override void OnFixedStep()
    {
        // Stands before the early return so that the cooldown also runs while the skill is not
        // selected.
        if (remainCoolTime > 0)
            remainCoolTime = MathF.Max(0, remainCoolTime - Clock.Step);
        if (!selected || owner == null)
            return;

        if (type == SkillType.Basic && IsFever)
            StrikeInFever();
        else if (usingSkill)
        {
            if (!useByInput && targetCheckType == TargetCheckType.Normal && !fixedHaste && !HasTarget)
                CancelIfAllowed();
        }
        else if (useByInput)
            StartSkill();
        else
            Prepare();
    }

    void CancelIfAllowed()
    {
        // A skill without a state may be cancelled, since null is not false.
        if (skillState?.CanCancel() != false)
            CancelSkill(false);
    }

    void Prepare()
    {
        if (researchTarget && (remainResearchTargetTime -= Clock.Step) <= 0)
        {
            // Added and not set, so that an overshoot of the last step shortens the next wait.
            remainResearchTargetTime += DefaultResearchTargetTime;
            ResearchTarget(Seen);
        }

        var canStart = skillState?.CanStart() != false;
        var isNear = CheckDistanceToTarget();
        // Without a valid target only a skill that could start right now gets past this test, so
        // the branch that approaches is reached with a valid target.
        if (!HasTarget && (!canStart || !isNear || !CheckExistEnemyForSelfTargetSkill()))
        {
            Stand();
            CancelSkill(false);
        }
        else if (!isNear || canStart && !CheckExistEnemyForSelfTargetSkill())
            Approach();
        else if (!canStart)
        {
            Stand();
            Face();
        }
        else if (isRunningMotion())
            UseAtOnce();
        else
        {
            Stand();
            StartSkill();
            Face();
        }
    }

    void UseAtOnce()
    {
        StartSkill();
        // There is no casting on the run: the creations of every channeling tick happen within
        // this step, or a single one without a casting state.
        var ticks = Get<SkillStateCasting>()?.channelingTime.Length ?? 1;
        for (var i = 0; i < ticks; i++)
            Create(i, 0, null);
        EndRecover();
        EndSkill();
    }

    void Approach()
    {
        if (mover is null || target == null)
            return;

        mover.SetDestination(target!.Position);
        mover.Enabled = true;
    }

    void Stand()
    {
        if (mover is not null)
            mover.Enabled = false;
    }

    void Face()
    {
        // Standing on the same spot gives no direction to look along, so the rotation stays.
        if (target != null && target!.Position - owner!.Position is var way && way != default)
            owner.Rotation = Geometry.LookAlong(way);
    }
}
