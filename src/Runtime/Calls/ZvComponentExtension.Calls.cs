/*
 * Turns a callback into a small iterator that yields one wait and then invokes it, and runs that
 * iterator as a routine on the component. DelayCall counts scaled seconds and
 * DelayCallIgnoreTimeScale real ones; DONextFrame is the real-time path with a delay of zero.
 * Forms with arguments pack them into a closure and end in the form that takes a plain Action, so
 * the check for a missing component and the wait itself stand in one place for each clock. The
 * Routine handed back is the caller's means to stop the call before its time.
 */
namespace Orvantis.Runtime;

/// <summary>
/// Delayed calls and waits that belong to a component or scene object and end with it. The plain forms are routines of the component;
/// the Zv forms on a scene object follow its life token; with lifeCycleThis off a call belongs to nobody and outlives its target.
/// </summary>
public static partial class ZvComponentExtension
{
    /// <summary>Runs it after scaled seconds, never inside the call; null when the component is gone.</summary>
    public static Routine? DelayCall(this Component? component, float time, Action callback) =>
        component == null ? null : component.Run(__DelayCallRoutine(time, callback));

    /// <summary>
    /// The arguments are captured now and held until the closure is let go: a later change to the
    /// caller's variable is not seen, but a change inside a referenced object is. A null component
    /// may come this far, because the plain form answers it with null.
    /// </summary>
    public static Routine? DelayCall<T1>(this Component? component, float time, Action<T1> callback, T1 a) =>
        component.DelayCall(time, () => callback(a));

    public static Routine? DelayCall<T1, T2>(this Component? component, float time, Action<T1, T2> callback, T1 a, T2 b) =>
        component.DelayCall(time, () => callback(a, b));

    public static Routine? DelayCall<T1, T2, T3>(this Component? component, float time, Action<T1, T2, T3> callback, T1 a, T2 b, T3 c) =>
        component.DelayCall(time, () => callback(a, b, c));

    public static Routine? DelayCall<T1, T2, T3, T4>(
        this Component? component, float time, Action<T1, T2, T3, T4> callback, T1 a, T2 b, T3 c, T4 d) =>
        component.DelayCall(time, () => callback(a, b, c, d));

    /// <summary>As DelayCall, in real seconds.</summary>
    public static Routine? DelayCallIgnoreTimeScale(this Component? component, float time, Action callback) =>
        component == null ? null : component.Run(__DelayCallIgnoreTimeScaleRoutine(time, callback));

    /// <summary>
    /// With time 2 and a = 5 this becomes DelayCallIgnoreTimeScale(2, () =&gt; callback(5)), so the
    /// rules of the plain form hold here too.
    /// </summary>
    public static Routine? DelayCallIgnoreTimeScale<T1>(this Component? component, float time, Action<T1> callback, T1 a) =>
        component.DelayCallIgnoreTimeScale(time, () => callback(a));

    public static Routine? DelayCallIgnoreTimeScale<T1, T2>(this Component? component, float time, Action<T1, T2> callback, T1 a, T2 b) =>
        component.DelayCallIgnoreTimeScale(time, () => callback(a, b));

    public static Routine? DelayCallIgnoreTimeScale<T1, T2, T3>(
        this Component? component, float time, Action<T1, T2, T3> callback, T1 a, T2 b, T3 c) =>
        component.DelayCallIgnoreTimeScale(time, () => callback(a, b, c));

    public static Routine? DelayCallIgnoreTimeScale<T1, T2, T3, T4>(
        this Component? component, float time, Action<T1, T2, T3, T4> callback, T1 a, T2 b, T3 c, T4 d) =>
        component.DelayCallIgnoreTimeScale(time, () => callback(a, b, c, d));

    /// <summary>
    /// Zero real seconds still pass through a yield, so the callback is left to the routine instead
    /// of being called directly, and a time scale of zero does not hold it back.
    /// </summary>
    public static Routine? DONextFrame(this Component? component, Action callback) => component.DelayCallIgnoreTimeScale(0, callback);

