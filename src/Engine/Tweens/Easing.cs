/*
 * Turns the share of time that has passed into the share of the way that is done, with 0 at the
 * start and 1 at the end for every curve. Most Out curves are their In curve turned round, 1 - f(1
 * - t), and InOut curves join two halves at the middle. Default and OutQuad both land in the last
 * arm.
 */
namespace Orvantis.Engine;

/// <summary>The formulas behind <see cref="Ease"/>.</summary>
static class Easing
{
    /// <summary>Back leaves its way by a tenth.</summary>
    const float Overshoot = 1.70158f;

    public static float At(Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.InSine => Sine(t),
        Ease.OutSine => 1 - Sine(1 - t),
        Ease.InOutSine => (1 - MathF.Cos(MathF.PI * t)) / 2,
        Ease.InQuad => t * t,
        Ease.InOutQuad => Both(t, 2),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => 1 - MathF.Pow(1 - t, 3),
        Ease.InOutCubic => Both(t, 3),
        Ease.InQuart => MathF.Pow(t, 4),
        Ease.OutQuart => 1 - MathF.Pow(1 - t, 4),
        Ease.InOutQuart => Both(t, 4),
        Ease.InExpo => Expo(t),
        Ease.OutExpo => 1 - Expo(1 - t),
        Ease.InOutExpo => t < 0.5f ? Expo(2 * t) / 2 : 1 - Expo(2 - 2 * t) / 2,
        Ease.InBack => Back(t, Overshoot),
        Ease.OutBack => 1 - Back(1 - t, Overshoot),
        Ease.InOutBack => t < 0.5f ? Back(2 * t, Overshoot * 1.525f) / 2 : 1 - Back(2 - 2 * t, Overshoot * 1.525f) / 2,
        Ease.InFlash => Flash(t * t),
        Ease.OutFlash => Flash(t * (2 - t)),
        Ease.InOutFlash => Flash(Both(t, 2)),
        _ => t * (2 - t),
    };

    static float Both(float t, int power) =>
        t < 0.5f ? MathF.Pow(2 * t, power) / 2 : 1 - MathF.Pow(2 - 2 * t, power) / 2;

    static float Sine(float t) => 1 - MathF.Cos(MathF.PI / 2 * t);
    /// <summary>
    /// The power alone would give about 0.001 at t = 0, so the start is set to exactly 0.
    /// </summary>
    static float Expo(float t) => t <= 0 ? 0 : t >= 1 ? 1 : MathF.Pow(2, 10 * (t - 1));
    static float Back(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);
    /// <summary>
    /// Reaches 1 at a quarter, is back at 0 by the half, then takes the rest of the time to reach
    /// 1.
    /// </summary>
    static float Flash(float t) => t < 0.25f ? 4 * t : t < 0.5f ? 2 - 4 * t : 2 * t - 1;
}
