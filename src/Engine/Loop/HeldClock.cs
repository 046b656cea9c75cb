using System.Diagnostics;

namespace Orvantis.Engine;

/// <summary>Without a window the clock stands still while work outside the frame is under way, so a slow server costs a test no game time.</summary>
internal static class HeldClock
{
    static readonly TimeSpan longest = TimeSpan.FromSeconds(10);
    static readonly TimeSpan momentOfDoubt = TimeSpan.FromMilliseconds(20);
    static readonly TimeSpan longestDoubt = TimeSpan.FromSeconds(1);
    static readonly List<Task> held = [];
    static bool inDoubt;
    static TimeSpan doubted;

    public static void Restart()
    {
        lock (held)
            held.Clear();
        (inDoubt, doubted) = (false, default);
    }

    public static void HoldFor(Task work)
    {
        if (work.IsCompleted || Loop.Options.Window)
            return;

        lock (held)
            held.Add(work);
        work.ContinueWith(static _ => MainThread.Post(static () => { }), TaskScheduler.Default);
    }

    /// <summary>Returns once nothing holds the clock, or what does may itself wait for game time.</summary>
    public static void Wait()
    {
        if (!IsHeld())
            return;

        var since = Stopwatch.GetTimestamp();
        var sleepers = Waits.SleepersSoFar;
        while (IsHeld())
        {
            MainThread.WaitForPost(milliseconds: 20);
            MainThread.RunPosted();

            // What got its answer and now sleeps in game time may be what the others wait for: they get a moment of each frame.
            var passed = Stopwatch.GetElapsedTime(since);
            inDoubt |= Waits.SleepersSoFar != sleepers;
            if (inDoubt && passed >= momentOfDoubt)
            {
                doubted += passed;
                if (doubted > longestDoubt)
                    Restart();
                return;
            }
            if (passed < longest)
                continue;

            Log.Warn("The clock no longer waits for work that takes this long; does it wait for game time itself?");
            Restart();
        }
        (inDoubt, doubted) = (false, default);
    }

    static bool IsHeld()
    {
        lock (held)
        {
            // A task that sleeps in game time can only end when the clock turns.
            held.RemoveAll(static work => work.IsCompleted || Waits.IsAsleep(work));
            return held.Count > 0;
        }
    }
}
