using System.Numerics;
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>A picture, cut from an atlas page; 100 pixels are a world unit.</summary>
public sealed class Sprite : EngineObject
{
    readonly Rect part;
    Texture? texture;

    public Sprite(Texture texture, Rect? part = null, Vector2? pivot = null)
    {
        this.texture = texture;
        this.part = part ?? new(0, 0, texture.Width, texture.Height);
        Pivot = pivot ?? new(0.5f);
        Size = this.part.Size;
    }

    /// <summary>Drawn anew for each size at which it is shown.</summary>
    internal Sprite(Prints prints, Edges border, Vector2? pivot = null)
    {
        Prints = prints;
        prints.IsPlate = border != default;
        part = new(0, 0, MathF.Round(prints.Box.Width), MathF.Round(prints.Box.Height));
        (Size, Border, Pivot) = (new(prints.Box.Width, prints.Box.Height), border, pivot ?? new(0.5f));
    }

    internal Prints? Prints { get; }

    public Texture Texture => texture ??= Paint();

    /// <summary>Its place in the texture, in pixels.</summary>
    public Rect Rect => part;

    /// <summary>Its place as a share of the texture, which need not be made for that.</summary>
    public Rect Share => Prints is not null ? new(0, 0, 1, 1)
        : new(part.X / Texture.Width, part.Y / Texture.Height, part.Width / Texture.Width, part.Height / Texture.Height);

    /// <summary>0 to 1 from the lower left.</summary>
    public Vector2 Pivot { get; }

    /// <summary>Edges that an image does not stretch.</summary>
    public Edges Border { get; }

    /// <summary>Canvas units that it takes as drawn.</summary>
    public Vector2 Size { get; }

    /// <summary>The page for that many pixels in a unit, and its place there.</summary>
    internal Region RegionFor(float pixelsPerUnit, float? atRest = null)
    {
        if (Prints is not null)
            return Prints.For(pixelsPerUnit, atRest ?? pixelsPerUnit);

        var (width, height) = ((float)Texture.Width, (float)Texture.Height);
        // Textures lie with their first row at the foot.
        return new(Texture, new(part.X / width, part.Max.Y / height, part.Width / width, -part.Height / height));
    }

    Texture Paint()
    {
        using var bitmap = Prints!.Draw(1);
        using var upright = new SKBitmap(bitmap.Info);
        using (var canvas = new SKCanvas(upright))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(1, -1, 0, bitmap.Height / 2f);
            canvas.DrawBitmap(bitmap, 0, 0, SKSamplingOptions.Default);
        }
        var made = new Texture(bitmap.Width, bitmap.Height);
        made.Take(upright.GetPixelSpan().ToArray());
        return made;
    }
}
