namespace Orvantis.Engine;

/// <summary>Finds files of the content folder by path without extension and makes assets of them.</summary>
static class AssetReader
{
    static FigureShelf? figures;

    /// <summary>A file that cannot be read is logged once and counts as missing.</summary>
    public static EngineObject? Read(Type type, string path)
    {
        try
        {
            return type == typeof(Sprite) ? Picture(path)
                : type == typeof(Texture) ? Picture(path)?.Texture
                : type == typeof(Font) ? Font.Read(path, Find(path, ".otf", ".ttf", ".ttc"))
                : type == typeof(Material) ? StandardMaterials.Find(path)
                : type == typeof(SkeletonData) ? Figure(path)
                : type == typeof(SoundClip) ? SoundBook.Find(path)
                : type == typeof(TextAsset) && Find(path, ".csv", ".json", ".txt", "") is { } file ? new TextAsset(File.ReadAllBytes(file))
                : null;
        }
        catch (Exception error)
        {
            Log.Error($"{type.Name} \"{path}\" cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>"Icons/gem", or "Icons/gem:FFE6F2 FF8FBE" with colours of its own.</summary>
    static Sprite? Picture(string path)
    {
        var parts = path.Split(':', 2);
        var file = Find(parts[0], ".svg", ".png");
        if (file is null)
            Log.Warn($"There is no picture \"{path}\"");
        return SpriteReader.Read(file, parts.Length > 1 ? parts[1].Split(' ') : null);
    }

    static SkeletonData? Figure(string path)
    {
        const string Folder = "Rig/";
        if (!path.StartsWith(Folder))
            return null;

        var folder = Path.Combine(App.ContentFolder, Folder);
        if (figures?.Folder != folder)
            figures = new(folder);
        return figures.Load(path[Folder.Length..]);
    }

    static string? Find(string path, params string[] endings) =>
        endings.Select(ending => Path.Combine(App.ContentFolder, path + ending)).FirstOrDefault(File.Exists);

    /// <summary>In one order on every machine.</summary>
    public static IEnumerable<string> PathsIn(Type type, string folder)
    {
        if (type == typeof(SoundClip))
            return SoundBook.PathsIn(folder);

        var top = Path.Combine(App.ContentFolder, folder);
        return !Directory.Exists(top) ? [] : Directory.EnumerateFiles(top, "*", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(App.ContentFolder, file), null).Replace('\\', '/'))
            .Distinct().Order(StringComparer.Ordinal);
    }
}
