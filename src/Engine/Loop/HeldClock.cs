using System.Diagnostics;

namespace Orvantis.Engine;

/// <summary>Without a window the clock stands still while work outside the frame is under way, so a slow server costs a test no game time.</summary>
internal static class HeldClock
{
    static readonly TimeSpan longest = TimeSpan.FromSeconds(30);
    static readonly List<Task> held = [];

    public static void Restart()
    {
        lock (held)
            held.Clear();
    }

    public static void HoldFor(Task work)
    {
        if (work.IsCompleted || Loop.Options.Window)
            return;

        lock (held)
            held.Add(work);
        work.ContinueWith(static _ => MainThread.Post(static () => { }), TaskScheduler.Default);
    }

    /// <summary>Returns once nothing holds the clock.</summary>
    public static void Wait()
    {
        if (!IsHeld())
            return;

        var since = Stopwatch.GetTimestamp();
        while (IsHeld())
        {
            MainThread.WaitForPost(milliseconds: 20);
            MainThread.RunPosted();
            if (Stopwatch.GetElapsedTime(since) < longest)
                continue;

            Log.Warn("The clock no longer waits for work that takes this long; does it wait for game time itself?");
            Restart();
        }
    }

    static bool IsHeld()
    {
        lock (held)
        {
            held.RemoveAll(static work => work.IsCompleted);
            return held.Count > 0;
        }
    }
}
