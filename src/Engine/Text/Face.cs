/*
 * Measures letters and draws them as pixels for the atlas, keeping the results for reuse. Faces
 * are shared by typeface, so labels with the same typeface share their measures and prints too.
 * The font is held at one large size without hinting; advances are divided by that size, and
 * outlines are scaled from it to the pixels asked for.
 */
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>A face of a font with its measures, for a size of 1.</summary>
internal sealed class Face
{
    const float Measure = 256;

    static readonly Dictionary<nint, Face> known = [];
    /// <summary>
    /// Null is kept too, so a letter that no font has is searched for only once.
    /// </summary>
    static readonly Dictionary<int, Face?> forLetters = [];

    readonly SKFont font;
    readonly Dictionary<int, (ushort Glyph, float Advance)> letters = [];
    readonly Dictionary<ulong, GlyphPrint> prints = [];

    Face(SKTypeface typeface)
    {
        font = new(typeface, Measure) { Subpixel = true, Hinting = SKFontHinting.None };
        (Ascent, Descent) = (-font.Metrics.Ascent / Measure, font.Metrics.Descent / Measure);
    }

    public float Ascent { get; }
    public float Descent { get; }

    public static Face Of(SKTypeface typeface)
    {
        lock (known)
            return known.TryGetValue(typeface.Handle, out var face) ? face : known[typeface.Handle] = new(typeface);
    }

    public static Face? ForLetter(int letter)
    {
        // Of takes the lock on known while this one is held. Code that holds known must not ask
        // for this lock, or two threads could wait for each other.
        lock (forLetters)
            return forLetters.TryGetValue(letter, out var face) ? face
                : forLetters[letter] = SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, [], letter) is { } found ? Of(found) : null;
    }

    /// <summary>
    /// Glyph 0 is what a font gives for a letter it lacks.
    /// </summary>
    public bool Has(int letter) => Look(letter).Glyph != 0;

    public (ushort Glyph, float Advance) Look(int letter)
    {
        lock (letters)
        {
            if (letters.TryGetValue(letter, out var found))
                return found;

            var glyph = font.GetGlyph(letter);
            return letters[letter] = (glyph, font.MeasureText([glyph]) / Measure);
        }
    }

    /// <summary>The letter as pixels, shifted right by quarters of one; an outline above 0 is drawn around it and fills it too.</summary>
    public GlyphPrint Print(ushort glyph, float pixels, float outline, int quarters, bool isNew)
    {
        // One number is found much faster than four, and this happens for each letter of each frame.
        var (size, edge) = ((uint)MathF.Round(pixels * 4), (uint)MathF.Round(outline * 8));
        // From the top: 16 bits of glyph, 32 of size in quarter pixels, 14 of outline in eighths,
        // 2 of quarters. A size of 20.1 becomes 80 and is drawn at 20, so requests with the same
        // key get the same pixels.
        var key = (ulong)glyph << 48 | (ulong)size << 16 | edge << 2 | (uint)quarters;
        // The atlas may have dropped the region since; then the letter is drawn again under the
        // same key.
        if (prints.TryGetValue(key, out var print) && (print.IsEmpty || Atlas.Holds(print.Region)))
            return print;

        return prints[key] = Draw(glyph, size / 4f, edge / 8f, quarters / 4f, isNew);
    }

    GlyphPrint Draw(ushort glyph, float pixels, float outline, float shift, bool isNew)
    {
        // A space has no outline; its empty print is kept like any other.
        var path = font.GetGlyphPath(glyph);
        if (path is null || path.IsEmpty)
            return default;

        path.Transform(SKMatrix.CreateScaleTranslation(pixels / Measure, pixels / Measure, shift, 0));
        var box = path.TightBounds;
        box.Inflate(outline, outline);
        var (left, top) = ((int)MathF.Floor(box.Left), (int)MathF.Floor(box.Top));
        var (width, height) = ((int)MathF.Ceiling(box.Right) - left, (int)MathF.Ceiling(box.Bottom) - top);
        // The 2 leaves a clear pixel on each side, while the print keeps the size without it.
        return new(Atlas.Add(width + 2, height + 2, isNew, Draw), left, top, width, height);

        SKBitmap Draw()
        {
            var bitmap = new SKBitmap(new SKImageInfo(width + 2, height + 2, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var canvas = new SKCanvas(bitmap);
            canvas.Clear(SKColors.Transparent);
            canvas.Translate(1 - left, 1 - top);
            // A stroke lies half inside the edge, so twice the width reaches out by the outline.
            // White lets one print serve every colour.
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = 2 * outline };
            paint.Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            // The path is gone after this, so the atlas can call Draw only once.
            using (path)
                canvas.DrawPath(path, paint);
            canvas.Flush();
            return bitmap;
        }
    }
}

/// <summary>Pixels of a letter and where they lie from its pen, y down.</summary>
internal readonly record struct GlyphPrint(Region Region, int Left, int Top, int Width, int Height)
{
    public bool IsEmpty => Width == 0;
}
