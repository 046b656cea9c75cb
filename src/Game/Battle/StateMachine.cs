namespace Orvantis.Game;

public enum MovementStates
{
    Null, Idle, Falling, Walking, Running, Crouching, Crawling, Dashing, Jetpacking, Jumping, Pushing, DoubleJumping, Attacking, FallingDownHole,
}

public enum ConditionStates { Normal, ControlledMovement, Frozen, Paused, Dead }

/// <summary>One state out of a few, and the one before it.</summary>
public sealed class StateMachine<T> where T : struct, Enum
{
    public T CurrentState { get; private set; }
    public T PreviousState { get; private set; }
    public event Action? OnStateChange;

    public void ChangeState(T newState)
    {
        if (EqualityComparer<T>.Default.Equals(newState, CurrentState))
            return;

        (PreviousState, CurrentState) = (CurrentState, newState);
        OnStateChange?.Invoke();
    }
}
