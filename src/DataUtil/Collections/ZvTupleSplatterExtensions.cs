namespace Orvantis.DataUtil;

/// <summary>Calls with the items of a tuple as separate arguments.</summary>
public static class ZvTupleSplatterExtensions
{
    public static void SplatCall<T1, T2>(this (T1, T2) tuple, Action<T1, T2> action) => action(tuple.Item1, tuple.Item2);
    public static R SplatCall<T1, T2, R>(this (T1, T2) tuple, Func<T1, T2, R> function) => function(tuple.Item1, tuple.Item2);
    public static void SplatInvoke<T1, T2>(this Action<T1, T2> action, (T1, T2) tuple) => tuple.SplatCall(action);
    public static R SplatInvoke<T1, T2, R>(this Func<T1, T2, R> function, (T1, T2) tuple) => tuple.SplatCall(function);

    public static void SplatCall<T1, T2, T3>(this (T1, T2, T3) tuple, Action<T1, T2, T3> action) => action(tuple.Item1, tuple.Item2, tuple.Item3);
    public static R SplatCall<T1, T2, T3, R>(this (T1, T2, T3) tuple, Func<T1, T2, T3, R> function) => function(tuple.Item1, tuple.Item2, tuple.Item3);
    public static void SplatInvoke<T1, T2, T3>(this Action<T1, T2, T3> action, (T1, T2, T3) tuple) => tuple.SplatCall(action);
    public static R SplatInvoke<T1, T2, T3, R>(this Func<T1, T2, T3, R> function, (T1, T2, T3) tuple) => tuple.SplatCall(function);

    public static void SplatCall<T1, T2, T3, T4>(this (T1, T2, T3, T4) tuple, Action<T1, T2, T3, T4> action) =>
        action(tuple.Item1, tuple.Item2, tuple.Item3, tuple.Item4);
    public static R SplatCall<T1, T2, T3, T4, R>(this (T1, T2, T3, T4) tuple, Func<T1, T2, T3, T4, R> function) =>
        function(tuple.Item1, tuple.Item2, tuple.Item3, tuple.Item4);
    public static void SplatInvoke<T1, T2, T3, T4>(this Action<T1, T2, T3, T4> action, (T1, T2, T3, T4) tuple) => tuple.SplatCall(action);
    public static R SplatInvoke<T1, T2, T3, T4, R>(this Func<T1, T2, T3, T4, R> function, (T1, T2, T3, T4) tuple) => tuple.SplatCall(function);

    public static void SplatCall<T1, T2, T3, T4, T5>(this (T1, T2, T3, T4, T5) tuple, Action<T1, T2, T3, T4, T5> action) =>
        action(tuple.Item1, tuple.Item2, tuple.Item3, tuple.Item4, tuple.Item5);
    public static R SplatCall<T1, T2, T3, T4, T5, R>(this (T1, T2, T3, T4, T5) tuple, Func<T1, T2, T3, T4, T5, R> function) =>
        function(tuple.Item1, tuple.Item2, tuple.Item3, tuple.Item4, tuple.Item5);
    public static void SplatInvoke<T1, T2, T3, T4, T5>(this Action<T1, T2, T3, T4, T5> action, (T1, T2, T3, T4, T5) tuple) => tuple.SplatCall(action);
    public static R SplatInvoke<T1, T2, T3, T4, T5, R>(this Func<T1, T2, T3, T4, T5, R> function, (T1, T2, T3, T4, T5) tuple) => tuple.SplatCall(function);

    public static void SplatCall<T1, T2, T3, T4, T5, T6>(this (T1, T2, T3, T4, T5, T6) tuple, Action<T1, T2, T3, T4, T5, T6> action) =>
        action(tuple.Item1, tuple.Item2, tuple.Item3, tuple.Item4, tuple.Item5, tuple.Item6);
    public static R SplatCall<T1, T2, T3, T4, T5, T6, R>(this (T1, T2, T3, T4, T5, T6) tuple, Func<T1, T2, T3, T4, T5, T6, R> function) =>
        function(tuple.Item1, tuple.Item2, tuple.Item3, tuple.Item4, tuple.Item5, tuple.Item6);
    public static void SplatInvoke<T1, T2, T3, T4, T5, T6>(this Action<T1, T2, T3, T4, T5, T6> action, (T1, T2, T3, T4, T5, T6) tuple) =>
        tuple.SplatCall(action);
    public static R SplatInvoke<T1, T2, T3, T4, T5, T6, R>(this Func<T1, T2, T3, T4, T5, T6, R> function, (T1, T2, T3, T4, T5, T6) tuple) =>
        tuple.SplatCall(function);
}
