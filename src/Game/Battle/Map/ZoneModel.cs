/*
 * Plays short effects on one model and brings it back to the looks it had when this object was
 * made. Scale and spark colours are therefore read in the constructor, which must run before any
 * effect has changed them. Swell and Glow can be used alone or together through
 * ShowTeleportEffectAni.
 */
namespace Orvantis.Game;

/// <summary>What a zone shows of itself when somebody steps in: it swells, and its sparks whirl and light up.</summary>
sealed class ZoneModel(SceneObject model)
{
    const float SwellTime = 0.2f, SpinTime = 0.4f, GlowTime = 0.6f, Swollen = 1.1f;

    readonly Vector3 scale = model.LocalScale;
    readonly (Particles Sparks, Color Color)[] sparks = [.. model.GetAllBelow<Particles>().Select(static sparks => (sparks, sparks.Color))];

    public static ZoneModel? Of(SceneObject zone) => zone.Children.FirstOrDefault() is { } model ? new(model) : null;

    public void ShowTeleportEffectAni()
    {
        // Swell must come first: it completes all tweens that target the model, and a Glow begun
        // earlier would be among them.
        Swell(SwellTime);
        Glow(GlowTime);
        if (sparks is [var (dust, _), ..] && dust.SceneObject is { } whirl)
            Tween.Run(0, 360, SpinTime, angle => whirl.LocalAngles = new(0, angle % 360, 0)).Ease(Ease.InOutCubic).Target(model).Link(model);
    }

    /// <summary>There and back.</summary>
    public void Swell(float time)
    {
        // Finishing the old swell first keeps two of them from pulling at the same scale.
        Tween.KillOf(model, complete: true);
        Tween.To(() => model.LocalScale, value => model.LocalScale = value, scale * Swollen, time).Ease(Ease.InCubic).Loop(2, back: true)
            .Target(model).OnComplete(() => model.LocalScale = scale).Link(model);
    }

    public void Glow(float time)
    {
        foreach (var (particles, rest) in sparks)
        {
            // Jumps to yellow at once and then fades to the remembered colour, not to the current
            // one, which may still be mid-fade.
            particles.Color = ZvColor.PastelYellowBright;
            Tween.To(() => particles.Color, color => particles.Color = color, rest, time).Ease(Ease.InExpo).Target(model).Link(model);
        }
    }
}
