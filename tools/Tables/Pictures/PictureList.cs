namespace Orvantis.Tables;

/// <summary>Tells how the pictures of one folder are put together; a new list is a new class.</summary>
public abstract class PictureList
{
    /// <summary>Folder below content.</summary>
    public abstract string Folder { get; }

    protected virtual string File => "recipes.txt";

    /// <summary>Name of each picture and its layers.</summary>
    public abstract IEnumerable<(string Name, string Layers)> Make();

    public static IEnumerable<PictureList> All =>
        typeof(PictureList).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(PictureList)) && !type.IsAbstract)
            .Select(type => (PictureList)Activator.CreateInstance(type)!);

    public string FilePath => Path.Combine(Repository.Root, "content", Folder, File);

    public string ToText() => string.Concat(Make().Distinct().Select(picture => $"{picture.Name} = {picture.Layers}\n"));

    public void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        System.IO.File.WriteAllText(FilePath, ToText());
    }

    /// <summary>The same picture smaller, to lie over another one there; null if it is a piece of a drawing.</summary>
    protected static string? Placed(string layers, string place) =>
        layers.Contains('@') ? null : string.Join(" + ",
            layers.Split(" + ").Select(layer => layer.Split(':', 2) is [var drawing, var colors] ? $"{drawing}@{place}:{colors}" : $"{layer}@{place}"));

    protected static IEnumerable<Dictionary<string, string>> Rows(string table) =>
        System.IO.File.Exists(Sheet.PathOf(table)) ? Sheet.Read(Sheet.PathOf(table)).Select(row => row.Cells) : [];
}
