/*
 * Draws the laid out letters from prints in the atlas, with an optional outline, gradient, lean
 * and sprites between them. Paint places the text in the rectangle and picks the scale for the
 * prints, which may lag behind the painter's while the label grows. Letters then sets each pen on
 * whole pixels where it can and turns print pixels back into the label's units.
 */
using System.Numerics;

namespace Orvantis.Engine;

public sealed partial class Label
{
    const int SteadyFrames = 4;

    float printed, wantedLast; // pixels in a unit: of its letters as printed, and as last asked for
    int steadySince;

    internal override void Paint(in Painter painter)
    {
        if (text.Length == 0 || Shown == 0)
            return;

        var laid = Laid();
        var rect = SceneObject.UiRect?.Rect ?? default;
        var (side, high) = (align.ToFraction().X, align.ToFraction().Y);
        // The top of the text, as y points up: 40 units of text centred in a height of 100 start
        // at 70 and end at 30.
        var origin = new Vector2(rect.X + rect.Width * side, rect.Y + laid.Size.Y + (rect.Height - laid.Size.Y) * high);
        // Must be read before PrintScale, which sets printed.
        var isNew = printed == 0;
        var scale = PrintScale(painter);

        // The outlines of all letters go first, so that none covers its neighbour's filling.
        if (Outline > 0 && OutlineColor.A > 0)
            Letters(painter, laid, rect.Min, origin, scale, Outline, isNew);
        Letters(painter, laid, rect.Min, origin, scale, 0, isNew);
    }

    void Letters(in Painter painter, TextLayout laid, Vector2 corner, Vector2 origin, float scale, float outline, bool isNew)
    {
        // The copy takes the colour of each letter; painter keeps the label's own for letters
        // without one.
        var inner = painter;
        var edge = Look.Pack(OutlineColor with { A = OutlineColor.A * Color.A * GroupAlpha });
        Span<uint> corners = stackalloc uint[4];
        var isUpright = painter.Place is { M12: 0, M21: 0, M11: > 0, M22: > 0 };
        var isGrowing = scale != painter.Scale && scale == painter.RestScale;
        var lean = MathF.Tan(Lean * MathF.PI / 180);
        // Below 0 Shown means all letters. Sprites and letters without a glyph count as well.
        for (var i = 0; i < laid.Letters.Count && (Shown < 0 || i < Shown); i++)
        {
            var letter = laid.Letters[i];
            if (letter.Sprite is { } sprite)
            {
                if (outline == 0)
                    Inline(painter, sprite, origin + letter.Place, letter.Size);
                continue;
            }
            if (letter.Glyph == 0 || letter.Face is null)
                continue;

            var (pen, quarters) = (origin + letter.Place, 0);
            // Only a print at the painter's own scale, neither turned nor mirrored, matches the
            // screen pixel for pixel. The step found in pixels is divided back into units.
            if (isUpright && scale == painter.Scale)
                pen += OnPixel(Vector2.Transform(pen, painter.Place), out quarters) / new Vector2(painter.Place.M11, painter.Place.M22);
            else if (isGrowing) // at rest, its rectangle will stand on whole pixels
                pen += OnPixel((pen - corner) * scale, out quarters) / scale;
            var print = letter.Face.Print(letter.Glyph, letter.Size * scale, outline * scale, quarters, isNew);
            if (print.IsEmpty)
                continue;

            // Prints count y down from the pen, the label counts it up: Top -15 and Height 20 at
            // scale 2 put the lower edge 2.5 units below the pen.
            var place = new Rect(pen.X + print.Left / scale, pen.Y - (print.Top + print.Height) / scale, print.Width / scale, print.Height / scale);
            if (outline > 0)
            {
                inner.Look.Color = edge;
                Draw(inner, print, place, pen, lean, []);
            }
            else if (Gradient is { } gradient)
            {
                (corners[0], corners[1], corners[2], corners[3]) = (Look.Pack(gradient.Item1), Look.Pack(gradient.Item2), Look.Pack(gradient.Item3),
                    Look.Pack(gradient.Item4));
                Draw(inner, print, place, pen, lean, corners);
            }
            else
            {
                inner.Look.Color = letter.Color is { } own ? Look.Pack(own with { A = own.A * Color.A * GroupAlpha }) : painter.Look.Color;
                Draw(inner, print, place, pen, lean, []);
            }
        }
    }

    static void Draw(in Painter painter, in GlyphPrint print, Rect place, Vector2 pen, float lean, ReadOnlySpan<uint> corners)
    {
        if (lean == 0)
        {
            painter.Picture(print.Region, place, new(0, 0, 1, 1), corners);
            return;
        }
        // Slants around the pen, so the foot of the letter stays in place and what is 10 units
        // higher moves right by 10 times lean.
        var leaning = new Painter(Matrix3x2.CreateTranslation(-pen) * new Matrix3x2(1, 0, lean, 1, 0, 0) * Matrix3x2.CreateTranslation(pen) * painter.Place,
            painter.Look);
        leaning.Picture(print.Region, place, new(0, 0, 1, 1), corners);
    }

    static void Inline(in Painter painter, Sprite sprite, Vector2 pen, float size)
    {
        var high = size * 1.1f;
        var place = new Rect(pen.X, pen.Y - size * 0.2f, high * sprite.Size.X / sprite.Size.Y, high);
        var plain = painter;
        // Fills the lower three bytes and leaves the top one, so the label's colour does not tint
        // the sprite.
        plain.Look.Color |= 0xFFFFFF;
        plain.Picture(sprite.RegionFor(painter.Scale * high / sprite.Size.Y), place, new(0, 0, 1, 1));
    }

    /// <summary>Letters stay sharp when their pen stands on whole pixels: the way there; quarters to the right are in the print.</summary>
    static Vector2 OnPixel(Vector2 pixel, out int quarters)
    {
        // Rounds to the nearest quarter: 10.4 gives column 10 and 2 quarters, 10.9 gives column 11
        // and none. Height has no quarters and goes to the nearest whole pixel.
        var column = MathF.Floor(pixel.X + 0.125f);
        quarters = Math.Clamp((int)MathF.Floor((pixel.X + 0.125f - column) * 4), 0, 3);
        return new Vector2(column, MathF.Round(pixel.Y)) - pixel;
    }

    /// <summary>While it grows or shrinks, letters of the last steady size are stretched.</summary>
    float PrintScale(in Painter painter)
    {
        var wanted = painter.Scale;
        if (wantedLast != wanted)
            (wantedLast, steadySince) = (wanted, Clock.Frame);
        // A label that first appears while growing is printed at its size at rest. This also keeps
        // the division below from meeting 0.
        if (printed == 0)
            printed = painter.RestScale;
        // From a printed scale of 2, a wish for 2.5 waits until it has held for 4 frames; 3 is 1.5
        // times as much and is printed at once, before the stretching shows too much.
        if (wanted / printed is < 0.7f or > 1.4f || Clock.Frame - steadySince >= SteadyFrames)
            printed = wanted;
        return printed;
    }
}
