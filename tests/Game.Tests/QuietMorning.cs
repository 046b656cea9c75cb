using System.Diagnostics;

namespace Orvantis.Game.Tests;

/// <summary>Begins at nine on an ordinary Tuesday in Seoul, whenever the test runs: no hot time and no holiday joins in.</summary>
/// <param name="hurry">How many times faster than usual the server counts down, where only waiting would be lost.</param>
sealed class QuietMorning(int hurry = 1) : TimeProvider
{
    public static readonly DateTimeOffset Start = new(2026, 12, 1, 9, 0, 0, TimeSpan.FromHours(9));
    readonly long begin = Stopwatch.GetTimestamp();

    public override DateTimeOffset GetUtcNow() => Start + Stopwatch.GetElapsedTime(begin);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        base.CreateTimer(callback, state, dueTime / hurry, period / hurry);
}
