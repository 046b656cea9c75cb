/*
 * Deciphers request bodies and enciphers answers with one key that is given as Base64 text. The
 * key is decoded once, when the object is made, and each call creates its own Aes, so requests
 * that run at once share no cipher object.
 */
using System.Security.Cryptography;
using System.Text;

namespace Orvantis.Server;

/// <summary>Requests and answers travel as Base64 of AES in CBC mode.</summary>
public sealed class Cipher(string key)
{
    static readonly byte[] Start = "QWRTZUXMVKYNHJSL"u8.ToArray();
    readonly byte[] key = Convert.FromBase64String(key);

    const int KeyBytes = 16;

    public static string NewKey() => Convert.ToBase64String(RandomNumberGenerator.GetBytes(KeyBytes));
    /// <summary>
    /// The buffer has just 16 bytes, so a longer key fails to decode, and the comparison of lengths
    /// turns away a shorter one.
    /// </summary>
    public static bool IsKey(string text) => Convert.TryFromBase64String(text, new byte[KeyBytes], out var length) && length == KeyBytes;

    /// <summary>Null for what was not written with our key.</summary>
    public byte[]? Open(ReadOnlySpan<byte> message)
    {
        try
        {
            var sealedBytes = Convert.FromBase64String(Encoding.ASCII.GetString(message));
            using var aes = Aes.Create();
            aes.Key = key;
            return aes.DecryptCbc(sealedBytes, Start);
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return null;
        }
    }

    public string Seal(byte[] message)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        return Convert.ToBase64String(aes.EncryptCbc(message, Start));
    }
}
