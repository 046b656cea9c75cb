using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Orvantis.Runtime;

/// <summary>Laps and call sites, for developers.</summary>
public static partial class zv
{
    static Stopwatch stopwatch = new();
    static TimeSpan stopwatchTotalElapsed, _stopwatchDeltaElapsedCache;
    static bool? _supportAnsi;

    public static int stopwatchCheckCount { get; private set; }

    public static void stopwatchStart()
    {
        stopwatchCheckCount = 0;
        stopwatchTotalElapsed = default;
        stopwatch.Restart();
    }

    /// <summary>Reading it ends a lap.</summary>
    public static TimeSpan stopwatchDeltaElapsed
    {
        get
        {
            _stopwatchDeltaElapsedCache = stopwatch.Elapsed - stopwatchTotalElapsed;
            stopwatchTotalElapsed = stopwatch.Elapsed;
            return _stopwatchDeltaElapsedCache;
        }
    }

    /// <summary>Milliseconds of the last lap; measures nothing.</summary>
    public static double stopwatchPrintDeltaElapsed()
    {
        stopwatchCheckCount++;
        return _stopwatchDeltaElapsedCache.TotalMilliseconds;
    }

    public static double stopwatchStop()
    {
        stopwatch.Stop();
        stopwatchTotalElapsed = stopwatch.Elapsed;
        return stopwatchPrintTotalElapsed();
    }

    public static double stopwatchPrintTotalElapsed() => stopwatchTotalElapsed.TotalMilliseconds;

    // Frames are counted, so none of these may melt into its caller.
    public static string currentMethodName { [MethodImpl(MethodImplOptions.NoInlining)] get => FullName(2); }
    public static string parentMethodName { [MethodImpl(MethodImplOptions.NoInlining)] get => FullName(3); }
    public static string currnetMethodNameAndParams { [MethodImpl(MethodImplOptions.NoInlining)] get => NameAndParams(2); }
    public static string parentMethodNameAndParams { [MethodImpl(MethodImplOptions.NoInlining)] get => NameAndParams(3); }

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static string methodName(int upLevel = 1) => Caller(upLevel + 1)?.Name ?? "";

    [MethodImpl(MethodImplOptions.NoInlining)]
    static string FullName(int level)
    {
        var method = Caller(level + 1);
        if (method?.Name != "MoveNext")
            return $"{method?.DeclaringType?.FullName}.{method?.Name}";
        var outer = Caller(level + 2);
        return $"{outer?.DeclaringType?.FullName}.MoveNext({outer?.Name})";
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static string NameAndParams(int level)
    {
        var method = Caller(level + 1);
        var name = method?.Name;
        if (name == "MoveNext")
        {
            method = Caller(level + 2);
            name = $"MoveNext({method?.Name})";
        }
        return $"{name}({string.Join(", ", method?.GetParameters().Select(each => each.Name) ?? [])})";
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static MethodBase? Caller(int level) => new StackFrame(level).GetMethod();

    /// <summary>File and line of a caller, or an empty text when they are not known.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static string getLastCallStackInfoString(int upLevel, bool ansi = false)
    {
        var frame = new StackFrame(upLevel, true);
        if (frame.GetMethod() is { } method && method.DeclaringType == typeof(zv) && method.Name.StartsWith("trace"))
            frame = new StackFrame(upLevel + 1, true);
        if (Path.GetFileName(frame.GetFileName()) is not { Length: > 0 } file)
            return "";
        var place = $"( {file}: {frame.GetFileLineNumber()} )";
        return ansi ? $"        \e[30m{place}\e[m" : $"        {place}";
    }

    /// <summary>Whether a console is attached.</summary>
    public static bool supportAnsi => _supportAnsi ??= !Console.IsOutputRedirected;

    public static Type? GetGlobalType(string s) =>
        AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType(s)).FirstOrDefault(type => type is not null);

    /// <summary>For an interactive notebook, which this program never runs in.</summary>
    public static void dump(params object?[] args) { }
}
