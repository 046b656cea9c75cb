namespace Orvantis.Runtime;

/// <summary>Levels of the trace log; lines below the current one are dropped.</summary>
public enum TraceType
{
    All, Black, White, Gray, DarkGray, Red, Yellow, Pink, Orange, Green, Blue, Verb, Info, Warn, Error,
}

/// <summary>A value that the log shows in a short form of its own.</summary>
public interface ITraceText
{
    string TraceText { get; }
}
