namespace Orvantis.DataUtil;

/// <summary>Parts a sequence into its first elements and the rest: "var (first, second, rest) = list". What is missing is empty.</summary>
public static class DeconstructExtension
{
    public static void Deconstruct<T>(this T[] array, out T? a1, out T[] rest)
    {
        a1 = array.ElementAtOrDefault(0);
        rest = [.. array.Skip(1)];
    }

    public static void Deconstruct<T>(this T[] array, out T? a1, out T? a2, out T[] rest)
    {
        a1 = array.ElementAtOrDefault(0);
        a2 = array.ElementAtOrDefault(1);
        rest = [.. array.Skip(2)];
    }

    public static void Deconstruct<T>(this T[] array, out T? a1, out T? a2, out T? a3, out T[] rest)
    {
        a1 = array.ElementAtOrDefault(0);
        a2 = array.ElementAtOrDefault(1);
        a3 = array.ElementAtOrDefault(2);
        rest = [.. array.Skip(3)];
    }

    public static void Deconstruct<T>(this T[] array, out T? a1, out T? a2, out T? a3, out T? a4, out T[] rest)
    {
        a1 = array.ElementAtOrDefault(0);
        a2 = array.ElementAtOrDefault(1);
        a3 = array.ElementAtOrDefault(2);
        a4 = array.ElementAtOrDefault(3);
        rest = [.. array.Skip(4)];
    }

    public static void Deconstruct<T>(this T[] array, out T? a1, out T? a2, out T? a3, out T? a4, out T? a5, out T[] rest)
    {
        a1 = array.ElementAtOrDefault(0);
        a2 = array.ElementAtOrDefault(1);
        a3 = array.ElementAtOrDefault(2);
        a4 = array.ElementAtOrDefault(3);
        a5 = array.ElementAtOrDefault(4);
        rest = [.. array.Skip(5)];
    }

    public static void Deconstruct<T>(this List<T> list, out T? a1, out List<T> rest)
    {
        a1 = list.ElementAtOrDefault(0);
        rest = [.. list.Skip(1)];
    }

    public static void Deconstruct<T>(this List<T> list, out T? a1, out T? a2, out List<T> rest)
    {
        a1 = list.ElementAtOrDefault(0);
        a2 = list.ElementAtOrDefault(1);
        rest = [.. list.Skip(2)];
    }

    public static void Deconstruct<T>(this List<T> list, out T? a1, out T? a2, out T? a3, out List<T> rest)
    {
        a1 = list.ElementAtOrDefault(0);
        a2 = list.ElementAtOrDefault(1);
        a3 = list.ElementAtOrDefault(2);
        rest = [.. list.Skip(3)];
    }

    public static void Deconstruct<T>(this List<T> list, out T? a1, out T? a2, out T? a3, out T? a4, out List<T> rest)
    {
        a1 = list.ElementAtOrDefault(0);
        a2 = list.ElementAtOrDefault(1);
        a3 = list.ElementAtOrDefault(2);
        a4 = list.ElementAtOrDefault(3);
        rest = [.. list.Skip(4)];
    }

    public static void Deconstruct<T>(this List<T> list, out T? a1, out T? a2, out T? a3, out T? a4, out T? a5, out List<T> rest)
    {
        a1 = list.ElementAtOrDefault(0);
        a2 = list.ElementAtOrDefault(1);
        a3 = list.ElementAtOrDefault(2);
        a4 = list.ElementAtOrDefault(3);
        a5 = list.ElementAtOrDefault(4);
        rest = [.. list.Skip(5)];
    }

    public static void Deconstruct<T>(this IEnumerable<T> seq, out T? a1, out IEnumerable<T> rest)
    {
        a1 = seq.ElementAtOrDefault(0);
        rest = seq.Skip(1);
    }

    public static void Deconstruct<T>(this IEnumerable<T> seq, out T? a1, out T? a2, out IEnumerable<T> rest)
    {
        a1 = seq.ElementAtOrDefault(0);
        a2 = seq.ElementAtOrDefault(1);
        rest = seq.Skip(2);
    }

    public static void Deconstruct<T>(this IEnumerable<T> seq, out T? a1, out T? a2, out T? a3, out IEnumerable<T> rest)
    {
        a1 = seq.ElementAtOrDefault(0);
        a2 = seq.ElementAtOrDefault(1);
        a3 = seq.ElementAtOrDefault(2);
        rest = seq.Skip(3);
    }

    public static void Deconstruct<T>(this IEnumerable<T> seq, out T? a1, out T? a2, out T? a3, out T? a4, out IEnumerable<T> rest)
    {
        a1 = seq.ElementAtOrDefault(0);
        a2 = seq.ElementAtOrDefault(1);
        a3 = seq.ElementAtOrDefault(2);
        a4 = seq.ElementAtOrDefault(3);
        rest = seq.Skip(4);
    }

    public static void Deconstruct<T>(this IEnumerable<T> seq, out T? a1, out T? a2, out T? a3, out T? a4, out T? a5, out IEnumerable<T> rest)
    {
        a1 = seq.ElementAtOrDefault(0);
        a2 = seq.ElementAtOrDefault(1);
        a3 = seq.ElementAtOrDefault(2);
        a4 = seq.ElementAtOrDefault(3);
        a5 = seq.ElementAtOrDefault(4);
        rest = seq.Skip(5);
    }
}
