/*
 * Plays one of six pooled light effects and fades its particles, either to nothing or to a lasting
 * brightness. The slots, the pool access and the fade itself come from FxUiPlayer.
 */
namespace Orvantis.Game;

/// <summary>
/// The number of each value is its index into Pools, so both must keep the same order.
/// </summary>
public enum FxUiEnchantType { Original, ItemIconEffect, Summon3, Summon4, Summon5, Summon6 }

/// <summary>Lights around what was won or raised, in a colour of its own if need be.</summary>
public sealed class FxUiEnchant : FxUiPlayer
{
    /// <summary>Stays until it is stopped, and as bright as it began; other lengths below 0 lose a little.</summary>
    public const float Endless = -2;

    const float Settled = 0.85f, SettleTime = 0.5f;

    [Manager]
    public static FxUiEnchant? Instance;

    public ZvObjectPool fxUiEnchantPool, itemIconEffectPool, fxUiSummon3Pool, fxUiSummon4Pool, fxUiSummon5Pool, fxUiSummon6Pool;

    protected override IEnumerable<ZvObjectPool> Pools =>
        [fxUiEnchantPool, itemIconEffectPool, fxUiSummon3Pool, fxUiSummon4Pool, fxUiSummon5Pool, fxUiSummon6Pool];

    public SceneObject? UIEnchantEffect(float dur, float startAlpha, float scale, Color? color, Vector3 pos, float delay, FxUiEnchantType fxType)
    {
        var fades = TakeSlot();
        if (Take(Pools.ElementAt((int)fxType), pos, scale) is not { } effect)
            return null;

        var isEndless = dur < 0;
        var (wait, fade) = isEndless ? (SettleTime, SettleTime) : Times(dur);
        // With a start alpha of 1, a length of -2 stays at 1, -1 settles at 0.85, and 0 or more
        // goes to 0.
        var goal = !isEndless ? 0 : dur == Endless ? startAlpha : startAlpha * Settled;
        var lights = effect.GetAllBelow<Particles>();
        foreach (var light in lights)
        {
            light.Color = (color ?? light.Color) with { A = startAlpha };
            var isLast = light == lights[^1];
            fades.Add(FadeTo(light, goal, fade, wait + delay).OnComplete(() =>
            {
                // The light goes back to the pool untinted, since a later call without a colour
                // keeps whatever colour it finds here.
                if (!isEndless)
                    light.Color = Color.White;
                if (!isLast)
                    return;
                if (!isEndless)
                    effect.Active = false;
                // All lights share the same times, so the last one cleans up for the whole effect.
                // An endless one gives up its slot here but stays active.
                FreeSlot(fades);
            }));
        }
        return effect;
    }
}
