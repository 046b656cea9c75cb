using System.Runtime.CompilerServices;

namespace Orvantis.Engine;

internal enum WaitKind : byte { Frame, Seconds, RealSeconds, Until, Steps, Work }

/// <summary>What a routine yields and a task awaits; never over inside the call that starts it.</summary>
public readonly struct Wait
{
    /// <summary>The point behind those of RunTiming: the picture is drawn.</summary>
    internal const RunTiming FrameEnd = RunTiming.LastTimeUpdate + 1;

    internal WaitKind Kind { get; private init; }
    internal RunTiming Point { get; private init; }
    internal float Span { get; private init; }
    internal object? What { get; private init; }
    internal CancellationToken Token { get; private init; }

    /// <summary>Until the next frame; "default" is the same.</summary>
    public static Wait Frame => default;

    /// <summary>Scaled seconds, summed from the next frame on; 0 or less ends there.</summary>
    public static Wait Seconds(float seconds, RunTiming at = RunTiming.Update) => new() { Kind = WaitKind.Seconds, Span = seconds, Point = at };
    public static Wait RealSeconds(float seconds, RunTiming at = RunTiming.Update) => new() { Kind = WaitKind.RealSeconds, Span = seconds, Point = at };

    /// <summary>The next run of that point, which may be later in this frame.</summary>
    public static Wait Until(RunTiming point) => new() { Kind = WaitKind.Until, Point = point };

    /// <summary>After drawing.</summary>
    public static Wait EndOfFrame => Until(FrameEnd);

    /// <summary>Another routine, to its end.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new() { Kind = WaitKind.Steps, What = steps, Point = RunTiming.Update };

    /// <summary>Work outside the frame, such as a request; its error reaches an await. Without a window the clock stands still until it is done.</summary>
    public static Wait For(Task work)
    {
        HeldClock.HoldFor(work);
        return new() { Kind = WaitKind.Work, What = work, Point = RunTiming.Update };
    }

    /// <summary>A task that itself waits for frames, so that the clock must turn on.</summary>
    public static Wait Beside(Task task) => new() { Kind = WaitKind.Work, What = task, Point = RunTiming.Update };

    /// <summary>Cancelled, it ends at its next point; an await then throws OperationCanceledException.</summary>
    public Wait With(CancellationToken token) => this with { Token = token };

    public Awaiter GetAwaiter() => new(this);

    /// <summary>Waits as before, but for steps that run already.</summary>
    internal Wait WaitingFor(Routine steps) => this with { What = steps };

    internal RunTiming EndsAt => Kind == WaitKind.Frame ? RunTiming.Update : Point;

    /// <summary>Resumes a task on the main thread.</summary>
    public readonly struct Awaiter : INotifyCompletion
    {
        readonly Wait wait;

        internal Awaiter(Wait wait) => this.wait = wait;

        public bool IsCompleted => false;

        public void GetResult()
        {
            wait.Token.ThrowIfCancellationRequested();
            if (wait.What is Task work)
                work.GetAwaiter().GetResult();
        }

        public void OnCompleted(Action continuation)
        {
            var waiting = wait;
            if (MainThread.IsCurrent)
                Waits.Add(waiting, continuation);
            else
                MainThread.Post(() => Waits.Add(waiting, continuation));
        }
    }
}
