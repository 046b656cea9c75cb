namespace Orvantis.Engine;

/// <summary>
/// Knows how to make one kind of content. Each system registers its kinds in its Start:
/// <c>Assets.Use(new SoundKind())</c>.
/// </summary>
internal abstract class AssetKind<T> where T : EngineObject
{
    /// <summary>Null when there is none; what it throws is logged. May run on another thread, but never twice for one path at once.</summary>
    public abstract T? Load(string path);

    /// <summary>Full paths of all in that folder and those below it, in any order.</summary>
    public abstract IEnumerable<string> PathsIn(string folder);

    /// <summary>Files of the content folder below a folder, as asset paths.</summary>
    protected static IEnumerable<string> FilesIn(string folder, params string[] endings)
    {
        var place = Path.Combine(App.ContentFolder, folder);
        return !Directory.Exists(place) ? [] : Directory.EnumerateFiles(place, "*", SearchOption.AllDirectories)
            .Where(file => endings.Contains(Path.GetExtension(file)))
            .Select(static file => Path.ChangeExtension(Path.GetRelativePath(App.ContentFolder, file), null).Replace('\\', '/'));
    }
}
