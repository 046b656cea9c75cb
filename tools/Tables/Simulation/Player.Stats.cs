/*
 * Works out the player's main stats and a single power number from what he holds, changing no
 * field. Stats asks StatOf for each stat, which adds the flat sources and multiplies them by gear,
 * machines and growth factors. Power takes such a dictionary from its caller and weighs it with
 * Critical and Grade, which read the levels afresh.
 */
namespace Orvantis.Tables.Simulation;

// Sources in one bracket add up; brackets and factors multiply.
public sealed partial class Player
{
    static readonly Dictionary<string, double> hero = new()
    {
        ["attack"] = 10,
        ["life"] = 100,
        ["armor"] = 5,
        ["ep"] = 10,
        ["regenLife"] = 20,
        ["regenEp"] = 2,
    };
    static readonly string[] kitStats = ["attack", "life", "armor"];

    double Grade => Enumerable.Range(0, 6).Max(rank => Skills.Grade[rank] * Math.Max(skill[rank], rank == Skills.Mythic ? trophy : 0));

    public Dictionary<string, double> Stats() => Grades.MainStats.ToDictionary(stat => stat, StatOf);

    double StatOf(string stat)
    {
        var unit = Grades.UnitOf(stat);
        var first = hero[stat] + Numbers.Lines[stat].TotalAt(level[stat])
            + Enumerable.Range(0, 9).Sum(theme => unit * Math.Pow(theme + 1, 4) * research[theme])
            + Numbers.Items["nanoMachine"].Where(item => item.Stat == stat && item.Idx < 18 && nano[item.Idx / 2] > 0)
                .Sum(item => item.Value * (1 + 0.1 * (nano[item.Idx / 2] - 1)));

        // Without Uses.All this is empty, which leaves worn at 0 and the 1.08 for each owned grade
        // without effect.
        var values = (uses == Uses.All ? gear.Owned : []).ToDictionary(idx => idx, idx => Numbers.Gear[stat][idx] * (gear.Level[idx] + 1) * 0.01);
        // Only the best gear counts in full; an amplifier of grade 3 at level 1 adds (5 + 3) * 2 =
        // 16% of its gear's value.
        var worn = values.Values.DefaultIfEmpty().Max()
            + amplifiers.Owned.Where(values.ContainsKey).Sum(idx => values[idx] * (5 + idx) * 0.01 * (amplifiers.Level[idx] + 1));
        var machines = Numbers.Items["drone"].Where(item => item.Stat == stat && drones.Had[item.Idx] >= 1)
                .Sum(item => item.Value * (drones.Level[item.Idx] + 1))
            + Numbers.Items["computer"].Take(computers).Where(item => item.Stat == stat).Sum(item => item.Value);

        // Lines that start at 1 give nothing until the second level; a satellite at level 3 gives
        // 1.5 * 1.2 * 1.2 = 2.16.
        var factors = Math.Pow(1.1, Liberation + Jumps) * Math.Pow(1.025, research.Sum(level => Math.Max(0, level - 1)))
            * Math.Pow(1.08, values.Count) * Math.Pow(1.01, special)
            * satellites.Where(level => level > 0).Aggregate(1.0, (all, level) => all * 1.5 * Math.Pow(1.2, level - 1))
            * (1 + 0.2 * (lines["Defense"] - 1)) * Math.Pow(1.08, lines["pattern"] - 1)
            * Math.Pow(1.05, StageAhead(0).Chapter - 1) * Math.Pow(1.01, Math.Min(50, Day / 2));
        // Slots fill in the order of kitStats: of 4 slots attack has 2, life and armor 1 each, and
        // each slot multiplies by a drone's average roll.
        if (Array.IndexOf(kitStats, stat) is >= 0 and var place)
            factors *= Numbers.Items["drone"].Take((kitSlots + 2 - place) / 3).Aggregate(1.0, (all, drone) => all * (drone.LowRoll + drone.HighRoll) / 2);
        return first * (1 + worn) * (1 + machines) * factors;
    }

    (double Rate, double Value) Critical()
    {
        int[] sets = [2, 2, 1, 1, 1, 2];
        return (0.05 + level["criticalRatePoint"] * 0.00125, (level["criticalValue"] + 3 * skill.Zip(sets, (level, count) => level * count).Sum()) * 0.01);
    }

    public double Power(Dictionary<string, double> stats)
    {
        var (rate, value) = Critical();
        // The level of the skill with the highest grade times level; a trophy, which Grade counts,
        // plays no part here.
        var best = skill[Enumerable.Range(0, 6).MaxBy(rank => Skills.Grade[rank] * skill[rank])];
        var guard = (stats["armor"] * 1.66666 + stats["life"] * 0.1 + stats["regenLife"]) * (1 + level["criticalResist"] * 0.00125) * (1 + 0.015 * best);
        var attack = (stats["attack"] + stats["ep"] + stats["regenEp"]) * (1 + rate + value * 0.1) * (1 + 0.045 * best);
        return (1 + (Grade - 1) * 0.11) * (guard + attack);
    }
}
