/*
 * Offers waits as tasks that are cancelled with the scene object, and callbacks built on them.
 * DOWait goes through WaitTask to WaitWhileAlive, which joins a timed wait to the life token;
 * DOYield does the same for a point of the frame, and DORunTiming and DODefer await it before they
 * call back. DOEndOfFrame instead runs a routine on the component and awaits its signal. The void
 * forms detach their task, so a cancelled wait simply means that the callback does not run.
 */
namespace Orvantis.Runtime;

public static partial class ZvComponentExtension
{
    /// <summary>Scaled seconds; an await throws OperationCanceledException when the object leaves play first.</summary>
    public static Task DOWait(this SceneObject? target, float time) => WaitTask(target!, time, false);
    public static Task DOWait(this Component? component, float time) => WaitTask(component!, time, false);

    public static Task DOWaitIgnoreTimeScale(this SceneObject? target, float time) => WaitTask(target!, time, true);
    public static Task DOWaitIgnoreTimeScale(this Component? component, float time) => WaitTask(component!, time, true);

    /// <summary>The next run of that point of the frame.</summary>
    public static async Task DOYield(this SceneObject? target, RunTiming timing = RunTiming.Update)
    {
        // Asking for this token also turns on useTriggerOnDisable in the object's shared
        // DestroyTrigger, so other waits on that trigger now end on disable too.
        var life = target!.GetCancellationTokenOnDestroyOrOnDisable();
        life.ThrowIfCancellationRequested();
        await Wait.Until(timing).With(life);
    }

    public static async Task DOYield(this Component? component, RunTiming timing = RunTiming.Update) =>
        await component.Alive()!.SceneObject.DOYield(timing);

    public static void DORunTiming(this SceneObject? target, RunTiming timing, Action callback) =>
        _InternalDORun(target, timing, callback).Detach();

    /// <summary>
    /// An async lambda binds to this overload; as a plain Action it would be async void and have no
    /// task to detach.
    /// </summary>
    public static void DORunTiming(this SceneObject? target, RunTiming timing, Func<Task> callback) =>
        _InternalDORun(target, timing, callback).Detach();

    /// <summary>
    /// Not async, so a component that is gone throws here at the caller, whereas a null scene
    /// object fails inside the detached task.
    /// </summary>
    public static void DORunTiming(this Component component, RunTiming timing, Action callback) =>
        component.Alive()!.SceneObject.DORunTiming(timing, callback);

    public static void DORunTiming(this Component component, RunTiming timing, Func<Task> callback) =>
        component.Alive()!.SceneObject.DORunTiming(timing, callback);

    public static async Task _InternalDORun(SceneObject? target, RunTiming timing, Action callback)
    {
        await target.DOYield(timing);
        callback();
    }

    /// <summary>
    /// The returned task is done once the callback has handed over its own task, not when that work
    /// has ended.
    /// </summary>
    public static Task _InternalDORun(SceneObject? target, RunTiming timing, Func<Task> callback) =>
        _InternalDORun(target, timing, () => callback().Detach());

    /// <summary>At the end of this frame's work, before it is drawn.</summary>
    public static void DODefer(this Component? component, Action callback) => _InternalDODefer(component, callback).Detach();
    public static void DODefer(this Component? component, Func<Task> callback) => _InternalDODefer(component, callback).Detach();

    public static async Task _InternalDODefer(Component? component, Action callback)
    {
        await component.DOYield(RunTiming.LastPostLateUpdate);
        callback();
    }

    public static Task _InternalDODefer(Component? component, Func<Task> callback) =>
        _InternalDODefer(component, () => callback().Detach());

    /// <summary>After drawing, as a routine of the component.</summary>
    public static void DOEndOfFrame(this Component? component, Action callback) => _InternalDOEndOfFrame(component, callback).Detach();
    public static void DOEndOfFrame(this Component? component, Func<Task> callback) => _InternalDOEndOfFrame(component, callback).Detach();

    public static async Task _InternalDOEndOfFrame(Component? component, Action callback)
    {
        var ended = new TaskCompletionSource();
        // No life token is involved: if the routine is stopped before its last step, the signal is
        // not set, the await does not resume and the callback does not run.
        component.Alive()!.Run(Steps());
        await ended.Task;
        callback();

        IEnumerator<Wait> Steps()
        {
            yield return Wait.EndOfFrame;
            ended.SetResult();
        }
    }

    public static Task _InternalDOEndOfFrame(Component? component, Func<Task> callback) =>
        _InternalDOEndOfFrame(component, () => callback().Detach());

    /// <summary>Runs it at once and lets its task go on unawaited.</summary>
    public static void DORun(this Component? component, Func<Task> callback) => callback().Detach();
    /// <summary>
    /// The target is not read, so null works and the task does not end with the object. An
    /// exception thrown before the callback returns its task reaches the caller.
    /// </summary>
    public static void DORun(this SceneObject? target, Func<Task> callback) => callback().Detach();

    /// <summary>
    /// Being async, it puts a bad time or a missing target into the task instead of throwing at the
    /// call.
    /// </summary>
    static async Task WaitTask(SceneObject target, float time, bool real) => await WaitWhileAlive(target, time, real);
    static async Task WaitTask(Component component, float time, bool real) => await WaitWhileAlive(component.Alive()!.SceneObject, time, real);

    static Wait WaitWhileAlive(SceneObject target, float time, bool real)
    {
        // The time is checked first, so a bad value throws before a DestroyTrigger is added to the
        // object.
        var seconds = WholeMilliseconds(time);
        var life = target.GetCancellationTokenOnDestroyOrOnDisable();
        life.ThrowIfCancellationRequested();
        return (real ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds)).With(life);
    }

    static float WholeMilliseconds(float time)
    {
        // NaN compares false with everything, so the size check below would let it through.
        if (float.IsNaN(time))
            throw new ArgumentException("not a number", nameof(time));
        // Rounds to the nearest millisecond, halves away from zero: 1.2346 gives 1234.6, then
        // 1235.1, cut to 1235 and returned as 1.235, while 0.0004 becomes 0.
        var milliseconds = Math.Truncate(time * 1000.0 + (time < 0 ? -0.5 : 0.5));
        // Infinity and times such as 1e12 seconds end here; Abs makes hugely negative ones
        // overflow as well, before the sign is checked.
        if (Math.Abs(milliseconds) > TimeSpan.MaxValue.TotalMilliseconds)
            throw new OverflowException();
        ArgumentOutOfRangeException.ThrowIfNegative(milliseconds, nameof(time));
        return (float)(milliseconds / 1000);
    }
}
