using System.Diagnostics;
using System.Globalization;
using System.Text.Json;

namespace Orvantis.Bench.Week;

/// <summary>The first week of several players, side by side.</summary>
public sealed class WeekMeasure : Measure
{
    const int Players = 3;

    public override string Name => "week";
    public override bool OnlyWhenNamed => true;

    public override void Run()
    {
        // The game lives in statics: each player has a process of his own.
        var weeks = Enumerable.Range(1, Players).AsParallel().WithDegreeOfParallelism(Players).AsOrdered().Select(Live).ToList();
        foreach (var week in weeks)
        {
            Console.WriteLine("when     stage   power /advice  gold/h attack gear  lib jump slowest   gems  asks for");
            foreach (var visit in week)
                Console.WriteLine(Line(visit));
        }
    }

    static List<Visit> Live(int seed)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [LivingWord, seed.ToString()]) { RedirectStandardOutput = true })!;
        var visits = new List<Visit>();
        while (process.StandardOutput.ReadLine() is { } line)
            visits.Add(JsonSerializer.Deserialize<Visit>(line)!);
        process.WaitForExit();
        return visits;
    }

    const string LivingWord = "live-a-week";

    /// <summary>True when this process is one of the players.</summary>
    public static bool IsPlayer(string[] args)
    {
        if (args is not [LivingWord, var seed])
            return false;

        foreach (var visit in Diary.Live(int.Parse(seed)))
            Console.WriteLine(JsonSerializer.Serialize(visit));
        return true;
    }

    static string Line(Visit visit) => string.Create(CultureInfo.InvariantCulture,
        $"{visit.When,-8} {visit.Stage,5} {visit.Power,7:0.0e0} {visit.OfAdvised,7:0.00} {visit.GoldAnHour,7:0.0e0} {visit.Attack,6} {visit.Gear,4} {visit.Liberation,4} {visit.Jumps,4} {visit.Longest,7:0.0} {visit.Coins["dia"].Earned,6:0}  {visit.Asks}");
}
