using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Orvantis.Engine;

/// <summary>Content by path without extension: Sprite, Texture, Material, Font, SoundClip, SkeletonData, TextAsset.</summary>
public static class Assets
{
    static readonly ConcurrentDictionary<(Type, string), EngineObject?> found = [];

    /// <summary>The same object each time. What is missing is an error in the log, and a placeholder or null.</summary>
    public static T? Get<T>(string path) where T : EngineObject
    {
        if (!found.TryGetValue((typeof(T), path), out var asset))
            found[(typeof(T), path)] = asset = AssetReader.Read(typeof(T), path);
        return (T?)asset;
    }

    /// <summary>For names that may lack a picture: null, and no error.</summary>
    public static Sprite? FindSprite(string path) => AssetReader.HasPicture(path) ? Get<Sprite>(path) : null;

    /// <summary>All of a folder with its subfolders by path, or the frames of a sheet by number.</summary>
    public static IReadOnlyList<T> All<T>(string path) where T : EngineObject =>
        [.. AssetReader.PathsIn(typeof(T), path).Select(Get<T>).OfType<T>()];

    /// <summary>Forgets what nobody holds.</summary>
    public static void ReleaseUnused()
    {
        var held = LetGo();
        GC.Collect();
        foreach (var (place, asset) in held)
            if (asset.TryGetTarget(out var alive))
                found.TryAdd(place, alive);
    }

    // Apart, so that nothing of it still stands on the stack.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static List<((Type, string) Place, WeakReference<EngineObject> Asset)> LetGo()
    {
        List<((Type, string), WeakReference<EngineObject>)> all = [.. found.Where(static one => one.Value is not null)
            .Select(static one => (one.Key, new WeakReference<EngineObject>(one.Value!)))];
        found.Clear();
        return all;
    }

    internal static void Clear() => found.Clear();
}
