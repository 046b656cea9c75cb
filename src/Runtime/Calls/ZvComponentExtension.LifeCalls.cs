/*
 * Schedules fire-and-forget calls and chooses who owns them by lifeCycleThis. When it is on, a
 * component gets a routine through DelayCall, while a scene object gets a task that waits on its
 * life token through CallWhileAlive. When it is off, the call goes to zv.delayCall, and the target
 * is not looked at. No form returns a handle, so a single call cannot be stopped by its caller; it
 * ends with its owner or, for zv, with cancelAllCall. Forms with arguments wrap them and pass the
 * flag on.
 */
namespace Orvantis.Runtime;

public static partial class ZvComponentExtension
{
    public static void ZvDelayCall(this Component? component, float time, Action callback, bool lifeCycleThis = true)
    {
        // With the flag on, a missing component means that nothing is scheduled and no error is
        // raised. With it off, even a null component gets its call, provided the zv driver exists;
        // otherwise zv.delayCall answers -1, which is dropped here.
        if (lifeCycleThis)
            component.DelayCall(time, callback);
        else
            zv.delayCall(time, callback);
    }

    public static void ZvDelayCall<T1>(this Component? component, float time, Action<T1> callback, T1 a, bool lifeCycleThis = true) =>
        component.ZvDelayCall(time, () => callback(a), lifeCycleThis);

    public static void ZvDelayCall<T1, T2>(
        this Component? component, float time, Action<T1, T2> callback, T1 a, T2 b, bool lifeCycleThis = true) =>
        component.ZvDelayCall(time, () => callback(a, b), lifeCycleThis);

    public static void ZvDelayCall<T1, T2, T3>(
        this Component? component, float time, Action<T1, T2, T3> callback, T1 a, T2 b, T3 c, bool lifeCycleThis = true) =>
        component.ZvDelayCall(time, () => callback(a, b, c), lifeCycleThis);

    public static void ZvDelayCallIgnoreTimescale(this Component? component, float time, Action callback, bool lifeCycleThis = true)
    {
        // The last argument of zv.delayCall is ignoreTimeScale, so both branches count real
        // seconds.
        if (lifeCycleThis)
            component.DelayCallIgnoreTimeScale(time, callback);
        else
            zv.delayCall(time, callback, true);
    }

    public static void ZvDelayCallIgnoreTimescale<T1>(
        this Component? component, float time, Action<T1> callback, T1 a, bool lifeCycleThis = true) =>
        component.ZvDelayCallIgnoreTimescale(time, () => callback(a), lifeCycleThis);

    public static void ZvDelayCallIgnoreTimescale<T1, T2>(
        this Component? component, float time, Action<T1, T2> callback, T1 a, T2 b, bool lifeCycleThis = true) =>
        component.ZvDelayCallIgnoreTimescale(time, () => callback(a, b), lifeCycleThis);

    public static void ZvDelayCallIgnoreTimescale<T1, T2, T3>(
        this Component? component, float time, Action<T1, T2, T3> callback, T1 a, T2 b, T3 c, bool lifeCycleThis = true) =>
        component.ZvDelayCallIgnoreTimescale(time, () => callback(a, b, c), lifeCycleThis);

    /// <summary>
    /// Unlike the component form, this one rounds the time to whole milliseconds and refuses a
    /// negative or NaN time, because it goes through WaitWhileAlive. A null target with the flag on
    /// fails inside the detached task, not at the caller.
    /// </summary>
    public static void ZvDelayCall(this SceneObject? target, float time, Action callback, bool lifeCycleThis = true)
    {
        if (lifeCycleThis)
            CallWhileAlive(target!, time, false, callback).Detach();
        else
            zv.delayCall(time, callback);
    }

    public static void ZvDelayCall<T1>(this SceneObject? target, float time, Action<T1> callback, T1 a, bool lifeCycleThis = true) =>
        target.ZvDelayCall(time, () => callback(a), lifeCycleThis);

    public static void ZvDelayCall<T1, T2>(
        this SceneObject? target, float time, Action<T1, T2> callback, T1 a, T2 b, bool lifeCycleThis = true) =>
        target.ZvDelayCall(time, () => callback(a, b), lifeCycleThis);

    public static void ZvDelayCall<T1, T2, T3>(
        this SceneObject? target, float time, Action<T1, T2, T3> callback, T1 a, T2 b, T3 c, bool lifeCycleThis = true) =>
        target.ZvDelayCall(time, () => callback(a, b, c), lifeCycleThis);

    public static void ZvDelayCallIgnoreTimescale(this SceneObject? target, float time, Action callback, bool lifeCycleThis = true)
    {
        // The third argument asks for real seconds; apart from the clock, both branches act as in
        // ZvDelayCall.
        if (lifeCycleThis)
            CallWhileAlive(target!, time, true, callback).Detach();
        else
            zv.delayCall(time, callback, true);
    }

    public static void ZvDelayCallIgnoreTimescale<T1>(
        this SceneObject? target, float time, Action<T1> callback, T1 a, bool lifeCycleThis = true) =>
        target.ZvDelayCallIgnoreTimescale(time, () => callback(a), lifeCycleThis);

    public static void ZvDelayCallIgnoreTimescale<T1, T2>(
        this SceneObject? target, float time, Action<T1, T2> callback, T1 a, T2 b, bool lifeCycleThis = true) =>
        target.ZvDelayCallIgnoreTimescale(time, () => callback(a, b), lifeCycleThis);

    public static void ZvDelayCallIgnoreTimescale<T1, T2, T3>(
        this SceneObject? target, float time, Action<T1, T2, T3> callback, T1 a, T2 b, T3 c, bool lifeCycleThis = true) =>
        target.ZvDelayCallIgnoreTimescale(time, () => callback(a, b, c), lifeCycleThis);

    /// <summary>
    /// Runs up to its first await inside the caller, so the object has its DestroyTrigger before
    /// ZvDelayCall returns. If the object is destroyed or leaves play during the wait, the await
    /// throws and the callback is skipped.
    /// </summary>
    static async Task CallWhileAlive(SceneObject target, float time, bool real, Action callback)
    {
        await WaitWhileAlive(target, time, real);
        callback();
    }
}
