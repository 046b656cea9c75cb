namespace Orvantis.Runtime;

/// <summary>Made once at load and kept for the whole run; the derived class calls Initialize.</summary>
public abstract class BootSingleton<T> : Component where T : Component, new()
{
    public static T Instance { get; set; } = null!;
    public static bool Available { get; set; }

    public static void Initialize()
    {
        if (Instance != null)
            return;
        Instance = new();
        var holder = new SceneObject($"<[{typeof(T).Name}]>");
        holder.Add(Instance);
        Scene.Persistent.Add(holder);
        Available = true;
    }

    public static void StaticInit()
    {
        Instance = null!;
        Available = false;
    }
}
