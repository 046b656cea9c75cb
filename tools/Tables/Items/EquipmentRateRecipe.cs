namespace Orvantis.Tables;

/// <summary>Percent of every grade and skill at summon levels 1 to 10; each level adds up to 100.</summary>
public sealed class EquipmentRateRecipe : Recipe
{
    const int Levels = 10, FirstDream = 28, DreamFrom = 8;
    const double NextGrade = 0.74, Dream = 0.002;

    /// <summary>Grades that levels 1 to 6 and beyond can give; from level 8 on, some seven weeks, the four last ones are a dream.</summary>
    static readonly (int First, int Last)[] grades = [(0, 10), (2, 14), (4, 17), (6, 20), (8, 22), (10, 25)];

    /// <summary>Percent of a skill's rank by level.</summary>
    static readonly double[][] ranks =
    [
        [70, 24, 5.5, 0.45, 0.05, 0], [66, 26, 7, 0.9, 0.1, 0], [62, 28, 8.4, 1.4, 0.2, 0], [58, 30, 9.8, 1.9, 0.3, 0], [54, 32, 11.1, 2.4, 0.48, 0.02],
        [50, 33, 13.4, 2.9, 0.66, 0.04], [46, 34, 15.7, 3.4, 0.84, 0.06], [42, 35, 18, 3.9, 1.02, 0.08], [38, 36, 20.3, 4.4, 1.2, 0.1],
        [34, 37, 22.4, 5, 1.45, 0.15],
    ];

    public override string Name => "EquipmentRate";

    public override Sheet Make()
    {
        var sheet = new Sheet();
        foreach (var (type, columns) in new[] { ("equipmentSub", Levels(OfGear)), ("skill", Levels(OfSkills)) })
            for (var idx = 0; idx < columns[0].Length; idx++)
            {
                var cells = new Dictionary<string, object?> { ["type"] = type, ["idx"] = idx };
                foreach (var kind in new[] { "dropRate", "summonRate" })
                    for (var level = 0; level < EquipmentRateRecipe.Levels; level++)
                        cells[$"{kind}{level + 1}"] = Math.Round(columns[level][idx], 3);
                sheet.Add(cells);
            }
        return sheet;

        static double[][] Levels(Func<int, double[]> column) => [.. Enumerable.Range(0, EquipmentRateRecipe.Levels).Select(level => Whole(column(level)))];
    }

    static double[] OfGear(int level)
    {
        var (first, last) = grades[Math.Min(grades.Length - 1, level)];
        var weights = Enumerable.Range(0, Grades.Count).Select(idx => idx >= first && idx <= last ? Math.Pow(NextGrade, idx - first) : 0).ToArray();
        var sum = weights.Sum();
        return [.. weights.Select((weight, idx) => level + 1 >= DreamFrom && idx >= FirstDream ? Dream : 100 * weight / sum)];
    }

    /// <summary>A rank's skills share alike; the second grade of the mythic ones is four times as rare.</summary>
    static double[] OfSkills(int level) =>
        [.. from skill in Skills.Drawable
            let share = ranks[level][skill.Rank]
            select skill.Rank < Skills.Mythic ? share / Skills.Drawable.Count(other => other.Rank == skill.Rank) : share * (skill.SubRank == "L" ? 4 : 1) / 20];

    /// <summary>What rounding leaves goes to the largest.</summary>
    static double[] Whole(double[] column)
    {
        column = [.. column.Select(percent => Math.Round(percent, 3))];
        column[Array.IndexOf(column, column.Max())] += 100 - column.Sum();
        return column;
    }
}
