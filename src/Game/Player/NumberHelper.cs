/*
 * Turns numbers into the short texts players see, and reads such texts back. GetNumString rounds
 * to a whole number, finds its power of ten with ExponentOf and picks KoreanText or LetterText by
 * language; KoreanText falls back to GetNumStr2 once its unit names run out. Letters are written
 * and read by LetterUnit, and an infinite double is passed on as a BigDouble.
 */
using System.Globalization;

namespace Orvantis.Game;

/// <summary>How players see numbers: Korean units of four digits, elsewhere four digits and a letter.</summary>
public static class NumberHelper
{
    public const int DIGIT_UNIT_BASE_COUNT = 26;
    const string Prefixes = "kMGTPEZY", SmallPrefixes = "mμnpfazy";

    /// <summary>
    /// Entry i stands for 10^(4 * (i + 1)), so the order is fixed: index 0 is 10^4, and the last of
    /// the 19 covers exponents 76 to 79.
    /// </summary>
    public static readonly string[] KrNumUnits =
        ["만", "억", "조", "경", "해", "자", "양", "구", "간", "정", "재", "극", "항", "아", "나", "불", "무", "검", "업"];

    public static readonly char[] LETTER_CHAR_ARRAY = [.. "abcdefghijklmnopqrstuvwxyz"];

    /// <summary>Never rounds beyond the ones: what a player sees he has. Negative numbers show as 0.</summary>
    public static string GetNumString(double num)
    {
        if (double.IsInfinity(num))
            return GetNumString((BigDouble)num);
        // Rounding comes before the unit is chosen, so 9999.7 counts as 10000 and takes the unit
        // of 10^4. NaN fails the test below too and shows as 0.
        var whole = Math.Truncate(num + 0.5);
        if (!(whole > 0))
            return "0";
        var exponent = ExponentOf(whole);
        return LocalizeManager.instance?.IsKorean() ?? true
            ? KoreanText(num, whole, exponent)
            : LetterText(num, whole, exponent);
    }

    public static string GetNumString(BigDouble num) => BigDouble.GetNumString(num);

    static string KoreanText(double num, double whole, int exponent)
    {
        if (exponent < 4)
            return Text(Math.Truncate(num));
        var unit = exponent / 4;
        if (unit > KrNumUnits.Length)
            return GetNumStr2(num);

        // 123456789 has exponent 8 and unit 2, so 1.23456789 is split at the point and gives
        // "1억2345만". The padding keeps the place value: 150000000 leaves only "5", which must read
        // 5000.
        var parts = Text(whole / Math.Pow(10, unit * 4)).Split('.');
        var text = parts[0] + KrNumUnits[unit - 1];
        if (parts.Length == 1)
            return text;
        text += parts[1].PadRight(4, '0')[..4];
        return unit == 1 ? text : text + KrNumUnits[unit - 2];
    }

    static string LetterText(double num, double whole, int exponent)
    {
        var hasComma = LocalizeManager.instance.IsUseEuropeComma();
        // 12.7 shows as 13 where a comma is used and as 12 elsewhere. The instance is not null
        // here, because GetNumString takes the Korean branch without one.
        if (exponent < 3)
            return Text(hasComma ? whole : Math.Truncate(num));
        var unit = exponent / 3;
        return LetterUnit.FourDigits(whole / Math.Pow(10, unit * 3), hasComma ? LocalizeManager.instance.pointChar : '.') + LetterUnit.Write(unit);
    }

    /// <summary>Four digits and a letter, rounded.</summary>
    public static string GetNumStr2(double num)
    {
        var exponent = num == 0 ? 0 : ExponentOf(Math.Abs(num));
        if (exponent < 3)
            return Text(Math.Round(num, MidpointRounding.AwayFromZero));
        var unit = exponent / 3;
        // Keeps four significant digits: 123456 has exponent 5, so 1.23456 becomes 1235, and 1.235
        // * 10^2 puts 123.5 before the letter of unit 1.
        var digits = Math.Round(num / Math.Pow(10, exponent) * 1000, MidpointRounding.AwayFromZero);
        return Text(digits / 1000 * Math.Pow(10, exponent - 3 * unit)) + LetterUnit.Write(unit);
    }

    static string Text(double number) => number.ToString("G15", CultureInfo.InvariantCulture);

    /// <summary>The logarithm is a hair off next to a power of ten.</summary>
    static int ExponentOf(double number)
    {
        // Needs a number above zero, so callers deal with 0 and the sign first. Should the
        // logarithm of 1000 come out as 2.9999999999999996, the floor is 2 and the comparison with
        // 10^3 restores 3.
        var exponent = (int)Math.Floor(Math.Log10(number));
        return Math.Pow(10, exponent + 1) <= number ? exponent + 1 : Math.Pow(10, exponent) > number ? exponent - 1 : exponent;
    }

    public static string IntToLetterNumStr(long n) => LetterUnit.Write(n);
    public static int LetterNumStrToInt(string letters) => LetterUnit.Read(letters);

    /// <summary>A plain number, or one with a letter as GetNumString writes it.</summary>
    public static double ParseNumString(string text)
    {
        var (number, unit) = LetterUnit.Split(text);
        // The exponent goes into the text, so 1.5 with unit 1 is parsed as "1.5e3" and no inexact
        // power is multiplied in.
        return unit == 0 ? number : double.Parse(FormattableString.Invariant($"{number}e{3 * unit}"), CultureInfo.InvariantCulture);
    }

    public static bool TryParseNumString(string text, out double number)
    {
        try
        {
            number = ParseNumString(text);
            return true;
        }
        catch (FormatException)
        {
            number = 0;
            return false;
        }
    }

    public static bool TryParseNumString(string text, out BigDouble number)
    {
        var isNumber = TryParseNumString(text, out double plain);
        number = plain;
        return isNumber;
    }

    public static BigDouble ParseQuadNumString(string text) => BigDouble.ParseAA(text);

    /// <summary>With the prefixes of measures: 1500 is "1.500k".</summary>
    public static string ToEngineeringNotation(double d)
    {
        if (d == 0 || double.IsNaN(d))
            return "0";
        var culture = LocalizeManager.instance?.localCultureInfo ?? CultureInfo.InvariantCulture;
        // Floors a fraction instead of dividing integers: 0.05 has exponent -2, which gives step
        // -1 and "50m", not step 0.
        var step = (int)Math.Floor(ExponentOf(Math.Abs(d)) / 3.0);
        if (step == 0)
            return d.ToString("F0", culture);
        if (step > 0)
        {
            step = Math.Min(step, Prefixes.Length);
            return (d / Math.Pow(10, 3 * step)).ToString("F3", culture) + Prefixes[step - 1];
        }
        step = Math.Min(-step, SmallPrefixes.Length);
        return Text(d * Math.Pow(10, 3 * step)) + SmallPrefixes[step - 1];
    }
}
