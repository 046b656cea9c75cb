using System.Globalization;

namespace Orvantis.Runtime;

/// <summary>The game's one log.</summary>
public static partial class zv
{
    static readonly string?[] traceColors =
    [
        null, "black", "white", "grey", "#555555", "red", "yellow", "#ff69b4", "orange", "green", "blue", null, "green", "yellow", "red",
    ];

    public static TraceType currentTraceTypeLevel { get; private set; }
    public static void setTraceTypeLevel(TraceType ttype) => currentTraceTypeLevel = ttype;

    /// <summary>Nothing is made of the arguments unless the line is written.</summary>
    public static void trace(object? o)
    {
        if (IsTraced(TraceType.Verb))
            _traceInternal(TraceType.Verb, [o]);
    }

    public static void trace(object? a, object? b)
    {
        if (IsTraced(TraceType.Verb))
            _traceInternal(TraceType.Verb, [a, b]);
    }

    public static void trace(object? a, object? b, object? c)
    {
        if (IsTraced(TraceType.Verb))
            _traceInternal(TraceType.Verb, [a, b, c]);
    }

    public static void trace(params object?[]? args) => _traceInternal(TraceType.Verb, args);
    public static void traceWithContext(object? o, EngineObject? context) => _traceInternal(TraceType.Verb, [o], context);

    public static void traceInfo(params object?[]? args) => _traceInternal(TraceType.Info, args);
    public static void traceWarn(params object?[]? args) => _traceInternal(TraceType.Warn, args);
    public static void traceError(params object?[]? args) => _traceInternal(TraceType.Error, args);

    public static void traceFormat(string format, params object?[] args) => trace(Format(format, args));
    public static void traceInfoFormat(string format, params object?[] args) => traceInfo(Format(format, args));
    public static void traceWarnFormat(string format, params object?[] args) => traceWarn(Format(format, args));
    public static void traceErrorFormat(string format, params object?[] args) => traceError(Format(format, args));

    public static void traceBlack(params object?[]? args) => _traceInternal(TraceType.Black, args);
    public static void traceWhite(params object?[]? args) => _traceInternal(TraceType.White, args);
    public static void traceGray(params object?[]? args) => _traceInternal(TraceType.Gray, args);
    public static void traceDarkGray(params object?[]? args) => _traceInternal(TraceType.DarkGray, args);
    public static void traceRed(params object?[]? args) => _traceInternal(TraceType.Red, args);
    public static void traceYellow(params object?[]? args) => _traceInternal(TraceType.Yellow, args);
    public static void tracePink(params object?[]? args) => _traceInternal(TraceType.Pink, args);
    public static void traceOrange(params object?[]? args) => _traceInternal(TraceType.Orange, args);
    public static void traceGreen(params object?[]? args) => _traceInternal(TraceType.Green, args);
    public static void traceBlue(params object?[]? args) => _traceInternal(TraceType.Blue, args);

    public static void traceTid(params object?[] args) =>
        _traceInternal(TraceType.Orange, [$"[ThreadId: {Environment.CurrentManagedThreadId}]", .. args]);

    static string Format(string format, object?[] args) => string.Format(CultureInfo.InvariantCulture, format, args);

    static bool IsTraced(TraceType level) => level >= currentTraceTypeLevel && level is > TraceType.All and <= TraceType.Error;

    static void _traceInternal(TraceType level, object?[]? args, EngineObject? context = null)
    {
        if (!IsTraced(level))
            return;

        var sign = level switch { TraceType.Info => 'I', TraceType.Warn => 'W', TraceType.Error => 'E', _ => 'V' };
        var time = Clock.Device.ToString("yy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
        var line = $"[{sign}] {time}] {(args is null ? "null" : string.Join(", ", args.Select(arg => I(arg))))}";
        if (traceColors[(int)level] is { } color)
            line = $"<color={color}>{line}</color>";

        switch (level)
        {
            case TraceType.Warn: Log.Warn(line, context); break;
            case TraceType.Error: Log.Error(line, context); break;
            default: Log.Info(line, context); break;
        }
    }
}
