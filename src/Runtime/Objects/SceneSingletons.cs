namespace Orvantis.Runtime;

/// <summary>The first one placed in a scene stays for the whole run; later ones remove their own object.</summary>
public abstract class SceneDontDestroyedSingleton<T> : Component where T : Component
{
    public static T? Instance { get; set; }

    public static void StaticInit() => Instance = null;

    public override void OnCreate()
    {
        if (Instance != null)
        {
            SceneObject.Destroy();
            return;
        }
        Instance = this as T;
        Scene.Persistent.Add(SceneObject);
    }
}

/// <summary>Placed in the scene by its builder; nothing is ever made here.</summary>
public abstract class SceneSingleton<T> : Component where T : Component
{
    protected static T? _instance;

    public static T? Instance
    {
        get
        {
            if (_instance == null)
                _instance = Scene.First<T>(activeOnly: true);
            if (_instance == null)
                zv.traceError($"== 인스턴스(${typeof(T).FullName}), 씬에 있어야만 합니다. ==");
            return _instance;
        }
    }

    public static void StaticInit() => _instance = null;
}
