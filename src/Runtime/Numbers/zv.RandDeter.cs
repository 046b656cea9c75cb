/*
 * Answers yes or no from prepared patterns, so that the share of hits is fixed and not just
 * likely. randDeter looks the pattern up in a shared dictionary, has MakePattern build it on the
 * first request, and wraps idx round its length. A pattern is four periods long; the later ones
 * are copies of the first, rearranged by shuffle or MoveHits.
 */
namespace Orvantis.Runtime;

public enum RoundType { Floor, Round, Ceil }

public enum PeriodPatternType { AlwaysShuffle, SmallOffsetRandom }

/// <summary>Luck that keeps its word: of so many draws exactly the given part hits.</summary>
public static partial class zv
{
    const int Periods = 4;

    static readonly Dictionary<(short Group, short Count, float Percent), bool[]> _randDeterDict = [];

    /// <summary>
    /// Draw number idx of a pattern that is kept for its group, count and percent until the scene changes;
    /// the other arguments count only when the pattern is made.
    /// </summary>
    public static bool randDeter(
        short group, short totalCount, float percent, int idx, RoundType roundType = RoundType.Round,
        bool firstLastFalse = true, PeriodPatternType patternType = PeriodPatternType.AlwaysShuffle)
    {
        if (idx < 0)
            throw new Exception("idx < 0");
        if (totalCount < 1)
            throw new Exception("totalCount <= 0");

        var key = (group, totalCount, saturate(percent));
        if (!_randDeterDict.TryGetValue(key, out var pattern))
            _randDeterDict[key] = pattern = MakePattern(totalCount, saturate(percent), roundType, firstLastFalse, patternType);
        return pattern[idx % pattern.Length];
    }

    static bool[] MakePattern(int total, float percent, RoundType roundType, bool firstLastFalse, PeriodPatternType patternType)
    {
        var exact = total * percent;
        // Round sends halves to the even number: 10 draws at 0.25 make 2.5, which gives 2 with
        // Floor and Round and 3 with Ceil.
        var hits = roundType switch
        {
            RoundType.Floor => (int)MathF.Floor(exact),
            RoundType.Round => (int)Math.Round((double)exact),
            RoundType.Ceil => (int)MathF.Ceiling(exact),
            _ => 0,
        };

        var period = new bool[total];
        period.AsSpan(0, hits).Fill(true);
        // Repeats until both ends are misses. The test for hits <= total - 2 is needed for the
        // loop to end, as fewer than two misses cannot fill both ends. Only this first period is
        // tested.
        do
        {
            shuffle(period, randIndex);
            shuffle(period, randIndex);
        }
        while (total >= 3 && firstLastFalse && hits <= total - 2 && (period[0] || period[^1]));

        var pattern = new bool[total * Periods];
        period.CopyTo(pattern, 0);
        for (var i = 1; i < Periods; i++)
        {
            var copy = (bool[])period.Clone();
            // Both ways only swap places, so each period keeps its number of hits.
            if (patternType == PeriodPatternType.AlwaysShuffle)
                shuffle(copy, randIndex);
            else if (patternType == PeriodPatternType.SmallOffsetRandom && total >= 3)
                MoveHits(copy);
            copy.CopyTo(pattern, i * total);
        }
        return pattern;
    }

    /// <summary>Each hit moves by two places at most.</summary>
    static void MoveHits(bool[] flags)
    {
        var moved = new HashSet<int>();
        for (var i = 1; i <= flags.Length - 2; i++)
        {
            // A hit that was moved to the right would be met again later in this loop; the set
            // keeps it from moving twice.
            if (!flags[i] || moved.Contains(i))
                continue;
            var draw = rand01();
            var side = draw is > 0 and <= 0.4f ? -1 : draw is > 0.4f and <= 0.8f ? 1 : 0;
            if (side == 0)
                continue;

            // Two places are allowed only where the target still lies inside the array.
            var hasRoom = flags.Length >= 5 && (side < 0 ? i >= 2 : i < flags.Length - 2);
            var to = i + (hasRoom && rand01() < 0.5f ? 2 * side : side);
            (flags[i], flags[to]) = (flags[to], flags[i]);
            moved.Add(to);
        }
    }
}
