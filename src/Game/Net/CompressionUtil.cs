/*
 * Packs bytes into zlib streams and unpacks them, with Base64 forms for text. The string methods
 * go through UTF-8 and then the byte methods, so all packing ends in Compress and all unpacking in
 * the Decompress that takes a limit.
 */
using System.IO.Compression;
using System.Text;

namespace Orvantis.Game;

/// <summary>Zlib streams, also wrapped as Base64 text.</summary>
public static class CompressionUtil
{
    /// <summary>The library writes no stream at all for nothing.</summary>
    static readonly byte[] ofNothing = [0x78, 0x9C, 3, 0, 0, 0, 0, 1];

    public static byte[] Compress(byte[] data)
    {
        // Callers share this one array and must not write to it.
        if (data.Length == 0)
            return ofNothing;

        using var packed = new MemoryStream();
        // The inner using closes the zlib stream before ToArray; without that the end of the data
        // would still be missing.
        using (var zlib = new ZLibStream(packed, CompressionLevel.Optimal))
            zlib.Write(data);
        return packed.ToArray();
    }

    public static byte[] Decompress(byte[] data) => Decompress(data, int.MaxValue);

    /// <param name="atMost">For what strangers have packed: a few bytes can hide many.</param>
    public static byte[] Decompress(byte[] data, int atMost)
    {
        using var zlib = new ZLibStream(new MemoryStream(data), CompressionMode.Decompress);
        using var plain = new MemoryStream();
        var part = new byte[8192];
        // The limit is checked before each write, so the result never grows past it. With atMost
        // 10000 and 8192 bytes written, a read of 1808 still fits and one of 1809 throws.
        for (int read; (read = zlib.Read(part)) > 0; plain.Write(part, 0, read))
            if (read > atMost - plain.Length)
                throw new InvalidDataException($"More than {atMost} bytes were packed.");
        return plain.ToArray();
    }

    public static string CompressStrToBase64(string text) => CompressBytesToBase64(Encoding.UTF8.GetBytes(text));
    public static string CompressBytesToBase64(byte[] bytes) => Convert.ToBase64String(Compress(bytes));
    public static string DecompressBase64ToStr(string text) => Encoding.UTF8.GetString(DecompressBase64ToBytes(text));
    public static byte[] DecompressBase64ToBytes(string text) => DecompressBase64ToBytes(text, int.MaxValue);
    public static byte[] DecompressBase64ToBytes(string text, int atMost) => Decompress(Convert.FromBase64String(text), atMost);
}
