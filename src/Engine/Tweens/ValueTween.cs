using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Moves one value between where it is found and an end.</summary>
sealed class ValueTween<T>(Func<T> get, Action<T> set, T end, float seconds, Func<T, T, float, T> between) : Tween
{
    T start = default!;

    internal override double Length { get; } = Math.Max(0, seconds);
    private protected override void Begin() => start = get();
    private protected override void Show(float place, int run) => set(place == 1 ? end : between(start, end, place));
}

/// <summary>Ways between two values; they may be left at both ends.</summary>
static class Between
{
    public static readonly Func<float, float, float, float> Floats = (a, b, t) => a + (b - a) * t;
    public static readonly Func<Vector2, Vector2, float, Vector2> Vectors2 = (a, b, t) => a + (b - a) * t;
    public static readonly Func<Vector3, Vector3, float, Vector3> Vectors3 = (a, b, t) => a + (b - a) * t;
    public static readonly Func<Color, Color, float, Color> Colors = Color.Lerp;

    /// <summary>Degrees on each axis, the shorter way round.</summary>
    public static readonly Func<Vector3, Vector3, float, Vector3> Angles = (a, b, t) =>
        a + new Vector3(Shorter(b.X - a.X), Shorter(b.Y - a.Y), Shorter(b.Z - a.Z)) * t;

    static float Shorter(float angle) => MathF.IEEERemainder(angle, 360);
}
