/*
 * Turns a picture and a rectangle into quads and triangles, which it hands to the caller's
 * IPieces; nothing is drawn or stored here. Build checks and fits the input, then picks one of
 * three ways: Clock for a partial turn, Nine for a picture with borders, or a single quad. Places
 * are in the caller's units with y upwards, and picture points are fractions of the whole picture.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Cuts a picture into the pieces that fill a rectangle: borders keep their width, the rest stretches.</summary>
internal static class ImageShape
{
    /// <summary>Takes corners with their place, and their point in the picture from 0, 0 to 1, 1.</summary>
    public interface IPieces
    {
        /// <summary>An upright rectangle.</summary>
        void Quad(Rect place, Rect picture);
        void Triangle(Vector2 a, Vector2 b, Vector2 c, Vector2 pictureA, Vector2 pictureB, Vector2 pictureC);
    }

    static readonly Rect Whole = new(0, 0, 1, 1);

    /// <summary>size and border are those of the picture as drawn.</summary>
    public static void Build<T>(ref T pieces, Rect place, Vector2 size, Edges border, bool keepAspect, FillFrom from, float fill)
        where T : IPieces, allows ref struct
    {
        fill = Math.Clamp(fill, 0, 1);
        if (fill <= 0 || place.Width <= 0 || place.Height <= 0)
            return;

        // The place has to shrink before any part is cut off, so that the fill counts along the
        // visible picture and not along the empty room beside it.
        if (keepAspect && size.X > 0 && size.Y > 0)
            place = Inside(place, size);
        if (from == FillFrom.Clock && fill < 1)
            Clock(ref pieces, place, fill);
        else if (border != default && size.X > 0 && size.Y > 0)
            Nine(ref pieces, Part(place, from, fill), size, border); // shorter, with its ends whole
        else
            pieces.Quad(Part(place, from, fill), Part(Whole, from, fill));
    }

    static Rect Inside(Rect place, Vector2 size)
    {
        // The smaller of the two ratios lets both sides fit: a 50 x 100 picture in a 200 x 100
        // place has ratios 4 and 1, so it stays 50 x 100, in the middle.
        var scale = MathF.Min(place.Width / size.X, place.Height / size.Y);
        var kept = size * scale;
        var corner = place.Center - kept / 2;
        return new(corner.X, corner.Y, kept.X, kept.Y);
    }

    /// <summary>
    /// Build cuts the place and the picture with the same call, so a plain picture is cropped and
    /// not squeezed. Right at 0.25 turns the whole picture into X 0.75, Width 0.25.
    /// </summary>
    static Rect Part(Rect of, FillFrom from, float fill) => from switch
    {
        FillFrom.Left => of with { Width = of.Width * fill },
        FillFrom.Right => of with { X = of.X + of.Width * (1 - fill), Width = of.Width * fill },
        FillFrom.Bottom => of with { Height = of.Height * fill },
        FillFrom.Top => of with { Y = of.Y + of.Height * (1 - fill), Height = of.Height * fill },
        _ => of,
    };

    static void Nine<T>(ref T pieces, Rect place, Vector2 size, Edges border) where T : IPieces, allows ref struct
    {
        // Borders that do not fit shrink alike.
        var wide = MathF.Min(1, place.Width / MathF.Max(0.001f, border.Left + border.Right));
        var high = MathF.Min(1, place.Height / MathF.Max(0.001f, border.Top + border.Bottom));
        // Cut lines of the three columns, from left to right. With borders of 30 and 30 in a place
        // 40 wide, both shrink to 20, the middle column gets no width, and the loop leaves it out.
        Span<float> x = [place.X, place.X + border.Left * wide, place.Max.X - border.Right * wide, place.Max.X];
        Span<float> y = [place.Y, place.Y + border.Bottom * high, place.Max.Y - border.Top * high, place.Max.Y];
        // Fractions use the full border even when the drawn one has shrunk, so a narrow place
        // squeezes the border's picture and does not crop it.
        Span<float> u = [0, border.Left / size.X, 1 - border.Right / size.X, 1];
        Span<float> v = [0, border.Bottom / size.Y, 1 - border.Top / size.Y, 1];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    pieces.Quad(
                        new(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]),
                        new(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]));
    }

    /// <summary>Clockwise from the top, around the middle.</summary>
    static void Clock<T>(ref T pieces, Rect place, float fill) where T : IPieces, allows ref struct
    {
        // Walks the outline from the middle of the top edge and draws a fan around the centre.
        // Five steps are needed because the top edge is entered half way along. A fill of 0.3
        // gives two triangles, one up to 1/8 and one up to 0.3.
        var last = Edge(0);
        for (var corner = 1; corner <= 5; corner++)
        {
            // The corners stand at 1, 3, 5 and 7 eighths of the way round.
            var until = MathF.Min(fill, corner == 5 ? 1 : (2 * corner - 1) / 8f);
            var next = Edge(until);
            pieces.Triangle(Place(new(0.5f)), Place(last), Place(next), new(0.5f), last, next);
            last = next;
            if (until >= fill)
                return;
        }

        Vector2 Place(Vector2 part) => place.Min + part * place.Size;

        static Vector2 Edge(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            // Stretches the direction until its longer part is 0.5, which puts the point on the
            // square's edge. At 1/8 of a turn both parts are 0.707, reach is 0.707, and the point
            // is 1, 1.
            var reach = 0.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
            return new Vector2(0.5f) + new Vector2(sin, cos) * reach;
        }
    }
}
