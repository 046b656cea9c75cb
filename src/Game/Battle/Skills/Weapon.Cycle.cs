/*
 * Runs a skill through its states, from the button to the rest. WeaponInputStart checks and calls
 * TurnWeaponOn; from then on each fixed step lets ProcessWeaponState wait, pay in ShootRequest,
 * act in WeaponUse and wait again, until TurnWeaponOff frees the owner and the holder. Paying and
 * acting are separate states, so a use happens one step after it was paid for. On an echo a new
 * start first plays the rest of the old use through CatchUp.
 */
namespace Orvantis.Game;

public enum WeaponStates
{
    WeaponIdle, WeaponStart, WeaponDelayBeforeUse, WeaponUse, WeaponDelayBetweenUses, WeaponStop,
    WeaponReloadNeeded, WeaponReloadStart, WeaponReload, WeaponReloadStop, WeaponInterrupted,
}

// From the start over one or more uses to the rest; every fixed step goes one state further.
public partial class Weapon
{
    /// <summary>Seconds at usual haste: before the first use, before each further one, after the last.</summary>
    public float DelayBeforeUse;
    /// <summary>
    /// One use more than entries: two entries make three uses, and each of them is paid for.
    /// </summary>
    public float[] DelayNextUses = [];
    public float TimeBetweenUses = 1;
    public bool DelayBeforeUseReleaseInterruption = true, TimeBetweenUsesReleaseInterruption = true;
    public bool ModifyMovementWhileAttacking, PreventAllMovementWhileInUse, Interruptable;
    /// <summary>
    /// The multiplier counts only with ModifyMovementWhileAttacking; left at 0, it would then hold
    /// the owner in place.
    /// </summary>
    public float MovementMultiplier, RecoilForce;
    public FeedbackPlayer? WeaponStartFeedback, WeaponUsedFeedback, WeaponStopFeedback;

    public StateMachine<WeaponStates> WeaponState { get; private set; } = new();

    /// <summary>The owner's at the start; shortens every delay, never the cooldown.</summary>
    public float Haste { get; private set; } = 1;

    /// <summary>Whether it ends when its button is let go now.</summary>
    public bool MayStop => WeaponState.CurrentState switch
    {
        WeaponStates.WeaponDelayBeforeUse => DelayBeforeUseReleaseInterruption,
        WeaponStates.WeaponDelayBetweenUses => TimeBetweenUsesReleaseInterruption,
        WeaponStates.WeaponStart or WeaponStates.WeaponStop => true,
        _ => false,
    };

    /// <summary>Its owner walks at another speed until the button is let go.</summary>
    public bool SlowsOwner => isMovementModified;

    /// <summary>
    /// The first two count down, already shortened by haste, while the public fields keep the
    /// settings. The third holds the owner's own speed to give back.
    /// </summary>
    float delayBeforeUse, delayBetweenUses, usualMultiplier = 1;
    /// <summary>
    /// Next entry of DelayNextUses; TurnWeaponOn sets it back to 0.
    /// </summary>
    int useIdx;
    bool isMovementModified;

    public override void OnFixedStep()
    {
        // Runs in every state, so the cooldown goes on while the skill rests.
        Cooldown.Advance(Clock.Step);
        ProcessWeaponState();
    }

