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

    readonly ConcurrentDictionary<string, (long At, Lazy<Task<string>> Answer)> kept = new();

    public async Task<string> Once(JsonObject body, Func<Task<string>> run)
    {
        foreach (var (old, entry) in kept)
            if (clock.IsOver(entry.At, Seconds))
                kept.TryRemove(old, out _);

        var key = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(body.ToJsonString())));
        try
        {
            return await kept.GetOrAdd(key, _ => (clock.Now, new(run))).Answer.Value;
        }
        catch
        {
            kept.TryRemove(key, out _);
            throw;
        }
    }
}
