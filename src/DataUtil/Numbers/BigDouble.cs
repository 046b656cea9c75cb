namespace Orvantis.DataUtil;

/// <summary>A number of any size: mantissa from 1 to 10, times a power of ten. Whole numbers of up to 15 digits are exact.</summary>
public readonly partial struct BigDouble : IComparable<BigDouble>, IComparable, IEquatable<BigDouble>
{
    const long InfiniteExponent = long.MaxValue;

    /// <summary>Digits that a double holds for sure; numbers below are worked out as doubles.</summary>
    const int ExactDigits = 15;

    static readonly double[] powersOfTen = [.. Enumerable.Range(0, 309).Select(power => double.Parse($"1e{power}"))];

    public static readonly BigDouble Zero;
    public static readonly BigDouble One = 1;
    public static readonly BigDouble NaN = double.NaN;
    public static readonly BigDouble PositiveInfinity = double.PositiveInfinity;
    public static readonly BigDouble NegativeInfinity = double.NegativeInfinity;

    public readonly double Mantissa;
    public readonly long Exponent;

    public BigDouble(double mantissa, long exponent = 0)
    {
        if (mantissa == 0 || double.IsNaN(mantissa))
        {
            Mantissa = double.IsNaN(mantissa) ? mantissa : 0;
            return;
        }
        if (double.IsInfinity(mantissa))
        {
            (Mantissa, Exponent) = (Math.Sign(mantissa), InfiniteExponent);
            return;
        }

        var shift = (int)Math.Floor(Math.Log10(Math.Abs(mantissa)));
        mantissa = shift >= 0 ? mantissa / powersOfTen[shift] : Raise(mantissa, -shift);

        // The logarithm is a hair off next to a power of ten.
        if (Math.Abs(mantissa) >= 10)
            (mantissa, shift) = (mantissa / 10, shift + 1);
        else if (Math.Abs(mantissa) < 1)
            (mantissa, shift) = (mantissa * 10, shift - 1);
        (Mantissa, Exponent) = (mantissa, exponent + shift);
    }

    public bool IsNaN => double.IsNaN(Mantissa);
    public bool IsInfinity => Exponent == InfiniteExponent;
    public int Sign => IsNaN ? 0 : Math.Sign(Mantissa);

    public static implicit operator BigDouble(double value) => new(value);

    /// <summary>Infinite when it is too large for one.</summary>
    public static explicit operator double(BigDouble value) => value.ToDouble();
    public static explicit operator float(BigDouble value) => (float)value.ToDouble();
    public static explicit operator int(BigDouble value) => (int)value.ToDouble();
    public static explicit operator long(BigDouble value) => (long)value.ToDouble();

    public double ToDouble()
    {
        if (Exponent > 308)
            return Mantissa * double.PositiveInfinity;
        if (Exponent < 0)
            return Exponent < -330 ? 0 : Lower(Mantissa, (int)-Exponent);

        // The product of a whole number misses it by the last bit at times.
        var value = Mantissa * powersOfTen[Exponent];
        var whole = Math.Round(value);
        return Math.Abs(value - whole) <= Math.Abs(value) * 4e-16 ? whole : value;
    }

    static double Raise(double value, int power) => power > 308 ? value * 1e308 * powersOfTen[power - 308] : value * powersOfTen[power];
    static double Lower(double value, int power) => power > 308 ? value / 1e308 / powersOfTen[power - 308] : value / powersOfTen[power];

    public static BigDouble operator -(BigDouble value) => Make(-value.Mantissa, value.Exponent);
    public static BigDouble operator +(BigDouble value) => value;
    public static BigDouble operator ++(BigDouble value) => value + One;
    public static BigDouble operator --(BigDouble value) => value - One;
    public static BigDouble operator -(BigDouble a, BigDouble b) => a + -b;

    public static BigDouble operator +(BigDouble a, BigDouble b)
    {
        if (a.IsNaN || b.IsNaN || a.IsInfinity || b.IsInfinity)
            return a.Rough + b.Rough;
        if (a.Mantissa == 0 || b.Mantissa == 0)
            return a.Mantissa == 0 ? b : a;
        if (a.Exponent < b.Exponent)
            (a, b) = (b, a);
        if (a.Exponent < ExactDigits && b.Exponent > -ExactDigits)
            return a.ToDouble() + b.ToDouble();
        var apart = a.Exponent - b.Exponent;
        return apart > 17 ? a : new(a.Mantissa + b.Mantissa / powersOfTen[apart], a.Exponent);
    }

    public static BigDouble operator *(BigDouble a, BigDouble b)
    {
        if (a.IsNaN || b.IsNaN || a.IsInfinity || b.IsInfinity)
            return a.Rough * b.Rough;
        return IsSmall(a) && IsSmall(b) ? a.ToDouble() * b.ToDouble() : new BigDouble(a.Mantissa * b.Mantissa, a.Exponent + b.Exponent);
    }

    public static BigDouble operator /(BigDouble a, BigDouble b)
    {
        if (a.IsNaN || b.IsNaN || a.IsInfinity || b.IsInfinity || b.Mantissa == 0)
            return a.Rough / b.Rough;
        return IsSmall(a) && IsSmall(b) ? a.ToDouble() / b.ToDouble() : new BigDouble(a.Mantissa / b.Mantissa, a.Exponent - b.Exponent);
    }

    static bool IsSmall(BigDouble value) => value.Exponent is > -ExactDigits and < ExactDigits;

    /// <summary>Stands for it where only sign, zero and infinity count.</summary>
    double Rough => IsInfinity ? Mantissa * double.PositiveInfinity : Mantissa;

    static BigDouble Make(double mantissa, long exponent) => new(mantissa, exponent, false);
    BigDouble(double mantissa, long exponent, bool _) => (Mantissa, Exponent) = (mantissa, exponent);

    /// <summary>Comparisons with NaN are false, but NaN equals itself as a key.</summary>
    public static bool operator ==(BigDouble a, BigDouble b) => a.Mantissa == b.Mantissa && a.Exponent == b.Exponent;
    public static bool operator !=(BigDouble a, BigDouble b) => !(a == b);
    public static bool operator <(BigDouble a, BigDouble b) => !a.IsNaN && !b.IsNaN && a.CompareTo(b) < 0;
    public static bool operator >(BigDouble a, BigDouble b) => b < a;
    public static bool operator <=(BigDouble a, BigDouble b) => !a.IsNaN && !b.IsNaN && a.CompareTo(b) <= 0;
    public static bool operator >=(BigDouble a, BigDouble b) => b <= a;

    /// <summary>NaN comes first.</summary>
    public int CompareTo(BigDouble other)
    {
        if (IsNaN || other.IsNaN || Sign != other.Sign || Mantissa == 0)
            return IsNaN || other.IsNaN ? other.IsNaN.CompareTo(IsNaN) : Sign.CompareTo(other.Sign);
        return Exponent == other.Exponent ? Mantissa.CompareTo(other.Mantissa) : Exponent.CompareTo(other.Exponent) * Sign;
    }

    public int CompareTo(object? obj) => obj is BigDouble other ? CompareTo(other) : 1;
    public bool Equals(BigDouble other) => Mantissa.Equals(other.Mantissa) && Exponent == other.Exponent;
    public override bool Equals(object? obj) => obj is BigDouble other && Equals(other);
    public override int GetHashCode() => HashCode.Combine(Mantissa, Exponent);
}
