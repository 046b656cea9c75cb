namespace Orvantis.Engine;

/// <summary>An answer to come; handlers run inside the call that settles it, late ones at once.</summary>
public class Promise<T>
{
    List<Action>? handlers = [];
    T value = default!;
    Exception? error;

    /// <summary>The first of Resolve and Reject counts.</summary>
    public void Resolve(T value) => Settle(value, null);
    public void Reject(Exception error) => Settle(default!, error);

    /// <summary>Each link answers a new promise; an error in a handler goes to the next Catch.</summary>
    public Promise<T> Then(Action handler) => Then(_ => handler());

    public Promise<T> Then(Action<T> handler) => Then(answer =>
    {
        handler(answer);
        return answer;
    });

    public Promise<TNext> Then<TNext>(Func<T, TNext> handler) =>
        Link<TNext>(next => next.Resolve(handler(value)), next => next.Reject(error!));

    public Promise<TNext> Then<TNext>(Func<T, Promise<TNext>> handler) =>
        Link<TNext>(next => handler(value).Follow(next), next => next.Reject(error!));

    public Promise<T> Catch(Action<Exception> handler) => Link<T>(next => next.Resolve(value), next =>
    {
        handler(error!);
        next.Resolve(default!);
    });

    public Promise<T> Finally(Action handler) => Link<T>(
        next =>
        {
            handler();
            next.Resolve(value);
        },
        next =>
        {
            handler();
            next.Reject(error!);
        });

    /// <summary>Ends a chain: errors that nobody caught are logged.</summary>
    public void Done(Action<T>? handler = null) => Then(handler ?? (_ => { })).WhenSettled(settled =>
    {
        if (settled.error != null)
            Log.Error(settled.error);
    });

    void Settle(T settledValue, Exception? settledError)
    {
        if (handlers is not { } waiting)
            return;

        (value, error, handlers) = (settledValue, settledError, null);
        foreach (var handler in waiting)
            handler();
    }

    void Follow(Promise<T> next) => WhenSettled(settled => next.Settle(settled.value, settled.error));

    void WhenSettled(Action<Promise<T>> call)
    {
        if (handlers is null)
            call(this);
        else
            handlers.Add(() => call(this));
    }

    Promise<TNext> Link<TNext>(Action<Promise<TNext>> resolved, Action<Promise<TNext>> rejected)
    {
        var next = new Promise<TNext>();
        WhenSettled(settled =>
        {
            try
            {
                (settled.error is null ? resolved : rejected)(next);
            }
            catch (Exception thrown)
            {
                next.Reject(thrown);
            }
        });
        return next;
    }
}

/// <summary>One without a value.</summary>
public sealed class Promise : Promise<bool>
{
    public void Resolve() => Resolve(true);
}

/// <summary>Help for tasks of .NET.</summary>
public static class Tasks
{
    /// <summary>Lets a task run unawaited: cancellations are dropped, other errors logged there and then.</summary>
    public static void Detach(this Task task) => task.ContinueWith(
        static ended => Log.Error(ended.Exception!.InnerException!),
        CancellationToken.None, TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
}
