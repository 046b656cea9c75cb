/*
 * Runs callbacks so that an exception in one is logged and goes no further; Lifecycle sends the
 * hooks of components through Run, and Raise tells the listeners of a delegate in turn.
 */
namespace Orvantis.Engine;

/// <summary>Keeps an error in one place from stopping the others.</summary>
internal static class Guard
{
    public static void Run(Component component, Action<Component> call)
    {
        try
        {
            call(component);
        }
        catch (Exception error)
        {
            Log.Error(error, component);
        }
    }

    public static void Run(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
    }

    /// <summary>Every listener hears it, whatever the others do.</summary>
    public static void Raise(Action? listeners)
    {
        // A null delegate enumerates as empty, so no listeners means no work. Invoking the
        // delegate whole would stop at the first exception; here each listener has its own try.
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Run(listener);
    }

    public static void Raise<T>(Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            try
            {
                listener(value);
            }
            catch (Exception error)
            {
                Log.Error(error);
            }
    }
}