    protected virtual void ProcessWeaponState()
    {
        // Has to come before the switch: WeaponStart lasts a single step, and after the switch the
        // start animation would no longer see it.
        ReserveStartAni();
        switch (WeaponState.CurrentState)
        {
            case WeaponStates.WeaponStart:
                if (DelayBeforeUse > 0)
                    WaitBeforeUse(DelayBeforeUse);
                else
                    ShootRequest();
                break;
            case WeaponStates.WeaponDelayBeforeUse:
                if ((delayBeforeUse -= Clock.Step) <= 0)
                    ShootRequest();
                break;
            case WeaponStates.WeaponUse:
                WeaponUse();
                // An override of WeaponUse may have ended or interrupted the skill; its state must
                // not be overwritten with a delay.
                if (WeaponState.CurrentState != WeaponStates.WeaponUse)
                    break;
                if (useIdx < DelayNextUses.Length)
                    WaitBeforeUse(DelayNextUses[useIdx++]);
                else
                {
                    // At haste 2 a delay of 0.35 seconds takes 0.175.
                    delayBetweenUses = TimeBetweenUses / Haste;
                    WeaponState.ChangeState(WeaponStates.WeaponDelayBetweenUses);
                }
                break;
            case WeaponStates.WeaponDelayBetweenUses:
                if ((delayBetweenUses -= Clock.Step) <= 0)
                    TurnWeaponOff();
                break;
            case WeaponStates.WeaponStop:
                WeaponState.ChangeState(WeaponStates.WeaponIdle);
                break;
            // TurnWeaponOff leaves WeaponStop behind, and the second change skips that state, so
            // the skill can rest in the same step.
            case WeaponStates.WeaponInterrupted:
                TurnWeaponOff();
                WeaponState.ChangeState(WeaponStates.WeaponIdle);
                break;
        }
    }

    void WaitBeforeUse(float seconds)
    {
        delayBeforeUse = seconds / Haste;
        WeaponState.ChangeState(WeaponStates.WeaponDelayBeforeUse);
    }

    public virtual void WeaponInputStart()
    {
        // The old use has to end first, or the state check below would drop the new start.
        if (IsEcho)
            CatchUp();
        if (WeaponState.CurrentState is WeaponStates.WeaponIdle or WeaponStates.WeaponStop && CanStart() > 0)
            TurnWeaponOn();
    }

    /// <summary>News come late and in bunches: for its owner this use is over, so what is left of it happens now.</summary>
    void CatchUp()
    {
        // Enough steps for the longest way: start, wait and use make 3, each further use adds a
        // wait and a use. With two further uses that is 7. The bound also ends the loop if the
        // state never moves on.
        for (var steps = 2 * DelayNextUses.Length + 3; steps > 0 && IsBeforeItsEnd(); steps--)
        {
            // WaitBeforeUse sets a fresh delay after each use, so it is cleared in every round.
            delayBeforeUse = 0;
            ProcessWeaponState();
        }
        TurnWeaponOff();
    }

    bool IsBeforeItsEnd() =>
        WeaponState.CurrentState is WeaponStates.WeaponStart or WeaponStates.WeaponDelayBeforeUse or WeaponStates.WeaponUse;

    public virtual void TurnWeaponOn()
    {
        // Read once a start, so a change of haste counts from the next one. The floor keeps the
        // divisions by Haste from meeting zero or less; without attributes it is 1.
        Haste = MathF.Max(0.01f, (float)(Attributes?.GetStatValue(AttributeType.haste) ?? 1));
        useIdx = 0;
        TurnToNearest();
        BattleFx.Play(WeaponStartFeedback, Position);
        WeaponState.ChangeState(WeaponStates.WeaponStart);
        if (movement is null)
            return;

        // The right side is read before anything is assigned, so the old speed is saved. The flag
        // keeps a slowed speed from being saved as the usual one.
        if (ModifyMovementWhileAttacking && !isMovementModified)
            (usualMultiplier, movement.MovementSpeedMultiplier, isMovementModified) = (movement.MovementSpeedMultiplier, MovementMultiplier, true);
        // Stops him and holds him until TurnWeaponOff; letting go of the button doesn't free him.
        if (PreventAllMovementWhileInUse)
        {
            movement.SetMovement(Vector2.Zero);
            movement.MovementForbidden = true;
        }
    }

    /// <summary>Pays for the use; one that can't be paid ends the skill.</summary>
    protected virtual bool ShootRequest()
    {
        if (Attributes is { } attributes)
        {
            // The price is a percentage, so 20 asks for a share of 0.2. An echo skips only the
            // price, not the refund. Without attributes the use is free.
            if (!IsEcho && !attributes.ConsumeEpRate(NeedEp100Rate * 0.01f))
            {
                TurnWeaponOff();
                return false;
            }
            Refund(attributes);
        }
        WeaponState.ChangeState(WeaponStates.WeaponUse);
        return true;
    }

