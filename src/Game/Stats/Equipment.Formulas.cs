/*
 * Works out one stat of a piece in GetStatValue, which takes one of three ways. A main stat grows
 * with level and is multiplied by the player's factors; a stat that is not one-base takes a flat
 * number from its rank; a one-base stat scales its basis by the rank. GetBaseValue gives a basis
 * of 0, so at present just the flat numbers differ from 0.
 */
namespace Orvantis.Game;

// What a piece of a kind, level and rank gives.
public sealed partial class Equipment
{
    /// <summary>
    /// Life gains an extra factor above level 50: at level 522 it is 1.00488 to the power 472,
    /// about 9.95, and from 523 on it stays at 10.
    /// </summary>
    const int LifeGrowsFrom = 50, LifeGrowsTo = 522, LevelsOfRank = 2;
    const double LifeGrowth = 1.00488, LifeAtMost = 10;

    static readonly double[] oneSubStatModifiers = [1, 1.1, 1.2, 1.35, 1.5];
    static readonly double[] subStatModifiers = [1, 3, 5, 8, 11];

    /// <summary>Rank of a roll of quality from 0 to 1.</summary>
    public static int GetRank(float value) => value switch
    {
        > 0.99f => 4,
        > 0.749f => 3,
        > 0.499f => 2,
        > 0.249f => 1,
        _ => 0,
    };

    /// <summary>
    /// A rank outside 0 to 4 gives 0, which GetStatValue takes as "no value".
    /// </summary>
    public static double GetRankModifierForOneSubStat(int rank) => rank is >= 0 and < 5 ? oneSubStatModifiers[rank] : 0;
    public static double GetRankModifierForSubStat(int rank) => rank is >= 0 and < 5 ? subStatModifiers[rank] : 0;

    /// <summary>The older pieces have no main stats of their own any more.</summary>
    public static double GetBaseValue(int type, int slot, int subType, int element) => 0;

    public static double GetStatValue(AttributeType attributeType, int slot, int subType, int level, int rank, int element)
    {
        var basis = GetBaseValue((int)attributeType, slot, subType, element);
        // Rank counts as extra levels, two for each: level 10 at rank 3 is worked out as level 16.
        // Ranks outside 1 to 4 add none.
        if (AttributeContainer.IsMainStat(attributeType))
            return MainStat(attributeType, basis, level + (rank is > 0 and < 5 ? rank * LevelsOfRank : 0)) * PlayerFactor(attributeType, slot, subType,
                element);
        if (!AttributeContainer.IsOneBaseAttribute(attributeType))
            return GetRankModifierForSubStat(rank);

        var modifier = GetRankModifierForOneSubStat(rank);
        // Leaving here also keeps the division below from meeting a modifier of 0.
        if (modifier == 0)
            return 0;
        // For a reducing stat a higher rank must give a smaller number, hence the division: a
        // basis of 0.3 at rank 4 becomes 0.2, not 0.45. The rounding keeps one decimal of a
        // percent, so 0.1234 becomes 0.123.
        return Math.Round((AttributeContainer.IsOneBaseReduceAttribute(attributeType) ? basis / modifier : basis * modifier) * 100, 1) / 100;
    }

    static double MainStat(AttributeType attributeType, double basis, int level)
    {
        // Level 1 gives the basis itself, because the exponent is then 0.
        var value = basis * Math.Pow(GameConst.EquipmentIncreaseRate, level - 1);
        if (attributeType == AttributeType.life && level > LifeGrowsFrom)
            value *= level > LifeGrowsTo ? LifeAtMost : Math.Pow(LifeGrowth, level - LifeGrowsFrom);
        return Math.Round(value, 1);
    }

    /// <summary>What the player has for its slot, its element and its kind.</summary>
    static double PlayerFactor(AttributeType attributeType, int slot, int subType, int element)
    {
        var factor = FactorOf(((EquipmentCsvDataDep.Slot)slot).ToString()) * FactorOf(((EquipmentCsvDataDep.SubType)subType).ToString());
        return element == (int)Element.none ? factor : factor * FactorOf(((Element)element).ToString());

        // Kinds are matched by enum name, case included, so renaming a member on either side
        // quietly turns its factor into 1. A kind without multiply factors also counts as 1.
        double FactorOf(string kind) => Enum.TryParse<CharacterEquipmentStatType>(kind, out var type)
            && User.instance.equipmentStats[(int)type][(int)CalcType.multiply] is { } factors
            ? factors[(int)attributeType] * factors[(int)AttributeType.all]
            : 1;
    }
}
