namespace Orvantis.Runtime;

/// <summary>Hands work of other threads to the main one, where the whole game lives.</summary>
public sealed class ZvDispatcher : BootSingleton<ZvDispatcher>
{
    static readonly Lock guard = new();
    static readonly Queue<Action> runInUpdate = new();

    public static TaskScheduler? mainTaskScheduler { get; private set; }
    public static int mainThreadId { get; private set; }
    public static SynchronizationContext? mainSynchronizationContext { get; private set; }

    public static bool isOnMainThread => Environment.CurrentManagedThreadId == mainThreadId;

    [AtLoad]
    public static new void StaticInit()
    {
        lock (guard)
            runInUpdate.Clear();
        Initialize();
    }

    public override void OnCreate()
    {
        mainSynchronizationContext = SynchronizationContext.Current;
        mainThreadId = Environment.CurrentManagedThreadId;
        mainTaskScheduler = mainSynchronizationContext is null ? TaskScheduler.Default : TaskScheduler.FromCurrentSynchronizationContext();
    }

    /// <summary>From any thread; runs it in the next frame, or at once when that is allowed and this is the main thread.</summary>
    public static void RunOnMainThread(Action? action, bool directRunIfMainThread = false)
    {
        if (action is null)
            return;
        if (directRunIfMainThread && isOnMainThread)
            action();
        else
            lock (guard)
                runInUpdate.Enqueue(action);
    }

    /// <summary>On a thread of the pool; the source cancels it, and so does the end of the program.</summary>
    public static CancellationTokenSource RunAsync(Action<CancellationToken> action, bool quittingCancel = true)
    {
        var source = new CancellationTokenSource();
        Work().Detach();
        return source;

        async Task Work()
        {
            if (quittingCancel)
                App.Quitting += source.Cancel;
            try
            {
                await Task.Run(() => action(source.Token));
            }
            finally
            {
                App.Quitting -= source.Cancel;
            }
        }
    }

    public static void RunAsync(Action<object?> action, object? state) => Task.Run(() => action(state)).Detach();

    /// <summary>Also runs what comes in meanwhile. After an error the rest waits for the next frame.</summary>
    public override void OnFrame()
    {
        while (TryTake(out var action))
            action();
    }

    static bool TryTake(out Action action)
    {
        lock (guard)
            return runInUpdate.TryDequeue(out action!);
    }
}
