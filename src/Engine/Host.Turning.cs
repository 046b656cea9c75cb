using System.Diagnostics;

namespace Orvantis.Engine;

// Start, end, and the way from frame to frame.
public sealed partial class Host
{
    long lastTurn = Stopwatch.GetTimestamp(), due;

    void Start(string folder)
    {
        Directory.CreateDirectory(folder);
        MainThread.Start();
        Clock.Restart(options.Device ?? (options.Window ? null : DateTimeOffset.Now));
        Chance.Restart(options.Seed);
        Waits.Restart();
        HeldClock.Restart();
        Log.Start(Path.Combine(folder, "log.txt"), console: options.Window);
        Preferences.Start(folder);
        Secrets.Start(folder);
        Notices.CancelAll();
        App.Start(options, folder);
        Scene.Restart();
        Templates.Restart();
        Buses.Clear();
        Loop.Start(options);
        TaskScheduler.UnobservedTaskException += WarnOfTask;
        AtLoadMethods.RunAll();
    }

    // Quits once, whoever asked for it.
    void End()
    {
        if (isEnded)
            return;

        isEnded = true;
        App.TellQuitting();
        foreach (var component in Scene.All<Component>())
            if (component.IsCreated && component.Has(Hook.OnQuit))
                Guard.Run(component, static c => c.OnQuit());
        Screen.Remember();
        Guard.Run(Preferences.Save);
    }

    void Turn()
    {
        MainThread.Enter();
        if (options.Window)
        {
            Loop.Turn(WaitForFrame());
            SetPaused(WindowSystem.IsMinimized);
        }
        else
        {
            HeldClock.Wait();
            Loop.Turn(1.0 / options.FrameRate);
        }
        Notices.ShowDue();
    }

    /// <summary>Sleeps until the next frame is due; answers the real seconds since the last one.</summary>
    double WaitForFrame()
    {
        var span = Stopwatch.Frequency / App.FrameRate;
        Rest.Until(due);
        var now = Stopwatch.GetTimestamp();

        // A frame that came late does not delay the ones after it, unless it lost a whole one.
        due = Math.Max(due, now - span) + span;
        var passed = Stopwatch.GetElapsedTime(lastTurn, now).TotalSeconds;
        lastTurn = now;
        return passed;
    }

    // An error in a task that nobody awaited comes to light only when its memory is freed.
    static void WarnOfTask(object? sender, UnobservedTaskExceptionEventArgs lost) => Log.Warn($"A task failed unheard: {lost.Exception.InnerException}");

    static string Describe()
    {
        var texts = Scene.All<Label>(activeOnly: true).Where(static label => label.InPlay && label.Text != "").Select(static label => label.Text);
        return $"Scene \"{Scene.Current.Name}\" shows: {string.Join(" | ", texts.Take(40))}. Errors: {string.Join("\n", Log.Errors.TakeLast(3))}";
    }
}
