/*
 * Compares an amount with a threshold, the amount on the left, once for double and once for
 * BigDouble; both switches must keep the same cases.
 */
namespace Orvantis.Game;

/// <summary>The one comparison that all thresholds use.</summary>
public static class ValueChecker
{
    public enum CheckType { OrAbove, OrUnder, Exactly, Above, Under }

    /// <summary>
    /// With 5 against 5, OrAbove is true and Above false. Exactly has no tolerance, and an
    /// undefined type gives false.
    /// </summary>
    public static bool Check(CheckType type, double sourceAmount, double needAmount) => type switch
    {
        CheckType.OrAbove => sourceAmount >= needAmount,
        CheckType.OrUnder => sourceAmount <= needAmount,
        CheckType.Exactly => sourceAmount == needAmount,
        CheckType.Above => sourceAmount > needAmount,
        CheckType.Under => sourceAmount < needAmount,
        _ => false,
    };

    public static bool Check(CheckType type, BigDouble sourceAmount, BigDouble needAmount) => type switch
    {
        CheckType.OrAbove => sourceAmount >= needAmount,
        CheckType.OrUnder => sourceAmount <= needAmount,
        CheckType.Exactly => sourceAmount == needAmount,
        CheckType.Above => sourceAmount > needAmount,
        CheckType.Under => sourceAmount < needAmount,
        _ => false,
    };
}
