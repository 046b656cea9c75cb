/*
 * Estimates by averages, without random rolls, how fast the player kills, how long he lives and
 * what he earns. Fight picks a stage from these estimates, adds gold and loot for the minutes
 * given, and calls Clear once enough kills are gathered on the next stage. Sleep does the same for
 * time away, with a simpler kill rate based on power. Both move the clock on, but only Fight adds
 * to Played, so the minutes in Log are minutes of play.
 */
namespace Orvantis.Tables.Simulation;

public sealed partial class Player
{
    const double SwingTime = 0.7, AreaTime = 8, OfflineCap = 720;

    /// <summary>
    /// Gold comes in steps of 5: level 1 with life 150 gives 5 * Round(1.5) = 10. The second growth
    /// factor reaches its cap of 2 at level 71.
    /// </summary>
    static double GoldOf(int level, double life) => 5 * Math.Round(Math.Pow(1.1, level - 1) * life * 0.01 * Math.Min(2, Math.Pow(1.01, level - 1)));
    /// <summary>
    /// Both formulas meet where armor is 60% of the damage: 100 against 60 gives 40 either way.
    /// Against armor 120 it still does 20, and never less than 1.
    /// </summary>
    static double ThroughArmor(double damage, double armor) => Math.Max(1, damage * 0.6 <= armor ? damage * damage * 0.24 / armor : damage - armor);

    /// <summary>A swing every 0.7 s, up to three area skills every 8 s, walks between packs, 4 s lost a death.</summary>
    public double KillsAMinute(Stage stage, Dictionary<string, double> stats)
    {
        var (scale, areas, isBoss) = (Math.Pow(1.25, stage.Level - 1), Math.Min(3, cleared / 2), stage.IsBoss);
        var life = (stage.Level > 2 ? stage.First.Life : 20) * scale;
        var (rate, value) = Critical();
        // Average factor: at Grade 3 with a critical rate of 0.2 and a value of 0.5 it is 1.22 *
        // 1.2 = 1.464.
        var skills = (1 + 0.11 * (Grade - 1)) * (1 + rate * (0.5 + value));
        var blow = ThroughArmor(stats["attack"], stage.First.Armor * scale) * skills;
        var area = (2 * blow + ThroughArmor(stats["ep"], stage.First.Armor * scale * 0.3) * skills) * (1 + 0.05 * Math.Min(100, special));
        // Kills per second. Ceiling counts whole hits, so a monster with life 100 takes four blows
        // of 30; an area skill counts for four monsters, or one boss.
        var deaths = 1 / (SwingTime * Math.Ceiling(life / blow)) + areas * (isBoss ? 1 : 4) / (AreaTime * Math.Ceiling(life / area));
        var alive = SecondsAlive(stage, stats);
        // Seconds per kill gain a walk of 0.8, halved once there is an area skill, and 8 more for
        // a boss. Living 36 s between deaths leaves 36 / 40 of the kills.
        return 60 / (1 / deaths + 0.8 / (1 + Math.Min(1, areas)) + (isBoss ? 8 : 0)) * alive / (alive + 4);
    }

    public double Income(Stage stage, Dictionary<string, double> stats) => KillsAMinute(stage, stats) * GoldOf(stage.Level, stage.First.Life);

    public double SecondsAlive(Stage stage, Dictionary<string, double> stats)
    {
        var damage = Math.Round(70 * Math.Pow(1.3, stage.First.Theme - 1)) * 0.01;
        var hit = ThroughArmor(damage * stage.First.Attack * Math.Pow(1.25, stage.Level - 1), stats["armor"]);
        var loss = (stage.IsBoss ? 1 : 3) * hit / Math.Max(1, Grade) / 1.5 - stats["regenLife"] / 2;
        // When regeneration covers the loss, the result is the same 999 that caps long lives,
        // which also avoids dividing by zero.
        return loss > 0 ? Math.Min(999, stats["life"] / loss) : 999;
    }

