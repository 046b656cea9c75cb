using System.Text;

namespace Orvantis.DataUtil;

public static partial class StringUtil
{
    const string controls = "\a\b\f\n\r\t\v\0";
    const string controlLetters = "abfnrtv0";
    const string escapedQuote = "\\\\\\\"";

    /// <summary>As texts stand in tables: a quote gets three backslashes.</summary>
    public static string Escape(string s, bool removeCR = true)
    {
        var text = new StringBuilder(s.Length);
        foreach (var character in s)
            if (character == '"')
                text.Append(escapedQuote);
            else if (character == '\\')
                text.Append(@"\\");
            else if (controls.IndexOf(character) is var control and >= 0)
                text.Append('\\').Append(controlLetters[control]);
            else
                text.Append(character);
        return text.ToString();
    }

    /// <summary>Two backslashes stay two; carriage returns go.</summary>
    public static string Unescape(string s, bool removeCR = true)
    {
        var text = new StringBuilder(s.Length);
        for (var i = 0; i < s.Length; i++)
            if (s[i] != '\\' || i == s.Length - 1)
                text.Append(s[i]);
            else if (string.CompareOrdinal(s, i, escapedQuote, 0, escapedQuote.Length) == 0)
            {
                text.Append('"');
                i += escapedQuote.Length - 1;
            }
            else if (controlLetters.IndexOf(s[i + 1]) is var control and >= 0)
            {
                text.Append(controls[control]);
                i++;
            }
            else if (s[i + 1] == '\\')
            {
                text.Append(@"\\");
                i++;
            }
            else
                text.Append('\\');
        return text.Replace("\r", "").ToString();
    }
}
