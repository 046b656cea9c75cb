namespace Orvantis.Engine;

/// <summary>Pictures put together of others: a folder's "recipes.txt" has a line "name = layer + layer" for each.</summary>
static class PictureRecipes
{
    static readonly Dictionary<string, Dictionary<string, string>> folders = [];

    public static string? Find(string path)
    {
        var end = path.LastIndexOf('/');
        return end > 0 && In(path[..end]).TryGetValue(path[(end + 1)..], out var recipe) ? recipe : null;
    }

    public static IEnumerable<string> NamesIn(string folder) => In(folder).Keys;

    static Dictionary<string, string> In(string folder)
    {
        var file = Path.Combine(App.ContentFolder, folder, "recipes.txt");
        lock (folders)
        {
            if (!folders.TryGetValue(file, out var recipes))
                folders[file] = recipes = File.Exists(file) ? Read(file) : [];
            return recipes;
        }
    }

    static Dictionary<string, string> Read(string file)
    {
        var recipes = new Dictionary<string, string>();
        foreach (var line in File.ReadLines(file))
        {
            if (line.Split(" = ", 2) is [var name, var recipe])
                recipes[name] = recipe;
        }
        return recipes;
    }
}
