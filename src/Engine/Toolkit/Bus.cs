namespace Orvantis.Engine;

/// <summary>Broadcast of one kind of event; each listener gets its own copy.</summary>
public static class Bus<T> where T : struct
{
    static Bus() => Buses.Cleared += static () => Raised = null;

    public static event Action<T>? Raised;
    public static void Raise(T happening) => Guard.Raise(Raised, happening);
}

/// <summary>Lets every run start without the listeners of the last one.</summary>
internal static class Buses
{
    public static event Action? Cleared;
    public static void Clear() => Cleared?.Invoke();
}
