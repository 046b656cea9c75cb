/*
 * Finds components on an object, on its children or on everything below it, and offers most
 * lookups for a SceneObject as well as for a Component, which mostly passes on to its own object.
 * Single lookups return null when nothing is there, whereas the compOrAdd forms add what is
 * missing. The collecting methods build a new list on each call through AddFirst, which skips
 * objects without a match, so the lists hold no nulls.
 */
namespace Orvantis.VisualFx;

/// <summary>Short ways to the components that most code asks for.</summary>
public static partial class ZvSceneObjectExtension
{
    public static SpriteView? spr(this SceneObject thing) => thing.Get<SpriteView>();
    public static Image? image(this SceneObject thing) => thing.Get<Image>();
    public static Label? text(this SceneObject thing) => thing.Get<Label>();
    public static Animator? animator(this SceneObject thing) => thing.Get<Animator>();
    /// <summary>
    /// Returns the object itself, so callers can write tr() alike for an object and for a
    /// component.
    /// </summary>
    public static SceneObject tr(this SceneObject thing) => thing;
    public static UiRect? rectTr(this SceneObject thing) => thing.UiRect;
    public static CObject? cobj(this SceneObject thing) => thing.Get<CObject>();
    public static T? comp<T>(this SceneObject thing, bool noAlloc = true) where T : class => thing.Get<T>();
    /// <summary>
    /// May change the object: a missing component is created, which is why T needs a constructor
    /// without parameters.
    /// </summary>
    public static T compOrAdd<T>(this SceneObject thing) where T : Component, new() => thing.GetOrAdd<T>();

    public static SpriteView? spr(this Component part) => part.SceneObject.spr();
    public static Image? image(this Component part) => part.SceneObject.image();
    public static Label? text(this Component part) => part.SceneObject.text();
    public static Animator? animator(this Component part) => part.SceneObject.animator();
    public static SceneObject tr(this Component part) => part.SceneObject;
    public static UiRect? rectTr(this Component part) => part.SceneObject.UiRect;
    public static CObject? cobj(this Component part) => part.SceneObject.cobj();
    public static T? comp<T>(this Component part, bool noAlloc = true) where T : class => part.Get<T>();
    public static T compOrAdd<T>(this Component part) where T : Component, new() => part.SceneObject.GetOrAdd<T>();

    /// <summary>The first T of each direct child; includeSelf begins with the object's own.</summary>
    public static List<T> compsInChildren<T>(this SceneObject thing, bool includeSelf = false) where T : class
    {
        var found = new List<T>();
        // The object's own component goes in before those of the children, so with includeSelf it
        // comes first if there is one. Grandchildren are not visited.
        if (includeSelf)
            AddFirst(thing, found);
        foreach (var child in thing.Children)
            AddFirst(child, found);
        return found;
    }

    /// <summary>Every T below the object, at any depth; includeSelf begins with its own.</summary>
    public static List<T> compsInDescendants<T>(this SceneObject thing, bool includeSelf = false) where T : class
    {
        var found = new List<T>();
        // The walk can include the starting object, so that one is left out by identity unless
        // includeSelf asks for it.
        foreach (var below in thing.GetAllBelow<SceneObject>())
            if (includeSelf || !ReferenceEquals(below, thing))
                AddFirst(below, found);
        return found;
    }

    public static List<T> compsInChildren<T>(this Component part, bool includeSelf = false) where T : class => part.SceneObject.compsInChildren<T>(includeSelf);
    public static List<T> compsInDescendants<T>(this Component part, bool includeSelf = false) where T : class =>
        part.SceneObject.compsInDescendants<T>(includeSelf);

    /// <summary>
    /// Takes at most one T from an object, even if it carries several. T is bound only to class, so
    /// an interface can be searched for too.
    /// </summary>
    static void AddFirst<T>(SceneObject thing, List<T> found) where T : class
    {
        if (thing.Get<T>() is { } part)
            found.Add(part);
    }

    /// <summary>
    /// Null for an object without a parent, and also when the parent has no UiRect.
    /// </summary>
    public static UiRect? parentRectTr(this SceneObject rectTr) => rectTr.Parent?.UiRect;
    public static void toggleActive(this SceneObject thing) => thing.Active = !thing.Active;
    public static T? GetInterfaceComponent<T>(this SceneObject thing) where T : class => thing.Get<T>();

    /// <summary>For every component in play the first T beside it, so one may come more than once.</summary>
    public static List<T> FindObjectsOfInterface<T>() where T : class
    {
        var found = new List<T>();
        // The walk goes by component, not by object: one with three enabled components and a
        // single T adds that T three times. Enabled is checked on the component visited, not on
        // the T that is added.
        foreach (var part in Scene.All<Component>(activeOnly: true))
            if (part.Enabled)
                AddFirst(part.SceneObject, found);
        return found;
    }

    public static T? GetSafeComponent<T>(this SceneObject thing) where T : class
    {
        // A missing component is logged but not thrown, and null still goes back, so the caller
        // has to check the result.
        var part = thing.Get<T>();
        if (part == null)
            Log.Error($"Expected to find component of type {typeof(T).FullName} but found none", thing);
        return part;
    }

    /// <summary>Nothing is kept but the saved poses.</summary>
    public static void disposeAllCache() => ZvTransformExtension.DisposeAll();
    public static void disposeUnusedCache() { }
}
