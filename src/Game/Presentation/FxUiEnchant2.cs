/*
 * Plays a single pooled burst in its own colours and changes only their alpha. Slots and fades
 * come from FxUiPlayer, as for FxUiEnchant.
 */
namespace Orvantis.Game;

/// <summary>A burst over a button or the whole screen.</summary>
public sealed class FxUiEnchant2 : FxUiPlayer
{
    [Manager]
    public static FxUiEnchant2? Instance;

    public ZvObjectPool fxUiEnchantPool;

    protected override IEnumerable<ZvObjectPool> Pools => [fxUiEnchantPool];

    /// <summary>Below 0 it stays until it is stopped.</summary>
    public void UIEnchantEffect(float dur, float startAlpha, float scale, Vector3 pos, float delay)
    {
        var fades = TakeSlot();
        if (Take(fxUiEnchantPool, pos, scale) is not { } effect)
            return;

        // A length of 2 waits 1.5 and fades for 0.5; one of 0.8 is split into 0.4 and 0.4.
        var (wait, fade) = Times(dur);
        var lights = effect.GetAllBelow<Particles>();
        foreach (var light in lights)
        {
            light.Color = light.Color with { A = startAlpha };
            // Without a fade nothing switches the effect off here, so it remains until
            // StopAllEffects returns it to the pool.
            if (dur < 0)
                continue;

            var isLast = light == lights[^1];
            fades.Add(FadeTo(light, 0, fade, wait + delay).OnComplete(() =>
            {
                if (!isLast)
                    return;
                effect.Active = false;
                FreeSlot(fades);
            }));
        }
    }
}
