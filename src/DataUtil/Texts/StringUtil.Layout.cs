/*
 * Writes numbers in a chosen set of digits and reads them back, lays compact JSON out over lines,
 * and builds new names from a pattern. The renamer uses the number writer for its letter mark,
 * with A to Z as the digits. FormatJson walks the text once, carrying the depth and whether it is
 * inside a string, and keeps the input's characters while it adds line breaks, indents and spaces.
 */
using System.Text;

namespace Orvantis.DataUtil;

public static partial class StringUtil
{
    /// <summary>
    /// A digit's place here is its value, so the order must stay. The two slices below copy from
    /// this array, so it has to be initialized before them.
    /// </summary>
    public static readonly char[] DEFAULT_BASE_STR = [.. "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz"];
    public static readonly char[] DEFAULT_BASE_CAPITAL_STR = DEFAULT_BASE_STR[..36];
    public static readonly char[] DEFAULT_ALPHA_CAPTIAL_STR = DEFAULT_BASE_STR[10..36];
    public const string INDENT_STRING = "    ";

    /// <summary>In the digits given: the first one stands for 0.</summary>
    public static string IntToString(long value, ReadOnlySpan<char> baseChars)
    {
        // A negative remainder would index before the first digit, and in base 1 the division
        // below would never reach 0.
        ArgumentOutOfRangeException.ThrowIfNegative(value);
        ArgumentOutOfRangeException.ThrowIfLessThan(baseChars.Length, 2, nameof(baseChars));
        var text = "";
        do
        {
            text = baseChars[(int)(value % baseChars.Length)] + text;
            value /= baseChars.Length;
        }
        while (value > 0);
        return text;
    }

    public static string IntToString(long value, int targetDigitBase) => targetDigitBase > DEFAULT_BASE_STR.Length
        ? throw new ArgumentException("targetDigitBase is too large")
        : IntToString(value, DEFAULT_BASE_STR.AsSpan(0, targetDigitBase));

    public static long StringToInt(string s, ReadOnlySpan<char> baseChars)
    {
        var value = 0L;
        foreach (var digit in s)
            value = unchecked(value * baseChars.Length + baseChars.IndexOf(digit));
        return value;
    }

    /// <summary>A new entry of a table of texts.</summary>
    public static string GetJSONStringFromIDStr(string idStr) => $"\"{idStr}\":{{\"En\":\"\", \"Ko\":\"\", \"Jp\":\"\"}}";

    /// <summary>Compact JSON with line breaks, for reading.</summary>
    public static string FormatJson(string str)
    {
        var text = new StringBuilder();
        var level = 0;
        var inString = false;
        for (var i = 0; i < str.Length; i++)
        {
            var character = str[i];
            // A quote counts only after an even number of backslashes: one backslash escapes it,
            // while two escape each other and the string ends.
            if (character == '"' && (i - str.AsSpan(0, i).TrimEnd('\\').Length) % 2 == 0)
                inString = !inString;
            if (!inString && (character is '}' or ']'))
                NewLine(--level);
            text.Append(character);
            if (inString)
                continue;
            if (character is '{' or '[')
                NewLine(++level);
            else if (character == ',')
                NewLine(level);
            else if (character == ':')
                text.Append(' ');
        }
        return text.ToString();

        // The length is read after the line break is appended, so the indents land at the very
        // end.
        void NewLine(int depth) => text.Append('\n').Insert(text.Length, INDENT_STRING, depth);
    }

    /// <summary>New names by a pattern: "*" is the old name, "#" counts from 1, "@" from 0, "$" in letters; up to three for as many digits.</summary>
    public static string[] RenameParseAll(string nameQuery, string[] oriNames) =>
        [.. oriNames.Select((name, i) => _RenameParseInternal(nameQuery.Replace("*", name), i))];

    public static string _RenameParseInternal(string oriName, int idx)
    {
        oriName = Fill(oriName, '#', (idx + 1).ToString());
        oriName = Fill(oriName, '@', idx.ToString());
        // A is the zero here: index 25 gives Z and 26 gives BA.
        return Fill(oriName, '$', IntToString(idx, DEFAULT_ALPHA_CAPTIAL_STR));

        static string Fill(string name, char mark, string number)
        {
            // The widest run up to three decides, and the number is padded but not cut: with ##
            // the index 4 gives 05 and 120 gives 121.
            var width = name.Contains(new string(mark, 3)) ? 3 : name.Contains(new string(mark, 2)) ? 2 : 1;
            return name.Replace(new string(mark, width), number.PadLeft(width, '0'));
        }
    }
}
