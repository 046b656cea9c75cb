/*
 * Turns factors into text, with decimals chosen by size.
 */
namespace Orvantis.Game;

// Factors: the smaller they are, the more digits they need.
public sealed partial class CharacterPanel
{
    /// <summary>
    /// Each step that v does not exceed adds a decimal: 0.5 gets two, 0.05 three, and zero all
    /// nine. The steps lie just below round numbers, so 0.1 itself still gets two.
    /// </summary>
    static readonly double[] smallSteps = [99.9999, 0.0999999, 0.00999999, 0.000999999, 9.99999e-5, 9.99999e-6, 9.99999e-7, 9.99999e-8];

    public static string ToStringForMultiply(double v) => v switch
    {
        > 999.999 => NumberHelper.GetNumString(v),
        > 99.9999 => v.ToStringLC("N1"),
        > 0.0999999 => v.ToStringLC("N2"),
        _ => v.ToStringLC("N3"),
    };

    public static string ToStringForMultiplyForSummonInfo(double v) => v.ToStringLC(v > 0.999999 ? "N2" : "N3");

    public static string ToStringForMultiplySmall(double v)
    {
        if (v > 999.999)
            return NumberHelper.GetNumString(v);

        var digits = 1;
        while (digits <= smallSteps.Length && v <= smallSteps[digits - 1])
            digits++;
        return v.ToStringLC($"N{digits}");
    }
}
