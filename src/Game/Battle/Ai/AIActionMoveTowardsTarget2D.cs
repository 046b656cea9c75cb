/*
 * Chases the brain's target in runs of 4 to 9 seconds, with rests of 1.5 to 4 seconds between them
 * if useWait is set.
 */
namespace Orvantis.Game;

/// <summary>A monster runs after its target, and rests now and then.</summary>
public sealed class AIActionMoveTowardsTarget2D : AIActionChase
{
    public enum MoveState { MoveToTarget, Wait }

    const float minMoveTime = 4, maxMoveTime = 9, minWaitTime = 1.5f, maxWaitTime = 4;

    /// <summary>It rests between two runs.</summary>
    public bool useWait = true;
    public MoveState moveState;
    public float remainStateTime;

    public override void OnEnterState()
    {
        if (useWait)
            SetState((int)(Chance.Range(0, 5) == 0 ? MoveState.Wait : MoveState.MoveToTarget));
        else
            remainStateTime = 0;
    }

    public void SetState(int state)
    {
        moveState = (MoveState)state;
        remainStateTime = moveState == MoveState.Wait ? Chance.Range(minWaitTime, maxWaitTime) : Chance.Range(minMoveTime, maxMoveTime);
    }

    public override void PerformAction() => Move();

    public void Move()
    {
        CountDown();
        // The state's time has already been counted down, so it runs on even while the monster is
        // frozen, touching or without a target.
        if (Brain.Target.Alive() is not { } target || !CheckIfTargetIsAlive() || IsFrozen || moveState == MoveState.Wait || IsTouchingTarget)
            SetStop();
        else
            Chase(target);
    }

    void CountDown()
    {
        if (remainStateTime > 0 && (remainStateTime -= Clock.Delta) > 0)
            return;

        // Time is up, so the states swap and SetState draws a new length. Without rests this is
        // reached on each call, which keeps a leftover Wait from holding the monster.
        if (useWait)
            SetState((int)(moveState == MoveState.Wait ? MoveState.MoveToTarget : MoveState.Wait));
        else
            (moveState, remainStateTime) = (MoveState.MoveToTarget, 0);
    }
}
