using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Draws for one drawable: it knows where its space lies on the target, and its look.</summary>
internal ref struct Painter(Matrix3x2 place, Look look)
{
    public readonly Matrix3x2 Place = place;
    public Look Look = look;

    /// <summary>Pixels of the target in a unit of its space.</summary>
    public readonly float Scale = MathF.Sqrt(MathF.Abs(place.M11 * place.M22 - place.M12 * place.M21));

    /// <summary>What is a little smaller or larger than its canvas is about to take the same scale: windows grow as they open.</summary>
    public readonly float RestScale => Atlas.IsForCanvas && Scale / Screen.PixelScale is > 0.85f and < 1.15f ? Screen.PixelScale : Scale;

    /// <summary>An upright rectangle of its space, filled by a part of a sprite.</summary>
    public readonly void Picture(in Region region, Rect place, Rect part, ReadOnlySpan<uint> colors = default)
    {
        // The picture's v runs down, places run up.
        var (left, right) = (region.Picture.X + region.Picture.Width * part.X, region.Picture.X + region.Picture.Width * part.Max.X);
        var (bottom, top) = (region.Picture.Y + region.Picture.Height * (1 - part.Y), region.Picture.Y + region.Picture.Height * (1 - part.Max.Y));
        if (colors.IsEmpty && Look.Rare is null)
        {
            Batch.Upright(region.Page, To(place.Min), new Vector2(Place.M11, Place.M12) * place.Width, new Vector2(Place.M21, Place.M22) * place.Height,
                new(left, bottom), new(right, top), Look);
            return;
        }
        Batch.Quad(region.Page,
            [To(place.Min), To(new(place.X, place.Max.Y)), To(place.Max), To(new(place.Max.X, place.Y))],
            [new(left, bottom), new(left, top), new(right, top), new(right, bottom)], Look, colors);
    }

    public readonly void Triangle(in Region region, Vector2 a, Vector2 b, Vector2 c, Vector2 pictureA, Vector2 pictureB, Vector2 pictureC,
        ReadOnlySpan<uint> colors = default)
    {
        var end = In(region, pictureC);
        Batch.Quad(region.Page, [To(a), To(b), To(c), To(c)], [In(region, pictureA), In(region, pictureB), end, end], Look, colors);
    }

    /// <summary>Any four corners in a ring, in colours of their own.</summary>
    public readonly void Corners(Vector2 a, Vector2 b, Vector2 c, Vector2 d, ReadOnlySpan<uint> colors)
    {
        var region = Look.IsPlain ? default(Region?) : Blank.Region;
        var point = region?.Picture.Center ?? default;
        Batch.Quad(region?.Page, [To(a), To(b), To(c), To(d)], [point, point, point, point], Look, colors);
    }

    /// <summary>Something between two points may lie on the target, as far around them as it reaches.</summary>
    public readonly bool Sees(Vector2 a, Vector2 b, float reach)
    {
        var (from, to, edge) = (To(a), To(b), new Vector2(reach * Scale));
        return !Batch.IsOutside(Vector2.Min(from, to) - edge, Vector2.Max(from, to) + edge);
    }

    /// <summary>Plain colour.</summary>
    public readonly void Fill(Rect place) => Picture(Blank.Region, place, new(0, 0, 1, 1));

    readonly Vector2 To(Vector2 local) => Vector2.Transform(local, Place);

    static Vector2 In(in Region region, Vector2 part) =>
        new(region.Picture.X + region.Picture.Width * part.X, region.Picture.Y + region.Picture.Height * (1 - part.Y));
}

/// <summary>A white spot on the atlas, for all that has no picture.</summary>
internal static class Blank
{
    static readonly Prints white = New(), whiteOnCanvas = New();
    static readonly Region[] regions = new Region[2];

    static Prints New() => new("white", SkiaSharp.SKRect.Create(4, 4), static canvas => canvas.Clear(SkiaSharp.SKColors.White));

    public static Region Region
    {
        get
        {
            ref var region = ref regions[Atlas.IsForCanvas ? 1 : 0];
            if (region.Page is null || !Atlas.Holds(region))
            {
                var full = (Atlas.IsForCanvas ? whiteOnCanvas : white).For(Screen.PixelScale, Screen.PixelScale);
                region = full with { Picture = new(full.Picture.Center.X, full.Picture.Center.Y, 0, 0) };
            }
            return region;
        }
    }
}
