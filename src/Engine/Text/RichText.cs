/*
 * Splits a label's text into code points, each paired with the style that holds at its place. Read
 * walks the text once and hands whatever stands between '<' and '>' to Apply, which changes the
 * running style, adds a letter of its own, or refuses the tag. Refused tags stay in the text as
 * plain letters. A stack keeps the style from before each open tag, so that closing one brings it
 * back.
 */
using System.Globalization;

namespace Orvantis.Engine;

/// <summary>How a letter differs from its label.</summary>
internal readonly record struct LetterStyle(Color? Color, float Size, float Lift, Sprite? Sprite)
{
    /// <summary>
    /// Size is a factor on the label's own size, so 1 leaves it as it is.
    /// </summary>
    public static readonly LetterStyle Plain = new(null, 1, 0, null);
}

/// <summary>Takes the tags out of a text: color, size, b, voffset, sprite.</summary>
internal static class RichText
{
    static readonly Dictionary<string, Color> names = new()
    {
        ["white"] = Color.White,
        ["black"] = Color.Black,
        ["red"] = Color.Hex("FF0000"),
        ["green"] = Color.Hex("00FF00"),
        ["blue"] = Color.Hex("0000FF"),
        ["yellow"] = Color.Hex("FFEB04"),
        ["orange"] = Color.Hex("FF8000"),
        ["purple"] = Color.Hex("A020F0"),
        ["grey"] = Color.Hex("808080"),
        ["gray"] = Color.Hex("808080"),
    };

    /// <summary>Pictures that texts call by their bare names.</summary>
    const string PictureFolder = "Sprite Assets/";

    /// <summary>Letters with their styles; a sprite stands as one letter.</summary>
    public static void Read(string text, bool rich, float size, List<(int Letter, LetterStyle Style)> letters)
    {
        letters.Clear();
        var style = LetterStyle.Plain;
        var open = new Stack<(string Tag, LetterStyle Before)>();
        for (var i = 0; i < text.Length; i++)
        {
            // A '<' with no '>' behind it, or with a tag that Apply refuses, falls through and
            // becomes a letter, so "a < b" comes out whole.
            if (rich && text[i] == '<' && text.IndexOf('>', i) is > 0 and var end && Apply(text[(i + 1)..end], size, ref style, open, letters))
            {
                i = end;
                continue;
            }
            // Two chars of a surrogate pair make one letter; the ++i steps over the second.
            var letter = char.IsSurrogatePair(text, i) ? char.ConvertToUtf32(text[i], text[++i]) : text[i];
            if (letter != '\r')
                letters.Add((letter, style));
        }
    }

    static bool Apply(string tag, float size, ref LetterStyle style, Stack<(string, LetterStyle)> open, List<(int, LetterStyle)> letters)
    {
        if (tag.StartsWith('/'))
        {
            // Only the innermost open tag can be closed. Other closing tags of the four known
            // names vanish without effect, and unknown ones stay as text.
            if (open.Count == 0 || open.Peek().Item1 != tag[1..])
                return tag[1..] is "color" or "size" or "b" or "voffset";

            style = open.Pop().Item2;
            return true;
        }

        var parts = tag.Split('=', 2);
        var (name, value) = (parts[0].Trim(), parts.Length > 1 ? parts[1].Trim(' ', '"') : "");
        if (name.StartsWith("sprite"))
        {
            // A picture that is not found adds no letter, yet its tag is still swallowed.
            if (Assets.Get<Sprite>(value.Contains('/') ? value : PictureFolder + value) is { } sprite)
                letters.Add(('\uFFFC', style with { Sprite = sprite }));
            return true;
        }
        if (name == "br")
        {
            letters.Add(('\n', style));
            return true;
        }

        // Sizes replace each other rather than multiply: at label size 15, size=30 gives 2 and
        // size=50% gives 0.5, whatever tag is around them. A value that can't be read gives null,
        // and the tag shows as text.
        var changed = name switch
        {
            "color" when ColorOf(value) is { } color => style with { Color = color },
            "size" when value.EndsWith('%') && Number(value[..^1]) is { } share => style with { Size = share / 100 },
            "size" when Number(value) is { } points => style with { Size = points / size },
            "voffset" when Number(value.Replace("em", "")) is { } lift => style with { Lift = lift },
            "b" => style,
            _ => (LetterStyle?)null,
        };
        if (changed is null)
            return false;

        open.Push((name, style));
        style = changed.Value;
        return true;
    }

    static Color? ColorOf(string text)
    {
        if (!names.TryGetValue(text, out var color))
        {
            if (!(text is ['#', ..] && text.Length is 7 or 9 && text.Skip(1).All(char.IsAsciiHexDigit)))
                return null;
            color = Color.Hex(text);
        }
        // Names and hex values both pass through Tones, so a replacement for red also catches
        // #FF0000.
        return Label.Tones.TryGetValue(color, out var shown) ? shown : color;
    }

    static float? Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
