using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Orvantis.DataUtil;

/// <summary>Texts of all kinds: packed, cleaned of what players may not write, escaped for tables, numbered and laid out.</summary>
public static partial class StringUtil
{
    const int PartLength = 1 << 14;
    static readonly byte[] packedNothing = [0x78, 0x9C, 3, 0, 0, 0, 0, 1];

    public static byte[] Compress(byte[] data)
    {
        // The platform's stream writes nothing at all for nothing.
        if (data.Length == 0)
            return [.. packedNothing];
        using var packed = new MemoryStream();
        using (var stream = new ZLibStream(packed, CompressionLevel.Optimal, true))
            stream.Write(data);
        return packed.ToArray();
    }

    /// <summary>Neither header nor checksum is looked at.</summary>
    public static byte[] Decompress(byte[] data)
    {
        using var stream = new DeflateStream(new Whole(data), CompressionMode.Decompress);
        using var plain = new MemoryStream();
        var part = new byte[PartLength];
        for (int length; (length = stream.Read(part)) > 0;)
            plain.Write(part, 0, length);
        return plain.ToArray();
    }

    /// <summary>Whoever asks for more than there is has been sent only a part.</summary>
    sealed class Whole(byte[] data) : MemoryStream(data, 2, data.Length - 2)
    {
        public override int Read(byte[] buffer, int offset, int count) =>
            base.Read(buffer, offset, count) is > 0 and var length ? length : throw new InvalidDataException("The packed data ends too early.");
    }

    public static string CompressStrToBase64(string str) => CompressBytesToBase64(StringToBytes(str));
    public static string CompressBytesToBase64(byte[] bytes) => Convert.ToBase64String(Compress(bytes));
    public static string DecompressBase64ToStr(string compressedB64) => BytesToString(DecompressBase64ToBytes(compressedB64));
    public static byte[] DecompressBase64ToBytes(string compressedB64) => Decompress(Convert.FromBase64String(compressedB64));

    /// <summary>A precomposed syllable anywhere.</summary>
    public static bool CheckHangul(string str) => str.Any(letter => letter is >= '가' and <= '힣');
    public static bool CheckProperKey(string key) => !key.StartsWith('{') && !key.StartsWith('|') && CheckHangul(key);
    public static bool CheckTextFromCode(string key) => key.Length > 1 && key[0] == '{' && key[1] != '\n';

    /// <summary>For text fields that take every character.</summary>
    public static char OnValidateInputChar(string text, int charIndex, char addedChar) => addedChar;

    /// <summary>Random, from a secure source.</summary>
    public static string GetRandomIdString(int length = 5) => RandomNumberGenerator.GetString(DEFAULT_BASE_STR, length);
    public static string GetUuidString() => Guid.NewGuid().ToString().ToUpperInvariant();

    public static string GetMD5Hash(string value) => Convert.ToHexStringLower(MD5.HashData(StringToBytes(value)));

    /// <summary>Digits in groups of three; a price with a point or comma stays as it is.</summary>
    public static string GetPriceString(string price) =>
        price.AsSpan().ContainsAny('.', ',') ? price : int.Parse(price, CultureInfo.InvariantCulture).ToString("#,##0", CultureInfo.InvariantCulture);

    public static string PascalCaseString(string str) => char.ToUpperInvariant(str[0]) + str[1..].ToLowerInvariant();

    public static string Repeat(string value, int count)
    {
        ArgumentNullException.ThrowIfNull(value);
        return new StringBuilder().Insert(0, value, count).ToString();
    }

    public static bool IsNullOrWhiteSpace([NotNullWhen(false)] string? value) => string.IsNullOrWhiteSpace(value);
    public static string BytesToString(byte[] bytes) => zv.Utf8EncodingNoBom.GetString(bytes);
    public static byte[] StringToBytes(string str) => zv.Utf8EncodingNoBom.GetBytes(str);
    public static string RemoveCR(string s) => s.Replace("\r", "");
}
