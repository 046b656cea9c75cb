/*
 * Fixes what the FastJson reader accepts, what it refuses and with which exception. Item supplies
 * a field for each kind of value, and most tests read a text into it. The reader is lenient about
 * comments and unknown members but strict about types, and it tells broken text from text that
 * ends too early. Callers may rely on these exception types, so a change of them is a change of
 * behaviour.
 */
using System.Text.Json.Nodes;

namespace Orvantis.DataUtil.Tests;

public class FastJsonReadTests
{
    enum Grade { Common, Rare }

    struct Spot
    {
        public int x;
        public string? name;
    }

    sealed class Item
    {
        /// <summary>
        /// Starts at -1, so a test can tell an id that was never read from one read as 0.
        /// </summary>
        public int id = -1;
        public Grade grade;
        public BigDouble gold;
        public List<Spot>? spots;
        public Dictionary<int, string>? names;
        public HashSet<string>? tags;
        public JsonObject? extra;
        public int[,]? table;
        public float[]? rates;
        public int? rank, best;
        public DateTimeOffset time;
        public Item? next;
    }

    [Fact]
    public void What_is_written_comes_back()
    {
        // Chosen for the edges: the smallest int, a negative key, escapes in a name, an empty
        // struct and NaN.
        var item = new Item
        {
            id = int.MinValue,
            grade = Grade.Rare,
            gold = 1234,
            spots = [new() { x = 3, name = "가\"/\\\n" }, default],
            names = new() { [-5] = "x" },
            tags = ["a", "b"],
            extra = new() { ["a"] = 1 },
            table = new[,] { { 1, 2 }, { 3, 4 } },
            rates = [0.5f, float.NaN],
            rank = 5,
            best = null,
            time = new(2024, 3, 5, 7, 8, 9, TimeSpan.FromHours(9)),
            next = new(),
        };
        var text = FastJson.Serialize(item);
        var copy = FastJson.Deserialize<Item>(text)!;
        // Item has no equality of its own, so the copy is compared by its text, which also covers
        // NaN and the nested item.
        Assert.Equal(text, FastJson.Serialize(copy));
        // DateTimeOffset compares the moment only; the offset itself is covered by the text
        // comparison.
        Assert.Equal(item.time, copy.time);
        Assert.Equal(item.spots, copy.spots);
        Assert.Equal((5, null), (copy.rank, copy.best));
    }

    [Fact]
    public void Text_from_elsewhere_may_be_untidy()
    {
        // Unknown members are skipped whole, whatever they contain. A comma before the closing
        // brace is allowed, text after the object is ignored, and the repeated "x" falls together
        // in the set.
        var item = FastJson.Deserialize<Item>("""
            { "unknown": {"a": [1, {"b": null}], "c": true, "d": -1.5e3}, // a comment
              "grade": 1, "gold": 250, /* another */ "time": "2024-03-05 07:08:09Z", "tags": ["x", "x"], } trailing
            """)!;
        Assert.Equal((-1, Grade.Rare, 250), (item.id, item.grade, (int)item.gold));
        Assert.Equal(TimeSpan.Zero, item.time.Offset);
        Assert.Single(item.tags!);
        // As a BigDouble, the quoted text "NaN" is read as 0, while other words such as "x" are a
        // format error.
        Assert.Equal(0, FastJson.Deserialize<BigDouble>("\"NaN\""));
        Assert.Null(FastJson.Deserialize<Item>("null"));
    }

