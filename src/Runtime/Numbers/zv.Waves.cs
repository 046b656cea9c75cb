namespace Orvantis.Runtime;

/// <summary>Values that come round again.</summary>
public static partial class zv
{
    /// <summary>Write both arguments as floats: with a whole length the builder of sequences is meant.</summary>
    public static float repeat(float value, float length)
    {
        var rest = value % length;
        return rest >= 0 ? rest : rest + length;
    }

    public static int repeat(int value, int length)
    {
        var rest = value % length;
        return rest >= 0 ? rest : rest + length;
    }

    /// <summary>Up to length and back.</summary>
    public static float pingPong(float value, float length)
    {
        var place = repeat(value, 2 * length);
        var rest = place % length;
        return place < length ? rest : length - rest;
    }

    public static int pingPong(int value, int length)
    {
        var place = repeat(value, 2 * length);
        var rest = place % length;
        return place < length ? rest : length - rest;
    }

    /// <summary>Into from..to without the upper end, or without the lower one.</summary>
    public static float wrap(float value, float from, float to, bool fromInclusive = true)
    {
        var (low, high) = (MathF.Min(from, to), MathF.Max(from, to));
        var span = high - low;
        if (span == 0)
            return high;
        var wrapped = value - span * MathF.Floor((value - low) / span);
        return !fromInclusive && wrapped == low ? high : wrapped;
    }

    public static int wrapInt(int value, int from, int to, bool fromInclusive = true) => (int)wrap((float)value, from, to, fromInclusive);

    public static float sinWave(float value) => sin(value * TwoPi);
    public static float cosWave(float value) => cos(value * TwoPi);

    public static float squareWave(float value)
    {
        var rest = value % 1;
        return rest - MathF.Floor(rest) < 0.5f ? 1 : -1;
    }

    public static float triangleWave(float value)
    {
        var rest = repeat(value, 1f);
        return 1 + MathF.Abs(MathF.Floor(rest + 0.5f) - rest) * -4;
    }

    public static float sawWave(float value) => (1 - repeat(value, 1f)) * 2 - 1;

    public static float squareWaveAlter(float value) => squareWave(value - 0.5f);
    public static float triangleWaveAlter(float value) => triangleWave(value - 0.25f);
    public static float sawWaveAlter(float value) => sawWave(value - 0.5f);

    /// <summary>The value of the last threshold that the number has reached; thresholds are cut to whole numbers and stand in ascending order.</summary>
    public static float getValueFromTable(float num, Dictionary<float, float> table)
    {
        if (table.Count == 0)
            throw new IndexOutOfRangeException();
        var value = table.First().Value;
        foreach (var (threshold, next) in table)
        {
            if (num < (int)threshold)
                break;
            value = next;
        }
        return value;
    }
}
