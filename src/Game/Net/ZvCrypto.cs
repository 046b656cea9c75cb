using System.Security.Cryptography;
using System.Text;

namespace Orvantis.Game;

/// <summary>The cipher of every request and reply: AES in CBC mode, as Base64 text.</summary>
public static class ZvCrypto
{
    public static bool cryptoEnable = true;
    static readonly byte[] IV = "QWRTZUXMVKYNHJSL"u8.ToArray();
    static byte[] gkeyBytes = [];

    /// <summary>The payload key of the server that this run talks to, 16 bytes as Base64; never written anywhere.</summary>
    public static void UseKey(string gkey) => gkeyBytes = Convert.FromBase64String(gkey);

    /// <summary>Null when it fails.</summary>
    public static string? Encrypt(string text, string? key = null) =>
        Guarded(text, aes => Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(text), IV)), key);

    /// <inheritdoc cref="Encrypt"/>
    public static string? Decrypt(string encoded, string? key = null) =>
        Guarded(encoded, aes => Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(encoded), IV)), key);

    static string? Guarded(string text, Func<Aes, string> work, string? key)
    {
        if (!cryptoEnable)
            return text;

        try
        {
            using var aes = Aes.Create();
            aes.Key = key is null ? gkeyBytes : Encoding.UTF8.GetBytes(key);
            return work(aes);
        }
        catch (Exception error) when (error is CryptographicException or FormatException or ArgumentException)
        {
            return null;
        }
    }
}
