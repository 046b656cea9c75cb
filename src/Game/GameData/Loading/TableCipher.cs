using System.Security.Cryptography;

namespace Orvantis.Game;

/// <summary>Opens tables that are shipped enciphered: Base64 of a 16-byte initialisation vector and the text.</summary>
public static class TableCipher
{
    const int VectorLength = 16;

    /// <summary>Base64 of the key that this build's tables were made with.</summary>
    public static string? Key = Environment.GetEnvironmentVariable("ORVANTIS_TABLE_KEY");

    public static string Decrypt(string text)
    {
        var bytes = Convert.FromBase64String(text.Trim());
        using var cipher = Aes.Create();
        cipher.Key = Convert.FromBase64String(Key ?? throw new InvalidOperationException("ORVANTIS_TABLE_KEY is needed for enciphered tables."));
        return StringUtil.BytesToString(cipher.DecryptCbc(bytes.AsSpan(VectorLength), bytes.AsSpan(0, VectorLength)));
    }
}
