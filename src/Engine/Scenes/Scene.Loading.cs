namespace Orvantis.Engine;

// How one scene takes the place of another.
public sealed partial class Scene
{
    static SceneLoad? coming;

    /// <summary>Replaces the current scene, never inside the call; builds one root a frame. A later load takes the place of one on its way.</summary>
    public static SceneLoad Load(string name, bool hold = false)
    {
        if (!defined.TryGetValue(name, out var roots))
            throw new ArgumentException($"There is no scene \"{name}\".");

        coming?.DropRoots();
        return coming = new(new(name), roots, hold);
    }

    /// <summary>After the last OnDestroy of the old scene.</summary>
    public static event Action<Scene>? Unloaded;

    /// <summary>Before the first OnCreate of the new scene, so calls delayed there survive.</summary>
    public static event Action<Scene>? Loaded;

    /// <summary>At the start of a frame: builds the next root, or lets a finished scene take over.</summary>
    internal static void TakeOver()
    {
        if (coming is not { } load || !load.Continue())
            return;

        coming = null;
        if (current is { } old)
        {
            old.Clear();
            Guard.Raise(Unloaded, old);
        }

        current = load.Scene;
        searched = [current, Persistent];
        foreach (var root in load.Roots)
            root.BecomeRootOf(current);
        current.IsLoaded = true;
        Guard.Raise(Loaded, current);
        Lifecycle.Enter(current);
        load.Finish();
    }
}

/// <summary>A scene on its way.</summary>
public sealed class SceneLoad
{
    readonly Func<SceneObject>[] builders;
    readonly TaskCompletionSource done = new();
    int built;
    bool isHeld;

    internal SceneLoad(Scene scene, Func<SceneObject>[] builders, bool hold) => (Scene, this.builders, isHeld) = (scene, builders, hold);

    internal Scene Scene { get; }
    internal List<SceneObject> Roots { get; } = [];

    /// <summary>Up to 0.9 while it is built or held, 1 when it is the current scene.</summary>
    public float Progress => done.Task.IsCompleted ? 1 : builders.Length == 0 ? 0.9f : 0.9f * built / builders.Length;

    /// <summary>Lets a held scene take over at the start of the next frame.</summary>
    public void Activate() => isHeld = false;

    /// <summary>Ends after the new scene's OnEnable.</summary>
    public Wait Done => Wait.Beside(done.Task);

    /// <summary>Builds one more root; true when all stand and nobody holds them.</summary>
    internal bool Continue()
    {
        if (built == builders.Length)
            return !isHeld;

        Guard.Run(() => Roots.Add(builders[built]()));
        built++;
        return false;
    }

    internal void Finish() => done.SetResult();

    internal void DropRoots() => Roots.ForEach(static root => root.Destroy());
}
