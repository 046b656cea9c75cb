/*
 * Checks the exact text that FastJson.Serialize returns for each value in a table, from null and
 * nested arrays to engine vectors and dates. Texts pairs a value with its expected string, and the
 * theory compares the two character by character, so a change of escaping, number format or member
 * order fails its row. Parent and Child show which members of an object are written.
 */
namespace Orvantis.DataUtil.Tests;

public class FastJsonWriteTests
{
    enum Grade { Common, Rare }

    class Parent
    {
        /// <summary>
        /// Protected, yet expected in the text, after the members that Child declares itself; the
        /// private p below is not.
        /// </summary>
        protected int a = 1;
#pragma warning disable CS0414, IDE0051
        readonly int p = 2;
#pragma warning restore CS0414, IDE0051
    }

    sealed class Child : Parent
    {
        public string? b = null;
        public List<int>? c = [];
        public int Level { get; set; } = 7;
        /// <summary>
        /// Left out of the expected text, as is the null IDisposable below, while the null b is
        /// written.
        /// </summary>
        [NonSerialized] public int hidden = 5;
        public IDisposable? unwritable = null;
    }

    public static TheoryData<object?, string> Texts => new()
    {
        { null, "null" },
        { new Child(), """{"b":null,"c":[],"Level":7,"a":1}""" },
        { "\"\\/\n\t\u0001\u007f가", "\"\\\"\\\\\\/\\n\\t\u0001\\u007F\\uAC00\"" },
        { new Dictionary<int, string> { [1] = "x" }, """{1:"x"}""" },
        { new SortedDictionary<Grade, int> { [Grade.Rare] = 2 }, """{"Rare":2}""" },
        { new HashSet<string>(), "[]" },
        { new[,] { { 1, 2 }, { 3, 4 } }, "[[1,2],[3,4]]" },
        { new int[0, 3], "[[]]" },
        { new[, ,] { { { 5, 6 } } }, "[[[5,6]]]" },
        { new int[2, 0, 3], "null" },
        { new[] { 0.1f + 0.2f, 1e-5f, 1e20f, float.NaN, 0.0001f }, "[0.3,1E-05,1E+20,NaN,0.0001]" },
        { new[] { 0.1 + 0.2, 1e300 }, "[0.3,1E+300]" },
        { new List<IDisposable>(), "" },
        { 1.50m, "1.50" },
        { 'A', "65" },
        { long.MinValue, "-9223372036854775808" },
        { new Vector3(1, 2.5f, -3), "[1,2.5,-3]" },
        { new Color32(1, 2, 3, 4), "\"#04010203\"" },
        { new DateTime(2024, 3, 5, 7, 8, 9, 750), "\"2024-03-05 07:08:09\"" },
        { new DateTimeOffset(2024, 3, 5, 7, 8, 9, TimeSpan.FromHours(9)), "\"2024-03-05 07:08:09\"" },
        { (BigDouble)12345678, "\"12.34b\"" },
        { System.Text.Json.Nodes.JsonNode.Parse("""{"a":[1,null]}"""), """{"a":[1,null]}""" },
    };

    /// <summary>
    /// Turning off discovery enumeration makes the rows at run time, so values the runner cannot
    /// store, such as Child, still work.
    /// </summary>
    [Theory]
    [MemberData(nameof(Texts), DisableDiscoveryEnumeration = true)]
    public void Every_value_has_one_exact_text(object? value, string text) => Assert.Equal(text, FastJson.Serialize(value));
}
