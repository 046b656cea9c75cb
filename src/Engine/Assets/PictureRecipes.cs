/*
 * Looks up picture recipes by folder and name. Find splits a path at its last slash and searches
 * that folder's table, which In reads from disk on first use and then keeps.
 */
namespace Orvantis.Engine;

/// <summary>Pictures put together of others: a folder's files "recipes….txt" have a line "name = layer + layer" for each.</summary>
static class PictureRecipes
{
    static readonly Dictionary<string, Dictionary<string, string>> folders = [];

    public static string? Find(string path)
    {
        var end = path.LastIndexOf('/');
        // A path without a folder before its last slash gives null.
        return end > 0 && In(path[..end]).TryGetValue(path[(end + 1)..], out var recipe) ? recipe : null;
    }

    public static IEnumerable<string> NamesIn(string folder) => In(folder).Keys;

    static Dictionary<string, string> In(string folder)
    {
        var path = Path.Combine(App.ContentFolder, folder);
        lock (folders)
        {
            // A missing folder is remembered as empty, so it is not looked for again.
            if (!folders.TryGetValue(path, out var recipes))
                folders[path] = recipes = Directory.Exists(path) ? Read(path) : [];
            return recipes;
        }
    }

    static Dictionary<string, string> Read(string folder)
    {
        var recipes = new Dictionary<string, string>();
        foreach (var line in Directory.GetFiles(folder, "recipes*.txt").SelectMany(File.ReadLines))
        {
            // Lines without " = " are skipped, and a repeated name keeps its last recipe.
            if (line.Split(" = ", 2) is [var name, var recipe])
                recipes[name] = recipe;
        }
        return recipes;
    }
}
