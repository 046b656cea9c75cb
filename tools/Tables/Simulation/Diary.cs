/*
 * Runs the simulated player through the game and prints a report on the pace. Live and FirstFights
 * are lazy and drive a Player as they are enumerated, so Write must read that player's state while
 * they pause at a yield. The later sections on walls and goals read the player's Log, which is
 * complete only after Live has run to its end.
 */
using System.Globalization;

namespace Orvantis.Tables.Simulation;

/// <summary>Plays to the last boss: two hours on the first day, then three visits of ten minutes.</summary>
public static class Diary
{
    const int LastDay = 365;
    const double MinutesOfVisit = 10, LongestGoal = 5, LongestWay = 1440;
    const int KillsToWin = 10;

    /// <summary>Battles that go by kills, as the main line comes to them, and their minutes. How a defense goes only the real game can tell.</summary>
    static readonly (string Mode, double Minutes)[] battles = [("Arcade", 0.5), ("Vr", 0.5), ("Dungeon", 1)];

    /// <summary>
    /// These must match the labels of Live letter for letter. Other days are still played, only not
    /// printed.
    /// </summary>
    static readonly string[] told = ["day 2", "day 3", "day 7", "day 14", "day 30", "day 60", "day 100"];

    /// <summary>Stops every ten minutes of the first day, and at the end of every other.</summary>
    public static IEnumerable<string> Live(Player player)
    {
        // Adding 1/6 over and over leaves a rounding error; a limit of exactly 120 could let one
        // more step through.
        while (player.Played < 119.99)
        {
            player.Fight(1 / 6.0);
            // The first day has 720 steps of ten seconds, so its gems arrive evenly.
            player.EarnGems(Player.GemsADay / 720);
            player.Spend();
            // Played * 6 counts the steps, and 60 of them make ten minutes; rounding removes the
            // drift of the sum.
            if (Math.Round(player.Played * 6) % 60 != 0)
                continue;

            // The caller sees the state before the tickets are used. Half of them go at each stop
            // up to minute 100, all at 110 and 120.
            yield return $"{player.Played:0} min";
            player.PlayModes(player.Played < 109 ? 0.5 : 1);
        }
        for (var day = 2; day <= LastDay && player.StageAhead(1) != player.StageAhead(0); day++)
        {
            player.BeginDay(day);
            // The absences add up to 1410 minutes, and three visits of 30 steps of 20 seconds make
            // 30 more: a full day of 1440.
            foreach (var (visit, away) in new[] { 660, 390, 360 }.Index())
            {
                player.Sleep(away);
                player.EarnGems(Player.GemsADay / 3);
                // Shares of 1/3, 1/2 and 1 of what is left split the tickets evenly: 12 go as 4, 4
                // and 4 if none are won between.
                player.PlayModes(1.0 / (3 - visit));
                for (var i = 0; i < 30; i++)
                {
                    player.Spend();
                    player.Fight(1 / 3.0);
                }
            }
            yield return $"day {day}";
        }
    }

    /// <summary>Stops where the main line leads into a battle for the first time, and foresees its kills.</summary>
    public static IEnumerable<(string Mode, double Kills)> FirstFights(Player player)
    {
        foreach (var (mode, minutes) in battles)
        {
            // After 1440 minutes the wait ends and the forecast is given even if the mode is still
            // closed. The same player goes on to the next battle.
            for (; !player.MayEnter(mode) && player.Played < LongestWay; player.Spend())
                player.Fight(1 / 6.0);
            yield return (mode, minutes * player.KillsAMinute(ChapterRecipe.FirstStepOf(mode), player.Stats()));
        }
    }

    public static void Write(TextWriter text)
    {
        text.WriteLine("when     stage     power  /advice  kills  alive    gold/h  levels  gear  lib.  jump     gems");
        var player = new Player();
        foreach (var when in Live(player).Where(static when => when.EndsWith("min") || told.Contains(when)))
            Tell(when);

        text.WriteLine($"\nfirst battles of those who use only their gold: kills, {KillsToWin} win");
        foreach (var uses in new[] { Uses.Gold, Uses.GoldWhenStuck })
        {
            var other = new Player(uses);
            foreach (var (mode, kills) in FirstFights(other))
                text.WriteLine($"  {uses,-13}  {mode,-7}  {other.Played,3:0} min  {kills,3:0}{(kills < KillsToWin ? "  lost" : "")}");
        }

        text.WriteLine("\nwalls: minutes of play on one stage");
        foreach (var (day, stage, minutes) in player.Log.Where(entry => entry.Minutes > (entry.Day == 1 ? 6 : 25)))
            text.WriteLine($"  day {day,-3} {stage.Chapter}-{stage.Num,-2} {minutes:0}");

        text.WriteLine($"\nstages that the main line asks for longer than {LongestGoal} visits");
        var goals = new MainQuestRecipe().Make().Rows.Where(static row => row["mission"] == "clearChapter").Select(static row => row["missionNum"]).ToHashSet();
        var sinceLast = 0.0;
        foreach (var (day, stage, minutes) in player.Log)
        {
            // Counts in visits of ten minutes since the last stage that is a goal: 60 minutes make
            // 6.0, above the limit of 5, and are reported from day 2 on.
            sinceLast += minutes / MinutesOfVisit;
            if (!goals.Contains($"{stage.ChapterNum}"))
                continue;
            if (day > 1 && sinceLast > LongestGoal)
                text.WriteLine($"  day {day,-3} {stage.Chapter}-{stage.Num,-2} {sinceLast:0.0}");
            sinceLast = 0;
        }

        void Tell(string when)
        {
            var (stats, next, here) = (player.Stats(), player.StageAhead(1), player.StageAhead(0));
            var power = player.Power(stats);
            // Best gold an hour among the last 24 cleared stages. Max throws on an empty sequence,
            // so a stage must be cleared before the first call.
            var income = 60 * player.Near(24).Max(near => player.Income(near, stats));
            text.Write(string.Create(CultureInfo.InvariantCulture,
                $"{when,-8} {here.Chapter,2}-{here.Num,-2}  {power,8:0.0e0}  {power / next.RecommendPower,6:0.00}  "));
            text.Write(string.Create(CultureInfo.InvariantCulture,
                $"{player.KillsAMinute(next, stats),5:0}  {player.SecondsAlive(next, stats),5:0}  {income,8:0.0e0}  "));
            text.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{player.AttackLevel,6}  {player.BestGear,4}  {player.Liberation,4}  {player.Jumps,4}  {player.AllGems,7:0}"));
        }
    }
}
