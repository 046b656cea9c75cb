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

    // The line being filled: its first letter, where the next one goes, and where its last two words begin.
    int first;
    float x;
    (int Start, float X) word, wordBefore;
    Vector4 spacing;
    float squeeze, widest;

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
        (LetterSize, IsTorn, spacing, this.squeeze, widest) = (size, false, label.Spacing, squeeze, 0);
        Letters.Clear();
        lines.Clear();
        StartLine();
        for (var i = 0; i < source.Count; i++)
        {
            var (letter, style) = source[i];
            if (letter == '\n')
            {
                EndLine(Letters.Count, x);
                Letters.Add(default);
                StartLine();
                continue;
            }

            if (word.Start == Letters.Count && IsNeverFirst(letter))
                word = wordBefore;

            var own = size * style.Size;
            var (face, glyph, advance) = Look(font, letter, style, own);
            advance *= squeeze;
            if (letter == ' ')
                advance += spacing.Y;
            else if (room > 0 && x + advance > room + 0.01f && Letters.Count > first)
                BreakLine();
            Letters.Add(new(face, glyph, new(x, style.Lift * own), own, style.Color, style.Sprite));
            x += advance + spacing.X;
            if (letter == ' ' && !(i > 0 && source[i - 1].Letter == '«') || IsLoose(letter))
                (wordBefore, word) = (word, (Letters.Count, x));
        }
        EndLine(Letters.Count, x);
        Size = new(widest, lines.Count * LineHeight(font, size) + (lines.Count - 1) * spacing.Z);
        Arrange(label, font, size);
    }

    void StartLine()
    {
        (x, first) = (0, Letters.Count);
        word = wordBefore = (first, 0);
    }

    /// <summary>The last word goes on in the next line; one that fills the whole line is cut.</summary>
    void BreakLine()
    {
        var isTorn = word.Start <= first;
        var (cut, start) = isTorn ? (Letters.Count, x) : word;
        IsTorn |= isTorn;
        EndLine(cut, start);
        for (var i = cut; i < Letters.Count; i++)
            Letters[i] = Letters[i] with { Place = Letters[i].Place - new Vector2(start, 0) };
        (x, first) = (x - start, cut);
        word = wordBefore = (cut, 0);
    }

    /// <summary>A space at the end of a line takes no room.</summary>
    void EndLine(int at, float width)
    {
        if (at > first && Letters[at - 1] is { Glyph: not 0 } last && IsSpace(last))
            width -= last.Face.Look(' ').Advance * last.Size * squeeze + spacing.Y + spacing.X;
        if (at > first)
            width -= spacing.X;
        lines.Add((first, at - first, width));
        widest = MathF.Max(widest, width);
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
