/*
 * Loads all tables while the host keeps drawing, and judges both the whole time and the longest
 * frame in between.
 */
using System.Diagnostics;
using Orvantis.Engine;
using Orvantis.Game;

namespace Orvantis.Bench;

/// <summary>All tables as the loading scene reads them, the first time after the program's start.</summary>
public sealed class TablesMeasure : Measure
{
    public override string Name => "tables";

    public override void Run()
    {
        using var host = new Host(new HostOptions { Window = true });
        host.Run(0.1f);
        var (start, longest) = (Stopwatch.GetTimestamp(), TimeSpan.Zero);
        var loading = TableBatches.LoadAll();
        // What LoadAll does before it returns holds up the thread as a frame would, so it is the
        // first candidate for the longest.
        longest = Stopwatch.GetElapsedTime(start);
        while (!loading.IsCompleted)
        {
            var frame = Stopwatch.GetTimestamp();
            host.Run(1 / 60f);
            longest = Max(longest, Stopwatch.GetElapsedTime(frame));
        }
        // Throws the error of a failed load, so that no time is reported for it.
        loading.GetAwaiter().GetResult();

        var all = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Row("load all tables", $"{all:0} ms", "< 500 ms", all < 500);
        Row("longest frame meanwhile", $"{longest.TotalMilliseconds:0} ms", "< 50 ms", longest.TotalMilliseconds < 50);
    }

    static TimeSpan Max(TimeSpan first, TimeSpan second) => first > second ? first : second;
}
