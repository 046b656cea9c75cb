/*
 * Drives a use by time alone: Casting, one Channeling tick per entry of channelingTime, Recover,
 * PostDelay and back to Ready. OnUse enters the first phase, OnFixedStep counts down and Advance
 * picks what follows, calling the skill's Create at the end of each tick. Calls into the skill can
 * change the phase, so Advance checks it again before it enters the next one.
 */
namespace Orvantis.Game;

/// <summary>A cast, some ticks that each create something, and a rest. What one phase runs over, the next is shorter.</summary>
public sealed class SkillStateCasting : SkillState
{
    public enum State { Ready, Casting, Channeling, Recover, PostDelay }

    /// <summary>Seconds at haste 1.</summary>
    public float castTime, recoverTime, postDelayTime;
    public float[] channelingTime = [];

    State currentState;
    int numChanneling;

    public override bool CanCancel() => currentState != State.Recover;
    public override bool CanStart() => currentState == State.Ready;
    public override float GetTotalStateTime() => castTime + channelingTime.Sum() + recoverTime + postDelayTime;
    public override float GetPreStateTime() => castTime;

    protected override void OnUse()
    {
        (numChanneling, remainStateTime) = (0, 0);
        Enter(State.Casting, castTime);
    }

    protected override void OnCancel(bool resetCool)
    {
        if (resetCool || currentState == State.Casting)
            Rest();
        else if (currentState == State.Channeling)
        {
            // The unused part of the tick is dropped, not added to the recovery. Phases of 0
            // seconds are then passed at once, so CanStart need not wait for a step.
            remainStateTime = 0;
            Enter(State.Recover, recoverTime);
            if (remainStateTime == 0)
                Enter(State.PostDelay, postDelayTime);
            if (remainStateTime == 0)
                Rest();
        }
    }

    void Enter(State state, float seconds)
    {
        currentState = state;
        // At haste 2 a phase of 1 second adds 0.5; after an overrun of 0.01 that leaves 0.49.
        remainStateTime += seconds / haste;
    }

    void Rest() => (currentState, remainStateTime) = (State.Ready, 0);

    public override void OnFixedStep()
    {
        if (currentState == State.Ready)
            return;

        remainStateTime -= Clock.Step;
        // A loop, since phases of 0 seconds or a large overrun can finish several phases in one
        // step.
        while (remainStateTime <= 0 && currentState != State.Ready)
            Advance();
    }

    void Advance()
    {
        switch (currentState)
        {
            case State.Casting when channelingTime.Length > 0:
                Enter(State.Channeling, channelingTime[0]);
                break;
            case State.Casting:
                Enter(State.Recover, recoverTime);
                break;
            case State.Channeling:
                // At haste 1, a cast of 1 and two ticks of 0.5 create at 1.5 and 2 seconds,
                // numbered 0 and 1.
                skill.Create(numChanneling, 0, null);

                // What it created may have cancelled the use.
                if (currentState != State.Channeling)
                    break;
                if (++numChanneling < channelingTime.Length)
                    Enter(State.Channeling, channelingTime[numChanneling]);
                else
                    Enter(State.Recover, recoverTime);
                break;
            case State.Recover:
                skill.EndRecover();
                if (currentState == State.Recover)
                    Enter(State.PostDelay, postDelayTime);
                break;
            case State.PostDelay:
                // Comes before EndSkill, so a handler of its event finds CanStart true and a use
                // begun there is not overwritten.
                Rest();
                // Already false after a cancel, so such a use passes its rest without EndSkill.
                if (usingSkill)
                {
                    usingSkill = false;
                    skill.EndSkill();
                }
                break;
        }
    }
}