    /// <summary>The drop roll on average; only drops in front of the player rain.</summary>
    void Loot(Stage stage, double kills, bool isOnline)
    {
        // Themes repeat every nine chapters: chapter 10 fills the same slot as chapter 1.
        var (rolls, theme) = (kills * (isOnline ? 10 : 1), (stage.Chapter - 1) % 9);
        EarnGems(0.01 * rolls);
        keys += 0.0005 * rolls;
        gear.Add(Math.Min(31, stage.Level / 25), 0.5 * 0.025 * rolls / 6);
        gear.Add(Math.Min(31, stage.Level / 25 + 2), 0.5 * 0.005 * rolls / 6);
        var material = stage.Materials * rolls * (stage.Level > 1 ? 0.5 : 1);
        materials[theme] += 0.75 * material / 6;
        journals += 0.25 * material;
        nanoParts[theme] += stage.Level > 1 ? 0.75 * 0.05 * Math.Pow(1.005, stage.Level - 2) * rolls : 0;
    }

    /// <summary>On to the next stage while it falls within the player's patience, else the best gold in reach.</summary>
    public void Fight(double minutes)
    {
        var (stats, target) = (Stats(), StageAhead(1));
        // Near(24, 1) includes the first stage not yet cleared, so it has a stage even for a new
        // player.
        var stage = target.Kills > Patience * KillsAMinute(target, stats) || SecondsAlive(target, stats) < 15 || Power(stats) < target.NeedPower
            ? Near(24, 1).MaxBy(near => Income(near, stats))! : target;
        isStuck = stage != target;
        var fallen = KillsAMinute(stage, stats) * minutes;
        gold += Income(stage, stats) * minutes;
        Loot(stage, fallen, isOnline: true);
        clock += minutes;
        Played += minutes;
        // Kills count only on the next stage; those on an easier one bring just gold and loot.
        if (stage != target || cleared >= Stages.All.Count)
            return;
        kills += fallen;
        if (kills >= target.Kills)
            Clear(target);
    }

    /// <summary>
    /// With 30 cleared, Near(24) gives the 7th to the 30th stage; with none cleared and nothing
    /// ahead it is empty.
    /// </summary>
    public IEnumerable<Stage> Near(int behind, int ahead = 0) => Stages.All.Skip(Math.Max(0, cleared - behind)).Take(Math.Min(cleared, behind) + ahead);

    void Clear(Stage stage)
    {
        (kills, cleared) = (0, cleared + 1);
        EarnGems(stage.Gems + (stage.Chapter <= LandsOfLessons ? QuestGems : 0));
        gems += stage.Chapter <= LandsOfLessons ? Cubes : 0;
        if (stage.Keys is { } paid)
            tickets[paid.Mode] += paid.Count;
        keys += stage.IsBoss ? MainQuestRecipe.KeysOf(stage.Chapter) : 0;
        if (stage.Skill.SubRank == "LLL")
            trophy = stage.SkillCount;
        else
            cards[stage.Skill.Rank] += (double)stage.SkillCount / Skills.Drawable.Count(other => other.Rank == stage.Skill.Rank);
        // Must come before arrivedAt moves on, as the entry holds the minutes since the last
        // clear.
        Log.Add((Day, stage, Played - arrivedAt));
        arrivedAt = Played;
    }

    /// <summary>The offline reward on the stage that pays best; the server counts twelve hours at most.</summary>
    public void Sleep(double minutes)
    {
        var power = Power(Stats());
        // Needs a cleared stage, since Near(15) is empty without one.
        var stage = Near(15).MaxBy(near => KillsAway(near) * GoldOf(near.Level, 150))!;
        var count = 0.75 * KillsAway(stage) * Math.Min(minutes, OfflineCap);
        gold += count * GoldOf(stage.Level, 150);
        Loot(stage, count, isOnline: false);
        clock += minutes;

        double KillsAway(Stage stage)
        {
            // Full power gives 200 kills a minute, a ratio of 0.56667 about 105, and anything
            // below 0.13333 the floor of 10.
            var ratio = Math.Min(1, power / stage.RecommendPower);
            return ratio < 0.13333 ? 10 : 10 + (ratio - 0.13333) / 0.86667 * 190;
        }
    }
}
