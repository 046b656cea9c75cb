using System.Collections.Concurrent;

namespace Orvantis.Engine;

/// <summary>Content by path without extension: Sprite, Texture, Material, Font, SoundClip, SkeletonData, TextAsset.</summary>
public static class Assets
{
    static readonly Dictionary<Type, object> kinds = [];
    static readonly ConcurrentDictionary<(Type, string), Lazy<EngineObject?>> loaded = [];

    /// <summary>Null when there is none; the same object each time.</summary>
    public static T? Get<T>(string path) where T : EngineObject =>
        (T?)loaded.GetOrAdd((typeof(T), path), static key => new(() => Load<T>(key.Item2))).Value;

    /// <summary>Read on another thread; the task ends on the main one.</summary>
    public static Task<T?> GetAsync<T>(string path) where T : EngineObject
    {
        var reading = Task.Run(() => Get<T>(path));
        HeldClock.HoldFor(reading);
        return reading;
    }

    /// <summary>All of a folder with its subfolders by path, or the frames of a sheet by number.</summary>
    public static IReadOnlyList<T> All<T>(string path) where T : EngineObject =>
        [.. KindOf<T>().PathsIn(path).Order(StringComparer.Ordinal).Select(Get<T>).OfType<T>()];

    /// <summary>Forgets what nobody holds.</summary>
    public static void ReleaseUnused()
    {
        var held = Loosen();
        GC.Collect();
        foreach (var (key, thing) in held)
            if (thing.TryGetTarget(out var alive))
                loaded.TryAdd(key, new(alive));
    }

    internal static void Use<T>(AssetKind<T> kind) where T : EngineObject => kinds[typeof(T)] = kind;

    internal static void Restart()
    {
        kinds.Clear();
        loaded.Clear();
        Use(new TextKind());
    }

    static List<((Type, string), WeakReference<EngineObject>)> Loosen()
    {
        List<((Type, string), WeakReference<EngineObject>)> held = [];
        foreach (var (key, thing) in loaded)
            if (thing is { IsValueCreated: true, Value: { } value })
                held.Add((key, new(value)));
        loaded.Clear();
        return held;
    }

    static AssetKind<T> KindOf<T>() where T : EngineObject =>
        kinds.GetValueOrDefault(typeof(T)) as AssetKind<T> ?? throw new InvalidOperationException($"There is no content of the kind {typeof(T).Name}.");

    static T? Load<T>(string path) where T : EngineObject
    {
        try
        {
            var asset = KindOf<T>().Load(path);
            if (asset is null)
                Log.Warn($"There is no {typeof(T).Name} \"{path}\".");
            else if (asset.Name == "")
                asset.Name = path[(path.LastIndexOf('/') + 1)..];
            return asset;
        }
        catch (Exception error) when (error is not InvalidOperationException)
        {
            Log.Error($"{typeof(T).Name} \"{path}\" cannot be read: {error.Message}");
            return null;
        }
    }
}