    /// <summary>
    /// Some cases are valid JSON but do not fit the field: a quoted number, a null or a fraction
    /// for an int, and a quoted key for an int dictionary. A comma before a closing bracket is
    /// refused, although one before a closing brace is not.
    /// </summary>
    [Theory]
    [InlineData("{\"tags\":[\"a\\")]
    [InlineData("{\"id\":\"5\"}")]
    [InlineData("{\"id\":0123}")]
    [InlineData("{\"id\":null}")]
    [InlineData("{\"id\":1.5}")]
    [InlineData("{\"tags\":{}}")]
    [InlineData("{\"tags\":[\"a\",]}")]
    [InlineData("{\"names\":{\"1\":\"x\"}}")]
    [InlineData("{\"extra\":{\"a\" 1}}")]
    [InlineData("{\"gold\":\"x\"}")]
    [InlineData("[1]")]
    public void Broken_text_is_a_format_error(string text) => Assert.Throws<FormatException>(() => FastJson.Deserialize<Item>(text));

    /// <summary>
    /// These stop where more text must follow. Ending right after a backslash belongs to the format
    /// errors above instead.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"id\":")]
    [InlineData("{\"id\":1")]
    [InlineData("{\"tags\":[\"a")]
    public void Text_that_ends_too_early_is_out_of_range(string text) =>
        Assert.Throws<IndexOutOfRangeException>(() => FastJson.Deserialize<Item>(text));

    /// <summary>
    /// A million levels would exhaust the stack of a reader without a depth limit, and .NET cannot
    /// catch that. The cases take different routes: skipped values, a dynamic value, and Item
    /// within Item.
    /// </summary>
    [Theory]
    [InlineData("{\"unknown\":", "[")]
    [InlineData("{\"unknown\":", "{\"a\":")]
    [InlineData("{\"extra\":", "[")]
    [InlineData("", "{\"next\":")]
    public void Nesting_without_end_is_a_format_error(string start, string level) =>
        Assert.Throws<FormatException>(() => FastJson.Deserialize<Item>(start + string.Concat(Enumerable.Repeat(level, 1_000_000))));

    [Fact]
    public void A_copy_of_a_dynamic_value_keeps_its_texts_and_comments_beside_them_are_skipped()
    {
        // Comment signs inside quotes belong to the text and must stay; only those between the
        // members are dropped.
        var json = Formatter.Deserialize<JsonObject>("""{ /* to visit */ "page": "http://a/*/b", "note": "1 /* 2 */ 3" } // later""")!;
        Assert.Equal("""{"page":"http://a/*/b","note":"1 /* 2 */ 3"}""", Formatter.Serialize(Formatter.Copy(json)));
    }

    [Fact]
    public void Whole_numbers_keep_to_their_type()
    {
        Assert.Equal(int.MaxValue, FastJson.Deserialize<int>(" +2147483647"));
        // The digits without the sign are one more than long.MaxValue, so reading them as a
        // positive long and negating afterwards would overflow.
        Assert.Equal(long.MinValue, FastJson.Deserialize<long>("-9223372036854775808"));
        Assert.Equal(ulong.MaxValue, FastJson.Deserialize<ulong>("18446744073709551615"));
        Assert.Equal(sbyte.MinValue, FastJson.Deserialize<sbyte>("-128"));
        Assert.Throws<OverflowException>(() => FastJson.Deserialize<int>("2147483648"));
        Assert.Throws<OverflowException>(() => FastJson.Deserialize<byte>("256"));
        Assert.Throws<OverflowException>(() => FastJson.Deserialize<ulong>("18446744073709551616"));
        // A minus sign for an unsigned type is a format error, not an overflow.
        Assert.Throws<FormatException>(() => FastJson.Deserialize<uint>("-1"));
    }

    [Fact]
    public void Errors_show_the_place()
    {
        Assert.Equal("index = 2 text = \"1 x2\"", new Func<string>(() =>
        {
            // After two reads the index is 2, counted from zero, and the message quotes the whole
            // text.
            var parser = new JsonParser("1 x2");
            parser.Read();
            parser.Read();
            return parser._GetExceptionText();
        })());
        Assert.StartsWith("failed read char ':'. index = ", Assert.Throws<FormatException>(() => new JsonParser("\t x").ReadSpecifyChar(':')).Message);
        Assert.Equal("A\u0001", new JsonParser("\"\\u0041\\u00g1\"").ReadString());
    }
}
