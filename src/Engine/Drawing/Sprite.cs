using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A picture, cut from an atlas page; 100 pixels are a world unit.</summary>
public sealed class Sprite : EngineObject
{
    public Sprite(Texture texture, Rect? part = null, Vector2? pivot = null)
    {
        Texture = texture;
        Rect = part ?? new(0, 0, texture.Width, texture.Height);
        Pivot = pivot ?? new(0.5f);
        Size = Rect.Size;
    }

    public Texture Texture { get; }

    /// <summary>Its place in the texture, in pixels.</summary>
    public Rect Rect { get; }

    /// <summary>0 to 1 from the lower left.</summary>
    public Vector2 Pivot { get; internal init; }

    /// <summary>Edges that an image does not stretch.</summary>
    public Edges Border { get; internal init; }

    /// <summary>Canvas units that it takes as drawn.</summary>
    public Vector2 Size { get; internal init; }
}

/// <summary>A picture in the world, as large as its sprite.</summary>
public sealed class SpriteView : Drawable
{
    internal const float UnitsPerWorldUnit = 100;

    public Sprite? Sprite { get; set; }
    public bool FlipX { get; set; }

    public override Box LocalBounds
    {
        get
        {
            if (Sprite is not { } sprite)
                return default;

            var size = sprite.Size / UnitsPerWorldUnit;
            var min = -sprite.Pivot * size;
            return Box.Between(min.AtZ(), (min + size).AtZ());
        }
    }
}
