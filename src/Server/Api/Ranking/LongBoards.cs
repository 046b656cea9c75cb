using System.Collections.Concurrent;

namespace Orvantis.Server;

/// <summary>Rankings too long to be read for each who asks: one reading serves all for a minute, so lists, places and settlements agree.</summary>
public sealed class LongBoards(Clock clock)
{
    const int Long = 1000;

    readonly ConcurrentDictionary<(string Name, long Period), (Board Board, long At)> boards = new();

    /// <param name="isRanked">Whether that owner belongs on it: if he has come since the last reading, it is read anew.</param>
    public Board Find(string name, long period, int owner, Func<bool> isRanked, Func<Board> read)
    {
        if (boards.TryGetValue((name, period), out var kept) && !IsOld(kept.At) && (kept.Board.Of(owner).Rank > 0 || !isRanked()))
            return kept.Board;

        foreach (var (key, (_, at)) in boards)
            if (IsOld(at))
                boards.TryRemove(key, out _);
        var board = read();
        if (board.Length > Long)
            boards[(name, period)] = (board, clock.Now);
        return board;
    }

    bool IsOld(long at) => clock.IsOver(at, Moments.Minute);
}
