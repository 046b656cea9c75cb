namespace Orvantis.Runtime;

/// <summary>Found in the scene or made at the first use, then kept through all scenes; further numbered instances on demand.</summary>
public abstract class ComponentSingleton<T> : Component where T : Component, new()
{
    public static T? _instance;

    /// <summary>The numbered ones, in order.</summary>
    public static List<T> Instances { get; private set; } = [];

    /// <summary>Ask before touching Instance while the game ends: reading Instance makes a new one.</summary>
    public static bool IsDestroyed { get; set; }

    public bool IsMultiton { get; private set; }
    public int MultitonIdx { get; private set; }

    public static T Instance
    {
        get
        {
            if (_instance == null)
                _instance = Scene.First<T>(activeOnly: true).Alive() ?? Make($"[{typeof(T).Name}]", new());
            IsDestroyed = false;
            return _instance;
        }
    }

    public static T CreateMultitonInstance()
    {
        var component = new T();
        if (component is ComponentSingleton<T> multiton)
            (multiton.IsMultiton, multiton.MultitonIdx) = (true, Instances.Count);
        Make($"[{typeof(T).Name}] ({Instances.Count})", component);
        Instances.Add(component);
        return component;
    }

    /// <summary>Destroys the numbered ones; later ones go on counting.</summary>
    public static void ClearMultitons()
    {
        foreach (var instance in Instances)
            if (instance != null)
                instance.SceneObject.Destroy();
    }

    public static void StaticInit()
    {
        _instance = null;
        Instances = [];
        IsDestroyed = false;
    }

    public override void OnDestroy()
    {
        if (IsMultiton)
            return;
        var ending = _instance;
        _instance = null;
        IsDestroyed = true;
        if (ending != null && !ReferenceEquals(ending, this))
            ending.Remove();
    }

    static T Make(string name, T component)
    {
        var holder = new SceneObject(name);
        holder.Add(component);
        Scene.Persistent.Add(holder);
        return component;
    }
}
