namespace Orvantis.Engine;

/// <summary>Writes a file so that a crash leaves the old one or the new one, never half of either.</summary>
internal static class SafeFile
{
    const string Unfinished = ".new";

    /// <summary>Minutes after which nobody is still writing a file.</summary>
    const int LongestWrite = 10;

    public static void Write(string path, byte[] content, bool isPrivate = false) => Write(path, file => file.Write(content), isPrivate);

    /// <param name="isLasting">Waits until it is on the disk; needless for what can be made again.</param>
    public static void Write(string path, Action<Stream> write, bool isPrivate = false, bool isLasting = true)
    {
        // Two games may fill the same cache.
        var next = $"{path}.{Environment.ProcessId}{Unfinished}";
        File.Delete(next);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (isPrivate && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        try
        {
            using (var file = new FileStream(next, options))
            {
                write(file);
                file.Flush(isLasting);
            }
            File.Move(next, path, overwrite: true);
        }
        catch
        {
            File.Delete(next);
            throw;
        }
    }

    /// <summary>Removes what killed games have left half written.</summary>
    public static void Clean(string folder, bool below = false)
    {
        var old = DateTime.UtcNow.AddMinutes(-LongestWrite);
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*" + Unfinished, new EnumerationOptions { RecurseSubdirectories = below }))
            if (file.LastWriteTimeUtc < old && int.TryParse(Path.GetExtension(Path.GetFileNameWithoutExtension(file.Name)).TrimStart('.'), out _))
                file.Delete();
    }
}
