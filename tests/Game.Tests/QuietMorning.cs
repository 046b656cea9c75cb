using System.Diagnostics;

namespace Orvantis.Game.Tests;

/// <summary>Begins at nine on an ordinary Tuesday in Seoul, whenever the test runs: no hot time and no holiday joins in.</summary>
sealed class QuietMorning : TimeProvider
{
    public static readonly DateTimeOffset Start = new(2026, 12, 1, 9, 0, 0, TimeSpan.FromHours(9));
    readonly long begin = Stopwatch.GetTimestamp();

    public override DateTimeOffset GetUtcNow() => Start + Stopwatch.GetElapsedTime(begin);
}
