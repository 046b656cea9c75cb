/*
 * Offers float helpers for distances, headings, rounding and turning between angles. The degree
 * and radian versions of interpolation and difference share one body each, LerpAngle and
 * AngleDifference, which get half a turn and a full turn in the caller's unit. Both bring their
 * results into range through wrap.
 */
namespace Orvantis.Runtime;

/// <summary>Distances, angles and rounding; sines and the like are worked out in 64 bits.</summary>
public static partial class zv
{
    const float TwoPi = 6.2831855f;

    public static float hypot(float x, float y) => MathF.Sqrt(y * y + x * x);
    public static float dist(float a, float b) => MathF.Abs(b - a);
    public static float dist(Vector2 a, Vector2 b) => Vector2.Distance(a, b);
    public static float dist(Vector3 a, Vector3 b) => Vector3.Distance(a, b);

    /// <summary>
    /// (0, 1) gives 90, or 0 with the offset. The offset is taken off without wrapping, so results
    /// then run from -270 to 90.
    /// </summary>
    public static float headingDeg(Vector2 vec, bool offsetMinus90 = false) =>
        -RAD_TO_DEG * atan2(-vec.Y, vec.X) - (offsetMinus90 ? 90 : 0);

    public static float headingRad(Vector2 vec, bool offsetMinus90 = false) =>
        -atan2(-vec.Y, vec.X) - (offsetMinus90 ? 1.5707964f : 0);

    public static Vector2 polar2DDeg(float degree) => polar2DRad(degree * DEG_TO_RAD);
    public static Vector2 polar2DRad(float radian) => new(cos(radian), sin(radian));

    public static float sqrt(float v) => MathF.Sqrt(v);
    public static float sin(float v) => (float)Math.Sin(v);
    public static float cos(float v) => (float)Math.Cos(v);
    public static float tan(float v) => (float)Math.Tan(v);
    public static float atan2(float y, float x) => (float)Math.Atan2(y, x);
    public static float sinDeg(float v) => sin(v * DEG_TO_RAD);
    public static float cosDeg(float v) => cos(v * DEG_TO_RAD);
    public static float tanDeg(float v) => tan(v * DEG_TO_RAD);
    public static float atan2Deg(float y, float x) => atan2(y, x) * RAD_TO_DEG;
    /// <summary>
    /// Multiplies before it divides, so the last bits may differ from those of the functions that
    /// use DEG_TO_RAD.
    /// </summary>
    public static float deg2Rad(float degrees) => degrees * PI / 180;
    public static float rad2Deg(float radians) => radians * 180 / PI;

    public static float floor(float v) => MathF.Floor(v);
    public static float ceil(float v) => MathF.Ceiling(v);

    /// <summary>Halves go to the even neighbour; roundInterval takes them up.</summary>
    public static float round(float v) => MathF.Round(v);
    /// <summary>
    /// 2.5 gives 3 and -2.5 gives -2; with an interval of 5, 12.5 gives 15. An interval of 0 ends
    /// in NaN.
    /// </summary>
    public static float roundInterval(float num, float interval = 1) => MathF.Floor(num / interval + 0.5f) * interval;
    public static float abs(float v) => MathF.Abs(v);
    public static float pow(float v, float p) => (float)Math.Pow(v, p);

    public static float wrapRadians(float angle, float from = -PI, float to = PI, bool fromInclusive = true) =>
        wrap(angle, from, to, fromInclusive);

    public static float wrapDegrees(float angle, float from = -180, float to = 180, bool fromInclusive = true) =>
        wrap(angle, from, to, fromInclusive);

    /// <summary>The short way round.</summary>
    public static float lerpDeg(float start, float end, float amount) => LerpAngle(start, end, amount, 180, 360);
    public static float lerpRad(float start, float end, float amount) => LerpAngle(start, end, amount, PI, TwoPi);

    static float LerpAngle(float start, float end, float amount, float half, float full)
    {
        var way = end - start;
        if (MathF.Abs(way) > half)
        {
            // The direct way is over half a turn, so go round the other side. From 350 to 10 the
            // way is -340, back is 20 and the new way is +20; from 10 to 350 it is -20. This finds
            // the short way for differences of up to one and a half turns.
            var back = full - MathF.Abs(way);
            way = (start < end ? start - back : start + back) - start;
        }
        // Halfway from 350 to 10 is 360, which wraps to 0. The amount is not clamped, so values
        // above 1 run past the end.
        return wrap(start + way * amount, -half, half, false);
    }

    /// <summary>Modes 0 and 1 answer from minus to plus half a turn, 2 and 3 from nothing to a full one; the odd ones leave out the lower end.</summary>
    public static float angleDiffDegrees(float currentAngle, float targetAngle, int angleMode = 0) =>
        AngleDifference(targetAngle - currentAngle, angleMode, 180, 360);

    public static float angleDiffRadians(float currentAngle, float targetAngle, int angleMode = 0) =>
        AngleDifference(targetAngle - currentAngle, angleMode, PI, TwoPi);

    /// <summary>
    /// From 10 to 350 the difference is 340: modes 0 and 1 answer -20, modes 2 and 3 answer 340. At
    /// the edges, a difference of 180 gives -180 in mode 0 and 180 in mode 1, and no difference
    /// gives 0 in mode 2 and 360 in mode 3. An unknown mode answers 0.
    /// </summary>
    static float AngleDifference(float difference, int mode, float half, float full) => mode switch
    {
        0 => wrap(difference, -half, half),
        1 => wrap(difference, -half, half, false),
        2 => wrap(difference, 0, full),
        3 => wrap(difference, 0, full, false),
        _ => 0,
    };
}
