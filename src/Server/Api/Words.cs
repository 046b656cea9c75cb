using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Orvantis.Server;

/// <summary>What players write is shown to others: no tags, no control characters, no endless texts.</summary>
public static partial class Words
{
    public static string Clean(string text, int longest)
    {
        text = Tags().Replace(text, "");
        text = string.Concat(text.Where(letter => !char.IsControl(letter) && letter is not ('<' or '>'))).Trim();
        if (text.Length <= longest)
            return text;
        return text[..(char.IsHighSurrogate(text[longest - 1]) ? longest - 1 : longest)];
    }

    /// <summary>Count as letters or signs, and leave nothing but a gap.</summary>
    const string Fillers = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>Letters and digits of any script, as long as that.</summary>
    public static bool IsName(string text, int shortest, int longest) =>
        text.Length >= shortest && text.Length <= longest && text.All(char.IsLetterOrDigit) && !text.AsSpan().ContainsAny(Fillers);

    /// <summary>Of several words, but with nothing that nobody sees.</summary>
    public static bool IsTitle(string text, int longest) =>
        text.Length > 0 && Clean(text, longest) == text && !text.AsSpan().ContainsAny(Fillers)
        && text.EnumerateRunes().All(static letter => Rune.GetUnicodeCategory(letter) != UnicodeCategory.Format)
        && text.EnumerateRunes().Any(static letter => Rune.GetUnicodeCategory(letter) is not (UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark));

    [GeneratedRegex("<[^<>]*>")]
    private static partial Regex Tags();
}
