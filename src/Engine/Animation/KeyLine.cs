/*
 * Gives the value of one channel at any time. The constructor works out a speed for each key from
 * the slopes on both sides, and At finds the two keys around a time and lets Between blend them as
 * the later key's Arrival says. There must be at least one key, and they must be in order of time.
 */
using System.Numerics;

namespace Orvantis.Engine;

enum Arrival { Flow, Line, In, Out }

/// <summary>Keys of one channel; before the first and after the last their values hold.</summary>
sealed class KeyLine
{
    readonly record struct Key(float Time, Vector2 Value, Arrival Arrival, Vector2 Speed);

    readonly Key[] keys;

    public KeyLine((float Time, Vector2 Value, Arrival Arrival)[] source, float length, bool loop)
    {
        // The ends of a loop are neighbours, so that the curve flows through them.
        var closes = loop && source.Length > 2 && source[0].Time == 0 && MathF.Abs(source[^1].Time - length) < 0.0001f;
        keys = new Key[source.Length];
        for (var i = 0; i < source.Length; i++)
        {
            // In a closed loop the first and last keys both see the last slope before them and the
            // first slope after them, and so get the same speed. Otherwise the open side counts as
            // 0 and the end rests.
            var before = i > 0 ? Slope(source[i - 1], source[i]) : closes ? Slope(source[^2], source[^1]) : default;
            var after = i + 1 < source.Length ? Slope(source[i], source[i + 1]) : closes ? Slope(source[0], source[1]) : default;
            // Slopes 10 and 30 give 2 * 300 / 40 = 15; slopes 10 and -5 give 0.
            keys[i] = new(source[i].Time, source[i].Value, source[i].Arrival, new(Speed(before.X, after.X), Speed(before.Y, after.Y)));
        }
    }

    static Vector2 Slope((float Time, Vector2 Value, Arrival) a, (float Time, Vector2 Value, Arrival) b) =>
        b.Time > a.Time ? (b.Value - a.Value) / (b.Time - a.Time) : default;

    /// <summary>Between two slopes, never steeper than twice the flatter one; a turning point rests.</summary>
    static float Speed(float a, float b) => a * b > 0 ? 2 * a * b / (a + b) : 0;

    public Vector2 At(float time)
    {
        if (time <= keys[0].Time)
            return keys[0].Value;

        // Past the first key, two keys at one time make a jump to the later value, and Between
        // never gets a span of 0.
        for (var i = 1; i < keys.Length; i++)
            if (time < keys[i].Time)
                return Between(keys[i - 1], keys[i], time);
        return keys[^1].Value;
    }

    static Vector2 Between(in Key a, in Key b, float time)
    {
        // Speeds are per second; times span they fit a curve whose u runs from 0 to 1.
        var span = b.Time - a.Time;
        var u = (time - a.Time) / span;
        return b.Arrival switch
        {
            Arrival.Line => Vector2.Lerp(a.Value, b.Value, u),
            Arrival.In => Vector2.Lerp(a.Value, b.Value, u * u),
            Arrival.Out => Vector2.Lerp(a.Value, b.Value, u * (2 - u)),
            _ => new(
                Geometry.Hermite(a.Value.X, a.Speed.X * span, b.Value.X, b.Speed.X * span, u),
                Geometry.Hermite(a.Value.Y, a.Speed.Y * span, b.Value.Y, b.Speed.Y * span, u)),
        };
    }
}
