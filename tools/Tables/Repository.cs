/*
 * Climbs from the program's own folder to the nearest one holding Orvantis.slnx, and derives the
 * folders of tables and texts from it.
 */
namespace Orvantis.Tables;

public static class Repository
{
    public static string Root { get; } = FindRoot();
    public static string Tables => Path.Combine(Root, "content", "Tables");
    public static string Texts => Path.Combine(Root, "tools", "Tables", "texts");

    static string FindRoot()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Orvantis.slnx")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("Orvantis.slnx");
        // Reached only with the file found; running out of parents throws.
        return folder;
    }
}
