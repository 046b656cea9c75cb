namespace Orvantis.DataUtil;

/// <summary>Lists and arrays. Positions may be negative and then count from the end; one past either end means the nearest.</summary>
public static partial class ListExtensions
{
    /// <summary>By the engine's dice, so every client gets another order.</summary>
    public static void Shuffle<T>(this IList<T> list) => zv.shuffle(list, zv.randIndex);

    /// <summary>By the shared dice: the same order on every client.</summary>
    public static void ShuffleRandomMT<T>(this IList<T> list) => zv.shuffle(list, count => RandomMT.Range(0, count));

    /// <summary>In place; equals keep their order. For short lists.</summary>
    public static void StableSort<T>(this IList<T> list, Comparison<T> comparison)
    {
        ArgumentNullException.ThrowIfNull(list);
        ArgumentNullException.ThrowIfNull(comparison);
        for (var i = 1; i < list.Count; i++)
        {
            var moving = list[i];
            var to = i;
            for (; to > 0 && comparison(list[to - 1], moving) > 0; to--)
                list[to] = list[to - 1];
            list[to] = moving;
        }
    }

    public static void StableSort<T>(this T[] array, Comparison<T> comparison)
    {
        ArgumentNullException.ThrowIfNull(array);
        ((IList<T>)array).StableSort(comparison);
    }

    public static int GetCanonicalIndex(int length, int idx) => zv.CanonicalIndex(length, idx);

    public static T GetAt<T>(this IEnumerable<T> list, int idx) => list.ElementAt(GetCanonicalIndex(list.Count(), idx));
    public static T GetAt<T>(this T[] array, int idx) => array[GetCanonicalIndex(array.Length, idx)];
    public static void SetAt<T>(this IList<T> list, int idx, T value) => list[GetCanonicalIndex(list.Count, idx)] = value;
    public static void SetAt<T>(this T[] array, int idx, T value) => array[GetCanonicalIndex(array.Length, idx)] = value;

    /// <summary>
    /// Without the end; an end of 0 means all the rest. A List has another Slice of its own, with a length, which the compiler prefers:
    /// for a List call <c>ListExtensions.Slice(list, …)</c>.
    /// </summary>
    public static List<T> Slice<T>(this IEnumerable<T> list, int startIndex = 0, int endIndex = 0)
    {
        var (start, length) = Window(list.Count(), startIndex, endIndex);
        return [.. list.Skip(start).Take(length)];
    }

    public static T[] Slice<T>(this T[] array, int startIndex = 0, int endIndex = 0)
    {
        var (start, length) = Window(array.Length, startIndex, endIndex);
        return array.AsSpan(start, length).ToArray();
    }

    static (int Start, int Length) Window(int count, int startIndex, int endIndex)
    {
        if (count == 0)
            return default;
        var start = GetCanonicalIndex(count, startIndex);
        var last = GetCanonicalIndex(count, (endIndex == 0 ? count : endIndex) - 1);
        return (start, last - start + 1);
    }

    public static List<T> SubRange<T>(this IEnumerable<T> list, int startIndex = 0, int count = int.MaxValue)
    {
        CheckCount(count);
        return [.. list.Skip(GetCanonicalIndex(list.Count(), startIndex)).Take(count)];
    }

    public static T[] SubRange<T>(this T[] array, int startIndex = 0, int count = int.MaxValue)
    {
        CheckCount(count);
        return [.. array.Skip(GetCanonicalIndex(array.Length, startIndex)).Take(count)];
    }

    static void CheckCount(int count)
    {
        if (count < 0)
            throw new Exception("count can not be <0");
    }

    /// <summary>Takes them out and answers them.</summary>
    public static List<T> Splice<T>(this List<T> list, int index, int count)
    {
        var removed = list.SubRange(index, count);
        list.RemoveRange(GetCanonicalIndex(list.Count, index), count);
        return removed;
    }

    /// <summary>One at random, of the whole or of a slice.</summary>
    public static T Sample<T>(this IEnumerable<T> list, int startIndex = 0, int endIndex = 0)
    {
        var count = list.Count();
        if (count == 0)
            throw new Exception("Empty");
        var (start, length) = Window(count, startIndex, endIndex);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(length);
        return list.ElementAt(start + zv.randIndex(length));
    }

    /// <summary>Each place once at most, in the order of the draws.</summary>
    public static List<T> SampleMultiple<T>(this IEnumerable<T> list, int count)
    {
        CheckCount(count);
        var pool = list.ToList();
        var drawn = new List<T>(Math.Min(count, pool.Count));
        while (drawn.Count < count && pool.Count > 0)
        {
            var picked = zv.randIndex(pool.Count);
            drawn.Add(pool[picked]);
            pool.RemoveAt(picked);
        }
        return drawn;
    }

    public static T[] SampleMultiple<T>(this T[] list, int count) => [.. ((IEnumerable<T>)list).SampleMultiple(count)];

    public static void Resize<T>(this List<T> list, int newSize, T defaultElement = default!)
    {
        if (newSize <= list.Count)
            list.RemoveRange(newSize, list.Count - newSize);
        else
            list.AddRange(Enumerable.Repeat(defaultElement, newSize - list.Count));
    }

    public static void Push<T>(this List<T> list, T data) => list.Add(data);
    public static T Pop<T>(this List<T> list) => TakeAt(list, list.Count - 1);
    public static void Unshift<T>(this List<T> list, T data) => list.Insert(0, data);
    public static T Shift<T>(this List<T> list) => TakeAt(list, 0);

    static T TakeAt<T>(List<T> list, int index)
    {
        var item = list[index];
        list.RemoveAt(index);
        return item;
    }

    public static bool AddUnique<T>(this List<T> list, T value)
    {
        if (list.Contains(value))
            return false;
        list.Add(value);
        return true;
    }
}
