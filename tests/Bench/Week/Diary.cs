using Orvantis.Game.Tests.Battle;

namespace Orvantis.Bench.Week;

/// <summary>The days of the full player: two hours on the first, then three visits of ten minutes.</summary>
static class Diary
{
    const int VisitMinutes = 10, FirstVisits = 12, FrameRate = 20;

    /// <summary>Minutes before each visit of a day: the night, and twice half a day.</summary>
    static readonly int[] absences = [660, 390, 360];

    /// <param name="hours">He sits down to on his first day; who plays on after two has no keys to save.</param>
    /// <param name="habit">None for the full player.</param>
    public static IEnumerable<Visit> Live(int seed, int lastDay, int hours, Habit? habit)
    {
        using var game = new Playthrough(FrameRate, seed);
        var (player, purse) = (new FullPlayer(game), new Purse());
        player.SitDown();
        purse.Open();
        for (var visit = 1; visit <= hours * 60 / VisitMinutes; visit++)
            yield return Play($"{visit * VisitMinutes} min", keys: visit < FirstVisits ? 0.5 : 1);
        for (var day = 2; day <= lastDay; day++)
            foreach (var (i, away) in absences.Index())
            {
                player.Rest();
                game.StayAway(TimeSpan.FromMinutes(away), purse.Open);
                player.SitDown();
                yield return Play(i == absences.Length - 1 ? $"day {day}" : $"day {day}.{i + 1}", keys: 1.0 / (absences.Length - i));
            }

        Visit Play(string when, double keys)
        {
            if (habit is null)
                player.Play(VisitMinutes, keys);
            else
                player.Play(habit, VisitMinutes, keys);
            return Visit.Now(when, player, purse);
        }
    }
}
