namespace Orvantis.Engine;

/// <summary>A point of a curve, with its slope before and after it.</summary>
public record struct CurveKey(float Time, float Value, float InSlope = 0, float OutSlope = 0);

/// <summary>A value over time through keys; before the first and after the last key their values hold.</summary>
public sealed record Curve(params CurveKey[] Keys)
{
    /// <summary>From 0, 0 to 1, 1.</summary>
    public static Curve Linear { get; } = new(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1));

    /// <summary>Runs back and forth outside its keys.</summary>
    public bool PingPong { get; init; }

    public float At(float time)
    {
        if (Keys.Length == 0)
            return 0;

        if (PingPong)
            time = Fold(time, Keys[0].Time, Keys[^1].Time);
        if (time <= Keys[0].Time)
            return Keys[0].Value;

        for (var i = 1; i < Keys.Length; i++)
            if (time < Keys[i].Time)
                return Between(Keys[i - 1], Keys[i], time);
        return Keys[^1].Value;
    }

    static float Fold(float time, float first, float last)
    {
        var length = last - first;
        if (length <= 0)
            return first;

        var along = MathF.Abs(time - first) % (2 * length);
        return first + (along > length ? 2 * length - along : along);
    }

    static float Between(CurveKey a, CurveKey b, float time)
    {
        var length = b.Time - a.Time;
        return Geometry.Hermite(a.Value, a.OutSlope * length, b.Value, b.InSlope * length, (time - a.Time) / length);
    }
}
