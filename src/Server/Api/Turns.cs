using System.Collections.Concurrent;

namespace Orvantis.Server;

/// <summary>
/// Lets a request that has overtaken an earlier one of the same player wait for it:
/// the last save and the sign-out travel on connections of their own.
/// </summary>
public sealed class Turns
{
    static readonly TimeSpan Longest = TimeSpan.FromSeconds(2);

    sealed record Turn(long Newest)
    {
        public readonly TaskCompletionSource Over = new(TaskCreationOptions.RunContinuationsAsynchronously);
    }

    readonly ConcurrentDictionary<int, Turn> players = new();

    public async Task Wait(int userIdx, long number)
    {
        using var longest = new CancellationTokenSource(Longest);
        while (players.TryGetValue(userIdx, out var turn) && number > turn.Newest + 1 && !longest.IsCancellationRequested)
            await Task.WhenAny(turn.Over.Task, Task.Delay(Timeout.Infinite, longest.Token));
    }

    /// <summary>Only for requests that have shown the session's token: nobody else may make a player wait.</summary>
    public void Pass(int userIdx, long number)
    {
        players.TryGetValue(userIdx, out var old);
        if (number <= old?.Newest)
            return;
        players[userIdx] = new(number);
        old?.Over.TrySetResult();
    }

    /// <summary>A new session counts afresh.</summary>
    public void Forget(int userIdx) => players.TryRemove(userIdx, out _);
}
