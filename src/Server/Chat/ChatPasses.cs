using System.Collections.Concurrent;

namespace Orvantis.Server;

/// <summary>What players may write next: the texts that were looked at, and no others.</summary>
public sealed class ChatPasses(Clock clock)
{
    const int Seconds = 30, MostInTime = 5, Time = 10;

    readonly List<(int UserIdx, string Text, int Rank, long At)> passes = [];
    readonly ConcurrentDictionary<int, (long From, int Count)> counts = new();

    public bool MaySpeak(int userIdx)
    {
        var now = clock.Now;
        return counts.AddOrUpdate(userIdx, (now, 1), (_, old) => clock.IsOver(old.From, Time) ? (now, 1) : (old.From, old.Count + 1)).Count <= MostInTime;
    }

    public void Give(int userIdx, string text, int rank)
    {
        lock (passes)
        {
            passes.RemoveAll(pass => pass.At < clock.Now - Seconds);
            passes.Add((userIdx, text, rank, clock.Now));
        }
    }

    /// <summary>A game says its last lines once more if they may not have been heard: each is let through once.</summary>
    public bool Take(int userIdx, string text, out int rank)
    {
        lock (passes)
        {
            var place = passes.FindIndex(pass => pass.UserIdx == userIdx && pass.Text == text && pass.At >= clock.Now - Seconds);
            rank = place < 0 ? -1 : passes[place].Rank;
            if (place >= 0)
                passes.RemoveAt(place);
            return place >= 0;
        }
    }
}
