/*
 * Runs the engine's frame: Start builds the step lists and the systems, Turn takes them through
 * one frame in a fixed order, and Stop shuts the systems down. Components come in through Enlist,
 * which queues a pending OnStart and offers them to the three step lists; the queue is worked off
 * before each of those lists runs. Each system's stage is called behind its own catch. The state
 * is static and the lists are null until Start, so Start must come before Enlist and Turn.
 */
namespace Orvantis.Engine;

/// <summary>Turns frames; <see cref="EngineSystem"/> draws their order.</summary>
internal static class Loop
{
    static EngineSystem[] systems = [];
    static StepList fixedSteps = null!, frames = null!, lateFrames = null!;
    static readonly List<Component> starting = [];
    /// <summary>
    /// Due is a moment on Clock.Now, not the seconds that are left.
    /// </summary>
    static readonly List<(SceneObject Object, double Due)> dying = [];
    static readonly Action step = Step;

    public static HostOptions Options { get; private set; } = new();

    public static void Start(HostOptions options)
    {
        Options = options;
        // Lists and queues are renewed before the systems start, so a component enlisted from a
        // system's Start lands in those of this run.
        fixedSteps = new(Hook.OnFixedStep, static c => c.OnFixedStep());
        frames = new(Hook.OnFrame, static c => c.OnFrame());
        lateFrames = new(Hook.OnLateFrame, static c => c.OnLateFrame());
        starting.Clear();
        dying.Clear();
        // Assigned before the loop, so a system can Get another from its own Start, though one
        // later in the list has not started yet.
        systems = Systems.Create();
        foreach (var system in systems)
            system.Start(options);
    }

    public static void Stop()
    {
        for (var i = systems.Length - 1; i >= 0; i--)
            Guard.Run(systems[i].Stop);
        // From here on Get throws, as First finds nothing in an empty array.
        systems = [];
    }

    /// <summary>The system of that kind in this run.</summary>
    public static T Get<T>() where T : EngineSystem => systems.OfType<T>().First();

    /// <summary>One frame that took this many real seconds.</summary>
    public static void Turn(double seconds)
    {
        Clock.Turn(seconds);
        Scene.TakeOver();
        Pass(RunTiming.TimeUpdate);
        Pass(RunTiming.Initialization);

        foreach (var system in systems)
            Call(system, static s => s.ReadInput());
        Pass(RunTiming.EarlyUpdate);
        MainThread.RunPosted();

        foreach (var system in systems)
            Call(system, static s => s.BeforeSteps());
        // Step may run several times or not at all, so nothing that must happen every frame
        // belongs in it.
        Clock.RunSteps(step);
        foreach (var system in systems)
            Call(system, static s => s.AfterSteps(Clock.StepPart));
        Pass(RunTiming.PreUpdate);

        RunStarts();
        frames.Run();
        Pass(RunTiming.Update);

        foreach (var system in systems)
            Call(system, static s => s.Animate());
        Pass(RunTiming.PreLateUpdate);

        // Starts what came into play since the last call. A component enlisted during frames.Run
        // can have OnStart and OnLateFrame in this frame but OnFrame only in the next, because
        // StepList.Run fixes its count at the start.
        RunStarts();
        lateFrames.Run();
        Pass(RunTiming.PostLateUpdate);
        DestroyDue();

        foreach (var system in systems)
            Call(system, static s => s.LayOut());
        foreach (var system in systems)
            Call(system, static s => s.Draw());
        foreach (var system in systems)
            Call(system, static s => s.EndFrame());
        Waits.Run(Wait.FrameEnd);
    }

    static void Step()
    {
        RunStarts();
        fixedSteps.Run();
        foreach (var system in systems)
            Call(system, static s => s.StepWorld());
        Pass(RunTiming.FixedUpdate);
    }

    /// <summary>
    /// Expects the first point of a pair: FixedUpdate is 4, so waits at 4 end, then those at 5.
    /// </summary>
    static void Pass(RunTiming point)
    {
        Waits.Run(point);
        Waits.Run(point + 1);
    }

    static void Call(EngineSystem system, Action<EngineSystem> stage)
    {
        try
        {
            stage(system);
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
    }

    /// <summary>From now on its steps are called.</summary>
    public static void Enlist(Component component)
    {
        // Without an OnStart it counts as started at once, so StepList.Run does not send it to
        // Lifecycle.Start.
        if (!component.IsStarted && component.Has(Hook.OnStart))
            starting.Add(component);
        else
            component.IsStarted = true;

        fixedSteps.Add(component);
        frames.Add(component);
        lateFrames.Add(component);
    }

    // A start may bring others into play, which start here too.
    static void RunStarts()
    {
        for (var i = 0; i < starting.Count; i++)
            Lifecycle.Start(starting[i]);
        starting.Clear();
    }

    public static void DestroyLater(SceneObject thing, float after) => dying.Add((thing, Clock.Now + after));

    static void DestroyDue()
    {
        for (var i = 0; i < dying.Count; i++)
        {
            // A moment just reached is due: with after 0 the thing goes at the next check, not a
            // frame later.
            if (dying[i].Due > Clock.Now)
                continue;

            var thing = dying[i].Object;
            // Taken out before Destroy, which may itself add entries. The index steps back because
            // the rest moves up: with entry 2 gone, the old entry 3 is looked at as the new 2.
            dying.RemoveAt(i--);
            thing.Destroy();
        }
    }
}
