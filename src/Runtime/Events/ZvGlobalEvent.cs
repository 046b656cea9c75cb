namespace Orvantis.Runtime;

/// <summary>Broadcasts of a number and a name between parts that do not know each other; any thread may subscribe.</summary>
public static class ZvGlobalEvent
{
    public delegate void OnEventDelegate(int id, string name);

    static event OnEventDelegate? OnEvent;

    [AtLoad]
    public static void StaticInit() => OnEvent = null;

    public static void Register(OnEventDelegate callback) => OnEvent += callback;
    public static void Unregister(OnEventDelegate callback) => OnEvent -= callback;
    public static void Trigger(int id, string name) => OnEvent?.Invoke(id, name);
}
