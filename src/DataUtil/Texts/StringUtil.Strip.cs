using System.Text.RegularExpressions;

namespace Orvantis.DataUtil;

public static partial class StringUtil
{
    /// <summary>Everything beyond the basic plane, pictures and arrows within it, and keycaps.</summary>
    [GeneratedRegex(
        @"(?:[\u2700-\u27bf]|(?:\ud83c[\udde6-\uddff]){2}|[\ud800-\udbff][\udc00-\udfff]|[\u0023-\u0039]\ufe0f?\u20e3|\u3299|\u3297|\u303d"
        + @"|\u3030|\u24c2|\u203c|\u2049|[\u25aa-\u25ab]|\u25b6|\u25c0|[\u25fb-\u25fe]|\u00a9|\u00ae|\u2122|\u2139|[\u2600-\u26FF]|\u2b05"
        + @"|\u2b06|\u2b07|\u2b1b|\u2b1c|\u2b50|\u2b55|\u231a|\u231b|\u2328|\u23cf|[\u23e9-\u23f3]|[\u23f8-\u23fa]|\u2934|\u2935|[\u2190-\u21ff])",
        RegexOptions.CultureInvariant)]
    public static partial Regex EmojiRegex { get; }

    [GeneratedRegex(@"<[\w#][^>]*>|</[^>]*>", RegexOptions.CultureInvariant)]
    public static partial Regex TagRegex { get; }

    public static bool CheckEmojiString(string str) => EmojiRegex.IsMatch(str);
    public static string StripTags(string str) => TagRegex.Replace(str, "");

    /// <summary>What a player may write. Taking out one thing can put together another, so it goes on until nothing is left.</summary>
    public static string StripEmoji(string str, bool stripTags = true)
    {
        string before;
        do
        {
            before = str;
            if (stripTags)
                str = StripTags(str).Replace("</", "");
            str = EmojiRegex.Replace(str, "");
        }
        while (str != before);
        return str;
    }
}
