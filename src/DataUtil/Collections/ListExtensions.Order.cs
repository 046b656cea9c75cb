using System.Diagnostics.CodeAnalysis;

namespace Orvantis.DataUtil;

/// <summary>A comparison as a comparer.</summary>
public sealed class ZvComparisonComparer<T>(Comparison<T> _comparison) : IComparer<T>
{
    public int Compare(T? x, T? y) => _comparison(x!, y!);
}

/// <summary>Tosses a coin for every pair, so it suits no sort that must come to an end.</summary>
public sealed class ZvRandomComparer<T> : IComparer<T>
{
    public int Compare(T? x, T? y) => 1 - 2 * zv.randIndex(2);
}

/// <summary>Views of a sequence: worked out anew at each walk, equals keep their order. And questions about lists.</summary>
public static partial class ListExtensions
{
    public static IEnumerable<T> Sorted<T>(this IEnumerable<T> list) => list.Order();
    public static IEnumerable<T> Sorted<T>(this IEnumerable<T> list, Comparison<T> comparison) => list.Order(Comparer(comparison));
    public static IEnumerable<T> SortedBy<T, TKey>(this IEnumerable<T> list, Func<T, TKey> key) => list.OrderBy(key);

    public static IEnumerable<T> SortedBy<T, TKey>(this IEnumerable<T> list, Func<T, TKey> key, Comparison<TKey> comparison) =>
        list.OrderBy(key, Comparer(comparison));

    public static IEnumerable<T> SortedDescending<T>(this IEnumerable<T> list) => list.OrderDescending();

    public static IEnumerable<T> SortedDescending<T>(this IEnumerable<T> list, Comparison<T> comparison) =>
        list.OrderDescending(Comparer(comparison));

    public static IEnumerable<T> SortedDescendingBy<T, TKey>(this IEnumerable<T> list, Func<T, TKey> key) => list.OrderByDescending(key);

    public static IEnumerable<T> SortedDescendingBy<T, TKey>(this IEnumerable<T> list, Func<T, TKey> key, Comparison<TKey> comparison) =>
        list.OrderByDescending(key, Comparer(comparison));

    static ZvComparisonComparer<T> Comparer<T>(Comparison<T> comparison) => new(comparison);

    public static IEnumerable<T> Reversed<T>(this IEnumerable<T> list) => Enumerable.Reverse(list);

    /// <summary>A new order at each walk; every element draws its place once, so that the sort cannot lose its way.</summary>
    public static IEnumerable<T> Shuffled<T>(this IEnumerable<T> list) => list.OrderBy(_ => zv.rand01());

    public static int[] FindIndexAll<T>(this IList<T> values, T val) =>
        [.. Enumerable.Range(0, values.Count).Where(i => EqualityComparer<T>.Default.Equals(values[i], val))];

    /// <summary>The same elements, each as often, in any order.</summary>
    public static bool UnorderedEqual<T>(this ICollection<T> a, ICollection<T> b) where T : notnull
    {
        if (a.Count != b.Count)
            return false;
        var left = a.CountBy(item => item).ToDictionary();
        return b.All(item => left.TryGetValue(item, out var count) && count > 0 && (left[item] = count - 1) >= 0);
    }

    public static bool ContainsAllElements<T>(this IEnumerable<T> list, params T[] args) => args.All(arg => list.Contains(arg));
    public static bool ContainsAnyElements<T>(this IEnumerable<T> list, params T[] args) => args.Any(arg => list.Contains(arg));

    public static bool ContainsAllKey<K, V>(this IDictionary<K, V> dict, params K[] args) => args.All(dict.ContainsKey);
    public static bool ContainsAnyKey<K, V>(this IDictionary<K, V> dict, params K[] args) => args.Any(dict.ContainsKey);
    public static bool ContainsAllValue<K, V>(this IDictionary<K, V> dict, params V[] args) => dict.Values.ContainsAllElements(args);
    public static bool ContainsAnyValue<K, V>(this IDictionary<K, V> dict, params V[] args) => dict.Values.ContainsAnyElements(args);

    public static bool IsNullOrCountZero<T>([NotNullWhen(false)] this List<T>? list) => list is null or [];
    public static bool IsNullOrLengthZero<T>([NotNullWhen(false)] this T[]? array) => array is null or [];
}
