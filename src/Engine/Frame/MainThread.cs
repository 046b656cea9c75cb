/*
 * Queues calls from any thread until RunPosted runs them on its caller's thread. Start binds the
 * context to the calling thread, and End puts back the one before. Both Posts enqueue first and
 * signal second, so whoever wakes from WaitForPost finds the call queued.
 */
using System.Collections.Concurrent;

namespace Orvantis.Engine;

/// <summary>Brings the rest of awaited tasks, and whatever other threads post, to the main thread.</summary>
internal sealed class MainThread : SynchronizationContext
{
    static MainThread? running;

    readonly ConcurrentQueue<Action> posted = [];
    /// <summary>
    /// Many posts may leave one signal, and it outlasts RunPosted, so a wait can end with nothing
    /// queued.
    /// </summary>
    readonly AutoResetEvent arrived = new(false);
    readonly Thread thread = Thread.CurrentThread;
    readonly SynchronizationContext? before = Current;

    public static bool IsCurrent => running is null || running.thread == Thread.CurrentThread;

    public static void Start()
    {
        running = new();
        Enter();
    }

    /// <summary>Whoever turns frames may have put a context of his own in place meanwhile.</summary>
    public static void Enter()
    {
        if (running is not null && Current != running)
            SetSynchronizationContext(running);
    }

    public static void End()
    {
        SetSynchronizationContext(running?.before);
        running = null;
    }

    public static void Post(Action call)
    {
        running?.posted.Enqueue(call);
        running?.arrived.Set();
    }

    /// <summary>Runs what was posted until now.</summary>
    public static void RunPosted()
    {
        // Counted once: what a call posts meanwhile waits for the next round, so reposting cannot
        // hold up the frame.
        for (var left = running!.posted.Count; left > 0 && running!.posted.TryDequeue(out var call); left--)
            Guard.Run(call);
    }

    public static void WaitForPost(int milliseconds) => running!.arrived.WaitOne(milliseconds);

    public override void Post(SendOrPostCallback call, object? state)
    {
        posted.Enqueue(() => call(state));
        arrived.Set();
    }

    public override void Send(SendOrPostCallback call, object? state)
    {
        // Queueing here would block the very thread that should empty the queue.
        if (thread == Thread.CurrentThread)
        {
            call(state);
            return;
        }

        using var done = new ManualResetEventSlim();
        Post(_ =>
        {
            // Even a throwing call must release the waiting sender; the error goes to Guard.Run,
            // not to the sender.
            try { call(state); }
            finally { done.Set(); }
        }, null);
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;
}
