namespace Orvantis.Engine;

/// <summary>A list of listeners that others may raise, clear and hand on; never copied with its component.</summary>
public abstract class EngineEventBase<TListener> : IHasListeners where TListener : Delegate
{
    // Replaced at every change, so a raise under way keeps its own.
    private protected TListener[] Listeners { get; private set; } = [];

    bool IHasListeners.Any => Listeners.Length > 0;

    public void Add(TListener listener) => Listeners = [.. Listeners, listener];

    /// <summary>Removes the latest equal one; it still hears a raise that is under way.</summary>
    public void Remove(TListener listener)
    {
        var index = Array.LastIndexOf(Listeners, listener);
        if (index >= 0)
            Listeners = [.. Listeners[..index], .. Listeners[(index + 1)..]];
    }

    public void Clear() => Listeners = [];
}

internal interface IHasListeners
{
    bool Any { get; }
}

/// <summary>An event without values.</summary>
public class EngineEvent : EngineEventBase<Action>
{
    public void Raise()
    {
        foreach (var listener in Listeners)
            try { listener(); }
            catch (Exception error) { Log.Error(error); }
    }
}

/// <summary>An event with one value.</summary>
public class EngineEvent<T> : EngineEventBase<Action<T>>
{
    public void Raise(T value)
    {
        foreach (var listener in Listeners)
            try { listener(value); }
            catch (Exception error) { Log.Error(error); }
    }
}

/// <summary>An event with two values.</summary>
public class EngineEvent<T1, T2> : EngineEventBase<Action<T1, T2>>
{
    public void Raise(T1 first, T2 second)
    {
        foreach (var listener in Listeners)
            try { listener(first, second); }
            catch (Exception error) { Log.Error(error); }
    }
}

/// <summary>An event with three values.</summary>
public class EngineEvent<T1, T2, T3> : EngineEventBase<Action<T1, T2, T3>>
{
    public void Raise(T1 first, T2 second, T3 third)
    {
        foreach (var listener in Listeners)
            try { listener(first, second, third); }
            catch (Exception error) { Log.Error(error); }
    }
}

/// <summary>An event with four values.</summary>
public class EngineEvent<T1, T2, T3, T4> : EngineEventBase<Action<T1, T2, T3, T4>>
{
    public void Raise(T1 first, T2 second, T3 third, T4 fourth)
    {
        foreach (var listener in Listeners)
            try { listener(first, second, third, fourth); }
            catch (Exception error) { Log.Error(error); }
    }
}
