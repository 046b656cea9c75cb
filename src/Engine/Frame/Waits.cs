namespace Orvantis.Engine;

/// <summary>Everything that waits for a point of the frame, one list for each point.</summary>
internal static class Waits
{
    struct Waiting
    {
        public Wait Wait;

        /// <summary>A routine, or the rest of a task.</summary>
        public object Then;
        public int Frame;

        /// <summary>In a float, waits of hours would end minutes early or late.</summary>
        public double Passed;
    }

    sealed class Queue
    {
        public Waiting[] Items = new Waiting[16];
        public int Count;
    }

    static Queue[] queues = [];

    public static void Restart() => queues = [.. Enumerable.Range(0, (int)Wait.FrameEnd + 1).Select(_ => new Queue())];

    /// <summary>Resumes the rest of a task, or a routine, when the wait is over.</summary>
    public static void Add(Wait wait, object then)
    {
        if (wait.What is IEnumerator<Wait> steps && then is Action rest)
        {
            var child = new Routine(null, steps);
            child.Begin();
            if (!wait.Token.CanBeCanceled && child.IsRunning)
            {
                child.Ended = rest;
                return;
            }
            wait = wait.WaitingFor(child);
        }

        var queue = queues[(int)wait.EndsAt];
        if (queue.Count == queue.Items.Length)
            Array.Resize(ref queue.Items, queue.Count * 2);
        queue.Items[queue.Count++] = new() { Wait = wait, Then = then, Frame = Clock.Frame };
    }

    /// <summary>Ends the waits that are over here, oldest first; what begins meanwhile counts from the next run.</summary>
    public static void Run(RunTiming point)
    {
        var queue = queues[(int)point];
        var (due, kept) = (queue.Count, 0);
        for (var i = 0; i < due; i++)
        {
            var waiting = queue.Items[i];
            if (waiting.Then is Routine { IsRunning: false })
                continue;

            if (!IsOver(ref waiting))
                queue.Items[kept++] = waiting;
            else if (waiting.Then is Routine routine)
                routine.Resume();
            else
                Guard.Run((Action)waiting.Then);
        }

        if (kept == due)
            return;

        var added = queue.Count - due;
        Array.Copy(queue.Items, due, queue.Items, kept, added);
        Array.Clear(queue.Items, kept + added, due - kept);
        queue.Count = kept + added;
    }

    static bool IsOver(ref Waiting waiting)
    {
        var wait = waiting.Wait;
        if (wait.Token.IsCancellationRequested)
        {
            (wait.What as Routine)?.Stop();
            return true;
        }

        switch (wait.Kind)
        {
            case WaitKind.Until:
                return true;
            case WaitKind.Seconds when Clock.Frame > waiting.Frame:
                waiting.Passed += Clock.Delta;
                return (float)waiting.Passed >= wait.Span;
            case WaitKind.RealSeconds when Clock.Frame > waiting.Frame:
                waiting.Passed += Clock.RealDelta;
                waiting.Frame = Clock.Frame; // several fixed steps share one frame
                return (float)waiting.Passed >= wait.Span;
            case WaitKind.Frame or WaitKind.Steps or WaitKind.Work:
                return Clock.Frame > waiting.Frame && wait.What is not (Routine { IsRunning: true } or Task { IsCompleted: false });
            default:
                return false;
        }
    }
}
