/*
 * Fixes the edge cases of the collection helpers: indices from either end, stable sorting, seeded
 * shuffling and merging. Each test builds its own data, apart from the shared letters, which are
 * only read. Indices out of range are part of the contract here and yield the nearest element or a
 * shorter result.
 */
namespace Orvantis.DataUtil.Tests;

public class CollectionTests
{
    static readonly IEnumerable<char> letters = "abcde".ToArray();

    /// <summary>
    /// An end of 0 means the end of the sequence, so (-2, 0) gives "de". A start of 7 falls back to
    /// the last letter, and an end of -5 still leaves one.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "abcde")]
    [InlineData(1, 3, "bc")]
    [InlineData(-2, 0, "de")]
    [InlineData(0, -1, "abcd")]
    [InlineData(3, 2, "")]
    [InlineData(7, 0, "e")]
    [InlineData(0, -5, "a")]
    public void A_slice_counts_from_either_end(int start, int end, string expected) => Assert.Equal(expected, string.Concat(letters.Slice(start, end)));

    [Fact]
    public void Lists_are_cut_and_sorted()
    {
        var list = letters.ToList();
        // Splice returns what it cuts and changes the list itself, so the next lines work on
        // "abce".
        Assert.Equal(['d'], list.Splice(-2, 1));
        Assert.Equal("abce", string.Concat(list));
        Assert.Equal("ce", string.Concat(list.SubRange(2, 10)));
        Assert.Equal(('e', 'a'), (letters.GetAt(9), letters.GetAt(-9)));

        List<(int, char)> pairs = [(2, 'a'), (1, 'b'), (2, 'c'), (1, 'd')];
        // Only the numbers are compared; the letters show that equal numbers keep their earlier
        // order.
        pairs.StableSort((a, b) => a.Item1 - b.Item1);
        Assert.Equal([(1, 'b'), (1, 'd'), (2, 'a'), (2, 'c')], pairs);

        Assert.Equal([1, 2, 3], new[] { 1, 2, 1, 3 }.ExceptSingle(1));
        // Both arrays hold the values 1 and 2 and have the same length, so the second check fails
        // unless repeats are counted.
        Assert.True(new[] { 1, 2, 2 }.UnorderedEqual([2, 1, 2]) && !new[] { 1, 1, 2 }.UnorderedEqual([1, 2, 2]));
        var (first, second, third, rest) = new[] { 4, 5 };
        Assert.Equal((4, 5, 0, 0), (first, second, third, rest.Length));
    }

    [Fact]
    public void The_shared_dice_shuffle_alike_everywhere()
    {
        var orders = Enumerable.Range(0, 2).Select(_ =>
        {
            // Seeding inside the lambda starts both rounds from the same state, and each shuffle
            // ends before the next seeding.
            RandomMT.seed = 5;
            var list = Enumerable.Range(0, 50).ToList();
            list.ShuffleRandomMT();
            return list;
        }).ToList();
        Assert.Equal(orders[0], orders[1]);
        Assert.NotEqual(Enumerable.Range(0, 50), orders[0]);
        Assert.Equal(Enumerable.Range(0, 50), orders[0].Order());
    }

    [Fact]
    public void Maps_merge_by_different_rules()
    {
        // Key "a" is in both maps with different values: Merge refuses it, the second way keeps 1,
        // and the lookup keeps 1 and 3.
        Dictionary<string, int> first = new() { ["a"] = 1, ["b"] = 2 }, second = new() { ["a"] = 3, ["c"] = 4 };
        Assert.Throws<ArgumentException>(() => first.Merge(second));
        Assert.Equal(new() { ["a"] = 1, ["b"] = 2, ["c"] = 4 }, new[] { first, second }.MergeAllWithFirstValue());
        Assert.Equal([1, 3], new[] { first, second }.MergeAllToLookup()["a"]);

        var both = new BiDictionary<int, string>();
        both.Add(1, "x");
        // Keys and values must both be unique, as each side can be used to find the other.
        Assert.Equal("Duplicate Value: x", Assert.Throws<ArgumentException>(() => both.Add(2, "x")).Message);
        Assert.Equal("Duplicate Key : 1", Assert.Throws<ArgumentException>(() => both.Add(1, "y")).Message);
        both.RemoveByValue("x");
        Assert.False(both.TryGetByKey(1, out _));
    }
}
