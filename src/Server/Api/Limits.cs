using System.Collections.Concurrent;
using System.Net;

namespace Orvantis.Server;

/// <summary>How often one address may knock. This machine itself may as often as it likes.</summary>
public sealed class Limits(Clock clock)
{
    readonly ConcurrentDictionary<(string What, string Address), (long From, int Count)> counts = new();

    public bool AllowRequest(string address) => Allow("request", address, most: 20, seconds: 1);
    public bool AllowNewAccount(string address) => Allow("account", address, most: 10, seconds: Moments.Hour);

    /// <summary>Counts a wrong key; false once there were too many.</summary>
    public bool CountWrongKey(string address) => Allow("key", address, most: 5, seconds: 10 * Moments.Minute);

    public bool MayTryKey(string address) =>
        IsLocal(address) || !counts.TryGetValue(("key", address), out var count) || count.Count < 5 || clock.IsOver(count.From, 10 * Moments.Minute);

    bool Allow(string what, string address, int most, int seconds)
    {
        if (IsLocal(address))
            return true;
        var now = clock.Now;
        return counts.AddOrUpdate((what, address), (now, 1), (_, old) => clock.IsOver(old.From, seconds) ? (now, 1) : (old.From, old.Count + 1)).Count <= most;
    }

    /// <summary>Drops what no longer counts.</summary>
    public void Clean()
    {
        foreach (var (key, count) in counts)
            if (clock.IsOver(count.From, Moments.Hour))
                counts.TryRemove(key, out _);
    }

    static bool IsLocal(string address) => IPAddress.TryParse(address, out var ip) && IPAddress.IsLoopback(ip);
}
