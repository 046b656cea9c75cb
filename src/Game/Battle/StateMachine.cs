namespace Orvantis.Game;

public enum MovementStates
{
    Null, Idle, Falling, Walking, Running, Crouching, Crawling, Dashing, Jetpacking, Jumping, Pushing, DoubleJumping, Attacking, FallingDownHole,
}

public enum ConditionStates { Normal, ControlledMovement, Frozen, Paused, Dead }

/// <summary>Somebody walks, stands, is stunned now: told to the whole battle.</summary>
public record struct StateChangeEvent<T>(SceneObject Target, T NewState, T PreviousState) where T : struct, Enum;

/// <summary>One state out of a few, and the one before it.</summary>
public sealed class StateMachine<T> where T : struct, Enum
{
    /// <summary>Whose changes all may hear of; null keeps them private.</summary>
    public SceneObject? Announced { get; set; }

    public T CurrentState { get; private set; }
    public T PreviousState { get; private set; }
    public event Action? OnStateChange;

    public void ChangeState(T newState)
    {
        if (EqualityComparer<T>.Default.Equals(newState, CurrentState))
            return;

        (PreviousState, CurrentState) = (CurrentState, newState);
        OnStateChange?.Invoke();
        if (Announced is { } target)
            Bus<StateChangeEvent<T>>.Raise(new(target, newState, PreviousState));
    }
}
