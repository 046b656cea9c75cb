namespace Orvantis.Engine;

/// <summary>Builders under resource paths; a template is a loose object that is copied, never placed.</summary>
public static class Templates
{
    static readonly Dictionary<string, Func<SceneObject>> builders = [];
    static readonly Dictionary<string, Func<string, SceneObject?>> folders = [];
    static readonly Dictionary<string, SceneObject> built = [];

    public static void Add(string path, Func<SceneObject> build) => builders[path] = build;

    /// <summary>One builder for a whole folder; it gets the rest of the path and answers null for unknown names.</summary>
    public static void AddFolder(string folder, Func<string, SceneObject?> build) => folders[folder] = build;

    /// <summary>Built at the first call and kept for the run; null when nobody builds it.</summary>
    public static SceneObject? Get(string path)
    {
        if (built.TryGetValue(path, out var template))
            return template;

        template = Build(path);
        if (template is null)
            return null;

        template.IsTemplate = true;
        return built[path] = template;
    }

    static SceneObject? Build(string path)
    {
        if (builders.TryGetValue(path, out var build))
            return build();

        // The nearest folder answers first.
        for (var cut = path.LastIndexOf('/'); cut > 0; cut = path.LastIndexOf('/', cut - 1))
            if (folders.TryGetValue(path[..cut], out var buildFrom) && buildFrom(path[(cut + 1)..]) is { } template)
                return template;
        return null;
    }

    internal static void Restart() => built.Clear();
}
