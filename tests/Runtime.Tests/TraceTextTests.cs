/*
 * Checks the text that zv.I makes of values for traces. One theory compares samples of many types
 * with their exact text, and a nested Reward shows where the descent stops.
 */
namespace Orvantis.Runtime.Tests;

public class TraceTextTests
{
    sealed class Reward
    {
        public int type = 3;
        public int amount = 10;
        public Reward? next;
        /// <summary>
        /// A static field must stay out of the text; the expected Reward line below has no trace of
        /// it.
        /// </summary>
        public static readonly int[] all = new int[1000];
    }

    public static TheoryData<object?, string> Values => new()
    {
        { null, "null" },
        { new List<object> { 1, new[] { 2, 3 } }, "[1,[2,3]]" },
        { new Dictionary<int, string> { [1] = "a", [2] = "b" }, "[{1:a},{2:b}]" },
        { Enumerable.Range(0, 12).Select(i => (byte)i).ToArray(), "[00,01,02,03,04,05,06,07,08,09, ...](:12)" },
        { new Vector3(1, 2.5f, 3), "v3(1, 2.5, 3)" },
        { (1, "x"), "(1,x)" },
        { System.Text.Json.Nodes.JsonNode.Parse("{\"a\":\"골드\"}"), "{\"a\":\"골드\"}" },
        { new Reward(), "Reward{ type = 3, amount = 10, next = null }" },
    };

    /// <summary>
    /// The rows are read when the test runs, so their values need not be serialisable for
    /// discovery.
    /// </summary>
    [Theory]
    [MemberData(nameof(Values), DisableDiscoveryEnumeration = true)]
    public void Every_value_has_a_readable_text(object? value, string text) => Assert.Equal(text, zv.I(value));

    [Fact]
    public void Records_are_opened_three_levels_deep()
    {
        var text = zv.I(new Reward { next = new() { next = new() { next = new() } } });
        // Each opened record contributes the word "amount" once, so splitting gives one piece more
        // than there are records. Four are nested and three are opened.
        Assert.Equal(3, text.Split("amount").Length - 1);
    }
}
