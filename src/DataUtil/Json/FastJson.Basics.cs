/*
 * Registers how FastJson writes and reads numbers, texts, vectors, colours, hashes and dates, and
 * holds the character helpers for them. RegisterBasics pairs a writer, which appends to a
 * StringBuilder, with a reader, which takes the value from a JsonParser. The two halves of a pair
 * must stay in step, or written data can no longer be read back.
 */
using System.Globalization;
using System.Text;

namespace Orvantis.DataUtil;

/// <summary>A colour in four bytes.</summary>
public readonly record struct Color32(byte r, byte g, byte b, byte a);

public static partial class FastJson
{
    static void RegisterBasics()
    {
        _Register<BigDouble>((text, value) => _SerializeString(text, BigDouble.GetNumString((BigDouble)value!)), _DeserializeBigDouble);
        _Register<short>(Number<short>, parser => parser.ReadInt16());
        // int has its own writer, which skips culture handling for numbers from 0 up.
        _Register<int>(SmallNumber, parser => parser.ReadInt32());
        _Register<long>(Number<long>, parser => parser.ReadInt64());
        _Register<ushort>(Number<ushort>, parser => parser.ReadUInt16());
        _Register<uint>(Number<uint>, parser => parser.ReadUInt32());
        _Register<ulong>(Number<ulong>, parser => parser.ReadUInt64());
        _Register<byte>(Number<byte>, parser => parser.ReadUInt8());
        _Register<sbyte>(Number<sbyte>, parser => parser.ReadInt8());
        // Seven significant digits are kept, so 0.123456789 is written as 0.1234568.
        _Register<float>((text, value) => Append(text, (float)value!, "G7"), parser => parser.ReadFloat());
        // Fifteen digits hide binary rounding: 0.1 + 0.2 is written as 0.3.
        _Register<double>((text, value) => Append(text, (double)value!, "G15"), parser => parser.ReadDouble());
        _Register<decimal>(Number<decimal>, parser => parser.ReadDecimal());
        _Register<bool>((text, value) => text.Append((bool)value! ? "true" : "false"), parser => parser.ReadBool());
        // A char travels as its code: 'A' is written as 65.
        _Register<char>((text, value) => Append(text, (int)(char)value!), parser => (char)parser.ReadUInt16());
        _Register<string>(_SerializeString, parser => parser.ReadString());

        _RegisterFloats<Vector2>(2, v => [v.X, v.Y], v => new(v[0], v[1]));
        _RegisterFloats<Vector3>(3, v => [v.X, v.Y, v.Z], v => new(v[0], v[1], v[2]));
        _RegisterFloats<Vector4>(4, v => [v.X, v.Y, v.Z, v.W], v => new(v[0], v[1], v[2], v[3]));
        _RegisterFloats<Quaternion>(4, v => [v.X, v.Y, v.Z, v.W], v => new(v[0], v[1], v[2], v[3]));
        _RegisterFloats<Rect>(4, v => [v.X, v.Y, v.Width, v.Height], v => new(v[0], v[1], v[2], v[3]));
        _RegisterFloats<Color>(4, v => [v.R, v.G, v.B, v.A], v => new(v[0], v[1], v[2], v[3]));

        _Register<Color32>(
            (text, value) => text.Append(ColorText((Color32)value!)),
            parser =>
            {
                // Nine characters are needed: the # and four pairs of digits.
                var hex = Hex(parser, 9);
                // The text has alpha first, the constructor has it last. "#80FF0010" gives r 255,
                // g 0, b 16 and a 128.
                return new Color32(Pair(hex, 3), Pair(hex, 5), Pair(hex, 7), Pair(hex, 1));
            });
        // The length check in Hex keeps ParseHash128 from slicing beyond the end of a short text.
        _Register<UInt128>(
            (text, value) => text.Append('"').Append(Hash128ToString((UInt128)value!)).Append('"'),
            parser => ParseHash128(Hex(parser, 32)));

        _Register<DateTimeOffset>((text, value) => Date(text, (DateTimeOffset)value!), _DeserializeDateTimeOffset);
        // A JSON null becomes the default date, as the type cannot hold null.
        _Register<DateTime>((text, value) => Date(text, (DateTime)value!), parser =>
            parser.ReadString() is { } date ? DateTime.Parse(date, CultureInfo.InvariantCulture) : default);
    }

    /// <summary>What ends a bare word.</summary>
    internal const string Separators = "]}:,";

    public static bool IsJsonSeparator(char ch) => Separators.Contains(ch);
    /// <summary>
    /// ASCII digits only; digits of other scripts are refused.
    /// </summary>
    public static bool IsDigit(char ch) => char.IsAsciiDigit(ch);

