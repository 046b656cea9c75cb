using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>What was made of source files, kept for the next start in one file; void once a source changes.</summary>
internal sealed class Keepsakes(string name, IEnumerable<string> sources)
{
    /// <summary>Raise it when the same sources give something else.</summary>
    const int Version = 2;

    /// <summary>A window in another size needs others, and old ones are not worth their room.</summary>
    const int Most = 8;

    static readonly Lock gate = new();
    static Task writing = Task.CompletedTask;

    readonly string path = Path.Combine(App.CacheFolder, "Pictures", Convert.ToHexStringLower(Hash(name)));
    readonly byte[] stamp = Hash(string.Join('|', sources.Select(static file => new FileInfo(file))
        .Select(static file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}").Prepend($"{Version} {name}")));

    /// <summary>False when it must be made.</summary>
    public bool Find(int key, Span<byte> made)
    {
        foreach (var (found, length, packed) in Read())
            if (found == key && length == made.Length)
            {
                using var unpacked = new DeflateStream(new MemoryStream(packed), CompressionMode.Decompress);
                unpacked.ReadExactly(made);
                return true;
            }
        return false;
    }

    /// <summary>Written on another thread, from a copy that goes back to the system at once: as garbage the pictures of a map would stay for hours.</summary>
    public void Keep(int key, ReadOnlySpan<byte> pixels)
    {
        var made = SKData.CreateCopy(pixels);
        lock (gate)
            writing = writing.ContinueWith(_ => Write(key, made), TaskScheduler.Default);
    }

    /// <summary>Waits for what is being written.</summary>
    public static void Finish() => writing.Wait(TimeSpan.FromSeconds(5));

    List<(int Key, int Length, byte[] Packed)> Read()
    {
        var all = new List<(int, int, byte[])>();
        try
        {
            if (!File.Exists(path))
                return all;

            using var file = new BinaryReader(new MemoryStream(File.ReadAllBytes(path)));
            if (file.ReadBytes(stamp.Length).AsSpan().SequenceEqual(stamp))
                while (file.BaseStream.Position < file.BaseStream.Length)
                    all.Add((file.ReadInt32(), file.ReadInt32(), file.ReadBytes(file.ReadInt32())));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Then it is made again.
        }
        return all;
    }

    void Write(int key, SKData made)
    {
        using var _ = made;
        try
        {
            var all = Read().Where(one => one.Key != key).TakeLast(Most - 1).Append((key, (int)made.Size, Pack(made.AsSpan())));
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            var next = $"{path}.{Environment.ProcessId}";
            using (var file = new BinaryWriter(File.Create(next)))
            {
                file.Write(stamp);
                foreach (var (each, length, packed) in all)
                {
                    file.Write(each);
                    file.Write(length);
                    file.Write(packed.Length);
                    file.Write(packed);
                }
            }
            File.Move(next, path, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The next start makes it again.
        }
    }

    static byte[] Pack(ReadOnlySpan<byte> made)
    {
        var packed = new MemoryStream();
        using (var packer = new DeflateStream(packed, CompressionLevel.Fastest))
            packer.Write(made);
        return packed.ToArray();
    }

    static byte[] Hash(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text))[..12];
}
