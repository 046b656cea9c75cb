/*
 * Makes an asset from a type and a content path. Read asks Find, which picks the loader by type; a
 * null or an exception ends in a placeholder for those types that have one, and in null for the
 * others. Pictures take a longer way: a path, or the recipe stored under it, is split into layers,
 * and each layer looks for its own file.
 */
namespace Orvantis.Engine;

/// <summary>Finds files of the content folder by path without extension and makes assets of them.</summary>
static class AssetReader
{
    /// <summary>
    /// Kept between calls and replaced when the content folder is another one.
    /// </summary>
    static FigureShelf? figures;

    /// <summary>What is missing or broken is told once; something that is seen to be wrong takes its place.</summary>
    public static EngineObject? Read(Type type, string path)
    {
        try
        {
            if (Find(type, path) is { } asset)
                return asset;
            // A missing text gives null without a log entry, but one that fails while being read
            // is still logged.
            if (type != typeof(TextAsset))
                Log.Error($"There is no {type.Name} \"{path}\"");
        }
        catch (Exception error)
        {
            Log.Error($"{type.Name} \"{path}\" cannot be read: {error.Message}");
        }
        return type == typeof(Sprite) ? Placeholder.Sprite()
            : type == typeof(Texture) ? Placeholder.Sprite().Texture
            : type == typeof(SkeletonData) ? Placeholder.Figure()
            : type == typeof(SoundClip) ? SoundClip.Silent(path)
            : null;
    }

    /// <summary>
    /// For texts the empty ending comes last, so a path may also carry its own extension.
    /// </summary>
    static EngineObject? Find(Type type, string path) => type == typeof(Sprite) ? Picture(path)
        : type == typeof(Texture) ? Picture(path)?.Texture
        : type == typeof(Font) ? Font.Read(path, Find(path, ".otf", ".ttf", ".ttc"))
        : type == typeof(Material) ? StandardMaterials.Find(path)
        : type == typeof(SkeletonData) ? Figure(path)
        : type == typeof(SoundClip) ? SoundBook.Find(path)
        : type == typeof(TextAsset) && Find(path, ".csv", ".json", ".txt", "") is { } file ? new TextAsset(File.ReadAllBytes(file))
        : null;

    /// <summary>"Icons/gem", "Icons/gem:FFE6F2 FF8FBE" with colours of its own, or a name from the folder's recipes.</summary>
    static Sprite? Picture(string path)
    {
        var recipe = PictureRecipes.Find(path);
        // "a + b" gives two layers, a at the back. Layer names are looked up as files only, so a
        // recipe cannot name another recipe.
        var layers = (recipe ?? path).Split(" + ").Select(layer => PictureLayer.Parse(layer, name => Find(name, ".svg", ".png"))).ToList();
        // The first layer sets the size of the whole, so without it there is no picture; later
        // ones that are missing are logged and left out.
        if (layers[0].File is null)
            return null;

        foreach (var lost in layers.Where(layer => layer.File is null))
            Log.Error($"A layer of the picture \"{path}\" is missing");
        return SpriteReader.Read(path, recipe ?? path, layers.FindAll(layer => layer.File is not null));
    }

    public static bool HasPicture(string path) => PictureRecipes.Find(path) is not null || Find(path, ".svg", ".png") is not null;

    static SkeletonData? Figure(string path)
    {
        const string Folder = "Rig/";
        if (!path.StartsWith(Folder))
            return null;

        var folder = Path.Combine(App.ContentFolder, Folder);
        if (figures?.Folder != folder)
            figures = new(folder);
        // "Rig/cat" asks the shelf for "cat".
        return figures.Load(path[Folder.Length..]);
    }

    /// <summary>
    /// The first ending that exists wins: with .svg before .png, a drawing hides a PNG of the same
    /// name.
    /// </summary>
    static string? Find(string path, params string[] endings) =>
        endings.Select(ending => Path.Combine(App.ContentFolder, path + ending)).FirstOrDefault(File.Exists);

    /// <summary>In one order on every machine.</summary>
    public static IEnumerable<string> PathsIn(Type type, string folder)
    {
        if (type == typeof(SoundClip))
            return SoundBook.PathsIn(folder);

        var top = Path.Combine(App.ContentFolder, folder);
        var recipes = type == typeof(Sprite) ? PictureRecipes.NamesIn(folder).Select(name => folder + "/" + name) : [];
        // Files that differ only in extension become one path, hence Distinct. Recipes come from
        // the folder itself, not from those below it.
        return !Directory.Exists(top) ? [] : Directory.EnumerateFiles(top, "*", SearchOption.AllDirectories)
            .Where(file => type != typeof(Sprite) || Path.GetExtension(file) is ".svg" or ".png")
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(App.ContentFolder, file), null).Replace('\\', '/'))
            .Concat(recipes).Distinct().Order(StringComparer.Ordinal);
    }
}
