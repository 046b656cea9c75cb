namespace Orvantis.Runtime;

/// <summary>Calls by number: they belong to the driver, and a change of scene cancels them all.</summary>
public static partial class zv
{
    static int _callID;

    /// <summary>Pending calls by number. Each start of the services makes a new map, so that older calls never find their number again.</summary>
    static Dictionary<int, Routine?> _callDict = [];

    static void ForgetCalls()
    {
        cancelAllCall();
        (_callID, _callDict) = (0, []);
    }

    /// <summary>Runs it once after some seconds, never inside the call; answers the number for <see cref="cancelCall"/>.</summary>
    public static int delayCall(float time, Action func, bool ignoreTimeScale = false) =>
        _zvUtil == null ? -1 : Schedule(id => Delayed(_callDict, id, time, func, ignoreTimeScale));

    public static int delayCall<T1>(float time, Action<T1> func, T1 first, bool ignoreTimeScale = false) =>
        Schedule(id => Delayed(_callDict, id, time, () => func(first), ignoreTimeScale));

    public static int delayCall<T1, T2>(float time, Action<T1, T2> func, T1 first, T2 second, bool ignoreTimeScale = false) =>
        Schedule(id => Delayed(_callDict, id, time, () => func(first, second), ignoreTimeScale));

    public static int delayCall<T1, T2, T3>(float time, Action<T1, T2, T3> func, T1 first, T2 second, T3 third, bool ignoreTimeScale = false) =>
        Schedule(id => Delayed(_callDict, id, time, () => func(first, second, third), ignoreTimeScale));

    public static int delayCallIgnoreTimeScale(float time, Action func) => delayCall(time, func, true);
    public static int delayCallIgnoreTimeScale<T1>(float time, Action<T1> func, T1 first) => delayCall(time, func, first, true);

    public static int delayCallIgnoreTimeScale<T1, T2>(float time, Action<T1, T2> func, T1 first, T2 second) =>
        delayCall(time, func, first, second, true);

    public static int delayCallIgnoreTimeScale<T1, T2, T3>(float time, Action<T1, T2, T3> func, T1 first, T2 second, T3 third) =>
        delayCall(time, func, first, second, third, true);

    /// <summary>Runs it again and again until it is cancelled; with firstCall also at once.</summary>
    public static int intervalCall(float time, Action func, bool firstCall = false, bool ignoreTimeScale = false) =>
        Schedule(id => Repeated(_callDict, id, time, func, firstCall, ignoreTimeScale));

    public static int intervalCall<T1>(float time, Action<T1> func, T1 first) => intervalCall(time, () => func(first));

    public static int intervalCall<T1, T2>(float time, Action<T1, T2> func, T1 first, T2 second) =>
        intervalCall(time, () => func(first, second));

    /// <summary>At once, so that nothing it would have touched is kept until its time.</summary>
    public static void cancelCall(int id)
    {
        if (_callDict.Remove(id, out var call))
            call?.Stop();
    }

    public static void cancelAllCall()
    {
        foreach (var id in _callDict.Keys.ToArray())
            cancelCall(id);
    }

    static int Schedule(Func<int, IEnumerator<Wait>> steps)
    {
        var id = ++_callID;
        if (_zvUtil == null)
            return id;
        var calls = _callDict;
        calls.Add(id, null);
        var call = _zvUtil.Run(steps(id));
        if (calls.ContainsKey(id))
            calls[id] = call;
        return id;
    }

    static IEnumerator<Wait> Delayed(Dictionary<int, Routine?> calls, int id, float time, Action func, bool real)
    {
        yield return Pause(time, real);
        if (calls.Remove(id))
            func();
    }

    static IEnumerator<Wait> Repeated(Dictionary<int, Routine?> calls, int id, float time, Action func, bool firstCall, bool real)
    {
        if (firstCall)
            func();
        while (true)
        {
            yield return Pause(time, real);
            if (!calls.ContainsKey(id))
                yield break;
            func();
        }
    }

    static Wait Pause(float time, bool real) => real ? Wait.RealSeconds(time) : Wait.Seconds(time);
}
