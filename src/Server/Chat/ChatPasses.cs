using System.Collections.Concurrent;

namespace Orvantis.Server;

/// <summary>What a player may write next: the text that was looked at, and no other.</summary>
public sealed class ChatPasses(Clock clock)
{
    const int Seconds = 30, MostInTime = 5, Time = 10;

    readonly ConcurrentDictionary<int, (string Text, int Rank, long At)> passes = new();
    readonly ConcurrentDictionary<int, (long From, int Count)> counts = new();

    public bool MaySpeak(int userIdx)
    {
        var now = clock.Now;
        return counts.AddOrUpdate(userIdx, (now, 1), (_, old) => clock.IsOver(old.From, Time) ? (now, 1) : (old.From, old.Count + 1)).Count <= MostInTime;
    }

    public void Give(int userIdx, string text, int rank) => passes[userIdx] = (text, rank, clock.Now);

    /// <summary>A line that a game says once more, as it may not have been heard, leaves the next one its pass.</summary>
    public bool Take(int userIdx, string text, out int rank)
    {
        var passed = passes.TryGetValue(userIdx, out var pass) && pass.Text == text && passes.TryRemove(KeyValuePair.Create(userIdx, pass))
            && pass.At >= clock.Now - Seconds;
        rank = pass.Rank;
        return passed;
    }
}
