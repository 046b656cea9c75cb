using System.Diagnostics.CodeAnalysis;

namespace Orvantis.DataUtil;

public static class DictionaryExtensions
{
    public static V GetOrAddDefault<K, V>(this IDictionary<K, V> dict, K key, V defaultValue = default!) =>
        dict.GetOrAddDefault(key, () => defaultValue);

    public static V GetOrAddDefault<K, V>(this IDictionary<K, V> dict, K key, Func<V> defaultValueFunc)
    {
        if (dict.TryGetValue(key, out var value))
            return value;
        value = defaultValueFunc();
        dict.Add(key, value);
        return value;
    }

    /// <summary>The first key that holds the value, or an empty one.</summary>
    public static K? GetKeyByValue<K, V>(this IDictionary<K, V> dictionary, V value)
    {
        foreach (var (key, held) in dictionary)
            if (EqualityComparer<V>.Default.Equals(held, value))
                return key;
        return default;
    }

    public static void RemoveAllIf<K, V>(this IDictionary<K, V> dict, Func<V, bool> predicate)
    {
        foreach (var key in dict.Where(entry => predicate(entry.Value)).Select(entry => entry.Key).ToList())
            dict.Remove(key);
    }

    public static K[] ToShuffledKeyArray<K, V>(this IDictionary<K, V> source)
    {
        K[] keys = [.. source.Keys];
        new Random().Shuffle(keys);
        return keys;
    }

    public static bool IsNullOrCountZero<K, V>([NotNullWhen(false)] this IDictionary<K, V>? dict) => dict is null || dict.Count == 0;

    /// <summary>A key in both is an error: neither side wins.</summary>
    public static Dictionary<K, V> Merge<K, V>(this IDictionary<K, V> first, IDictionary<K, V> second) where K : notnull =>
        first.Concat(second).ToDictionary();

    public static Dictionary<K, V> MergeAll<K, V>(this IEnumerable<IDictionary<K, V>> dictionaries) where K : notnull =>
        dictionaries.SelectMany(entries => entries).ToDictionary();

    public static ILookup<K, V> MergeAllToLookup<K, V>(this IEnumerable<IDictionary<K, V>> dictionaries) =>
        dictionaries.SelectMany(entries => entries).ToLookup(entry => entry.Key, entry => entry.Value);

    public static Dictionary<K, V> MergeAllWithFirstValue<K, V>(this IEnumerable<IDictionary<K, V>> dictionaries) where K : notnull =>
        dictionaries.SelectMany(entries => entries).DistinctBy(entry => entry.Key).ToDictionary();
}
