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
        var origin = new Vector2(rect.X + rect.Width * side, rect.Y + laid.Size.Y + (rect.Height - laid.Size.Y) * high);
        var scale = PrintScale(painter.Scale);

        if (Outline > 0 && OutlineColor.A > 0)
            Letters(painter, laid, origin, scale, Outline);
        Letters(painter, laid, origin, scale, 0);
    }

    void Letters(in Painter painter, TextLayout laid, Vector2 origin, float scale, float outline)
    {
        var inner = painter;
        var edge = Look.Pack(OutlineColor with { A = OutlineColor.A * Color.A * GroupAlpha });
        Span<uint> corners = stackalloc uint[4];
        var isUpright = painter.Place is { M12: 0, M21: 0, M11: > 0, M22: > 0 };
        var lean = MathF.Tan(Lean * MathF.PI / 180);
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
            if (isUpright && scale == painter.Scale)
                pen = OnPixel(painter, pen, out quarters);
            var print = letter.Face.Print(letter.Glyph, letter.Size * scale, outline * scale, quarters);
            if (print.IsEmpty)
                continue;

            var place = new Rect(pen.X + print.Left / scale, pen.Y - (print.Top + print.Height) / scale, print.Width / scale, print.Height / scale);
            if (outline > 0)
            {
                inner.Look.Color = edge;
                Draw(inner, print, place, pen, lean, []);
            }
            else if (Gradient is { } gradient)
            {
                (corners[0], corners[1], corners[2], corners[3]) = (Look.Pack(gradient.Item1), Look.Pack(gradient.Item2), Look.Pack(gradient.Item3), Look.Pack(gradient.Item4));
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
        var leaning = new Painter(Matrix3x2.CreateTranslation(-pen) * new Matrix3x2(1, 0, lean, 1, 0, 0) * Matrix3x2.CreateTranslation(pen) * painter.Place, painter.Look);
        leaning.Picture(print.Region, place, new(0, 0, 1, 1), corners);
    }

    static void Inline(in Painter painter, Sprite sprite, Vector2 pen, float size)
    {
        var high = size * 1.1f;
        var place = new Rect(pen.X, pen.Y - size * 0.2f, high * sprite.Size.X / sprite.Size.Y, high);
        var plain = painter;
        plain.Look.Color |= 0xFFFFFF;
        plain.Picture(sprite.RegionFor(painter.Scale * high / sprite.Size.Y), place, new(0, 0, 1, 1));
    }

    /// <summary>Letters stay sharp when their pen stands on whole pixels; quarters to the right are in the print.</summary>
    static Vector2 OnPixel(in Painter painter, Vector2 pen, out int quarters)
    {
        var pixel = Vector2.Transform(pen, painter.Place);
        var column = MathF.Floor(pixel.X + 0.125f);
        quarters = Math.Clamp((int)MathF.Floor((pixel.X + 0.125f - column) * 4), 0, 3);
        var moved = new Vector2(column, MathF.Round(pixel.Y)) - pixel;
        return pen + new Vector2(moved.X / painter.Place.M11, moved.Y / painter.Place.M22);
    }

    /// <summary>While it grows or shrinks, letters of the last steady size are stretched.</summary>
    float PrintScale(float wanted)
    {
        if (wantedLast != wanted)
            (wantedLast, steadySince) = (wanted, Clock.Frame);
        if (printed == 0 || wanted / printed is < 0.7f or > 1.4f || Clock.Frame - steadySince >= SteadyFrames)
            printed = wanted;
        return printed;
    }
}