    public static Routine? DONextFrame<T1>(this Component? component, Action<T1> callback, T1 a) =>
        component.DelayCallIgnoreTimeScale(0, callback, a);

    public static Routine? DONextFrame<T1, T2>(this Component? component, Action<T1, T2> callback, T1 a, T2 b) =>
        component.DelayCallIgnoreTimeScale(0, callback, a, b);

    public static Routine? DONextFrame<T1, T2, T3>(this Component? component, Action<T1, T2, T3> callback, T1 a, T2 b, T3 c) =>
        component.DelayCallIgnoreTimeScale(0, callback, a, b, c);

    public static Routine? DONextFrame<T1, T2, T3, T4>(
        this Component? component, Action<T1, T2, T3, T4> callback, T1 a, T2 b, T3 c, T4 d) =>
        component.DelayCallIgnoreTimeScale(0, callback, a, b, c, d);

    /// <summary>
    /// Calling this only creates the iterator; the clock does not start until a routine steps it.
    /// If the routine is stopped during the wait, the callback is not reached. An exception from
    /// the callback comes out in whatever steps the routine, not in the code that asked for the
    /// delay.
    /// </summary>
    public static IEnumerator<Wait> __DelayCallRoutine(float time, Action callback)
    {
        yield return Wait.Seconds(time);
        callback();
    }

    /// <summary>
    /// Not an iterator itself: it wraps the argument at once and hands back the plain iterator,
    /// which still has to be run by a component.
    /// </summary>
    public static IEnumerator<Wait> __DelayCallRoutine<T1>(float time, Action<T1> callback, T1 a) => __DelayCallRoutine(time, () => callback(a));

    public static IEnumerator<Wait> __DelayCallRoutine<T1, T2>(float time, Action<T1, T2> callback, T1 a, T2 b) =>
        __DelayCallRoutine(time, () => callback(a, b));

    public static IEnumerator<Wait> __DelayCallRoutine<T1, T2, T3>(float time, Action<T1, T2, T3> callback, T1 a, T2 b, T3 c) =>
        __DelayCallRoutine(time, () => callback(a, b, c));

    public static IEnumerator<Wait> __DelayCallRoutine<T1, T2, T3, T4>(float time, Action<T1, T2, T3, T4> callback, T1 a, T2 b, T3 c, T4 d) =>
        __DelayCallRoutine(time, () => callback(a, b, c, d));

    /// <summary>
    /// Same shape as the scaled routine, but the wait goes on while game time is slowed or stopped.
    /// </summary>
    public static IEnumerator<Wait> __DelayCallIgnoreTimeScaleRoutine(float time, Action callback)
    {
        yield return Wait.RealSeconds(time);
        callback();
    }

    public static IEnumerator<Wait> __DelayCallIgnoreTimeScaleRoutine<T1>(float time, Action<T1> callback, T1 a) =>
        __DelayCallIgnoreTimeScaleRoutine(time, () => callback(a));

    public static IEnumerator<Wait> __DelayCallIgnoreTimeScaleRoutine<T1, T2>(float time, Action<T1, T2> callback, T1 a, T2 b) =>
        __DelayCallIgnoreTimeScaleRoutine(time, () => callback(a, b));

    public static IEnumerator<Wait> __DelayCallIgnoreTimeScaleRoutine<T1, T2, T3>(float time, Action<T1, T2, T3> callback, T1 a, T2 b, T3 c) =>
        __DelayCallIgnoreTimeScaleRoutine(time, () => callback(a, b, c));

    public static IEnumerator<Wait> _DelayCallIgnoreTimeScaleRoutine<T1, T2, T3, T4>(
        float time, Action<T1, T2, T3, T4> callback, T1 a, T2 b, T3 c, T4 d) =>
        __DelayCallIgnoreTimeScaleRoutine(time, () => callback(a, b, c, d));
}
