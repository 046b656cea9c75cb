/*
 * Compares floats and vectors with a tolerance, and carries values between ranges. The lmap
 * methods first refuse an empty source range, then turn the value into a ratio and blend the
 * target ends with it. The ratio can be clamped and is then eased, through EasedRatio for floats
 * and vectors, while the double version does both steps itself. The smooth methods use the curve
 * in Smooth in place of a chosen easing.
 */
using System.Globalization;

namespace Orvantis.Runtime;

/// <summary>Comparing, mapping and interpolating.</summary>
public static partial class zv
{
    public const float PI = 3.1415927f;
    public const float DEG_TO_RAD = 0.017453292f;
    public const float RAD_TO_DEG = 57.295776f;
    public const float ALMOST_EQAUL_EPSILON = 0.0001f;

    /// <summary>Squared length below which two vectors count as the same.</summary>
    const float SameVector = 9.9999994e-11f;

    public static bool almostEqual(float a, float b, float epsilon = ALMOST_EQAUL_EPSILON) => MathF.Abs(a - b) <= epsilon;

    /// <summary>
    /// Each axis is compared by itself, so two points can be farther apart than epsilon and still
    /// match: with 0.1 allowed, (0, 0) and (0.09, 0.09) are equal at a distance of about 0.127.
    /// </summary>
    public static bool almostEqual(Vector2 a, Vector2 b, float epsilon = ALMOST_EQAUL_EPSILON) =>
        almostEqual(a.X, b.X, epsilon) && almostEqual(a.Y, b.Y, epsilon);

    public static bool almostEqual(Vector3 a, Vector3 b, float epsilon = ALMOST_EQAUL_EPSILON) =>
        almostEqual(a.X, b.X, epsilon) && almostEqual(a.Y, b.Y, epsilon) && almostEqual(a.Z, b.Z, epsilon);

    public static bool aeq(float a, float b, float epsilon = ALMOST_EQAUL_EPSILON) => almostEqual(a, b, epsilon);
    public static bool aeq(Vector2 a, Vector2 b, float epsilon = ALMOST_EQAUL_EPSILON) => almostEqual(a, b, epsilon);
    public static bool aeq(Vector3 a, Vector3 b, float epsilon = ALMOST_EQAUL_EPSILON) => almostEqual(a, b, epsilon);

    /// <summary>Carries a value from the range from1..to1 over to from2..to2.</summary>
    public static float lmap(
        float value, float from1, float to1, float from2, float to2, bool useClamp = false, ZvEasingType ease = ZvEasingType.LINEAR)
    {
        // Only exactly equal ends are refused, since they would make the division below divide by
        // zero. Ends in falling order work: 2 in 10 to 0 has the ratio 0.8.
        if (from1 == to1)
            throw EmptyRange("float", from1, to1);
        return lerp(from2, to2, (value - from1) / (to1 - from1), useClamp, ease);
    }

    public static double lmap(
        double value, double from1, double to1, double from2, double to2, bool useClamp = false, ZvEasingType ease = ZvEasingType.LINEAR)
    {
        if (from1 == to1)
            throw EmptyRange("double", from1, to1);
        // Worked out here because lerp takes floats and would lose the precision of the double.
        var ratio = (value - from1) / (to1 - from1);
        if (useClamp)
            ratio = clamp(ratio, 0, 1);
        return from2 + (to2 - from2) * ZvEasingFuntion.Apply(ease, ratio);
    }

    /// <summary>By the distance from from1: one ratio for all axes.</summary>
    public static Vector2 lmap(
        Vector2 value, Vector2 from1, Vector2 to1, Vector2 from2, Vector2 to2, bool useClamp = false, ZvEasingType ease = ZvEasingType.LINEAR)
    {
        if ((from1 - to1).LengthSquared() < SameVector)
            throw EmptyRange("Vector2", from1, to1);
        return lerp(from2, to2, inverseLerp(from1, to1, value), useClamp, ease);
    }

    public static Vector3 lmap(
        Vector3 value, Vector3 from1, Vector3 to1, Vector3 from2, Vector3 to2, bool useClamp = false, ZvEasingType ease = ZvEasingType.LINEAR)
    {
        if ((from1 - to1).LengthSquared() < SameVector)
            throw EmptyRange("Vector3", from1, to1);
        // The Vector3 lerp neither clamps nor eases, so the ratio is finished before it is passed.
        return lerp(from2, to2, EasedRatio(inverseLerp(from1, to1, value), useClamp, ease));
    }

    static ArithmeticException EmptyRange(string kind, IFormattable from, IFormattable to) =>
        new(string.Create(CultureInfo.InvariantCulture, $"lmap {kind} must be from1 != to1  : {from}, {to}"));

    /// <summary>
    /// Clamping comes first, so with useClamp the easing receives no ratio outside 0 to 1; what the
    /// easing returns is not limited again.
    /// </summary>
    static float EasedRatio(float ratio, bool useClamp, ZvEasingType ease) =>
        ZvEasingFuntion.Apply(ease, useClamp ? saturate(ratio) : ratio);