    void Refund(AttributeContainer attributes)
    {
        // Only survive and buff skills give energy back. A rate of 5 with a maxEp of 200 gives 10.
        var type = skillCsvData?.type;
        var rate = type == SkillCsvData.Type.survive ? attributes.GetStatValue(AttributeType.surviveEp)
            : type == SkillCsvData.Type.buff ? attributes.GetStatValue(AttributeType.buffEpBonus) : 0;
        if (rate > 0)
        {
            attributes.SetCurrentEp(attributes.currentEp + rate * 0.01 * attributes.maxEp);
            if (BattleFx.IsTextShown)
                TextMeshValue.Spawn(TextMeshValue.Type.Shield, Owner!.SceneObject).SetStrForPro($"EP+{rate}%", isCritical: false);
        }
        // Stands apart from the refund, so it is set even when the rate is 0.
        if (type == SkillCsvData.Type.survive && attributes.GetStatValue(AttributeType.suriveNextBonus) is > 0 and var next)
            attributes.SetBasicBonus(next * 0.01);
    }

    /// <summary>One use; each kind of skill adds what it does.</summary>
    protected virtual void WeaponUse()
    {
        // Pushes against the way he faces, turned along with the object.
        if (RecoilForce > 0)
            Controller?.Impact(Vector3.Transform(Flipped ? Vector3.UnitX : -Vector3.UnitX, SceneObject.Rotation), RecoilForce);
        // Worked out at each use from the stats of that moment, and before Start. Without a row, a
        // coolTime above 0 or attributes, the duration stays as it was.
        if (skillCsvData is { coolTime: > 0 } row && Attributes is { } attributes)
            Cooldown.ConsumptionDuration = CooldownOf(row, attributes);
        Cooldown.Start();
        BattleFx.Play(WeaponUsedFeedback, Position);
    }

    static float CooldownOf(SkillCsvData row, AttributeContainer attributes)
    {
        // The factors multiply: 10 seconds with a rate of 0.8 and a lucky roll become 7.2.
        var seconds = attributes.GetSkillCoolTime(row) * attributes.GetStatValue(AttributeType.coolBonusRate);
        if (row.type == SkillCsvData.Type.aoe)
            seconds *= attributes.GetStatValue(AttributeType.aoeCoolBonusRate);
        // A chance in percent: 25 wins about every fourth roll and takes a tenth off. At 0 or less
        // nothing is rolled.
        if (attributes.GetStatValue(AttributeType.coolLucky) is > 0 and var lucky && lucky > Chance.Range(0f, 100f))
            seconds *= 0.9;
        return (float)seconds;
    }

    public virtual void TurnWeaponOff()
    {
        // A second call in a row plays no stop feedback and leaves the state alone.
        if (WeaponState.CurrentState is not (WeaponStates.WeaponIdle or WeaponStates.WeaponStop))
        {
            BattleFx.Play(WeaponStopFeedback, Position);
            WeaponState.ChangeState(WeaponStates.WeaponStop);
            ResetMovementMultiplier();
            if (PreventAllMovementWhileInUse && movement is not null)
                movement.MovementForbidden = false;
        }
        // Done in every state, but only if this skill is still the current one, so another that
        // has taken its place stays.
        if (CharacterHandleWeapon is { } holder && ReferenceEquals(holder.CurrentSkill, this))
            holder.CurrentSkill = null;
        else if (handleDroneSkill is { } drone && ReferenceEquals(drone.CurrentSkill, this))
            drone.CurrentSkill = null;
    }

    protected virtual void ResetMovementMultiplier()
    {
        // Called both when the button is let go and at the end; the flag makes the second call
        // change nothing.
        if (isMovementModified && movement is not null)
            movement.MovementSpeedMultiplier = usualMultiplier;
        isMovementModified = false;
    }

    /// <summary>The button was let go; the skill runs on.</summary>
    public virtual void WeaponInputStop() => ResetMovementMultiplier();

    public virtual void Interrupt()
    {
        // Only marks the state; the next fixed step ends the skill and frees the owner.
        if (Interruptable)
            WeaponState.ChangeState(WeaponStates.WeaponInterrupted);
    }
}
