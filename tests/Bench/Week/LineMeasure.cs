/*
 * Plays a week for each pairing of habit and seed, in parallel, and judges the weeks by habit. Run
 * takes two signs of a wall from the visits: first fights lost too often, and one request that
 * stays open too long.
 */
using Orvantis.Game.Tests.Battle;

namespace Orvantis.Bench.Week;

/// <summary>The first week of four kinds of players along the main quests: none may run into a wall.</summary>
public sealed class LineMeasure : WeekMeasure
{
    public override string Name => "line";

    public override void Run()
    {
        var players = Habit.All.SelectMany(static habit => Enumerable.Range(1, Players).Select(seed => (habit, seed)));
        // The order of the players is kept, so the rows come out the same way each time.
        var weeks = players.AsParallel().AsOrdered().Select(player => (player.habit, Visits: Live(player.seed, player.habit))).ToList();
        foreach (var kind in weeks.GroupBy(static week => week.habit, static week => week.Visits))
        {
            var habit = kind.Key;
            Console.WriteLine();
            foreach (var battle in kind.SelectMany(static week => week[^1].FirstFights).GroupBy(static first => first.Key, static first => first.Value))
                JudgeFirst($"{habit.Name}: {battle.Key}", [.. battle]);

            // Counted within each week, then the highest is taken: four visits of one player count
            // as 4, however many others ask the same.
            var (asked, visits) = kind.SelectMany(static week => week.CountBy(static visit => visit.Asks)).MaxBy(static asked => asked.Value);
            Row($"{habit.Name}: {asked}", $"{visits} visits", $"at most {habit.Patience}, or it is a wall", visits <= habit.Patience);
        }
    }

    static void JudgeFirst(string battle, List<FirstFight> players)
    {
        var when = players.Select(static first => first.When).Order().ElementAt(players.Count / 2);
        var (won, fought) = (players.Count(static first => first.IsWon), players.Sum(static first => first.Times));
        // Fights are summed over all players: 3 won of 6 pass, 3 of 7 don't.
        Row($"{battle}, after {(when.TotalHours < 3 ? $"{when.TotalMinutes:0} min" : $"{when.TotalDays:0.0} days")}",
            $"{won} of {fought} won", "at least half, or it is a wall", 2 * won >= fought);
    }
}
