/*
 * Pins down how BigDouble prints, parses, calculates and compares, including sizes beyond the
 * range of double. The tests are independent and share no state. The expected texts also fix the
 * short notation with letters that players read.
 */
namespace Orvantis.DataUtil.Tests;

public class BigDoubleTests
{
    /// <summary>
    /// Each letter stands for a factor of 1000: a for 1e3, b for 1e6, and after z comes aa at 1e81.
    /// Scaled numbers are cut, not rounded, so 999999 gives 999.9a, while 999.7 becomes a whole
    /// 1000 first and gives 1.000a.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(0.4, "0")]
    [InlineData(999, "999")]
    [InlineData(999.7, "1.000a")]
    [InlineData(1234, "1.234a")]
    [InlineData(999999, "999.9a")]
    [InlineData(12345678, "12.34b")]
    [InlineData(-5, "-5")]
    [InlineData(-1234, "-1.234a")]
    [InlineData(1e81, "1.000aa")]
    [InlineData(double.NaN, "NaN")]
    public void Four_digits_and_a_letter(double number, string text) => Assert.Equal(text, BigDouble.GetNumString(number));

    [Fact]
    public void Texts_are_read_back_beyond_any_double()
    {
        Assert.Equal(1234, BigDouble.ParseAA("1.234A"));
        Assert.Equal(12340000, BigDouble.ParseAA("12.34b"));
        // Far above the largest double, about 1.8e308, so a detour through double would give
        // infinity.
        var huge = BigDouble.Parse("1.5e+3000");
        Assert.Equal(huge, BigDouble.Parse(huge.ToString()));
        Assert.Equal(huge, BigDouble.ParseAA(BigDouble.GetNumString(huge)));
        Assert.StartsWith("잘못된 형식 (글자부 알파벳 아님): ", Assert.Throws<FormatException>(() => BigDouble.ParseAA("12x3")).Message);
        Assert.StartsWith("잘못된 형식 (알파벳 없음): ", Assert.Throws<FormatException>(() => BigDouble.ParseAA("1-2")).Message);
    }

    [Fact]
    public void A_purse_counts_to_the_coin()
    {
        BigDouble gold = 0;
        for (var i = 0; i < 100_000; i++)
            gold += 7;
        // Both comparisons together demand exactly 700000; an error gathered over the 100,000
        // additions would fail one of them.
        Assert.True(gold >= 700_000 && gold <= 700_000);
        Assert.Equal(0, gold - 700_000);
        Assert.Equal(1210, (BigDouble)110 * 11);
        Assert.Equal(110, (BigDouble)1210 / 11);
        Assert.Equal(123456789012345, (long)((BigDouble)123456789012344 + 1));
    }

    [Fact]
    public void Order_holds_for_all_sizes()
    {
        BigDouble[] ascending = [BigDouble.NegativeInfinity, BigDouble.Parse("-1e400"), -5, -0.5, 0, 1e-9, 3, 20, BigDouble.Parse("2e400"),
            BigDouble.PositiveInfinity];
        // Checks neighbours only, which is enough to show that the list ascends step by step.
        for (var i = 1; i < ascending.Length; i++)
            Assert.True(ascending[i - 1] < ascending[i] && ascending[i] > ascending[i - 1] && ascending[i - 1] != ascending[i]);
        Assert.False(BigDouble.NaN < 1 || BigDouble.NaN >= 1 || BigDouble.NaN == 1);
        Assert.Equal(BigDouble.Parse("1e600"), BigDouble.Pow(BigDouble.Parse("1e300"), 2));
        Assert.True(((BigDouble)double.PositiveInfinity - double.PositiveInfinity).IsNaN);
    }
}
