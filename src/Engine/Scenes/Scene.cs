namespace Orvantis.Engine;

/// <summary>Root objects that come and go together.</summary>
public sealed partial class Scene
{
    static readonly Dictionary<string, Func<SceneObject>[]> defined = [];
    static Scene? current, persistent;

    Scene(string name) => Name = name;

    /// <summary>The scene that new objects belong to; the persistent one until a first scene is loaded.</summary>
    public static Scene Current => current ?? Persistent;

    /// <summary>Never unloaded: add an object here and it survives.</summary>
    public static Scene Persistent => persistent ?? throw new InvalidOperationException("No host runs: there is no scene yet.");

    /// <summary>One builder for each root object, in the order of the roots.</summary>
    public static void Define(string name, params Func<SceneObject>[] roots) => defined[name] = roots;

    public string Name { get; }

    /// <summary>False once its objects are gone.</summary>
    public bool IsLoaded { get; private set; }
    public IReadOnlyList<SceneObject> Roots => RootParts;

    internal Parts<SceneObject> RootParts { get; } = [];

    /// <summary>Whether what stands in it is in play.</summary>
    internal bool IsLive => IsLoaded;

    /// <summary>Puts a loose object into play as a root, or moves one here from its parent or scene.</summary>
    public SceneObject Add(SceneObject root)
    {
        if (IsLoaded)
            root.BecomeRootOf(this);
        return root;
    }

    internal static void Restart()
    {
        (current, coming) = (null, null);
        (Unloaded, Loaded) = (null, null);
        persistent = new("Persistent") { IsLoaded = true };
        searched = [persistent];
    }

    internal static void End()
    {
        coming = null;
        current?.Clear();
        persistent?.Clear();
        (current, persistent, searched) = (null, null, []);
    }

    // What a hook adds meanwhile never comes into play, so this ends.
    void Clear()
    {
        IsLoaded = false;
        Managers.KeepDuring(() =>
        {
            while (RootParts.Count > 0)
                RootParts[0].Destroy();
        });
    }
}
