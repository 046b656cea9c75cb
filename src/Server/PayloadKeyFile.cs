namespace Orvantis.Server;

/// <summary>The key of a server that runs alone: made at its first start and readable by its owner only.</summary>
public static class PayloadKeyFile
{
    public static string Beside(string database) => Path.ChangeExtension(Path.GetFullPath(database), ".key");

    public static string ReadOrMake(string database)
    {
        var file = Beside(database);
        if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: > 0 } made)
            return made;

        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        var key = Cipher.NewKey();
        using var writer = new StreamWriter(file, options);
        writer.Write(key);
        return key;
    }
}
