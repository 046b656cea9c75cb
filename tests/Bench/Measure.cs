using System.Diagnostics;

namespace Orvantis.Bench;

/// <summary>One figure of the table: derive, and it is found by its name.</summary>
public abstract class Measure
{
    /// <summary>The word that picks it on the command line.</summary>
    public abstract string Name { get; }

    /// <summary>It takes minutes: who wants all figures of speed doesn't wait for it.</summary>
    public virtual bool OnlyWhenNamed => false;

    /// <summary>Prints its lines with <see cref="Row"/>.</summary>
    public abstract void Run();

    protected static void Row(string what, string figure, string aim, bool reached) =>
        Console.WriteLine($"{(reached ? "ok  " : "MISS")} {what,-58} {figure,16}   {aim}");

    /// <summary>The median of several runs in milliseconds, after a warm-up.</summary>
    protected static double Milliseconds(Action work, int runs = 9)
    {
        work();
        var times = new double[runs];
        for (var i = 0; i < runs; i++)
        {
            var start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[runs / 2];
    }
}
