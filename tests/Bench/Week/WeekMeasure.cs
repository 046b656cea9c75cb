/*
 * Plays the game with several seeds, each in a child process, and compares the visits with the
 * plan of the balance simulation. Run starts the children through Live. Each child enters by
 * IsPlayer and prints its visits as JSON lines, which the parent turns back into Visit records.
 * The parent then prints a table per player, and Judge reports the rows with their limits. The
 * subclasses change the length of play, the lines shown or the judgement.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using Orvantis.Game.Tests.Battle;
using Orvantis.Tables;
using Simulation = Orvantis.Tables.Simulation;

namespace Orvantis.Bench.Week;

/// <summary>The first week of several players in the real game, beside what the formulas of the balance foresee.</summary>
public class WeekMeasure : Measure
{
    private protected const int Players = 3;
    /// <summary>
    /// First argument of a child process, by which IsPlayer tells it from an ordinary start.
    /// </summary>
    const string LivingWord = "live";

    public override string Name => "week";
    public override bool OnlyWhenNamed => true;
    /// <summary>
    /// Goes to the child as an argument and also ends the plan, so both sides cover the same days.
    /// </summary>
    protected virtual int LastDay => 7;
    protected virtual int HoursOfFirstDay => 2;

    /// <summary>Whether the table has a line for it.</summary>
    private protected virtual bool IsTold(Visit visit) => true;

    /// <summary>The game lives in statics, so each player has a process of his own; true when this is one of them.</summary>
    public static bool IsPlayer(string[] args)
    {
        // The words must come in the number and order in which Live writes them.
        if (args is not [LivingWord, var seed, var lastDay, var hours, var habit])
            return false;

        // A name that fits no known habit gives null. Each visit goes out on a line of its own,
        // which the line-by-line reading in Live depends on.
        foreach (var visit in Diary.Live(Number(seed), Number(lastDay), Number(hours), Array.Find(Habit.All, known => known.Name == habit)))
            Console.WriteLine(JsonSerializer.Serialize(visit));
        return true;

        static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }

    public override void Run()
    {
        var plan = Plan();
        // AsOrdered keeps the weeks in the order of the seeds, whichever process ends first. One
        // worker per player lets them run side by side, as a worker mostly waits for its child.
        var weeks = Enumerable.Range(1, Players).AsParallel().AsOrdered().WithDegreeOfParallelism(Players).Select(seed => Live(seed)).ToList();
        foreach (var week in weeks)
        {
            Console.WriteLine("\nwhen      stage  plan    power /advice   gold/h  attack gear lib. jump   gems slowest  asks for");
            foreach (var visit in week.Where(IsTold))
                Console.WriteLine(Line(visit, plan));
        }
        foreach (var week in weeks)
        {
            Console.WriteLine();
            Judge(week, plan);
        }
    }

    private protected List<Visit> Live(int seed, Habit? habit = null)
    {
        string[] words = [LivingWord, $"{seed}", $"{LastDay}", $"{HoursOfFirstDay}", habit?.Name ?? ""];
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, words) { RedirectStandardOutput = true })!;
        var visits = new List<Visit>();
        // The output is read to its end before WaitForExit; a child facing a full pipe would
        // otherwise never finish.
        while (process.StandardOutput.ReadLine() is { } line)
            visits.Add(JsonSerializer.Deserialize<Visit>(line)!);
        process.WaitForExit();
        // A failed child throws away the visits it did deliver, so a broken-off week is never
        // judged.
        return process.ExitCode == 0 ? visits : throw new InvalidOperationException($"Player {seed} ended after {visits.Count} visits.");
    }

    /// <summary>Stages that the formulas' player has cleared by then.</summary>
    Dictionary<string, int> Plan()
    {
        var player = new Simulation.Player();
        // The simulation is pulled one step at a time, and the stages are counted while the player
        // stands at that step. Building a list first would give each entry the final state. With a
        // LastDay of 7 it stops on reaching "day 8".
        return Simulation.Diary.Live(player).TakeWhile(when => when != $"day {LastDay + 1}")
            .ToDictionary(static when => when, _ => Stages.All.Count(stage => stage.ChapterNum <= player.StageAhead(0).ChapterNum));
    }

    static string Line(Visit visit, Dictionary<string, int> plan)
    {
        // 90 stages cleared against 120 planned show as 0.75; a visit the plan has no entry for
        // leaves the column blank.
        var share = plan.TryGetValue(visit.When, out var planned) ? ((double)visit.Stages / planned).ToString("0.00", CultureInfo.InvariantCulture) : "";
        return string.Create(CultureInfo.InvariantCulture, $"{visit.When,-9} {visit.Chapter}-{visit.Stage,-3} {share,5} ")
            + string.Create(CultureInfo.InvariantCulture, $"{visit.Power,8:0.0e0} {visit.OfAdvised,7:0.0} ")
            + string.Create(CultureInfo.InvariantCulture, $"{visit.GoldAnHour,8:0.0e0} {visit.Attack,7} {visit.Gear,4} {visit.Liberation,4} {visit.Jumps,4} ")
            + string.Create(CultureInfo.InvariantCulture, $"{visit.Coins["dia"].Earned,6:0} {visit.Slowest,7:0.0}  {visit.Asks}");
    }

    private protected virtual void Judge(List<Visit> week, Dictionary<string, int> plan)
    {
        // Only visits named in the plan take part, and at least one must be, since Min and Max
        // throw on an empty list.
        var shares = week.Where(visit => plan.ContainsKey(visit.When)).Select(visit => (double)visit.Stages / plan[visit.When]).ToList();
        Row("stages, as a share of the plan", $"{shares.Min():0.00} to {shares.Max():0.00}", "within a quarter", shares.Min() > 0.75 && shares.Max() < 1.25);

        // The first day is taken to be the visits before the first one whose name starts with
        // "day".
        var slowest = week.TakeWhile(static visit => !visit.When.StartsWith("day", StringComparison.Ordinal)).Max(static visit => visit.Slowest);
        Row("slowest stage of the first day", $"{slowest:0.0} min", "under 6", slowest < 6);

        // 50 spent of 200 earned gives 0.25. The divisor is at least 1, so a currency that brought
        // in nothing and cost nothing has the ratio 0 instead of NaN and can be picked here.
        var (idle, flow) = week[^1].Coins.MinBy(static coin => coin.Value.Spent / Math.Max(1, coin.Value.Earned));
        Row($"least used currency: {idle}", $"{flow.Spent / flow.Earned:0%} spent", "at least 60 %", flow.Spent > 0.6 * flow.Earned);

        var fights = week[^1].Modes.Values;
        var (won, lost, longest) = (fights.Sum(static mode => mode.Won), fights.Sum(static mode => mode.Lost), fights.Max(static mode => mode.Longest));
        // Up to seven days a record without losses passes; a longer run must also have lost at
        // least once.
        Row("battles of modes", $"{won} won, {lost} lost", "most won, after the first week some lost", won > lost && (lost > 0 || LastDay <= 7));
        Row("longest of them", $"{longest:0} s", "under 180 s of a visit's 600", longest < 180);

        // Counts visits per quest over the whole week, whether or not they follow one another.
        var (asked, visits) = week.CountBy(static visit => visit.Asks).MaxBy(static asked => asked.Value);
        Row($"visits on one main quest: {asked}", $"{visits}", "at most 5", visits <= 5);
    }
}

/// <summary>A first evening that goes on for an hour more than planned.</summary>
public sealed class EveningMeasure : WeekMeasure
{
    public override string Name => "evening";
    protected override int LastDay => 1;
    protected override int HoursOfFirstDay => 3;

    /// <summary>
    /// The plan serves only the printed table here; the judgement looks at the last six visits
    /// alone.
    /// </summary>
    private protected override void Judge(List<Visit> evening, Dictionary<string, int> plan)
    {
        const int visitsOfAnHour = 6;
        var third = evening[^visitsOfAnHour..];
        // The seventh visit from the end is the state before the hour began. If it stood at 100
        // stages and the last at 110, the hour brought 10. Fewer than seven visits would throw.
        var stages = third[^1].Stages - evening[^(visitsOfAnHour + 1)].Stages;
        Row("stages in the third hour", $"{stages}", "at least 8", stages >= 8);
        Row("slowest of them", $"{third.Max(static visit => visit.Slowest):0.0} min", "under 20", third.Max(static visit => visit.Slowest) < 20);
    }
}

/// <summary>Two months of them, a line a week.</summary>
public sealed class WeeksMeasure : WeekMeasure
{
    public override string Name => "weeks";
    protected override int LastDay => 56;

    public override void Run()
    {
        base.Run();
        new LineMeasure().Run();
    }

    /// <summary>
    /// Tells days 7, 14 and so on to 56. This thins only the table; Judge still gets every visit.
    /// </summary>
    private protected override bool IsTold(Visit visit) => Enumerable.Range(1, 8).Any(week => visit.When == $"day {7 * week}");
}
