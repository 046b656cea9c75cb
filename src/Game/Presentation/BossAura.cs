/*
 * Scales and sways its object by sines of one running time, and shrinks it to nothing while a
 * Health above it is dead.
 */
namespace Orvantis.Game;

/// <summary>The light behind a boss breathes, and goes out when he falls.</summary>
public sealed class BossAura : Component
{
    const float Breath = 1.3f, Growth = 0.04f, Sway = 1.6f, SecondsToGoOut = 0.5f;

    public float size = 1;

    float passed, strength = 1;

    public override void OnEnable() => strength = 1;

    public override void OnFrame()
    {
        passed += Clock.Delta;
        var isFallen = SceneObject.GetAbove<Health>()?.IsDead() == true;
        strength = Math.Clamp(strength + (isFallen ? -1 : 1) * Clock.Delta / SecondsToGoOut, 0, 1);
        var breath = MathF.Sin(passed * MathF.Tau / Breath) * Growth;
        // At the peak of a breath the height gains 4% while the width loses 2%.
        SceneObject.LocalScale = new(size * (1 - breath / 2) * strength, size * (1 + breath) * strength, 1);
        SceneObject.LocalAngles = new(0, 0, MathF.Sin(passed * MathF.Tau / Breath / 2) * Sway);
    }
}
