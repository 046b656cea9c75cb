using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>
/// Before a sign-in no session can keep an answer: for two minutes the same body gets the same one,
/// so that a resent first sign-in makes no second account.
/// </summary>
public sealed class FirstAnswers(Clock clock)
{
    const int Seconds = 120;

    readonly ConcurrentDictionary<string, (long Until, Lazy<Task<string>> Answer)> kept = new();

    public async Task<string> Once(JsonObject body, Func<Task<string>> run)
    {
        var now = clock.Now;
        foreach (var (old, entry) in kept)
            if (entry.Until <= now)
                kept.TryRemove(old, out _);

        var key = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(body.ToJsonString())));
        try
        {
            return await kept.GetOrAdd(key, _ => (now + Seconds, new(run))).Answer.Value;
        }
        catch
        {
            kept.TryRemove(key, out _);
            throw;
        }
    }
}
