using System.Globalization;

namespace Orvantis.DataUtil;

public readonly partial struct BigDouble : ITraceText
{
    string ITraceText.TraceText => $"Big({this})";

    /// <summary>Parse reads it back.</summary>
    public override string ToString()
    {
        if (IsInfinity)
            return Mantissa > 0 ? "Infinity" : "-Infinity";
        return Exponent is > -300 and < 21
            ? ToDouble().ToString(CultureInfo.InvariantCulture)
            : string.Create(CultureInfo.InvariantCulture, $"{Mantissa}E{Exponent:+0;-0}");
    }

    /// <summary>Four digits and a letter: 1234 is "1.234a". What players see goes through NumberHelper.</summary>
    public static string GetNumString(BigDouble num)
    {
        if (num == Zero)
            return "0";
        if (num.IsNaN || num.IsInfinity)
            return num.ToString();
        var sign = num.Mantissa < 0 ? "-" : "";
        var whole = Round(Abs(num));
        if (whole.Exponent < 3)
            return sign + whole;
        var unit = whole.Exponent / 3;
        return sign + LetterUnit.FourDigits(Make(whole.Mantissa, whole.Exponent % 3).ToDouble()) + LetterUnit.Write(unit);
    }

    /// <summary>"1.5e+300" or any plain number.</summary>
    public static BigDouble Parse(string value)
    {
        var lower = value.ToLowerInvariant();
        var e = lower.IndexOf('e');
        var number = e < 0
            ? ParseDouble(lower)
            : new BigDouble(ParseDouble(lower.AsSpan(0, e)), long.Parse(lower.AsSpan(e + 1), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture));
        return number.IsNaN ? throw new ArgumentException("Invalid argument: " + lower) : number;
    }

    static double ParseDouble(ReadOnlySpan<char> text) => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>The number times a whole power of ten.</summary>
    public static BigDouble Parse2(double number, int exponent) => new(number, exponent);

    /// <summary>"1.234a" as GetNumString writes it, or any plain number.</summary>
    public static BigDouble ParseAA(string numStr)
    {
        var (number, unit) = LetterUnit.Split(numStr);
        return Parse2(number, 3 * unit);
    }
}
