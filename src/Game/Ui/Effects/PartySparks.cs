/*
 * Sets sparks around the border of a window and animates them by scale alone. Build makes one
 * child for each entry of places, OnEnable notes the start time, and OnFrame works out each
 * child's scale from the time passed and its index. Only begin is kept between frames, so enabling
 * the object again replays the entrance.
 */
namespace Orvantis.Game;

/// <summary>Sparks that flash up around a window with good news, and twinkle there.</summary>
public sealed class PartySparks : Component
{
    const float FlashTime = 0.28f, BetweenSparks = 0.05f, Twinkle = 0.12f, Beat = 2.4f;

    /// <summary>Where on the border of the window, how far beyond it, how large, and whether golden.</summary>
    static readonly (Vector2 Border, Vector2 Beyond, float Size, bool IsGolden)[] places =
    [
        (new(0, 0.89f), new(-44, 0), 54, true), (new(0.16f, 1), new(0, 31), 40, false), (new(0.74f, 1), new(0, 40), 48, true),
        (new(1, 0.83f), new(46, 0), 44, false),
        (new(1, 0.47f), new(80, 0), 58, true), (new(1, 0.13f), new(34, 0), 36, false), (new(0, 0.21f), new(-30, 0), 44, false),
        (new(0, 0.58f), new(-78, 0), 34, false),
    ];

    double begin;

    public static SceneObject Build() => new("Sparks")
    {
        UiRect = UiRect.Fill(),
        Components = [new CanvasGroup { BlocksPointer = false }, new PartySparks()],
        Children = [.. places.Select(static place => Spark(place.Border, place.Beyond, place.Size, place.IsGolden ? Palette.Value : Palette.Psi))]
    };

    public override void OnEnable()
    {
        begin = Clock.RealNow;
        // Posed at once, so that the sparks do not start at the scale they had when last shown.
        OnFrame();
    }

    public override void OnFrame()
    {
        for (var i = 0; i < SceneObject.Children.Count; i++)
        {
            // Each spark starts 0.05 s after the one before it. Until its turn passed is negative,
            // the clamp makes the flash 0, and the spark has no size.
            var passed = (float)(Clock.RealNow - begin) - i * BetweenSparks;
            // Dividing by the sine's end value makes the flash end at exactly 1. It peaks at about
            // 1.08 after 0.5 / 0.62 = 81% of the time, then settles back.
            var flash = MathF.Sin(Math.Clamp(passed / FlashTime, 0, 1) * 0.62f * MathF.PI) / MathF.Sin(0.62f * MathF.PI);
            // The size sways by 12% either way, and the index shifts the phase so that the sparks
            // do not pulse together.
            SceneObject.Children[i].LocalScale = new(flash * (1 + Twinkle * MathF.Sin(Beat * passed + i)));
        }
    }

    static SceneObject Spark(Vector2 border, Vector2 beyond, float size, Color color) => new("Spark")
    {
        UiRect = new() { AnchorMin = border, AnchorMax = border, Size = new(size), AnchoredPosition = beyond },
        Children =
        [
            Plate("Fx/glow", color with { A = 0.45f }).Filling(Edges.All(-size * 0.4f)),
            Plate("Fx/spark", Palette.Ink).Filling(Edges.All(-4)),
            Plate("Fx/spark", Color.Lerp(color, Color.White, 0.35f)).Filling(),
        ],
    };
}
