/*
 * Lets a simulated Player live through the Diary and compares its forecasts with fights in the
 * real game. At chosen moments Become turns the simulated stats into upgrades, jumps and skills of
 * the real user; then Fight counts kills on a stage, or Win plays a battle mode to its result.
 * Become has to come first each time, since the fights use whatever the user holds at that moment.
 */
using Orvantis.Tables;
using Orvantis.Tables.Simulation;

namespace Orvantis.Game.Tests.Battle;

/// <summary>Heroes as the balance foresees them, in the real fight.</summary>
public class LaterDaysTests
{
    /// <summary>
    /// Fight counts over this many seconds and its result is compared with kills a minute, so 60
    /// must stay unless the comparison is scaled.
    /// </summary>
    const int LastStage = 184100, Seconds = 60;

    static readonly string[] days = ["30 min", "day 3", "day 14", "day 60", "day 100"];

    [Fact]
    public void The_hero_of_any_day_is_as_strong_as_foreseen()
    {
        using var game = new Playthrough(frameRate: 20);
        game.Record.clearedChapterNum = LastStage;
        Preferences.Set("_autoNext_", 0);
        var (player, sparring) = (new Player(), new FullPlayer(game));
        sparring.SitDown();
        foreach (var day in Diary.Live(player).Where(days.Contains))
        {
            var stats = player.Stats();
            Become(sparring, player, stats);
            var (next, easy) = (player.StageAhead(1), player.StageAhead(-4));
            Assert.InRange(game.Hero.attributeContainer!.GetPower() / player.Power(stats), 0.8, 1.3);

            var (kills, fell) = Fight(game, easy);
            // Four stages back he must not fall and must reach more than 0.4 of the forecast.
            Assert.True(!fell && kills > 0.4 * player.KillsAMinute(easy, stats),
                $"{day}, {easy.Id}: {kills} kills a minute instead of {player.KillsAMinute(easy, stats):0}, fell: {fell}");
            (kills, _) = Fight(game, next);
            // A stage ahead the bound is looser and a fall is not counted: 20 foreseen kills ask
            // for 3, and with 10 or fewer even none will do.
            Assert.True(kills >= 0.3 * player.KillsAMinute(next, stats) - 3,
                $"{day}, {next.Id}: {kills} kills a minute instead of {player.KillsAMinute(next, stats):0}");
        }
    }

    /// <summary>The main line leads there as soon as a mode opens, whatever the player has made of what he found.</summary>
    [Theory]
    [InlineData(Uses.Gold)]
    [InlineData(Uses.GoldWhenStuck)]
    public void Who_uses_only_his_gold_wins_the_first_fight_of_a_mode(Uses uses)
    {
        using var game = new Playthrough(frameRate: 20);
        var (player, sparring) = (new Player(uses), new FullPlayer(game));
        sparring.SitDown();
        foreach (var (mode, _) in Diary.FirstFights(player))
        {
            Become(sparring, player, player.Stats());
            Win(game, mode);
        }
    }

    /// <summary>Defenses open at minute 90. Who uses half of what he finds is by then as strong as others ten minutes before.</summary>
    [Fact]
    public void The_battle_modes_of_the_second_hour_can_be_won_when_they_open()
    {
        using var game = new Playthrough(frameRate: 20);
        game.Record.clearedChapterNum = LastStage;
        Preferences.Set("_autoNext_", 0);
        var (player, sparring) = (new Player(), new FullPlayer(game));
        sparring.SitDown();
        (string When, string[] Modes)[] openings = [("80 min", ["Defense"]), ("120 min", ["Boss", "GuildDefense"])];
        // A moment without an opening yields a default tuple whose Modes is null, hence the empty
        // list. The diary is followed only until day 2.
        foreach (var when in Diary.Live(player).TakeWhile(static when => when != "day 2"))
            foreach (var mode in openings.FirstOrDefault(opening => opening.When == when).Modes ?? [])
            {
                Become(sparring, player, player.Stats());
                Win(game, mode);
            }
    }

    static void Win(Playthrough game, string mode)
    {
        game.Level.TeleportByUI(ChapterCsvData.dict[mode], 1);
        game.Host.RunUntil(static () => PopupBattleResult.instance!.InPlay, 240);
        var result = PopupBattleResult.instance!;
        // The confetti is the sign of a victory; the kill text only explains a failure.
        Assert.True(result.confetti.SceneObject.Active, $"{mode}: {result.textKill.Text}");
        result.SetOff(false);
        // The next fight may be prepared only when he is back in a field, with a chapter below
        // 100, and may travel again.
        game.Host.RunUntil(() => game.Level is { currentChapterData.chapter: < 100, banTeleport: false }, 30);
    }

    /// <summary>All that has made him strong, as gold levels and jumps.</summary>
    static void Become(FullPlayer sparring, Player player, Dictionary<string, double> stats)
    {
        const double mostFromGold = 4000, jump = 1.1;
        var user = User.instance;
        // The strongest stat, in multiples of its line's base value, decides the jumps beyond
        // 4000. At 40000 the ratio is 10, its logarithm to base 1.1 is 24.2, and 24 jumps remain.
        // At 4000 or less there are none.
        var jumps = (int)Math.Max(0, Math.Log(stats.Max(stat => stat.Value / CharacterUpgradeCsvData.dict[stat.Key].value) / mostFromGold, jump));
        foreach (var (id, value) in stats)
        {
            var line = CharacterUpgradeCsvData.dict[id];
            var level = 0;
            // Finds the lowest level that reaches the stat once the jumps are divided out. It ends
            // only if the line's values grow far enough.
            while (line.GetUpgradeValue(level) < value / Math.Pow(jump, jumps))
                level++;
            user.SetUpgradeForLiberationType(id, level);
        }
        user.SetUpgradeForLiberationType("liberation", jumps / 2);
        // An odd jump goes here: 25 are split into 12 and 13.
        user.SetUpgradeForLiberationType("quantumJump", jumps - jumps / 2);
        user.SetUpgradeForLiberationType("special_aoeAttackDamage", Math.Min(100, player.Specials));
        foreach (var id in new[] { "criticalRatePoint", "criticalValue" })
            user.SetUpgradeForLiberationType(id, player.LevelOf(id));
        user.SetSkillsFromCS(SkillCsvData.list.Where(row => row.subRank != "LL" && player.SkillLevels[(int)row.rank] > 0)
            .ToDictionary(static row => row.uniqueIdStr, row => new EquipmentInfo(0, player.SkillLevels[(int)row.rank])));
        sparring.TrainSkills();
        user.AddUpgrade("attack", 0);
    }

    static (int Kills, bool Fell) Fight(Playthrough game, Stage stage)
    {
        var row = ChapterCsvData.dict[stage.Id];
        if (game.Level.currentChapterData != row)
            game.Travel(() => game.Level.TeleportByUI(row));
        // Ten seconds pass uncounted, so arriving and finding the first monsters does not lower
        // the result.
        game.Host.Run(10);
        var (before, fell) = (Kills(), false);
        for (var second = 0; second < Seconds; second++)
        {
            game.Host.Run(1);
            // One sample a second is enough to mark the fall, and it stays marked if he stands up
            // later.
            fell |= game.Hero.Get<Health>()!.CurrentHealth <= 0;
        }
        return (Kills() - before, fell);

        static int Kills() => User.instance.GetQuestCount("normal_killMonster");
    }
}
