/*
 * Draws a sprite around the object's origin, with one rectangle serving both bounds and painting,
 * so that the two agree.
 */
namespace Orvantis.Engine;

/// <summary>A picture in the world, as large as its sprite.</summary>
public sealed class SpriteView : Drawable
{
    public const float UnitsPerWorldUnit = 100;

    const float Unit = 1 / UnitsPerWorldUnit;

    public Sprite? Sprite { get; set; }
    public bool FlipX { get; set; }

    /// <summary>
    /// Flipping mirrors about the pivot, which stays at the origin: 200 units wide with pivot 0.25,
    /// the left edge is at -0.5, or at -1.5 when flipped.
    /// </summary>
    Rect Place => Sprite is { } sprite
        ? new((FlipX ? sprite.Pivot.X - 1 : -sprite.Pivot.X) * sprite.Size.X * Unit, -sprite.Pivot.Y * sprite.Size.Y * Unit,
            sprite.Size.X * Unit, sprite.Size.Y * Unit)
        : default;

    public override Box LocalBounds => Place is var place ? new(new(place.Center, 0), new(place.Size / 2, 0)) : default;

    internal override void Paint(in Painter painter)
    {
        if (Sprite.Alive() is { } sprite)
            painter.Picture(sprite.RegionFor(painter.Scale * Unit), Place, FlipX ? new(1, 0, -1, 1) : new(0, 0, 1, 1));
    }
}
