/*
 * Quadratic easing in float and double, called directly or picked by ZvEasingType through Apply.
 * Both precisions hold the same formulas, so a change to one belongs in the other.
 */
namespace Orvantis.Runtime;

public enum ZvEasingType { LINEAR, QUAD_IN, QUAD_OUT, QUAD_IN_OUT }

/// <summary>The easing curves as plain functions; they map 0 to 0 and 1 to 1 and clamp nothing.</summary>
public static class ZvEasingFuntion
{
    public static float Linear(float ratio) => ratio;
    public static double Linear(double ratio) => ratio;
    public static float QuadIn(float ratio) => ratio * ratio;
    public static double QuadIn(double ratio) => ratio * ratio;
    /// <summary>
    /// The same as 1 - (1 - ratio)², so 0.5 gives 0.75.
    /// </summary>
    public static float QuadOut(float ratio) => -((ratio - 2) * ratio);
    public static double QuadOut(double ratio) => -((ratio - 2) * ratio);
    /// <summary>
    /// Two parabolas that meet at 0.5, where both give 0.5; 0.75 gives 1.875 - 1 = 0.875.
    /// </summary>
    public static float QuadInOut(float ratio) => ratio < 0.5f ? (ratio + ratio) * ratio : ratio * -2 * (ratio - 2) - 1;
    public static double QuadInOut(double ratio) => ratio < 0.5 ? (ratio + ratio) * ratio : ratio * -2 * (ratio - 2) - 1;

    /// <summary>
    /// LINEAR and undefined values take the last arm and come back unchanged.
    /// </summary>
    internal static float Apply(ZvEasingType ease, float ratio) => ease switch
    {
        ZvEasingType.QUAD_IN => QuadIn(ratio),
        ZvEasingType.QUAD_OUT => QuadOut(ratio),
        ZvEasingType.QUAD_IN_OUT => QuadInOut(ratio),
        _ => ratio,
    };

    internal static double Apply(ZvEasingType ease, double ratio) => ease switch
    {
        ZvEasingType.QUAD_IN => QuadIn(ratio),
        ZvEasingType.QUAD_OUT => QuadOut(ratio),
        ZvEasingType.QUAD_IN_OUT => QuadInOut(ratio),
        _ => ratio,
    };
}
