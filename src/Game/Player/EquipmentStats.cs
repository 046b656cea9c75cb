namespace Orvantis.Game;

/// <summary>Equipment stats by stat kind, calculation and attribute.</summary>
public static class EquipmentStats
{
    /// <summary>Factors start at 1, everything else at 0.</summary>
    public static double[][][] New()
    {
        var attributes = Enum.GetNames<AttributeType>().Length;
        return [.. Enum.GetValues<CharacterEquipmentStatType>().Select(_ => Enum.GetValues<CalcType>().Select(calculation =>
        {
            var values = new double[attributes];
            if (calculation == CalcType.multiply)
                Array.Fill(values, 1);
            return values;
        }).ToArray())];
    }
}
