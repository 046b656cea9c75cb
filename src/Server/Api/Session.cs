using System.Security.Cryptography;
using System.Text;

namespace Orvantis.Server;

/// <summary>A player's one running session, with the last answer that must not be worked out twice.</summary>
public sealed record Session(int UserIdx, string Language, long LastNumber, string? LastAnswer)
{
    /// <summary>Null when the token is not the one of the player's running session.</summary>
    public static Session? Of(Connection data, int userIdx, string token)
    {
        var found = data.First(
            $"select token_hash, language, last_no, last_answer from session join account using (user_idx) where user_idx = {userIdx}",
            row => (
                Hash: row.GetFieldValue<byte[]>(0),
                Session: new Session(userIdx, row.GetString(1), row.GetInt64(2), row.IsDBNull(3) ? null : row.GetString(3))));
        return found.Hash is { } hash && CryptographicOperations.FixedTimeEquals(hash, Secret.Hash(token)) ? found.Session : null;
    }

    /// <summary>Ends the older session; answers the new token.</summary>
    public static string Start(Connection data, int userIdx, long now)
    {
        var token = Secret.New();
        data.Run($"insert or replace into session (user_idx, token_hash, started_at) values ({userIdx}, {Secret.Hash(token)}, {now})");
        return token;
    }

    /// <summary>Tells it from others, and opens nothing.</summary>
    public static string NameOf(string token) => Convert.ToHexStringLower(Secret.Hash(token))[..16];

    public static void End(Connection data, int userIdx) => data.Run($"delete from session where user_idx = {userIdx}");

    public void Keep(Connection data, long number, string answer) =>
        data.Run($"update session set last_no = {number}, last_answer = {answer} where user_idx = {UserIdx}");
}

/// <summary>Keys and tokens: we keep only what proves them.</summary>
public static class Secret
{
    public static string New() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));

    /// <summary>One that a player can type.</summary>
    public static string NewForTyping() => RandomNumberGenerator.GetString("ABCDEFGHJKLMNPQRSTUVWXYZ23456789", 16);

    public static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));
}
