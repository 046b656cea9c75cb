using System.Globalization;
using System.Text;

namespace Orvantis.DataUtil;

/// <summary>Units of three digits: "a" stands for thousands, "b" for millions, "aa" comes after "z".</summary>
public static class LetterUnit
{
    const int Letters = 26;

    /// <summary>More would be no whole number of 32 bits.</summary>
    const int MostLetters = 6;
    const NumberStyles number = NumberStyles.Float | NumberStyles.AllowThousands;

    public static string Write(long unit)
    {
        if (unit < 1)
            throw new ArgumentException("1이상만 값이 들어온다고 가정.");
        var text = "";
        for (; unit > 0; unit = (unit - 1) / Letters)
            text = (char)('a' + (unit - 1) % Letters) + text;
        return text;
    }

    /// <summary>Small letters only; an empty text counts as "a".</summary>
    public static int Read(string letters) =>
        letters.Length == 0 ? 1 : letters.Aggregate(0, (unit, letter) => checked(unit * Letters + letter - 'a' + 1));

    /// <summary>A number below 1000 with so many decimals that it has four digits: padded or cut, never rounded.</summary>
    public static string FourDigits(double number, char point = '.')
    {
        var text = number.ToString("G15", CultureInfo.InvariantCulture);
        var dot = text.IndexOf('.');
        var whole = dot < 0 ? text : text[..dot];
        var decimals = dot < 0 ? "" : text[(dot + 1)..];
        var room = Math.Max(1, 4 - whole.TrimStart('-').Length);
        return new StringBuilder(whole).Append(point).Append(decimals.PadRight(room, '0'), 0, room).ToString();
    }

    /// <summary>Parts "12.34b" into its number and its unit; a plain number has unit 0.</summary>
    public static (double Number, int Unit) Split(string text)
    {
        var lower = text.ToLowerInvariant();
        if (double.TryParse(lower, number, CultureInfo.InvariantCulture, out var plain) && double.IsFinite(plain))
            return (plain, 0);

        var start = lower.AsSpan().IndexOfAnyInRange('a', 'z');
        if (start < 0)
            throw new FormatException("잘못된 형식 (알파벳 없음): " + lower);
        if (lower.AsSpan(start).ContainsAnyExceptInRange('a', 'z'))
            throw new FormatException("잘못된 형식 (글자부 알파벳 아님): " + lower);
        if (lower.Length - start > MostLetters || !double.TryParse(lower.AsSpan(0, start), number, CultureInfo.InvariantCulture, out var mantissa))
            throw new FormatException("잘못된 형식 (지수형식 변환 실패): " + lower);
        return (mantissa, Read(lower[start..]));
    }
}
