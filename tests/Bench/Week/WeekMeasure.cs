using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using Orvantis.Tables;
using Simulation = Orvantis.Tables.Simulation;

namespace Orvantis.Bench.Week;

/// <summary>The first week of several players in the real game, beside what the formulas of the balance foresee.</summary>
public sealed class WeekMeasure : Measure
{
    const int Players = 3;
    const string LivingWord = "live-a-week";

    public override string Name => "week";
    public override bool OnlyWhenNamed => true;

    /// <summary>The game lives in statics, so each player has a process of his own; true when this is one of them.</summary>
    public static bool IsPlayer(string[] args)
    {
        if (args is not [LivingWord, var seed])
            return false;

        foreach (var visit in Diary.Live(int.Parse(seed, CultureInfo.InvariantCulture)))
            Console.WriteLine(JsonSerializer.Serialize(visit));
        return true;
    }

    public override void Run()
    {
        var plan = Plan();
        var weeks = Enumerable.Range(1, Players).AsParallel().WithDegreeOfParallelism(Players).AsOrdered().Select(Live).ToList();
        foreach (var week in weeks)
        {
            Console.WriteLine("\nwhen     stage  plan   power /advice  gold/h attack gear lib. jump   gems  slowest  asks for");
            foreach (var visit in week)
                Console.WriteLine(Line(visit, plan.GetValueOrDefault(visit.When)));
        }
        Console.WriteLine();
        foreach (var week in weeks)
            Judge(week, plan);
    }

    static List<Visit> Live(int seed)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [LivingWord, seed.ToString(CultureInfo.InvariantCulture)]) { RedirectStandardOutput = true })!;
        var visits = new List<Visit>();
        while (process.StandardOutput.ReadLine() is { } line)
            visits.Add(JsonSerializer.Deserialize<Visit>(line)!);
        process.WaitForExit();
        return visits;
    }

    /// <summary>Stages that the formulas' player has cleared by then.</summary>
    static Dictionary<string, int> Plan()
    {
        var player = new Simulation.Player();
        return Simulation.Diary.Live(player).TakeWhile(static when => when != $"day {Diary.LastDay + 1}")
            .ToDictionary(static when => when, _ => Stages.All.Count(stage => stage.ChapterNum <= player.StageAhead(0).ChapterNum));
    }

    static string Line(Visit visit, int planned) => string.Create(CultureInfo.InvariantCulture,
        $"{visit.When,-8} {visit.Stage,5} {(planned == 0 ? "" : $"{(double)visit.Stages / planned:0.00}"),5} {visit.Power,7:0.0e0} {visit.OfAdvised,7:0.00} {visit.GoldAnHour,7:0.0e0} {visit.Attack,6} {visit.Gear,4} {visit.Liberation,4} {visit.Jumps,4} {visit.Coins["dia"].Earned,6:0} {visit.Longest,8:0.0}  {visit.Asks}");

    static void Judge(List<Visit> week, Dictionary<string, int> plan)
    {
        var ratios = week.Where(visit => plan.ContainsKey(visit.When)).Select(visit => (double)visit.Stages / plan[visit.When]).ToList();
        Row("stages, as a share of the plan", $"{ratios.Min():0.00} to {ratios.Max():0.00}", "within a quarter", ratios.Min() > 0.75 && ratios.Max() < 1.25);

        var slowest = week.TakeWhile(static visit => visit.When.EndsWith("min")).Max(static visit => visit.Longest);
        Row("slowest stage of the first day", $"{slowest:0.0} min", "under 8", slowest < 8);

        var (idle, flow) = week[^1].Coins.MinBy(static coin => coin.Value.Spent / Math.Max(1, coin.Value.Earned));
        Row($"least used of all currencies: {idle}", $"{flow.Spent / flow.Earned:0%}", "at least 70 % spent", flow.Spent > 0.7 * flow.Earned);

        var fights = week[^1].Modes.Values;
        Row("battles of modes", $"{fights.Sum(static mode => mode.Won)} won, {fights.Sum(static mode => mode.Lost)} lost", "some lost", fights.Sum(static mode => mode.Lost) > 0);
        Row("longest of them", $"{fights.Max(static mode => mode.Longest):0} s", "under a quarter of a visit", fights.Max(static mode => mode.Longest) < 150);

        var (asked, visits) = week.GroupBy(static visit => visit.Asks).Select(static group => (group.Key, group.Count())).MaxBy(static group => group.Item2);
        Row($"visits on one main quest: {asked}", $"{visits}", "at most 4", visits <= 4);
    }
}
