using System.Globalization;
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

    /// <summary>Letters and digits of any script, as long as that.</summary>
    public static bool IsName(string text, int shortest, int longest) =>
        text.Length >= shortest && text.Length <= longest && text.All(char.IsLetterOrDigit);

    /// <summary>Of several words, but with nothing that nobody sees.</summary>
    public static bool IsTitle(string text, int longest) =>
        text.Length > 0 && Clean(text, longest) == text && !text.Any(letter => char.GetUnicodeCategory(letter) == UnicodeCategory.Format);

    [GeneratedRegex("<[^<>]*>")]
    private static partial Regex Tags();
}
