namespace Orvantis.Engine;

/// <summary>Writes a file so that a crash leaves the old one or the new one, never half of either.</summary>
internal static class SafeFile
{
    public static void Write(string path, byte[] content, bool isPrivate = false) => Write(path, file => file.Write(content), isPrivate);

    public static void Write(string path, Action<Stream> write, bool isPrivate = false)
    {
        // Two games may fill the same cache.
        var next = $"{path}.{Environment.ProcessId}.new";
        File.Delete(next);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (isPrivate && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        using (var file = new FileStream(next, options))
        {
            write(file);
            file.Flush(flushToDisk: true);
        }
        File.Move(next, path, overwrite: true);
    }
}
