using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.RegularExpressions;

namespace Orvantis.DataUtil;

/// <summary>
/// A place in a JSON text that moves forward. Types with a reader of their own work on it. Every fault of the text, too deep nesting
/// included, is a FormatException, but for its early end, an IndexOutOfRangeException; numbers beyond their type are an OverflowException.
/// </summary>
public sealed partial class JsonParser
{
    public const string blockComments = @"/\*(.*?)\*/";
    public const string lineComments = @"//(.*?)\r?\n";
    const int Excerpt = 10;

    readonly string jsonText;
    readonly StringBuilder subStringBuilder = new();
    int count;

    /// <summary>Comments are cut without regard to strings: a "//" in one is safe only in a text of one line.</summary>
    public JsonParser(string jsonText, bool commentSupport = true)
    {
        this.jsonText = commentSupport && (jsonText.Contains("/*") || jsonText.Contains("//"))
            ? Comments().Replace(jsonText, match => match.Value[1] == '*' ? "" : "\n")
            : jsonText;
    }

    [GeneratedRegex($"{blockComments}|{lineComments}", RegexOptions.Singleline)]
    private static partial Regex Comments();

    /// <summary>The text has passed through a dynamic value, which keeps every key as a text.</summary>
    internal bool HasTextKeys { get; init; }

    public int currentIndex => count;
    public bool End => count >= jsonText.Length;

    public char Peek() => jsonText[count];

    public char Read()
    {
        var next = Peek();
        count++;
        return next;
    }

    public char PeekWithTrim()
    {
        Trim();
        return Peek();
    }

    public char ReadWithTrim()
    {
        Trim();
        return Read();
    }

    public void Trim()
    {
        while (!End && FastJson.IsSpace(jsonText[count]))
            count++;
    }

    /// <summary>Up to the next of "]}:,".</summary>
    public string ReadToken() => ReadTokenSpan().ToString();

    internal ReadOnlySpan<char> ReadTokenSpan()
    {
        Trim();
        var start = count;
        _Skip();
        return jsonText.AsSpan(start, count - start);
    }

    public void _Skip()
    {
        var length = jsonText.AsSpan(count).IndexOfAny(FastJson.Separators);
        count = length < 0 ? jsonText.Length : count + length;
    }

    internal string TextFrom(int start) => jsonText[start..count];

    public bool ReadIfNull()
    {
        Trim();
        return _ReadIfNull();
    }

    public bool _ReadIfNull() => Take("null");

    bool Take(string word)
    {
        if (string.CompareOrdinal(jsonText, count, word, 0, word.Length) != 0)
            return false;
        count += word.Length;
        return true;
    }

    public void ReadSpecifyChar(char spec)
    {
        if (ReadWithTrim() != spec)
            throw new FormatException($"failed read char '{spec}'. " + _GetExceptionText());
    }

    public bool ReadBool()
    {
        PeekWithTrim();
        if (Take("true"))
            return true;
        return Take("false") ? false : throw CreateFormatException();
    }

    public FormatException CreateFormatException() => new(_GetExceptionText());
    public OverflowException CreateOverflowException() => new(_GetExceptionText());

    public string _GetExceptionText()
    {
        var start = Math.Clamp(count - 5, 0, jsonText.Length);
        return $"index = {count} text = \"{jsonText.AsSpan(start, Math.Min(Excerpt, jsonText.Length - start))}\"";
    }

    /// <summary>Call it before going one level down: a text nested too deep must not end the program.</summary>
    internal void Descend()
    {
        if (!RuntimeHelpers.TryEnsureSufficientExecutionStack())
            throw CreateFormatException();
    }

    /// <summary>Reads one value of any kind and forgets it.</summary>
    public void SkipValue()
    {
        switch (PeekWithTrim())
        {
            case '"':
                ReadText(out _);
                break;
            case '[':
                SkipItems(']');
                break;
            case '{':
                SkipItems('}');
                break;
            case 'n':
                if (!ReadIfNull())
                    throw CreateFormatException();
                break;
            case 't' or 'f':
                if (!bool.TryParse(ReadTokenSpan(), out _))
                    throw CreateFormatException();
                break;
            default:
                if (!double.TryParse(ReadTokenSpan(), NumberStyles.Float, CultureInfo.InvariantCulture, out _))
                    throw CreateFormatException();
                break;
        }
    }

    void SkipItems(char close)
    {
        Descend();
        Read();
        if (PeekWithTrim() == close)
        {
            count++;
            return;
        }
        while (true)
        {
            SkipValue();
            var next = ReadWithTrim();
            if (next == ':' && close == '}')
            {
                SkipValue();
                next = ReadWithTrim();
            }
            if (next == close)
                return;
            if (next != ',')
                throw CreateFormatException();
            if (close == '}' && PeekWithTrim() == close)
            {
                count++;
                return;
            }
        }
    }
}