    public static float lerp(float from, float to, float ratio, bool useClamp = false, ZvEasingType ease = ZvEasingType.LINEAR) =>
        from + (to - from) * EasedRatio(ratio, useClamp, ease);

    public static Vector2 lerp(Vector2 from, Vector2 to, float ratio, bool useClamp = false, ZvEasingType ease = ZvEasingType.LINEAR) =>
        from + (to - from) * EasedRatio(ratio, useClamp, ease);

    public static Vector3 lerp(Vector3 from, Vector3 to, float ratio) => from + (to - from) * ratio;

    public static float lerpQuadIn(float from, float to, float ratio) => lerp(from, to, ZvEasingFuntion.QuadIn(ratio));
    public static Vector2 lerpQuadIn(Vector2 from, Vector2 to, float ratio) => lerp(from, to, ZvEasingFuntion.QuadIn(ratio));
    public static Vector3 lerpQuadIn(Vector3 from, Vector3 to, float ratio) => lerp(from, to, ZvEasingFuntion.QuadIn(ratio));
    public static float lerpQuadOut(float from, float to, float ratio) => lerp(from, to, ZvEasingFuntion.QuadOut(ratio));
    public static Vector2 lerpQuadOut(Vector2 from, Vector2 to, float ratio) => lerp(from, to, ZvEasingFuntion.QuadOut(ratio));
    public static Vector3 lerpQuadOut(Vector3 from, Vector3 to, float ratio) => lerp(from, to, ZvEasingFuntion.QuadOut(ratio));
    public static float lerpQuadInOut(float from, float to, float ratio) => lerp(from, to, ZvEasingFuntion.QuadInOut(ratio));
    public static Vector2 lerpQuadInOut(Vector2 from, Vector2 to, float ratio) => lerp(from, to, ZvEasingFuntion.QuadInOut(ratio));
    public static Vector3 lerpQuadInOut(Vector3 from, Vector3 to, float ratio) => lerp(from, to, ZvEasingFuntion.QuadInOut(ratio));

    public static float inverseLerp(float from, float to, float value, bool useClamp = false)
    {
        // Equal ends do not throw here as they do in lmap: the division gives an infinity, or NaN
        // when the value is equal too. Clamping turns the infinities into 0 or 1 and leaves NaN.
        var ratio = (value - from) / (to - from);
        return useClamp ? saturate(ratio) : ratio;
    }

    /// <summary>
    /// Distance has no direction, so the ratio is never below 0: from (0, 0) to (10, 0), both (5,
    /// 0) and (-5, 0) give 0.5. The vector lmap inherits this.
    /// </summary>
    public static float inverseLerp(Vector2 from, Vector2 to, Vector2 value) => (value - from).Length() / (to - from).Length();
    public static float inverseLerp(Vector3 from, Vector3 to, Vector3 value) => (value - from).Length() / (to - from).Length();

    /// <summary>Eases before it clamps: ratios outside 0 to 1 do not stay at the ends. smoothStep clamps first.</summary>
    public static float smoothLerp(float from, float to, float ratio) => from + (to - from) * saturate(Smooth(ratio));
    public static Vector2 smoothLerp(Vector2 from, Vector2 to, float ratio) => from + (to - from) * saturate(Smooth(ratio));
    public static Vector3 smoothLerp(Vector3 from, Vector3 to, float ratio) => from + (to - from) * saturate(Smooth(ratio));

    /// <summary>
    /// The value comes first here, but last in the vector overloads. If edge0 lies above edge1, the
    /// curve runs downwards.
    /// </summary>
    public static float smoothStep(float v, float edge0, float edge1) => Smooth(saturate((v - edge0) / (edge1 - edge0)));

    public static Vector2 smoothStep(Vector2 edge0, Vector2 edge1, Vector2 v) =>
        new(smoothStep(v.X, edge0.X, edge1.X), smoothStep(v.Y, edge0.Y, edge1.Y));

    public static Vector3 smoothStep(Vector3 edge0, Vector3 edge1, Vector3 v) =>
        new(smoothStep(v.X, edge0.X, edge1.X), smoothStep(v.Y, edge0.Y, edge1.Y), smoothStep(v.Z, edge0.Z, edge1.Z));

    /// <summary>
    /// Values inside the range move too, unlike with clamp: 2.5 in 0 to 10 gives the step 0.15625
    /// and so 1.5625, while 5 stays 5.
    /// </summary>
    public static float smoothClamp(float value, float min, float max) => min + (max - min) * smoothStep(value, min, max);

    public static Vector2 smoothClamp(Vector2 value, Vector2 min, Vector2 max) =>
        new(smoothClamp(value.X, min.X, max.X), smoothClamp(value.Y, min.Y, max.Y));

    public static Vector3 smoothClamp(Vector3 value, Vector3 min, Vector3 max) =>
        new(smoothClamp(value.X, min.X, max.X), smoothClamp(value.Y, min.Y, max.Y), smoothClamp(value.Z, min.Z, max.Z));

    /// <summary>
    /// Flat at 0 and 1, which gives the soft start and end. Outside that range it turns back: 1.5
    /// gives 0 and -1 gives 5, so the order of clamping and easing matters.
    /// </summary>
    static float Smooth(float t) => t * t * (3 - 2 * t);
}
