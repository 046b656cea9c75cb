/*
 * Checks the text helpers of StringUtil by fixed input and output: remaining times, stripped
 * names, escapes, compressed bytes, number bases, ids and layouts. The tests share no state, and
 * each calls the static methods directly. Several expected values are round trips, others are
 * exact bytes or letters that stored data may depend on.
 */
namespace Orvantis.DataUtil.Tests;

public class StringUtilTests
{
    /// <summary>
    /// 90061 seconds are 1 day, 1 hour, 1 minute and 1 second: the first text stops after days and
    /// hours, the second counts the day as 24 more hours. With days set, a zero day is still
    /// written as D-0.
    /// </summary>
    [Theory]
    [InlineData(90061, false, "D-1, 01h", "25h 01m")]
    [InlineData(86399, false, "23h 59m", "23h 59m")]
    [InlineData(65, true, "D-0, 01m 05s", "D-0, 01m 05s")]
    [InlineData(59.9, false, "59s", "59s")]
    [InlineData(360000, false, "D-4, 04h", "100h 00m")]
    public void Remaining_time_shows_its_two_largest_units(double seconds, bool days, string text, string hourText)
    {
        Assert.Equal(text, StringUtil.GetRemainingTimeText(TimeSpan.FromSeconds(seconds), days));
        Assert.Equal(hourText, StringUtil.GetRemainingHourTimeText(TimeSpan.FromSeconds(seconds), days));
    }

    [Theory]
    [InlineData("안녕, Hero 7! a<b", "안녕, Hero 7! a<b")]
    [InlineData("<color=red>용사</color>", "용사")]
    [InlineData("7\u20e3 good😀→", " good")]
    [InlineData("<<b>b>loud", "loud")]
    [InlineData("<😀b>loud", "loud")]
    public void Names_are_left_without_tags_and_emoji(string written, string kept) => Assert.Equal(kept, StringUtil.StripEmoji(written));

    [Fact]
    public void Escapes_go_there_and_back()
    {
        // A quote gains three backslashes, not one.
        Assert.Equal("\\\\\\\"\\n\\0", StringUtil.Escape("\"\n\0"));
        // The carriage return does not come back from the round trip, the other four characters
        // do.
        Assert.Equal("\"\n\t\0", StringUtil.Unescape(StringUtil.Escape("\"\n\t\0\r")));
        Assert.Equal(@"\\n", StringUtil.Unescape(@"\\n"));
        Assert.Equal("\\\"x\\", StringUtil.Unescape("\\\"x\\"));
    }

    [Fact]
    public void Packed_bytes_are_a_standard_stream()
    {
        var packed = StringUtil.Compress("abc"u8.ToArray());
        Assert.Equal([0x78, 0x9C], packed[..2]);
        // The last four bytes are the Adler-32 sum, high byte first: for "abc" the low half is
        // 1+97+98+99 = 295 = 0x127 and the high half 98+196+295 = 589 = 0x24D.
        Assert.Equal([2, 0x4D, 1, 0x27], packed[^4..]);
        packed[^1]++;
        // Decompress still returns the text after the last sum byte was changed.
        Assert.Equal("abc"u8.ToArray(), StringUtil.Decompress(packed));
        Assert.Equal([0, 0, 0, 1], StringUtil.Compress([])[^4..]);
        // Five bytes take away the sum and the end of the packed data, which must throw rather
        // than return a shortened result.
        Assert.Throws<InvalidDataException>(() => StringUtil.Decompress(packed[..^5]));
        Assert.Equal("가나다", StringUtil.DecompressBase64ToStr(StringUtil.CompressStrToBase64("가나다")));
    }

    [Fact]
    public void Numbers_ids_and_layouts()
    {
        // In the letter alphabet A counts as zero, so 26 = 1*26 + 0 gives BA.
        Assert.Equal(["0", "FF", "BA"], [StringUtil.IntToString(0, 16), StringUtil.IntToString(255, 16),
            StringUtil.IntToString(26, StringUtil.DEFAULT_ALPHA_CAPTIAL_STR)]);
        Assert.Equal(long.MaxValue, StringUtil.StringToInt(StringUtil.IntToString(long.MaxValue, 62), StringUtil.DEFAULT_BASE_STR));
        Assert.Matches("^[0-9A-F]{8}(-[0-9A-F]{4}){3}-[0-9A-F]{12}$", StringUtil.GetUuidString());
        Assert.NotEqual(StringUtil.GetRandomIdString(10), StringUtil.GetRandomIdString(10));
        // The colon inside the quoted name must stay as it is; only the one outside gets a space.
        Assert.Equal("{\n    \"a:\": [\n        1,\n        2\n    ]\n}", StringUtil.FormatJson("{\"a:\":[1,2]}"));
        Assert.Equal(["a-1", "b-2"], StringUtil.RenameParseAll("*-#", ["a", "b"]));
        // Index 27 counts from zero: the number becomes 28, and the letters 27 = 1*26 + 1, which
        // is BB.
        Assert.Equal("P28-BB", StringUtil._RenameParseInternal("P##-$$", 27));
        Assert.Equal(["1,234,567", "1.50"], [StringUtil.GetPriceString("1234567"), StringUtil.GetPriceString("1.50")]);
    }
}
