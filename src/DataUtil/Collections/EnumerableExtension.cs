using System.Collections;

namespace Orvantis.DataUtil;

/// <summary>Walking and searching any sequence.</summary>
public static class EnumerableExtension
{
    /// <summary>Answers the sequence itself, so that calls can follow.</summary>
    public static IEnumerable<T> ForEachDo<T>(this IEnumerable<T> source, Action<T> fn)
    {
        foreach (var item in source)
            fn(item);
        return source;
    }

    public static IEnumerable<T> ForEachDo<T>(this IEnumerable<T> source, Action<T, int> fn)
    {
        var index = 0;
        foreach (var item in source)
            fn(item, index++);
        return source;
    }

    public static IEnumerable<T> ForEachDo<T>(this IEnumerable<T> source, Action<T, int, IEnumerable<T>> fn) =>
        source.ForEachDo((item, index) => fn(item, index, source));

    public static void EachDo<T>(this IEnumerable<T> enumerable, Action<T> f) => enumerable.ForEachDo(f);
    public static void EachDo<T>(this IEnumerable<T> enumerable, Action<T, int> f) => enumerable.EachDo(0, f);

    /// <summary>Counts from start; walks a copy, so the source may change meanwhile.</summary>
    public static void EachDo<T>(this IEnumerable<T> enumerable, int start, Action<T, int> f)
    {
        var items = enumerable.ToList();
        for (var i = 0; i < items.Count; i++)
            f(items[i], start + i);
    }

    /// <summary>-1 when there is none.</summary>
    public static int FindIndex<T>(this IEnumerable<T> items, Func<T, bool> predicate)
    {
        ArgumentNullException.ThrowIfNull(items);
        ArgumentNullException.ThrowIfNull(predicate);
        var index = 0;
        foreach (var item in items)
        {
            if (predicate(item))
                return index;
            index++;
        }
        return -1;
    }

    public static int IndexOf<T>(this IEnumerable<T> items, T item) => items.FindIndex(each => EqualityComparer<T>.Default.Equals(item, each));

    public static string Join<T>(this IEnumerable<T> list, string separator) => string.Join(separator, list);

    /// <summary>Without the first element equal to that value; equal elements come out side by side.</summary>
    public static IEnumerable<T> ExceptSingle<T>(this IEnumerable<T> source, T valueToRemove) =>
        source.GroupBy(item => item).SelectMany(group => EqualityComparer<T>.Default.Equals(group.Key, valueToRemove) ? group.Skip(1) : group);

    public static IEnumerator<T> ToIEnumerator<T>(this IEnumerable<T> source) => source.GetEnumerator();
}

public static class EnumeratorExtension
{
    /// <summary>Goes on from where the enumerator stands; a second walk finds only what the first left.</summary>
    public static IEnumerable<T> ToIEnumerable<T>(this IEnumerator<T> enumerator)
    {
        while (enumerator.MoveNext())
            yield return enumerator.Current;
    }

    public static IEnumerable<object?> ToIEnumerable(this IEnumerator enumerator)
    {
        while (enumerator.MoveNext())
            yield return enumerator.Current;
    }
}
