/*
 * Runs a cooldown as a cycle of states: Start leads from Idle to Consuming, and Advance goes on
 * through PauseOnEmpty and Refilling back to Idle. Advance must be called regularly with the
 * seconds passed, and moves on by at most one state a call.
 */
namespace Orvantis.Game;

public enum CooldownStates { Idle, Consuming, PauseOnEmpty, Refilling }

/// <summary>Seconds until something can be used again.</summary>
public sealed record Cooldown
{
    public bool Unlimited, CanInterruptRefill = true;
    public float ConsumptionDuration = 2, PauseOnEmptyDuration, RefillDuration;
    public CooldownStates CooldownState;

    /// <summary>Seconds left.</summary>
    public float TimeLeft = 2;
    double emptiedAt;

    public bool IsConsuming => CooldownState == CooldownStates.Consuming;
    /// <summary>
    /// With the default CanInterruptRefill, a use is possible as soon as refilling begins.
    /// </summary>
    public bool IsReady => Unlimited || CooldownState == CooldownStates.Idle || CooldownState == CooldownStates.Refilling && CanInterruptRefill;

    public void Start()
    {
        if (IsReady && ConsumptionDuration > 0)
            (CooldownState, TimeLeft) = (CooldownStates.Consuming, ConsumptionDuration);
    }

    public void Advance(float seconds)
    {
        switch (CooldownState)
        {
            case CooldownStates.Consuming:
                if ((TimeLeft -= seconds) <= 0)
                    (TimeLeft, emptiedAt, CooldownState) = (0, Clock.Now, CooldownStates.PauseOnEmpty);
                break;
            case CooldownStates.PauseOnEmpty:
                // Measured by Clock.Now and not by the seconds handed in.
                if (Clock.Now - emptiedAt >= PauseOnEmptyDuration)
                    CooldownState = CooldownStates.Refilling;
                break;
            case CooldownStates.Refilling:
                if (RefillDuration != 0)
                    TimeLeft += seconds;
                // Idle leaves TimeLeft at the full duration, for example 2, so readiness must be
                // read from the state and not from the seconds.
                if (RefillDuration == 0 || TimeLeft >= RefillDuration)
                    (TimeLeft, CooldownState) = (ConsumptionDuration, CooldownStates.Idle);
                break;
        }
    }
}
