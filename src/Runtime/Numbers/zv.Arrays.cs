/*
 * Grows and cuts arrays held in the caller's variable, and checks a few properties of strings and
 * types. Adding or removing elements copies into a new array and writes it back through ref, so
 * other references keep the old content and pushing in a loop copies everything each time.
 * arrayRemoveRange and arraySplice read positions through CanonicalIndex, and arraySplice relies
 * on the old array staying whole.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Orvantis.Runtime;

/// <summary>Arrays that grow and shrink in the caller's variable, and small values.</summary>
public static partial class zv
{
    public static void arrayPush<T>(ref T[] arr, T value) => arr = [.. arr, value];
    public static void arrayPrepend<T>(ref T[] arr, T value) => arr = [value, .. arr];
    public static void arrayUnshift<T>(ref T[] arr, T value) => arrayPrepend(ref arr, value);

    public static T arrayPop<T>(ref T[] arr)
    {
        // An empty array throws here, before the variable is touched.
        var last = arr[^1];
        arr = arr[..^1];
        return last;
    }

    public static T arrayShift<T>(ref T[] arr)
    {
        var first = arr[0];
        arr = arr[1..];
        return first;
    }

    /// <summary>Past the end it takes the last one.</summary>
    public static void arrayRemoveAt<T>(ref T[] arr, int index)
    {
        // Only the upper side is clamped: for three elements 9 becomes 2, while a negative index
        // throws, as does an empty array.
        index = Math.Min(index, arr.Length - 1);
        arr = [.. arr[..index], .. arr[(index + 1)..]];
    }

    /// <summary>Negative positions count from the end; one past the end means the last.</summary>
    public static void arrayRemoveRange<T>(ref T[] arr, int startIndex, int count = int.MaxValue)
    {
        if (count < 0)
            throw new Exception("count can not be <0");
        var start = CanonicalIndex(arr.Length, startIndex);
        // Limiting count to what is left also keeps start + removed from overflowing with the
        // default count. For five elements and a start of -2, start is 3 and removed is 2.
        var removed = Math.Min(count, arr.Length - start);
        if (removed > 0)
            arr = [.. arr[..start], .. arr[(start + removed)..]];
    }

    /// <summary>As arrayRemoveRange, and answers what it removed.</summary>
    public static T[] arraySplice<T>(ref T[] arr, int index, int count)
    {
        // Still the old array after the removal, so the removed part can be cut from it; the
        // difference in length tells how many went.
        var whole = arr;
        arrayRemoveRange(ref arr, index, count);
        var start = CanonicalIndex(whole.Length, index);
        return whole[start..(start + whole.Length - arr.Length)];
    }

    public static void arrayResize<T>(ref T[] arr, int newSize, T defaultElement = default!)
    {
        var oldSize = arr.Length;
        Array.Resize(ref arr, newSize);
        // Array.Resize fills new places with default(T), so they are overwritten here; shrinking
        // needs nothing more.
        if (newSize > oldSize)
            arr.AsSpan(oldSize).Fill(defaultElement);
    }

    /// <summary>-1 is the last place, and one past either end the nearest.</summary>
    public static int CanonicalIndex(int length, int index)
    {
        // For length 5, 9 becomes 4, -1 becomes 4 and -9 becomes 0. Length 0 gives 0, which is no
        // valid position.
        index = Math.Max(Math.Min(index, length - 1), -length);
        return index < 0 ? index + length : index;
    }

    public static void swap<T>(ref T lhs, ref T rhs) => (lhs, rhs) = (rhs, lhs);
    public static IEnumerable<T> repeat<T>(T element, int count) => Enumerable.Repeat(element, count);
    public static IEnumerable<int> range(int start, int count) => Enumerable.Range(start, count);
    /// <summary>
    /// The end is left out: 2 and 5 give 2, 3, 4. An end below the start throws.
    /// </summary>
    public static IEnumerable<int> rangeIndex(int start, int end) => Enumerable.Range(start, end - start);

    public static string toBase64(byte[] bytes) => Convert.ToBase64String(bytes);
    public static byte[] fromBase64(string base64) => Convert.FromBase64String(base64);

    public static bool checkBase64(string s)
    {
        s = s.Trim();
        // Looks at length and characters without decoding; an empty text passes.
        return s.Length % 4 == 0 && Regex.IsMatch(s, @"^[a-zA-Z0-9\+/]*={0,3}$");
    }

    public static bool isTupleType(Type type, bool checkBaseTypes = false)
    {
        ArgumentNullException.ThrowIfNull(type);
        return IsSystemTuple(type, "Tuple") || checkBaseTypes && type.BaseType is { } parent && isTupleType(parent, true);
    }

    public static bool isValueTupleType(Type type, bool checkBaseTypes = false)
    {
        ArgumentNullException.ThrowIfNull(type);
        return IsSystemTuple(type, "ValueTuple") || checkBaseTypes && type.BaseType is { } parent && isValueTupleType(parent, true);
    }

    /// <summary>
    /// Generic names carry their arity, as in Tuple`2, and the backtick keeps out other names that
    /// merely begin alike. Open definitions such as Tuple&lt;,&gt; do not count.
    /// </summary>
    static bool IsSystemTuple(Type type, string name) =>
        type.Namespace == "System" && (type.Name == name || type.Name.StartsWith(name + "`")) && !type.IsGenericTypeDefinition;

    /// <summary>
    /// Recognised by the name and attribute the C# compiler gives such types; null answers false.
    /// </summary>
    public static bool isAnonymousType([NotNullWhen(true)] Type? type) =>
        type is { IsGenericType: true } && type.Name.StartsWith("<>") && type.Name.Contains("AnonymousType")
        && type.IsDefined(typeof(CompilerGeneratedAttribute), false);
}
