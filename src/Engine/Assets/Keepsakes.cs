using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>What was made of source files, kept for the next start in a file each; void once a source changes.</summary>
internal sealed class Keepsakes(string name, IEnumerable<string> sources)
{
    /// <summary>Raise it when the same sources give something else.</summary>
    const int Version = 4;

    /// <summary>A window in another size needs others, and old ones are not worth their room.</summary>
    const int Most = 8;

    static readonly Lock gate = new();
    static Task writing = Task.CompletedTask;

    readonly string folder = Path.Combine(App.CacheFolder, "Prints", Convert.ToHexStringLower(Hash(name)));
    readonly byte[] stamp = Hash(string.Join('|', sources.Select(static file => new FileInfo(file))
        .Select(static file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}").Prepend($"{Version} {name}")));

    /// <summary>False when it must be made.</summary>
    public bool Find(int key, Span<byte> made)
    {
        try
        {
            if (!File.Exists(PathOf(key)))
                return false;

            using var file = File.OpenRead(PathOf(key));
            Span<byte> found = stackalloc byte[stamp.Length];
            file.ReadExactly(found);
            if (!found.SequenceEqual(stamp))
                return false;

            using var unpacked = new ZLibStream(file, CompressionMode.Decompress);
            unpacked.ReadExactly(made);
            return unpacked.ReadByte() < 0; // only at its end the check sum is compared
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            return false;
        }
    }

    /// <summary>
    /// Written on another thread, from a copy that goes back to the system at once: as garbage the pictures of a map would stay for hours.
    /// </summary>
    public void Keep(int key, ReadOnlySpan<byte> pixels)
    {
        var made = SKData.CreateCopy(pixels);
        lock (gate)
            writing = writing.ContinueWith(_ => Write(key, made), TaskScheduler.Default);
    }

    /// <summary>Waits for what is being written.</summary>
    public static void Finish() => writing.Wait(TimeSpan.FromSeconds(5));

    void Write(int key, SKData made)
    {
        using var _ = made;
        try
        {
            var others = Directory.CreateDirectory(folder).GetFiles();
            foreach (var old in others.OrderByDescending(static file => file.LastWriteTimeUtc).Skip(Most - 1))
                old.Delete();

            SafeFile.Write(PathOf(key), file =>
            {
                file.Write(stamp);
                using var packed = new ZLibStream(file, CompressionLevel.Fastest, leaveOpen: true);
                packed.Write(made.AsSpan());
            }, isLasting: false);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The next start makes it again.
        }
    }

    string PathOf(int key) => Path.Combine(folder, $"{key:x8}");

    static byte[] Hash(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text))[..12];
}
