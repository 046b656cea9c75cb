namespace Orvantis.Engine;

/// <summary>Steps that belong to a component and end with it.</summary>
public sealed class Routine
{
    readonly Component? owner;
    readonly Stack<IEnumerator<Wait>> steps = new(1);
    bool isInside; // one of its steps runs right now

    internal Routine(Component? owner, IEnumerator<Wait> first)
    {
        this.owner = owner;
        steps.Push(first);
    }

    public bool IsRunning { get; private set; }

    /// <summary>Called once at its end, however it came.</summary>
    internal Action? Ended { get; set; }

    internal void Begin()
    {
        IsRunning = true;
        Resume();
    }

    public void Stop()
    {
        if (!IsRunning)
            return;

        IsRunning = false;
        owner?.Forget(this);
        if (!isInside)
            CleanUp();
        Ended?.Invoke();
    }

    internal void Resume()
    {
        isInside = true;
        try
        {
            Step();
        }
        catch (Exception error)
        {
            Log.Error(error, owner);
            Stop();
        }
        isInside = false;
        if (!IsRunning)
            CleanUp();
    }

    void Step()
    {
        var isFresh = false;
        while (IsRunning)
        {
            if (!steps.Peek().MoveNext())
            {
                steps.Pop().Dispose();
                if (steps.Count == 0)
                    Stop();
                else if (!isFresh)
                    continue;
                else if (IsRunning)
                    Waits.Add(Wait.Frame, this); // inner steps never end inside the call that starts them
                return;
            }

            var wait = steps.Peek().Current;
            if (wait.What is IEnumerator<Wait> inner && !wait.Token.CanBeCanceled)
            {
                steps.Push(inner);
                isFresh = true;
                continue;
            }

            if (wait.What is IEnumerator<Wait> stoppable)
            {
                var child = new Routine(owner, stoppable);
                child.Begin();
                wait = wait.WaitingFor(child);
            }
            if (IsRunning)
                Waits.Add(wait, this);
            return;
        }
    }

    // Runs the "finally" parts of steps that were left in the middle.
    void CleanUp()
    {
        while (steps.TryPop(out var left))
            Guard.Run(left.Dispose);
    }
}

public abstract partial class Component
{
    List<Routine>? routines;

    /// <summary>Starts a routine; its first step runs inside the call. Outside play it never starts.</summary>
    public Routine Run(IEnumerator<Wait> steps)
    {
        var routine = new Routine(this, steps);
        if (owner is not { InPlay: true } || IsDestroyed || IsEnding)
            return routine;

        (routines ??= []).Add(routine);
        routine.Begin();
        return routine;
    }

    internal void Forget(Routine routine) => routines?.Remove(routine);

    internal void StopRoutines()
    {
        while (routines is { Count: > 0 })
            routines[^1].Stop();
    }
}
