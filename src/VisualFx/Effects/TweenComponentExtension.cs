/*
 * Runs a callback after a wait, by way of a tween whose completion makes the call. The overloads
 * differ in target type, clock and number of arguments, which they bind in a closure, and all of
 * them end in Delay. For a scene object, Delay also hands the tween to SetLifeCycleTo, whose
 * TweenLifeCycle component then finds it by the object's id.
 */
namespace Orvantis.VisualFx;

/// <summary>
/// Delayed calls as tweens, so that they can be held and killed; killed, they never call.
/// On a scene object they pause while it is off and end with it; on a component nothing ends them.
/// </summary>
public static class TweenComponentExtension
{
    public static Tween DODelayCall(this Component target, float time, Action callback) => Delay(target, time, false, callback);
    /// <summary>
    /// The argument is captured now, but changes made meanwhile inside an object it refers to are
    /// seen by the callback.
    /// </summary>
    public static Tween DODelayCall<T>(this Component target, float time, Action<T> callback, T a) => Delay(target, time, false, () => callback(a));
    public static Tween DODelayCall<T1, T2>(this Component target, float time, Action<T1, T2> callback, T1 a, T2 b) =>
        Delay(target, time, false, () => callback(a, b));
    public static Tween DODelayCall<T1, T2, T3>(this Component target, float time, Action<T1, T2, T3> callback, T1 a, T2 b, T3 c) =>
        Delay(target, time, false, () => callback(a, b, c));

    /// <summary>
    /// Differs from DODelayCall only in the true that Delay passes on to Real.
    /// </summary>
    public static Tween DODelayCallIgnoreTimescale(this Component target, float time, Action callback) => Delay(target, time, true, callback);
    public static Tween DODelayCallIgnoreTimescale<T>(this Component target, float time, Action<T> callback, T a) =>
        Delay(target, time, true, () => callback(a));
    public static Tween DODelayCallIgnoreTimescale<T1, T2>(this Component target, float time, Action<T1, T2> callback, T1 a, T2 b) =>
        Delay(target, time, true, () => callback(a, b));
    public static Tween DODelayCallIgnoreTimescale<T1, T2, T3>(this Component target, float time, Action<T1, T2, T3> callback, T1 a, T2 b, T3 c) =>
        Delay(target, time, true, () => callback(a, b, c));

    public static Tween DODelayCall(this SceneObject target, float time, Action callback) => Delay(target, time, false, callback);
    public static Tween DODelayCall<T>(this SceneObject target, float time, Action<T> callback, T a) => Delay(target, time, false, () => callback(a));
    public static Tween DODelayCall<T1, T2>(this SceneObject target, float time, Action<T1, T2> callback, T1 a, T2 b) =>
        Delay(target, time, false, () => callback(a, b));
    public static Tween DODelayCall<T1, T2, T3>(this SceneObject target, float time, Action<T1, T2, T3> callback, T1 a, T2 b, T3 c) =>
        Delay(target, time, false, () => callback(a, b, c));

    public static Tween DODelayCallIgnoreTimescale(this SceneObject target, float time, Action callback) => Delay(target, time, true, callback);
    public static Tween DODelayCallIgnoreTimescale<T>(this SceneObject target, float time, Action<T> callback, T a) =>
        Delay(target, time, true, () => callback(a));
    public static Tween DODelayCallIgnoreTimescale<T1, T2>(this SceneObject target, float time, Action<T1, T2> callback, T1 a, T2 b) =>
        Delay(target, time, true, () => callback(a, b));
    public static Tween DODelayCallIgnoreTimescale<T1, T2, T3>(this SceneObject target, float time, Action<T1, T2, T3> callback, T1 a, T2 b, T3 c) =>
        Delay(target, time, true, () => callback(a, b, c));

    /// <summary>
    /// The run-time type of the target decides about the life cycle, so both families of overloads
    /// can share this method.
    /// </summary>
    static Tween Delay(EngineObject target, float time, bool ignoreTimescale, Action call)
    {
        // Assigned before the handler is attached, because the handler itself reads this variable.
        Tween delay = new Sequence().Then(time);
        delay.Real(ignoreTimescale).Target(target).OnComplete(() =>
        {
            // Completion alone is not enough: a tween that was ended early completes without
            // making the call.
            if (!delay.EndedEarly)
                call();
        });
        // This sets the default mode on the object's TweenLifeCycle, replacing an earlier one, and
        // so also changes what happens to other tweens with that id.
        return target is SceneObject owner ? delay.SetLifeCycleTo(owner) : delay;
    }
}
