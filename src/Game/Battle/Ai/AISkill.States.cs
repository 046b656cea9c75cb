/*
 * Carries a skill through one run, one step of the state switch per late frame, while each frame
 * advances its cooldown. TurnSkillOn enters at SkillStart; waits and strikes then alternate until
 * DelayNextUses is spent, and a last wait leads over SkillStop to idle. Each counter is set just
 * before its waiting state is entered and means something only there.
 */
namespace Orvantis.Game;

// From the start to the next skill.
public partial class AISkill
{
    public override void OnFrame() => Cooldown.Advance(Clock.Delta);
    public override void OnLateFrame() => ProcessSkillState();

    protected virtual void ProcessSkillState()
    {
        switch (SkillState.CurrentState)
        {
            case SkillStates.SkillStart:
                Animate(true);
                if (DelayBeforeUse > 0)
                    WaitForUse(DelayBeforeUse);
                else
                    SkillState.ChangeState(SkillStates.SkillUse);
                break;
            case SkillStates.SkillDelayBeforeUse:
                Animate(false);
                if ((delayBeforeUseCounter -= Clock.Delta) <= 0)
                    SkillState.ChangeState(SkillStates.SkillUse);
                break;
            case SkillStates.SkillUse:
                Animate(false);
                SkillUse();
                GoOnAfterUse();
                break;
            case SkillStates.SkillDelayBetweenUses:
                Animate(false);
                if ((delayBetweenUsesCounter -= Clock.Delta) <= 0)
                    TurnSkillOff();
                break;
            case SkillStates.SkillStop:
                Animate(false);
                // Idle comes before the holder is asked, because the skill it turns on may be this
                // one, and its new state must not be overwritten.
                SkillState.ChangeState(SkillStates.SkillIdle);
                SkillUsedFeedback?.Stop();
                if (HandleSkill is { } holder && holder.DetectTarget())
                    holder.TurnSkillOn();
                break;
            case SkillStates.SkillInterrupted:
                // TurnSkillOff sets SkillStop, but idle follows at once, so the branch above that
                // lets the holder start anew is passed over.
                TurnSkillOff();
                SkillState.ChangeState(SkillStates.SkillIdle);
                break;
        }
    }

    void GoOnAfterUse()
    {
        // Who fell by a reflected blow strikes no more.
        if (SkillState.CurrentState != SkillStates.SkillUse)
            return;

        // The index moves on after the strike, so SkillUse sees 0 only at the first. With one
        // further delay there are two strikes: 0 < 1 waits, then 1 < 1 fails and the last wait
        // begins.
        if (_useIdx < DelayNextUses.Length)
            WaitForUse(DelayNextUses[_useIdx++]);
        else
        {
            delayBetweenUsesCounter = TimeBetweenUses / Haste;
            SkillState.ChangeState(SkillStates.SkillDelayBetweenUses);
        }
    }

    void WaitForUse(float seconds)
    {
        delayBeforeUseCounter = seconds / Haste;
        SkillState.ChangeState(SkillStates.SkillDelayBeforeUse);
    }

    void Animate(bool starts)
    {
        if (StartAnimationParameter != "")
            Owner?.CharacterAnimator?.Set(StartAnimationParameter, starts);
    }
}
