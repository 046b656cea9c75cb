/*
 * Compares a table of amounts with their Korean and English texts, and a few typed texts with the
 * values they should parse to.
 */
using Orvantis.DataUtil;

namespace Orvantis.Game.Tests;

public class NumberHelperTests
{
    /// <summary>
    /// English cuts to four digits instead of rounding: 12345 gives 12.34a and 999999 gives 999.9a,
    /// though 999.7 already becomes 1.000a. Korean groups by ten thousands, and 123456789 loses its
    /// last group, 6789.
    /// </summary>
    [Theory]
    [InlineData(-3, "0", "0")]
    [InlineData(0.4, "0", "0")]
    [InlineData(12.7, "12", "12")]
    [InlineData(999.7, "999", "1.000a")]
    [InlineData(1234, "1234", "1.234a")]
    [InlineData(12345, "1만2345", "12.34a")]
    [InlineData(10010, "1만0010", "10.01a")]
    [InlineData(999999, "99만9999", "999.9a")]
    [InlineData(1e6, "100만", "1.000b")]
    [InlineData(1e8, "1억", "100.0b")]
    [InlineData(123456789, "1억2345만", "123.4b")]
    [InlineData(1e15, "1000조", "1.000e")]
    [InlineData(1e81, "1aa", "1.000aa")]
    public void Players_see_numbers_in_their_own_units(double number, string korean, string english)
    {
        // GetNumString is given no language; it depends on the LocalizeManager in the scene, so
        // changing its type between the two calls is enough.
        using var host = new Host();
        var localizer = new LocalizeManager();
        Scene.Current.Add(new("Localizer") { Components = [localizer] });
        localizer.type = LocalizeCsvData.Type.KO;
        Assert.Equal(korean, NumberHelper.GetNumString(number));
        localizer.type = LocalizeCsvData.Type.EN;
        Assert.Equal(english, NumberHelper.GetNumString(number));
    }

    [Fact]
    public void What_is_shown_can_be_typed()
    {
        Assert.Equal(1e81, NumberHelper.ParseNumString("1AA"));
        Assert.Equal(12.34e6, NumberHelper.ParseNumString("12.34b"));
        Assert.All(["12x3", "a", "12%", "1abcdefghijk"], text => Assert.False(NumberHelper.TryParseNumString(text, out double _)));
        Assert.True(NumberHelper.TryParseNumString("250", out BigDouble number) && number == 250);
        // Letters run from a = 1 to z = 26, then aa = 27, and each step is a factor of 1000, so
        // 1aa is 1000^27 = 1e81.
        Assert.Equal((27, "aa"), (NumberHelper.LetterNumStrToInt("aa"), NumberHelper.IntToLetterNumStr(27)));
        // Rounds up, where GetNumString cuts the same number to 123.4b.
        Assert.Equal("123.5b", NumberHelper.GetNumStr2(123456789));
        Assert.Equal(["1.500k", "250", "2m", "0"], new[] { 1500, 250, 0.002, 0 }.Select(NumberHelper.ToEngineeringNotation));
    }
}
