namespace Orvantis.Runtime;

/// <summary>The engine's dice, for all that need not be equal on other clients. A draw of exactly 1 is possible and can step over an end.</summary>
public static partial class zv
{
    const float Fine = 100000;

    public static float rand01() => Chance.Unit;
    public static float randRange01() => MathF.Floor(rand01() * 100001) / Fine;
    public static float randRange11() => (MathF.Floor(rand01() * 200001) - Fine) / Fine;

    public static int randSign() => randSign(1);
    public static int randSign(int n) => rand01() <= 0.5f ? n : -n;
    public static float randSign(float n) => rand01() <= 0.5f ? n : -n;
    public static double randSign(double n) => rand01() <= 0.5f ? n : -n;

    /// <summary>Without the upper end, unless inclusive.</summary>
    public static int randi(int a, int b = 0, bool inclusive = false)
    {
        var (low, high) = (Math.Min(a, b), Math.Max(a, b));
        if (!inclusive)
            return (int)MathF.Floor(low + rand01() * ((float)high - low));
        var span = (int)MathF.Abs((float)high - low);
        return low + (int)MathF.Floor(rand01() * (span + 1f));
    }

    /// <summary>A position in a list; never one past its end.</summary>
    public static int randIndex(int count) => Math.Min(randi(0, count), count - 1);

    /// <summary>With one bound from 0 to a; inclusive ones go in steps of 0.00001.</summary>
    public static float randf(float a, float b = float.MaxValue, bool inclusive = false)
    {
        if (inclusive)
            return randRangef(a, b);
        if (b == float.MaxValue)
            return rand01() * a;
        var (low, high) = (MathF.Min(a, b), MathF.Max(a, b));
        return low + (high - low) * rand01();
    }

    public static int randRangei(int a, int b) => randi(a, b, true);

    /// <summary>Both ends included, in steps of 0.00001; bounds up to about 21474.</summary>
    public static float randRangef(float a, float b)
    {
        var draw = rand01();
        var (first, second) = ((int)(a * Fine), (int)(b * Fine));
        var low = Math.Min(first, second);
        var span = (int)MathF.Abs((float)Math.Max(first, second) - low);
        return (low + (int)MathF.Floor(draw * (span + 1f))) / Fine;
    }

    /// <summary>In the range or in its mirror image below 0.</summary>
    public static int biRandRangei(int a, int b) => rand01() < 0.5f ? randRangei(a, b) : randRangei(-a, -b);
    public static float biRandRangef(float a, float b) => rand01() < 0.5f ? randRangef(a, b) : randRangef(-a, -b);

    /// <summary>The more draws are summed up, the more gather in the middle.</summary>
    public static float randRangeNormalDist(float min, float max, int bellFactor = 2)
    {
        var sum = min;
        for (var i = 0; i < bellFactor; i++)
            sum += (max - min) / bellFactor * rand01();
        return sum;
    }

    public static float randRangeNormalDist2(float center, float radius, int bellFactor = 2) =>
        randRangeNormalDist(center - radius, center + radius, bellFactor);

    /// <summary>From the last to the first; draw answers a position below the number that it is given.</summary>
    public static void shuffle<T>(IList<T> list, Func<int, int> draw)
    {
        for (var count = list.Count; count > 1; count--)
        {
            var picked = draw(count);
            (list[picked], list[count - 1]) = (list[count - 1], list[picked]);
        }
    }
}
