using System.Collections.Concurrent;

namespace Orvantis.Server;

/// <summary>
/// Rankings too long to be read for each who asks: one reading serves all until the minute is over, so lists, places and settlements agree.
/// Every day ends with a minute, so none is settled by what was read before its end.
/// </summary>
public sealed class LongBoards(Clock clock)
{
    const int Long = 1000;

    readonly ConcurrentDictionary<(string Name, long Period), (Board Board, long Minute)> boards = new();

    /// <param name="isRanked">Whether that owner belongs on it: if he has come since the last reading, it is read anew.</param>
    public Board Find(string name, long period, int owner, Func<bool> isRanked, Func<Board> read)
    {
        var minute = clock.Now / Moments.Minute;
        if (boards.TryGetValue((name, period), out var kept) && kept.Minute == minute && (kept.Board.Of(owner).Rank > 0 || !isRanked()))
            return kept.Board;

        foreach (var (key, old) in boards)
            if (old.Minute != minute)
                boards.TryRemove(key, out _);
        var board = read();
        if (board.Length > Long)
            boards[(name, period)] = (board, minute);
        return board;
    }
}
