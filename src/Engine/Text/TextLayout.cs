using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A letter in its place: x from the left, y of its foot line up from the first line's top.</summary>
internal readonly record struct Letter(Face Face, ushort Glyph, Vector2 Place, float Size, Color? Color, Sprite? Sprite);

/// <summary>Puts letters into lines.</summary>
internal sealed class TextLayout
{
    /// <summary>Ends of sentences and the like stay with what is before them, also behind a space as the French write them.</summary>
    const string NeverFirst = "?!:;%»、。，．・：；？！）」』】》〉…々ーぁぃぅぇぉっゃゅょァィゥェォッャュョ";

    readonly List<(int Letter, LetterStyle Style)> source = [];
    readonly List<(int First, int Count, float Width)> lines = [];

    public readonly List<Letter> Letters = [];

    /// <summary>Of the text itself, not of the room that it had.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>A word had to be cut to fit.</summary>
    public bool IsTorn { get; private set; }

    /// <summary>The size of its letters that fitted.</summary>
    public float LetterSize { get; private set; }

    public void Read(string text, bool rich, float size) => RichText.Read(text, rich, size, source);

    /// <summary>Room 0 is without end.</summary>
    public void Build(Label label, float size, float room, float squeeze = 1)
    {
        var font = label.Font.Alive() ?? Font.Main;
        var spacing = label.Spacing;
        (LetterSize, IsTorn) = (size, false);
        Letters.Clear();
        lines.Clear();

        var (x, first, wordStart, wordX, widest) = (0f, 0, 0, 0f, 0f);
        var before = (Start: 0, X: 0f); // the word before that
        for (var i = 0; i < source.Count; i++)
        {
            var (letter, style) = source[i];
            var own = size * style.Size;
            if (letter == '\n')
            {
                End(i, x);
                (x, first, wordStart, wordX) = (0, Letters.Count + 1, Letters.Count + 1, 0);
                before = (wordStart, 0);
                Letters.Add(default);
                continue;
            }

            if (wordStart == Letters.Count && IsNeverFirst(letter))
                (wordStart, wordX) = before;

            var (face, glyph, advance) = Look(font, letter, style, own);
            advance *= squeeze;
            if (letter == ' ')
                advance += spacing.Y;
            if (room > 0 && letter != ' ' && x + advance > room + 0.01f && Letters.Count > first)
            {
                var cut = wordStart > first ? wordStart : Letters.Count;
                IsTorn |= wordStart <= first;
                var start = cut == Letters.Count ? x : wordX;
                EndAt(cut, start);
                for (var j = cut; j < Letters.Count; j++)
                    Letters[j] = Letters[j] with { Place = Letters[j].Place - new Vector2(start, 0) };
                (x, first, wordStart, wordX) = (x - start, cut, cut, 0);
                before = (cut, 0);
            }
            Letters.Add(new(face, glyph, new(x, style.Lift * own), own, style.Color, style.Sprite));
            x += advance + spacing.X;
            if (letter == ' ' && !(i > 0 && source[i - 1].Letter == '«') || IsLoose(letter))
                (before, wordStart, wordX) = ((wordStart, wordX), Letters.Count, x);
        }
        End(source.Count, x);
        Size = new(widest, lines.Count * LineHeight(font, size) + (lines.Count - 1) * spacing.Z);
        Arrange(label, font, size);

        void End(int at, float width) => EndAt(Letters.Count, width);

        void EndAt(int at, float width)
        {
            // A space at the end of a line takes no room.
            var shown = width - (at > first && Letters[at - 1] is { Glyph: not 0 } last && IsSpace(last) ? last.Face.Look(' ').Advance * last.Size * squeeze + spacing.Y + spacing.X : 0);
            lines.Add((first, at - first, shown - (at > first ? spacing.X : 0)));
            widest = MathF.Max(widest, lines[^1].Width);
        }
    }

    static bool IsSpace(in Letter letter) => letter.Face.Look(' ').Glyph == letter.Glyph;

    static (Face, ushort, float) Look(Font font, int letter, LetterStyle style, float size)
    {
        if (style.Sprite is { } sprite)
            return (font.FaceFor(' '), 0, size * 1.1f * sprite.Size.X / sprite.Size.Y);

        var face = font.FaceFor(letter);
        var (glyph, advance) = face.Look(letter);
        return (face, glyph, advance * size);
    }

    /// <summary>Chinese and Japanese lines may break behind any letter.</summary>
    static bool IsLoose(int letter) => letter is >= 0x3040 and < 0x3130 or >= 0x4E00 and < 0xA000 or '-' || letter >= 0x3000 && IsNeverFirst(letter);

    static bool IsNeverFirst(int letter) => letter < 0x10000 && NeverFirst.Contains((char)letter);

    static float LineHeight(Font font, float size) => (font.Ascent + font.Descent) * size;

    void Arrange(Label label, Font font, float size)
    {
        var side = label.Align.ToFraction().X;
        var height = LineHeight(font, size) + label.Spacing.Z;
        for (var line = 0; line < lines.Count; line++)
        {
            var (first, count, width) = lines[line];
            var shift = new Vector2(-width * side, -line * height - font.Ascent * size);
            for (var i = first; i < first + count; i++)
                Letters[i] = Letters[i] with { Place = Letters[i].Place + shift };
        }
    }
}
