/*
 * Loads the recipes' rows in memory, without going through the CSV files, and offers them as typed
 * numbers for the simulation. The static fields are filled in the order they are written, and Gear
 * reads Items, so Items must stay above it.
 */
using System.Globalization;

namespace Orvantis.Tables.Simulation;

/// <summary>A line of the upgrade table.</summary>
public sealed record Line(string Id, string Type, int Limit, double First, double Added, double Growth, double Jump, double Value, bool IsCustom)
{
    /// <summary>
    /// With First 100, Added 10, Growth 2 and Jump 50, level 60 costs 100 + 10 * 2 * 60 = 1300:
    /// growth steps up once per full Jump levels.
    /// </summary>
    public double PriceAt(int level) => Id == "attack" && level == 0 ? 5 : First + Math.Floor(Added * Math.Pow(Growth, Math.Floor(level / Jump)) * level);

    /// <summary>
    /// For custom lines each block of 500 levels gives one Value more per level than the block
    /// before. Level 1200 at Value 1: 200 * 3 + 250 * 2 * 3 = 2100.
    /// </summary>
    public double TotalAt(int level)
    {
        var (jumps, rest) = Math.DivRem(level, 500);
        return IsCustom ? Value * (rest * (jumps + 1.0) + 250.0 * jumps * (jumps + 1)) : Value * level;
    }
}

public sealed record Item(string Type, int Idx, string Stat, double Value, double Price, double LowRoll, double HighRoll);

/// <summary>The numbers that the game will read, straight from the recipes.</summary>
public static class Numbers
{
    public static readonly IReadOnlyDictionary<string, Line> Lines = new UpgradeRecipe().Make().Rows
        .Select(row => new Line(row["uniqueId"], row["type"], (int)Of(row, "maxUpgrade"), Of(row, "upgradePrice"), Of(row, "addPrice"),
            Of(row, "increasePrice"), Of(row, "jumpLevel"), Of(row, "value"), Of(row, "customJumpValue") > 0))
        .ToDictionary(line => line.Id);

    /// <summary>
    /// A lookup keeps the recipe's row order, on which UseCoins depends when it takes computers by
    /// position.
    /// </summary>
    public static readonly ILookup<string, Item> Items = new EquipmentRecipe().Make().Rows
        .Select(row => new Item(row["type"], (int)Of(row, "idx"), row["stat1"], Of(row, "stat1Value"), Of(row, "price"), Of(row, "modifyMinValue"),
            Of(row, "modifyMaxValue")))
        .ToLookup(item => item.Type);

    /// <summary>Percent of each place at summon levels 1 to 10.</summary>
    public static readonly ILookup<string, double[]> Rates = new EquipmentRateRecipe().Make().Rows
        .ToLookup(row => row["type"], row => Enumerable.Range(1, 10).Select(level => Of(row, $"summonRate{level}")).ToArray());

    /// <summary>Percent that gear of a stat gives, by grade.</summary>
    public static readonly IReadOnlyDictionary<string, double[]> Gear = Enumerable.Range(1, 6).Select(slot => Items[$"equipmentSub{slot}"].ToList())
        .ToDictionary(items => items[0].Stat, items => items.Select(item => item.Value).ToArray());

    /// <summary>
    /// A missing or empty cell counts as 0; other text that is no number throws.
    /// </summary>
    static double Of(IReadOnlyDictionary<string, string> row, string column) =>
        row.GetValueOrDefault(column) is { Length: > 0 } cell ? double.Parse(cell, CultureInfo.InvariantCulture) : 0;
}
