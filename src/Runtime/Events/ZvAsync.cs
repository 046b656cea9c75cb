/*
 * Turns delays, reflected events, engine events and promises into something a routine or an async
 * method can wait for. The routine forms set a flag from a callback and look at it once a frame.
 * The Task forms complete a TaskCompletionSource instead, and end early through the destroy token
 * of a scene object. The routine forms for engine events rest on AddListenerOnce, which takes its
 * listener off before it calls back. Routines subscribe when they are first advanced, while the
 * Task forms subscribe during the call itself.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Orvantis.Runtime;

/// <summary>Turns things that will happen into waits.</summary>
public static class ZvAsync
{
    /// <summary>In whole milliseconds, cut.</summary>
    public static Wait WaitForSeconds(
        float seconds, bool ignoreTimeScale = false, RunTiming delayTiming = RunTiming.Update, CancellationToken cancellationToken = default)
    {
        // The cast cuts toward zero, so 1.2345 seconds become 1234 ms and the wait lasts 1.234
        // seconds.
        var milliseconds = (int)(seconds * 1000);
        // Checked after the cut: -0.0005 has become 0 and passes, -0.0025 has become -2 and
        // throws.
        ArgumentOutOfRangeException.ThrowIfNegative(milliseconds, nameof(seconds));
        var span = milliseconds / 1000f;
        return (ignoreTimeScale ? Wait.RealSeconds(span, delayTiming) : Wait.Seconds(span, delayTiming)).With(cancellationToken);
    }

    /// <summary>A routine that ends once the named event of the object was raised.</summary>
    public static IEnumerator<Wait> WaitEvent(object eventSrcObj, string eventName) => WaitEvent(eventSrcObj, eventName, null);

    /// <summary>Lets go of the event when the scene object is destroyed; the routine then waits for ever.</summary>
    public static IEnumerator<Wait> WaitEvent(SceneObject sceneObjectForDestroy, object eventSrcObj, string eventName) =>
        WaitEvent(eventSrcObj, eventName, sceneObjectForDestroy);

    /// <summary>
    /// Not an iterator itself, so SceneObject is read at the call and not at the first step of the
    /// routine.
    /// </summary>
    public static IEnumerator<Wait> WaitEvent(Component componentForDestroy, object eventSrcObj, string eventName) =>
        WaitEvent(eventSrcObj, eventName, componentForDestroy.SceneObject);

    /// <summary>
    /// As an iterator it runs nothing until it is first advanced: the lookup, its exception and the
    /// subscription all happen then, and a raise before that is missed.
    /// </summary>
    static IEnumerator<Wait> WaitEvent(object source, string eventName, SceneObject? owner)
    {
        // Private events of the object's own type are found as well; static ones are not.
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var happening = source.GetType().GetEvent(eventName, any) ?? throw new ArgumentException($"{source.GetType().Name} has no event {eventName}");
        var raised = false;
        // Declared before it is assigned, because the lambda reaches this same variable through
        // Remove. The event has to be of type Action, or the reflected accessor refuses the
        // delegate.
        Action handler = null!;
        handler = () =>
        {
            Remove();
            raised = true;
        };
        // Called through the accessor, since EventInfo.AddEventHandler accepts only events with a
        // public one.
        happening.GetAddMethod(true)!.Invoke(source, [handler]);
        // Must follow the subscription: Register runs its callback at once if the token is already
        // cancelled, and in the other order the handler would be attached after its removal.
        if (owner is not null)
            DestroyTrigger.GetDestroyToken(owner).Register(Remove);

        while (!raised)
            yield return Wait.Frame;

        void Remove() => happening.GetRemoveMethod(true)!.Invoke(source, [handler]);
    }

    public static IEnumerator<Wait> WaitEngineEvent(EngineEvent engineEvent)
    {
        var raised = false;
        // The listener takes itself off, so nothing has to be cleaned up once the loop ends.
        engineEvent.AddListenerOnce(() => raised = true);
        while (!raised)
            yield return Wait.Frame;
    }

    /// <summary>
    /// The raised value is dropped here; the Task form with a scene object returns it.
    /// </summary>
    public static IEnumerator<Wait> WaitEngineEvent<T>(EngineEvent<T> engineEvent)
    {
        var raised = false;
        engineEvent.AddListenerOnce(_ => raised = true);
        while (!raised)
            yield return Wait.Frame;
    }

    /// <summary>Ends at the next raise; cancelled when the object is destroyed.</summary>
    public static async Task WaitEngineEvent(SceneObject sceneObject, EngineEvent engineEvent)
    {
        var happened = new TaskCompletionSource();
        // Kept in a variable so that Remove gets the same delegate as Add. TrySetResult merely
        // answers false if a second raise arrives before the removal, where SetResult would throw.
        Action listener = () => happened.TrySetResult();
        engineEvent.Add(listener);
        try
        {
            await EndWith(happened.Task, sceneObject);
        }
        finally
        {
            // Reached after a raise and after a cancellation alike, so the listener does not
            // outlast the wait.
            engineEvent.Remove(listener);
        }
    }

    public static async Task<T> WaitEngineEvent<T>(SceneObject sceneObject, EngineEvent<T> engineEvent)
    {
        var happened = new TaskCompletionSource<T>();
        Action<T> listener = value => happened.TrySetResult(value);
        engineEvent.Add(listener);
        try
        {
            // EndWith returns a plain Task, so this await only waits or throws on destruction. The
            // next one finds the task complete and just fetches the value.
            await EndWith(happened.Task, sceneObject);
            return await happened.Task;
        }
        finally
        {
            engineEvent.Remove(listener);
        }
    }

    public static Task WaitEngineEvent(Component component, EngineEvent engineEvent) => WaitEngineEvent(component.SceneObject, engineEvent);
    public static Task<T> WaitEngineEvent<T>(Component component, EngineEvent<T> engineEvent) => WaitEngineEvent(component.SceneObject, engineEvent);

    /// <summary>
    /// Only the returned task is cancelled when the owner goes; the task passed in stays pending.
    /// </summary>
    static Task EndWith(Task task, SceneObject owner) => task.WaitAsync(DestroyTrigger.GetDestroyToken(owner));
}

public static class PromiseExtension
{
    /// <summary>A routine that ends when the promise is settled; a rejection that nobody catches is logged.</summary>
    public static IEnumerator<Wait> ToEnumerator<T>(this Promise<T> promise)
    {
        var done = false;
        // Finally sets the flag on either outcome, so a rejection ends the routine too instead of
        // being thrown into it.
        promise.Finally(() => done = true).Done();
        while (!done)
            yield return Wait.Frame;
    }
}

public static class AsyncExtensionsTask
{
    /// <summary>Makes "await promise" work; a rejection is thrown there.</summary>
    public static TaskAwaiter<T> GetAwaiter<T>(this Promise<T> promise)
    {
        // The compiler accepts an extension GetAwaiter for await. Each await gets a source of its
        // own, which carries the value or the exception over to a Task.
        var source = new TaskCompletionSource<T>();
        promise.Then(value => { source.TrySetResult(value); }).Catch(error => source.TrySetException(error));
        return source.Task.GetAwaiter();
    }
}

/// <summary>Listeners for the next raise only.</summary>
public static class ZvEngineEventExtenstion
{
    public static void AddListenerOnce(this EngineEvent engineEvent, Action? callback)
    {
        engineEvent.Add(Listener);
        void Listener()
        {
            // Removed before the callback runs, so a callback that raises the event again is not
            // called twice, and one that throws is already off. Both uses of Listener give equal
            // delegates, as they share one closure. A null callback still uses up its raise.
            engineEvent.Remove(Listener);
            callback?.Invoke();
        }
    }

    /// <summary>
    /// C# cannot abstract over the number of type parameters, hence an overload for each; a change
    /// to the order of steps belongs in all of them.
    /// </summary>
    public static void AddListenerOnce<T>(this EngineEvent<T> engineEvent, Action<T>? callback)
    {
        engineEvent.Add(Listener);
        void Listener(T value)
        {
            engineEvent.Remove(Listener);
            callback?.Invoke(value);
        }
    }

    public static void AddListenerOnce<T1, T2>(this EngineEvent<T1, T2> engineEvent, Action<T1, T2>? callback)
    {
        engineEvent.Add(Listener);
        void Listener(T1 a, T2 b)
        {
            engineEvent.Remove(Listener);
            callback?.Invoke(a, b);
        }
    }

    public static void AddListenerOnce<T1, T2, T3>(this EngineEvent<T1, T2, T3> engineEvent, Action<T1, T2, T3>? callback)
    {
        engineEvent.Add(Listener);
        void Listener(T1 a, T2 b, T3 c)
        {
            engineEvent.Remove(Listener);
            callback?.Invoke(a, b, c);
        }
    }

    public static void AddListenerOnce<T1, T2, T3, T4>(this EngineEvent<T1, T2, T3, T4> engineEvent, Action<T1, T2, T3, T4>? callback)
    {
        engineEvent.Add(Listener);
        void Listener(T1 a, T2 b, T3 c, T4 d)
        {
            engineEvent.Remove(Listener);
            callback?.Invoke(a, b, c, d);
        }
    }
}

public static partial class zv
{
    /// <summary>
    /// The action runs on the caller's stack up to its first unfinished await. What it throws
    /// before it returns a task reaches the caller; later failures are in the detached task.
    /// </summary>
    public static void doRun(Func<Task> action) => action().Detach();

    /// <summary>These belong to the driver, so they outlive scenes.</summary>
    public static Task doYield(RunTiming timing = RunTiming.Update) => zvUtil.DOYield(timing);
    public static Task doWait(float time, bool ignoreTimescale = false) => ignoreTimescale ? zvUtil.DOWaitIgnoreTimeScale(time) : zvUtil.DOWait(time);
}
