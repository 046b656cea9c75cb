namespace Orvantis.DataUtil;

public readonly partial struct BigDouble
{
    static readonly Dictionary<double, List<BigDouble>> powers = [];

    public static BigDouble Abs(BigDouble value) => value.Mantissa < 0 ? -value : value;
    public static BigDouble Min(BigDouble a, BigDouble b) => b < a ? b : a;
    public static BigDouble Max(BigDouble a, BigDouble b) => b > a ? b : a;

    public static double Log10(BigDouble value) => value.Exponent + Math.Log10(value.Mantissa);
    public static double Log(BigDouble value, double newBase) => Log10(value) / Math.Log10(newBase);

    /// <summary>To the nearest whole number, halves to the even neighbour.</summary>
    public static BigDouble Round(BigDouble value) => value.Exponent switch
    {
        _ when value.IsNaN => value,
        < -1 => Zero,
        > 16 => value,
        _ => Math.Round(value.ToDouble()),
    };

    public static BigDouble Floor(BigDouble value) => IsWhole(value) ? value : Math.Floor(value.ToDouble());
    public static BigDouble Ceiling(BigDouble value) => IsWhole(value) ? value : Math.Ceiling(value.ToDouble());

    static bool IsWhole(BigDouble value) => value.IsNaN || value.Exponent > 16;

    public static BigDouble Sqrt(BigDouble value) => Pow(value, 0.5);

    public static BigDouble Pow(BigDouble value, double power)
    {
        if (value.IsNaN || value.IsInfinity || value.Mantissa == 0 || double.IsNaN(power))
            return Math.Pow(value.Rough, power);

        var small = Math.Pow(value.ToDouble(), power);
        if (double.IsNaN(small) || small != 0 && Math.Abs(Math.Log10(Math.Abs(small))) < 300)
            return small;

        var log = Log10(Abs(value)) * power;
        var exponent = Math.Floor(log);
        var sign = value.Mantissa < 0 && power % 2 != 0 ? -1 : 1;
        return new(sign * Math.Pow(10, log - exponent), (long)exponent);
    }

    /// <summary>Whole powers from 0 on; main thread only.</summary>
    public static BigDouble PowA(double @base, int power)
    {
        if (@base == 10)
            return Make(1, power);
        if (double.IsInfinity(@base))
            return PositiveInfinity;
        if (!powers.TryGetValue(@base, out var known))
            powers[@base] = known = [One];
        while (known.Count <= power)
            known.Add(known[^1] * @base);
        return known[power];
    }
}
