namespace Orvantis.Engine;

/// <summary>Raises C# events for components: whoever is destroyed drops out by itself, so nobody has to unsubscribe at his end.</summary>
public static class Listeners
{
    public static void Raise(ref Action? listeners) =>
        Tell(ref listeners, 0, static (listener, _) => listener());

    public static void Raise<T>(ref Action<T>? listeners, T value) =>
        Tell(ref listeners, value, static (listener, news) => listener(news));

    public static void Raise<T1, T2>(ref Action<T1, T2>? listeners, T1 first, T2 second) =>
        Tell(ref listeners, (first, second), static (listener, news) => listener(news.first, news.second));

    public static void Raise<T1, T2, T3>(ref Action<T1, T2, T3>? listeners, T1 first, T2 second, T3 third) =>
        Tell(ref listeners, (first, second, third), static (listener, news) => listener(news.first, news.second, news.third));

    /// <summary>Listeners hear it in the order they came, and an error in one never stops a change half way.</summary>
    public static void Tell<TListener, TNews>(ref TListener? listeners, TNews news, Action<TListener, TNews> tell) where TListener : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            if (listener.Target is EngineObject { IsDestroyed: true })
            {
                listeners = (TListener?)Delegate.Remove(listeners, listener);
                continue;
            }

            try
            {
                tell(listener, news);
            }
            catch (Exception error)
            {
                Log.Error(error);
            }
        }
    }
}
