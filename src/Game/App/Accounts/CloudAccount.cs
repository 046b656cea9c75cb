using System.Security.Cryptography;
using System.Text;

namespace Orvantis.Game;

/// <summary>
/// An account that is not bound to a device: e-mail and password make its secret, anywhere in the same way,
/// and the game server knows only what proves it.
/// </summary>
public sealed record CloudAccount(string ProviderId, string Email, string Secret)
{
    public const string Google = "google.com", Apple = "apple.com";
    public const int ShortestPassword = 8;

    const int Rounds = 210_000, Length = 32;

    public string DisplayName => Email.Split('@')[0];
    public string UserId => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Secret)));

    public static CloudAccount Of(string providerId, string email, string password)
    {
        email = email.Trim().ToLowerInvariant();
        var salt = Encoding.UTF8.GetBytes($"orvantis|{providerId}|{email}");
        var secret = Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, Length);
        return new(providerId, email, Convert.ToHexStringLower(secret));
    }
}
