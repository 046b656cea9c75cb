namespace Orvantis.Engine;

// Searches through the current scene, then the persistent one.
public sealed partial class Scene
{
    static readonly Queue<SceneObject> level = [];
    static Scene[] searched = [];

    /// <summary>By name, or by path of names that ends in the object; walks level by level.</summary>
    public static SceneObject? Find(string path, bool activeOnly = false)
    {
        level.Clear();
        foreach (var scene in searched)
            foreach (var root in scene.RootParts)
                level.Enqueue(root);

        while (level.TryDequeue(out var place))
        {
            if (activeOnly && !place.Active)
                continue;
            if (EndsAt(path, place))
                return place;
            foreach (var child in place.Children)
                level.Enqueue(child);
        }
        return null;
    }

    /// <summary>First of its type in the current scene, then in the persistent one.</summary>
    public static T? First<T>(bool activeOnly = false) where T : class
    {
        foreach (var scene in searched)
            foreach (var root in scene.RootParts)
                if (root.GetBelow<T>(activeOnly) is { } found)
                    return found;
        return null;
    }

    /// <summary>A new list, root by root, each object before its children.</summary>
    public static List<T> All<T>(bool activeOnly = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in searched)
            foreach (var root in scene.RootParts)
                root.Collect(found, activeOnly);
        return found;
    }

    /// <summary>A scene object or component that stands in a scene.</summary>
    public static EngineObject? ById(int id) => All<EngineObject>().Find(thing => thing.Id == id);

    static bool EndsAt(ReadOnlySpan<char> path, SceneObject? place)
    {
        while (true)
        {
            var cut = path.LastIndexOf('/');
            if (place is null || !path[(cut + 1)..].SequenceEqual(place.Name))
                return false;
            if (cut < 0)
                return true;

            path = path[..cut];
            place = place.Parent;
        }
    }
}