    /// <summary>Control characters too.</summary>
    public static bool IsSpace(char ch) => ch <= ' ';

    /// <summary>Anything but a hexadecimal digit counts as 0.</summary>
    public static int HexToInt(char ch) => char.IsAsciiHexDigit(ch) ? Convert.ToInt32(ch.ToString(), 16) : 0;
    /// <summary>
    /// Meant for 0 to 15: 9 gives '9', 10 gives 'A'.
    /// </summary>
    public static char IntToHex(int i) => (char)(i < 10 ? '0' + i : 'A' + i - 10);

    /// <summary>
    /// Padded with zeros to 32 digits, the length the reader requires.
    /// </summary>
    public static string Hash128ToString(UInt128 hash) => hash.ToString("X32");

    /// <summary>Anything but a hexadecimal digit counts as 0.</summary>
    public static UInt128 ParseHash128(string text) =>
        text[..32].Aggregate(UInt128.Zero, (hash, digit) => hash * 16 + (uint)HexToInt(digit));

    /// <summary>Digits are the same in every culture, only signs differ.</summary>
    static void SmallNumber(StringBuilder text, object? value)
    {
        var number = (int)value!;
        if (number >= 0)
            text.Append(number);
        else
            Append(text, number);
    }

    /// <summary>
    /// The cast unboxes, so value must be a boxed T exactly; a boxed int would fail for long.
    /// </summary>
    static void Number<T>(StringBuilder text, object? value) where T : ISpanFormattable => Append(text, (T)value!);

    static void Date(StringBuilder text, ISpanFormattable date)
    {
        text.Append('"');
        Append(text, date, DATE_FORMAT);
        text.Append('"');
    }

    /// <summary>
    /// Stores a value as an array of count numbers, such as [1,2,3] for a Vector3. The order in
    /// parts must match the order in which make takes them.
    /// </summary>
    static void _RegisterFloats<T>(int count, Func<T, float[]> parts, Func<float[], T> make) => _Register<T>(
        (text, value) =>
        {
            // The first part is preceded by the opening bracket and later ones by a comma, so no
            // separator has to be removed at the end.
            var separator = '[';
            foreach (var part in parts((T)value!))
            {
                Append(text.Append(separator), part, "G7");
                separator = ',';
            }
            text.Append(']');
        },
        parser =>
        {
            var values = new float[count];
            for (var i = 0; i < count; i++)
            {
                // The same scheme as in the writer: a bracket before the first number, a comma
                // before the others.
                parser.ReadSpecifyChar(i == 0 ? '[' : ',');
                values[i] = parser.ReadFloat();
            }
            parser.ReadSpecifyChar(']');
            return make(values);
        });

    static string ColorText(Color32 color) => $"\"#{color.a:X2}{color.r:X2}{color.g:X2}{color.b:X2}\"";

    /// <summary>
    /// Null and short texts are format errors, which keeps later indexing within the text.
    /// Characters beyond length are accepted.
    /// </summary>
    static string Hex(JsonParser parser, int length) =>
        parser.ReadString() is { } text && text.Length >= length ? text : throw parser.CreateFormatException();

    /// <summary>
    /// "1F" at the position gives 1 * 16 + 15 = 31.
    /// </summary>
    static byte Pair(string hex, int at) => (byte)(HexToInt(hex[at]) * 16 + HexToInt(hex[at + 1]));

    static object _DeserializeBigDouble(JsonParser parser)
    {
        // An unquoted value is a plain number and is read as a double.
        if (parser.PeekWithTrim() != '"')
            return (BigDouble)parser.ReadDouble();
        // Lower case lets "NaN" and "1.5E+20" match the tests below. The first is read as zero,
        // the second goes to Parse, and a text without "e+" goes to ParseAA.
        var text = parser.ReadString()!.ToLowerInvariant();
        return text == "nan" ? BigDouble.Zero : text.Contains("e+") ? BigDouble.Parse(text) : BigDouble.ParseAA(text);
    }

    /// <summary>A text without a zone is Korean time.</summary>
    static object _DeserializeDateTimeOffset(JsonParser parser)
    {
        if (parser.ReadString() is not { } text)
            return default(DateTimeOffset);
        // Z is rewritten as an offset so that the test for '+' recognises it: 10:00Z becomes
        // 10:00+00:00. Without a zone 10:00 becomes 10:00+09:00, which is 01:00 in UTC.
        text = text.Replace("Z", "+00:00");
        if (text.Contains('+'))
            return DateTimeOffset.Parse(text, CultureInfo.InvariantCulture);

        // The empty date has no Korean time: it would lie before the first year.
        return text.StartsWith("0001-01-01 0") ? default : DateTimeOffset.Parse(text + "+09:00", CultureInfo.InvariantCulture);
    }
}
