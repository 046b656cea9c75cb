/*
 * Reads, writes, deletes and hashes files whose paths may be given relative to a folder chosen by
 * SpecialPathMode. Methods that take a mode resolve their path through FullPath, and the writers
 * go through FullPathToWrite, which also makes the parent folder. Binary objects are turned into
 * bytes by ObjectBytes and then take the same way as plain bytes. Apart from what Delete reports,
 * failures of the file system are thrown to the caller.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Orvantis.DataUtil;

/// <summary>
/// None adds no folder, so a relative path is then taken from the current directory.
/// </summary>
public enum SpecialPathMode { None, Desktop, AppDir, DataDir, PersistentDir, StreamingAssetDir, CacheDir, LogPath }

/// <summary>Files and folders, relative to a well-known folder if one is given; missing parent folders are made.</summary>
public static partial class ZvFileUtil
{
    /// <summary>
    /// AppDir is the parent of the content folder: GetFullPath resolves the "..", so /game/data
    /// gives /game. DataDir and StreamingAssetDir are the same place.
    /// </summary>
    public static string GetSpecialPath(SpecialPathMode pathMode) => pathMode switch
    {
        SpecialPathMode.Desktop => Environment.GetFolderPath(Environment.SpecialFolder.Desktop),
        SpecialPathMode.AppDir => Path.GetFullPath(Path.Combine(App.ContentFolder, "..")),
        SpecialPathMode.DataDir or SpecialPathMode.StreamingAssetDir => App.ContentFolder,
        SpecialPathMode.PersistentDir => App.SaveFolder,
        SpecialPathMode.CacheDir => App.CacheFolder,
        SpecialPathMode.LogPath => App.LogFile,
        _ => "",
    };

    public static string Cwd => Environment.CurrentDirectory;
    public static string GetCwd() => Cwd;
    public static string GetDesktopPath() => GetSpecialPath(SpecialPathMode.Desktop);
    public static string GetAssetOr_DataPath() => GetSpecialPath(SpecialPathMode.DataDir);
    public static string GetStreamingAssetPath() => GetSpecialPath(SpecialPathMode.StreamingAssetDir);
    public static string GetPersistentPath() => GetSpecialPath(SpecialPathMode.PersistentDir);
    public static string GetCachePath() => GetSpecialPath(SpecialPathMode.CacheDir);
    public static string GetExePath() => Environment.ProcessPath ?? "";
    /// <summary>
    /// GetDirectoryName gives null for an empty path or a root, which becomes "" here.
    /// </summary>
    public static string GetExeDirPath() => Path.GetDirectoryName(GetExePath()) ?? "";

    /// <summary>The file of this library, or the program where it has none of its own.</summary>
    public static string GetAssemblyPath() => typeof(ZvFileUtil).Assembly.Location is { Length: > 0 } path ? path : GetExePath();
    public static string GetAssemblyDirPath() => Path.GetDirectoryName(GetAssemblyPath()) ?? "";

    /// <summary>
    /// A rooted part discards what stands before it: "a" and "/b" give "/b".
    /// </summary>
    public static string PathCombine(params string[] paths) =>
        paths.Length > 0 ? Path.Combine(paths) : throw new ArgumentException("parameter must be > 0");

    /// <summary>
    /// Follows Path.Combine, not Path.Join, so a rooted part starts the path anew here too.
    /// </summary>
    public static string PathJoin(params string[] paths) => PathCombine(paths);
    public static string PathCombineFullPath(params string[] paths) => Path.GetFullPath(PathCombine(paths));
    /// <summary>
    /// Throws when nothing exists at the path, so it cannot serve as a test for existence.
    /// </summary>
    public static bool IsDirectory(string path) => File.GetAttributes(path).HasFlag(FileAttributes.Directory);

    /// <summary>By its mark; nothing is opened.</summary>
    public static bool IsWritable(string path) => !File.GetAttributes(path).HasFlag(FileAttributes.ReadOnly);

    /// <summary>
    /// A rooted filePath overrides the chosen folder, by the rule of Path.Combine.
    /// </summary>
    static string FullPath(string filePath, SpecialPathMode pathMode) => Path.Combine(GetSpecialPath(pathMode), filePath);

    static string FullPathToWrite(string filePath, SpecialPathMode pathMode)
    {
        var path = FullPath(filePath, pathMode);
        // A bare name such as "a.txt" has an empty folder part and a root has null. Neither has a
        // parent to make, and CreateDirectory would throw on them.
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        return path;
    }

    /// <summary>
    /// True for folders as well as files.
    /// </summary>
    public static bool Exists(string filePath, SpecialPathMode pathMode = SpecialPathMode.None) => Path.Exists(FullPath(filePath, pathMode));

    /// <summary>A file, or a folder with all that is in it; true when it was there and is gone.</summary>
    public static bool Delete(string filePath, SpecialPathMode pathMode = SpecialPathMode.None)
    {
        var path = FullPath(filePath, pathMode);
        if (File.Exists(path))
            File.Delete(path);
        else if (Directory.Exists(path))
            DeleteDirectory(path);
        else
            return false;
        // Looks again because Windows may keep a deleted file until the last handle on it is
        // closed. A deletion that fails outright throws instead of giving false.
        return !Path.Exists(path);
    }

    public static string ReadText(string filePath, SpecialPathMode pathMode = SpecialPathMode.None) => File.ReadAllText(FullPath(filePath, pathMode));
    public static byte[] ReadBytes(string filePath, SpecialPathMode pathMode = SpecialPathMode.None) => File.ReadAllBytes(FullPath(filePath, pathMode));

    public static void WriteText(string filePath, string data, SpecialPathMode pathMode = SpecialPathMode.None) =>
        File.WriteAllText(FullPathToWrite(filePath, pathMode), data);

    public static void AppendText(string filePath, string data, SpecialPathMode pathMode = SpecialPathMode.None) =>
        File.AppendAllText(FullPathToWrite(filePath, pathMode), data);

    public static void WriteBytes(string filePath, byte[] data, SpecialPathMode pathMode = SpecialPathMode.None) =>
        File.WriteAllBytes(FullPathToWrite(filePath, pathMode), data);

    /// <summary>An object with all that hangs on it, see <see cref="ObjectBytes"/>.</summary>
    public static T? ReadBinaryObject<T>(string filePath, SpecialPathMode pathMode = SpecialPathMode.None) =>
        (T?)ObjectBytes.Read(ReadBytes(filePath, pathMode), typeof(T));

    /// <summary>
    /// The object is turned into bytes in full before the file is touched, so a failure there
    /// leaves an existing file as it was.
    /// </summary>
    public static void WriteBinaryObject<T>(string filePath, T obj, SpecialPathMode pathMode = SpecialPathMode.None) =>
        WriteBytes(filePath, ObjectBytes.Write(obj), pathMode);

    public static long ComputeFileHash(string filePath) => ComputeBytesHash(File.ReadAllBytes(filePath));
    /// <summary>
    /// Takes the first 8 of the 16 MD5 bytes, lowest first, so the result is the same on any
    /// processor and may be negative. Bytes 01 00 00 00 00 00 00 00 give 1.
    /// </summary>
    public static long ComputeBytesHash(byte[] data) => BinaryPrimitives.ReadInt64LittleEndian(MD5.HashData(data));
}
