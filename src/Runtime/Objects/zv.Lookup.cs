/*
 * Searches the object trees of the current scene by name, path, tag or component. Name and tag
 * searches filter the walk of GetAllSceneObjects, while component searches go through the roots
 * one after the other. FindSceneObject and FindSceneObjectEngine share a cache of what they found,
 * which is read only on request but filled by every hit. FindObjectOfType and FindObjectsOfType
 * ask Scene itself instead.
 */
namespace Orvantis.Runtime;

/// <summary>Finding things in the current scene, hidden ones too, level by level.</summary>
public static partial class zv
{
    /// <summary>
    /// Keyed by the name or path as it was asked for, not by the name of the object found.
    /// </summary>
    static Dictionary<string, SceneObject> _findSceneObjectCache = [];

    /// <summary>Every search by name asks the objects found last first.</summary>
    public static bool UseCacheForFindSceneObject;

    public static EngineObject? FindObjectFromInstanceID(int aObjectID) => Scene.ById(aObjectID);
    public static SceneObject[] GetRootObjects() => [.. Scene.Current.Roots];

    /// <summary>
    /// Breadth first by way of the queue: roots A and B with children a and b, and c below a, come
    /// as A, B, a, b, c. The walk is lazy and goes on only as the caller asks, so a search for the
    /// first match stops there.
    /// </summary>
    public static IEnumerable<SceneObject> GetAllSceneObjects()
    {
        var parents = new Queue<SceneObject>();
        foreach (var root in Scene.Current.Roots)
        {
            yield return root;
            parents.Enqueue(root);
        }
        while (parents.TryDequeue(out var parent))
            foreach (var child in parent.Children)
            {
                yield return child;
                parents.Enqueue(child);
            }
    }

    public static SceneObject? FindRootObject(string name) => Scene.Current.Roots.FirstOrDefault(root => root.Name == name);

    /// <summary>
    /// A destroyed object counts as not found and loses its entry, so the caller searches again and
    /// Remember can store a living one.
    /// </summary>
    public static bool _TryFindSceneObjectCache(string name, out SceneObject? found)
    {
        found = _findSceneObjectCache.GetValueOrDefault(name).Alive();
        if (found is null)
            _findSceneObjectCache.Remove(name);
        return found is not null;
    }

    /// <summary>With checkPath by a path that ends in the object; without, by its exact name.</summary>
    public static SceneObject? FindSceneObject(
        string name, bool containsName = false, bool ignoreCase = false, bool checkPath = true, bool useCache = false)
    {
        if ((useCache || UseCacheForFindSceneObject) && _TryFindSceneObjectCache(name, out var known))
            return known;
        return Remember(name, GetAllSceneObjects().FirstOrDefault(go => IsNamed(go, name, containsName, ignoreCase, checkPath)));
    }

    /// <summary>Active objects only.</summary>
    public static SceneObject? FindSceneObjectEngine(string name, bool useCache = false)
    {
        if ((useCache || UseCacheForFindSceneObject) && _TryFindSceneObjectCache(name, out var known))
            return known;
        return Remember(name, Scene.Find(name, activeOnly: true));
    }

    public static SceneObject[] FindSceneObjectsAll(string name, bool containsName = false, bool ignoreCase = false, bool checkPath = true) =>
        [.. GetAllSceneObjects().Where(go => IsNamed(go, name, containsName, ignoreCase, checkPath))];

    public static SceneObject? FindSceneObjectWithTag(string tag) => GetAllSceneObjects().FirstOrDefault(go => go.Tag == tag);
    public static SceneObject[] FindSceneObjectsWithTagAll(string tag) => [.. GetAllSceneObjects().Where(go => go.Tag == tag)];

    /// <summary>
    /// Misses are not stored: a name without a match is searched for anew each time, and an object
    /// that appears later can be found.
    /// </summary>
    static SceneObject? Remember(string name, SceneObject? found)
    {
        if (found is not null)
            _findSceneObjectCache[name] = found;
        return found;
    }

    /// <summary>
    /// Without checkPath a slash is an ordinary character of the name, and containsName and
    /// ignoreCase play no part.
    /// </summary>
    static bool IsNamed(SceneObject go, string name, bool containsName, bool ignoreCase, bool checkPath) =>
        checkPath ? CheckSceneObjectPath(go, name, containsName, ignoreCase) : go.Name == name;

    /// <summary>Compares the object and as many of its parents as the path has parts.</summary>
    public static bool CheckSceneObjectPath(SceneObject go, string goPath, bool containsName = false, bool ignoreCase = false)
    {
        // Matched from the end upwards: "ui/panel" fits a panel whose direct parent is ui, at any
        // depth. The leading slash is dropped, so a result of GetSceneObjectPath fits too, though
        // the first part need not be a root.
        var parts = goPath.TrimStart('/').Split('/');
        var comparison = ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        SceneObject? current = go;
        for (var i = parts.Length - 1; i >= 0; i--)
        {
            // The path has more parts than there are objects up to the root.
            if (current is null)
                return false;
            if (!(containsName ? current.Name.Contains(parts[i], comparison) : current.Name.Equals(parts[i], comparison)))
                return false;
            current = current.Parent;
        }
        return true;
    }

    /// <summary>"/root/child".</summary>
    public static string GetSceneObjectPath(SceneObject go) =>
        (go.Parent is { } parent ? GetSceneObjectPath(parent) : "") + "/" + go.Name;

    /// <summary>With the object itself.</summary>
    public static int GetSiblingCount(SceneObject go) => go.Parent?.Children.Count ?? Scene.Current.Roots.Count;

    public static IEnumerable<M> GetAllComponents<M>() where M : class => Scene.Current.Roots.SelectMany(root => root.GetAllBelow<M>());

    /// <summary>
    /// Finishes one root before it turns to the next, so a deep match below the first root wins
    /// over a shallow one below the second.
    /// </summary>
    public static M? FindComponentOfType<M>() where M : class
    {
        foreach (var root in Scene.Current.Roots)
            if (root.GetBelow<M>() is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// Gathered into an array first, so the caller can change the scene while going through the
    /// result.
    /// </summary>
    public static M[] FindComponentsOfTypeAll<M>() where M : class => [.. GetAllComponents<M>()];

    /// <summary>Active ones, in the persistent scene too.</summary>
    public static M? FindObjectOfType<M>() where M : class => Scene.First<M>(activeOnly: true);
    public static M[] FindObjectsOfType<M>() where M : class => [.. Scene.All<M>(activeOnly: true)];

    public static M GetOrAddComponent<M>(SceneObject go) where M : Component, new() => go.GetOrAdd<M>();
}
