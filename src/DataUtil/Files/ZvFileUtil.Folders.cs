/*
 * Creates, lists, deletes and copies whole folder trees. The listing methods and DirectoryCopy let
 * a failure reach the caller, while DirSearch logs it and goes on with the remaining folders.
 * DirSearch and DirectoryCopy walk the tree by calling themselves once for each subfolder.
 */
namespace Orvantis.DataUtil;

public static partial class ZvFileUtil
{
    public static DirectoryInfo CreateDirectorySafe(string path) => Directory.CreateDirectory(path);

    /// <summary>Links in it are removed, not followed. Tries twice, since others may still hold a file for a moment.</summary>
    public static void DeleteDirectory(string path)
    {
        try
        {
            Directory.Delete(path, true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Goes on with what the first try left. A failure here reaches the caller, as it does
            // for a folder that does not exist.
            Directory.Delete(path, true);
        }
    }

    /// <summary>
    /// The pattern is matched against file names, not paths. One unreadable subfolder makes the
    /// whole call throw.
    /// </summary>
    public static string[] GetFilesRecusively(string dirPath, string fileNamePattern = "*") =>
        Directory.GetFiles(dirPath, fileNamePattern, SearchOption.AllDirectories);

    public static string[] GetDirecotiesOnlyRecursively(string dirPath, string dirNamePattern = "*") =>
        Directory.GetDirectories(dirPath, dirNamePattern, SearchOption.AllDirectories);

    public static string[] GetFilesAndDirecotiesRecursively(string dirPath, string namePattern = "*") =>
        Directory.GetFileSystemEntries(dirPath, namePattern, SearchOption.AllDirectories);

    /// <summary>Deepest files first; a folder that cannot be read is logged and costs only itself.</summary>
    public static void DirSearch(string dirPath, string endStr, Action<string>? fileCallback)
    {
        // Each level has its own try, so a failure below does not stop the folders beside it. An
        // exception from fileCallback also lands here and ends the rest of this folder.
        try
        {
            foreach (var folder in Directory.GetDirectories(dirPath))
                DirSearch(folder, endStr, fileCallback);
            foreach (var file in Directory.GetFiles(dirPath))
                if (file.EndsWith(endStr))
                    fileCallback?.Invoke(file);
        }
        catch (Exception error)
        {
            zv.traceError(error);
        }
    }

    /// <summary>Never overwrites: it fails at a file that is already there.</summary>
    public static void DirectoryCopy(string sourceDirName, string destDirName, bool copySubDirs)
    {
        var source = new DirectoryInfo(sourceDirName);
        if (!source.Exists)
            throw new DirectoryNotFoundException("Source directory does not exist or could not be found: " + sourceDirName);

        // Listed before the destination is made, so a new destination directly inside the source
        // is not copied into itself.
        var folders = source.GetDirectories();
        Directory.CreateDirectory(destDirName);
        foreach (var file in source.GetFiles())
            file.CopyTo(Path.Combine(destDirName, file.Name));
        if (copySubDirs)
            foreach (var folder in folders)
                DirectoryCopy(folder.FullName, Path.Combine(destDirName, folder.Name), true);
    }
}
