/*
 * Builds pools of particle lights for two components, one for lights around cells and one for
 * bursts over them. Pool writes each pool into a field of its component, and Glow, Sparks and
 * Standing supply the particles it copies. Both components sit on the root, with the pools as its
 * children.
 */
namespace Orvantis.Game;

/// <summary>The lights that play over windows, in front of all of them.</summary>
public static class UiLights
{
    // Lights measure in hundreds; the burst is shown a hundred times larger.
    static readonly Vector2 aroundACell = new(0.28f, 0.52f);

    public static SceneObject Build()
    {
        // Both have a field fxUiEnchantPool, and they are filled with different pools: "Enchant"
        // and "Burst".
        var (around, over) = (new FxUiEnchant(), new FxUiEnchant2());
        // From Summon3 to Summon6 the sparks grow denser, from 6 to 18 a second, and only the last
        // two add a lasting glow. Burst has tiny numbers because of its enlargement: a glow of
        // 0.06 is seen as 6, and speeds of 0.02 to 0.07 as 2 to 7.
        return new("UiLights")
        {
            UiRect = UiRect.Fill(),
            Components = [around, over],
            Children =
            [
                Pool(out around.fxUiEnchantPool, "Enchant", 2, Glow(2.6f, "7DFFEE"), Sparks(26, new(0.9f, 2.6f), "FFF3C8")),
                Pool(out around.itemIconEffectPool, "ItemIcon", 11, Standing("FFF3C8", 1.5f)),
                Pool(out around.fxUiSummon3Pool, "Summon3", 4, Standing("5FB8FF", 6)),
                Pool(out around.fxUiSummon4Pool, "Summon4", 4, Standing("C583FF", 9)),
                Pool(out around.fxUiSummon5Pool, "Summon5", 2, Standing("FFC13A", 13), Glow(1.7f, "FFC13A", isLasting: true)),
                Pool(out around.fxUiSummon6Pool, "Summon6", 2, Standing("FF6F9C", 18), Glow(2, "FF6F9C", isLasting: true)),
                Pool(out over.fxUiEnchantPool, "Burst", 2, Glow(0.06f, "FFFFFF"), Sparks(30, new(0.02f, 0.07f), "FFE9A0", 0.003f)),
            ],
        };
    }

    /// <summary>
    /// Each light gets its own child of the template, so one pooled object plays them all together.
    /// </summary>
    static SceneObject Pool(out ZvObjectPool pool, string name, int size, params Particles[] lights)
    {
        pool = new() { InstantiateOnAwake = true };
        // Set before the pool joins an object, because it makes its copies on waking and needs the
        // template by then.
        pool.SetProperties(new(name)
        {
            UiRect = new(),
            Children = [.. lights.Select(static light => new SceneObject("Light") { UiRect = new(), Components = [light] })]
        },
            size, name, autoResize: true, worldPositionStays: false);
        return new(name) { UiRect = UiRect.Fill(), Components = [pool] };
    }

    /// <summary>
    /// Either a single flash of half a second, or an endless glow: two a second, each living for
    /// one second, overlap so that no gap shows.
    /// </summary>
    static Particles Glow(float size, string colour, bool isLasting = false) => new()
    {
        Sprite = Assets.Get<Sprite>("Fx/glow"),
        Burst = isLasting ? 0 : 1,
        Rate = isLasting ? 2 : 0,
        Duration = isLasting ? -1 : 0,
        Life = new(isLasting ? 1 : 0.5f),
        Speed = default,
        Size = new(size),
        SizeOverLife = Curve.Linear,
        StartColor = Color.Hex(colour) with { A = 0.5f },
        EndColor = Color.White with { A = 0 },
        Real = true,
    };

    /// <summary>
    /// Sizes run from half of the given one up to the whole: 0.22 gives 0.11 to 0.22.
    /// </summary>
    static Particles Sparks(int count, Vector2 speed, string colour, float size = 0.22f) => new()
    {
        Sprite = Assets.Get<Sprite>("Fx/spark"),
        Burst = count,
        Life = new(0.35f, 0.8f),
        Speed = speed,
        Size = new(size * 0.5f, size),
        StartColor = Color.Hex(colour),
        EndColor = Color.White with { A = 0 },
        Real = true,
    };

    /// <summary>Rises from the cell as long as it shows.</summary>
    static Particles Standing(string colour, float rate) => new()
    {
        Sprite = Assets.Get<Sprite>("Fx/spark"),
        Rate = rate,
        Duration = -1,
        Life = new(0.6f, 1.1f),
        Speed = aroundACell,
        Size = new(0.08f, 0.2f),
        StartColor = Color.Hex(colour),
        EndColor = Color.White with { A = 0 },
        Real = true,
    };
}
