/*
 * Reads quoted texts and numbers at count and moves it past what was taken. ReadText hands out a
 * slice of jsonText where it can and uses subStringBuilder only once an escape turns up. Integers
 * go through ReadSigned or ReadUnsigned to ReadDigits, which checks the range, while floating
 * point and decimal numbers take a whole token and leave it to the .NET parsers.
 */
using System.Globalization;

namespace Orvantis.DataUtil;

public sealed partial class JsonParser
{
    /// <summary>A quoted text, or null.</summary>
    public string? ReadString()
    {
        var text = ReadText(out var isNull);
        return isNull ? null : text.ToString();
    }

    /// <summary>Good until the next read.</summary>
    internal ReadOnlySpan<char> ReadText(out bool isNull)
    {
        isNull = false;
        if (PeekWithTrim() != '"')
        {
            isNull = _ReadIfNull();
            return isNull ? default : throw CreateFormatException();
        }

        var start = ++count;
        var length = jsonText.AsSpan(start).IndexOfAny('"', '\\');
        count = length < 0 ? jsonText.Length : count + length;
        // Without a closing quote count stands at the end of the text, and Read throws
        // IndexOutOfRangeException.
        if (Read() == '"')
            return jsonText.AsSpan(start, length);

        // Steps back onto the backslash, so that the loop below meets it as its first character
        // and handles every escape alike.
        count--;
        subStringBuilder.Clear().Append(jsonText, start, length);
        for (var next = Read(); next != '"'; next = Read())
            if (next != '\\')
                subStringBuilder.Append(next);
            else if (!ReadEscape())
                break;
        return subStringBuilder.ToString();
    }

    /// <summary>False when the text ends within a character code: what was read so far then counts.</summary>
    bool ReadEscape()
    {
        var letter = End ? throw CreateFormatException() : Read();
        if (letter == 'u')
        {
            if (jsonText.Length - count < 4)
                return false;
            var code = 0;
            // Each digit shifts the earlier ones by 16: digit values 0, 0, 14, 9 give 0, 0, 14,
            // 233.
            for (var i = 0; i < 4; i++)
                code = code * 16 + FastJson.HexToInt(jsonText[count++]);
            subStringBuilder.Append((char)code);
        }
        else if (letter < 'u')
            subStringBuilder.Append(letter switch
            {
                '"' or '\\' or '/' => letter,
                'b' => '\b',
                'f' => '\f',
                'n' => '\n',
                'r' => '\r',
                't' => '\t',
                _ => '\0',
            });
        return true;
    }

    public sbyte ReadInt8() => (sbyte)ReadSigned((ulong)sbyte.MaxValue);
    public short ReadInt16() => (short)ReadSigned((ulong)short.MaxValue);
    public int ReadInt32() => (int)ReadSigned(int.MaxValue);
    public long ReadInt64() => ReadSigned(long.MaxValue);
    public byte ReadUInt8() => (byte)ReadUnsigned(byte.MaxValue);
    public ushort ReadUInt16() => (ushort)ReadUnsigned(ushort.MaxValue);
    public uint ReadUInt32() => (uint)ReadUnsigned(uint.MaxValue);
    public ulong ReadUInt64() => ReadUnsigned(ulong.MaxValue);

    long ReadSigned(ulong largest)
    {
        var isNegative = _ReadNegativeSign();
        // The negative side reaches one further: for sbyte, 128 is accepted after a minus and
        // overflows without it. The callers' casts therefore lose nothing.
        var value = ReadDigits(isNegative ? largest + 1 : largest);
        // For long.MinValue the digits give 2^63, which wraps to long.MinValue in the cast and
        // stays so when negated; unchecked lets that pass.
        return isNegative ? unchecked(-(long)value) : (long)value;
    }

    /// <summary>
    /// Any minus is refused, even in -0, but a plus is taken.
    /// </summary>
    ulong ReadUnsigned(ulong largest) => _ReadNegativeSign() ? throw CreateFormatException() : ReadDigits(largest);

    public bool _ReadNegativeSign()
    {
        var sign = PeekWithTrim();
        if (sign is '-' or '+')
            count++;
        return sign == '-';
    }

    /// <summary>A leading 0 is the whole number; what follows is the caller's.</summary>
    ulong ReadDigits(ulong largest)
    {
        var value = (ulong)Digit(Peek());
        count++;
        // Of 007 only the first 0 is consumed, and count stays on the second.
        if (value == 0)
            return 0;
        for (; !End && FastJson.IsDigit(jsonText[count]); count++)
        {
            var digit = (ulong)(jsonText[count] - '0');
            // Tested before multiplying, so value cannot wrap. With largest 255 and value 25,
            // digit 5 gives 250 / 10 = 25 and passes, digit 6 gives 249 / 10 = 24 and throws.
            if (value > (largest - digit) / 10)
                throw CreateOverflowException();
            value = value * 10 + digit;
        }
        return value <= largest ? value : throw CreateOverflowException();
    }

    int Digit(char digit) => FastJson.IsDigit(digit) ? digit - '0' : throw CreateFormatException();

    /// <summary>What is no number came as a text if it has passed through a dynamic value.</summary>
    ReadOnlySpan<char> ReadNumberSpan()
    {
        var token = ReadTokenSpan();
        return token is "\"NaN\"" or "\"Infinity\"" or "\"-Infinity\"" ? token[1..^1] : token;
    }

    internal double ReadDouble() => double.Parse(ReadNumberSpan(), NumberStyles.Float, CultureInfo.InvariantCulture);
    internal float ReadFloat() => float.Parse(ReadNumberSpan(), NumberStyles.Float, CultureInfo.InvariantCulture);
    /// <summary>
    /// NumberStyles.Number admits no exponent, so 1E3 is a FormatException here though ReadDouble
    /// accepts it.
    /// </summary>
    internal decimal ReadDecimal() => decimal.Parse(ReadTokenSpan(), NumberStyles.Number, CultureInfo.InvariantCulture);
}
