/*
 * Appends values as JSON to one StringBuilder that is passed down through nested serializers.
 * _SerializeObject writes fields with serializers looked up per type and cached, while
 * ListSerializer, DictionarySerializer and ArraySerializer build a closure around the serializers
 * of their elements. These call one another as deep as the data is nested, and each deals with
 * null first through _SerializeIfNull.
 */
using System.Buffers;
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace Orvantis.DataUtil;

public static partial class FastJson
{
    /// <summary>
    /// nameAndColon also holds the comma for every field but the first, such as ,"Age": so that
    /// writing an object needs no check between fields.
    /// </summary>
    sealed record FieldSerializer(string nameAndColon, FieldInfo fieldInfo, Serializer serializer);

    static readonly ConcurrentDictionary<Type, FieldSerializer[]> fieldSerializerCache = new();

    /// <summary>Written as they are, control characters without a short escape too.</summary>
    static readonly SearchValues<char> plainCharacters =
        SearchValues.Create([.. Enumerable.Range(0, 127).Select(code => (char)code).Except("\"\\/\b\f\n\r\t")]);

    static void _SerializeObject(StringBuilder text, object? value)
    {
        if (_SerializeIfNull(text, value))
            return;
        // Data nested too deep, or referring to itself, ends in an exception here instead of a
        // stack overflow, which would end the process.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        text.Append('{');
        foreach (var field in fieldSerializerCache.GetOrAdd(value!.GetType(), FindFields))
        {
            text.Append(field.nameAndColon);
            field.serializer(text, field.fieldInfo.GetValue(value));
        }
        text.Append('}');
    }

    static FieldSerializer[] FindFields(Type type)
    {
        var fields = new List<FieldSerializer>();
        // Fields without a serializer are left out, so the comma depends on the fields kept so
        // far. A serializer registered later for a field's type does not reach entries already
        // cached.
        foreach (var field in FieldsOf(type))
            if (_GetSerializer(field.FieldType) is { } serializer)
                fields.Add(new($"{(fields.Count > 0 ? "," : "")}\"{JsonName(field.Name)}\":", field, serializer));
        return [.. fields];
    }

    /// <summary>The storage of a property goes by the property's name.</summary>
    static string JsonName(string name) => name[0] == '<' ? name[1..name.IndexOf('>')] : name;

    public static bool _SerializeIfNull(StringBuilder text, object? value)
    {
        if (value is null)
            text.Append("null");
        return value is null;
    }

    static Serializer ListSerializer(Serializer element) => (text, value) =>
    {
        if (_SerializeIfNull(text, value))
            return;
        text.Append('[');
        var start = text.Length;
        if (value is IList list)
            for (var i = 0; i < list.Count; i++)
                Next(text, start, element, list[i]);
        else
            foreach (var item in (IEnumerable)value!)
                Next(text, start, element, item);
        text.Append(']');
    };

    static Serializer DictionarySerializer(Serializer key, Serializer element) => (text, value) =>
    {
        if (_SerializeIfNull(text, value))
            return;
        text.Append('{');
        var start = text.Length;
        for (var entries = ((IDictionary)value!).GetEnumerator(); entries.MoveNext();)
        {
            var entry = entries.Entry;
            // Keys go through the serializer of their own type, so int keys give {1:"a",2:"b"}.
            Next(text, start, key, entry.Key);
            text.Append(':');
            element(text, entry.Value);
        }
        text.Append('}');
    };

    /// <summary>
    /// Puts a comma before each item but the first: start is the length just after the opening
    /// bracket, so a longer text means something is already there.
    /// </summary>
    static void Next(StringBuilder text, int start, Serializer element, object? item)
    {
        if (text.Length > start)
            text.Append(',');
        element(text, item);
    }

    static Serializer ArraySerializer(int rank, Serializer element) => rank == 1 ? ListSerializer(element) : (text, value) =>
    {
        if (_SerializeIfNull(text, value))
            return;
        var table = (Array)value!;
        // A 0x3 table becomes [[]], while a 2x0 one goes through Level and becomes [[],[]]. From
        // three dimensions on, any empty one gives null.
        if (rank == 2 && table.GetLength(0) == 0)
            text.Append("[[]]");
        else if (rank > 2 && table.Length == 0)
            text.Append("null");
        else
            Level(text, table, element, new int[rank], 0);
    };

    /// <summary>
    /// Writes one dimension and recurses for the next, so a 2x2 table gives [[1,2],[3,4]]. All
    /// levels share index; each moves only its own place and restarts it at 0 on entry.
    /// </summary>
    static void Level(StringBuilder text, Array table, Serializer element, int[] index, int depth)
    {
        text.Append('[');
        for (index[depth] = 0; index[depth] < table.GetLength(depth); index[depth]++)
        {
            if (index[depth] > 0)
                text.Append(',');
            if (depth == index.Length - 1)
                element(text, table.GetValue(index));
            else
                Level(text, table, element, index, depth + 1);
        }
        text.Append(']');
    }

    static void _SerializeString(StringBuilder text, object? value)
    {
        if (_SerializeIfNull(text, value))
            return;
        text.Append('"');
        var rest = ((string)value!).AsSpan();
        while (rest.IndexOfAnyExcept(plainCharacters) is var next and >= 0)
        {
            text.Append(rest[..next]);
            Escape(text, rest[next]);
            rest = rest[(next + 1)..];
        }
        text.Append(rest).Append('"');
    }

    static void Escape(StringBuilder text, char character)
    {
        text.Append('\\');
        if (character >= 127)
            Append(text.Append('u'), (int)character, "X4");
        else
            text.Append(character switch { '\b' => 'b', '\f' => 'f', '\n' => 'n', '\r' => 'r', '\t' => 't', _ => character });
    }

    static void Append<T>(StringBuilder text, T value, ReadOnlySpan<char> format = default) where T : ISpanFormattable
    {
        // The formatted value must fit into these 64 characters.
        Span<char> digits = stackalloc char[64];
        value.TryFormat(digits, out var length, format, CultureInfo.InvariantCulture);
        text.Append(digits[..length]);
    }
}
