/*
 * Builds objects, collections, enums, tables and dynamic nodes from JSON text. The readers share
 * one JsonParser, and each must leave it just behind its own value, because the caller goes on
 * from there. Element and field types are resolved through _GetDeserializer, which leads nested
 * values back into these methods. HasMore consumes the separator or closing bracket after an
 * element. ParseNode stands apart: it tries the platform's parser first and falls back to
 * ReadNode.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.DataUtil;

public static partial class FastJson
{
    sealed record FieldDeserializer(FieldInfo fieldInfo, Deserializer? deserializer);

    /// <summary>As deep as the dynamic objects of others may nest.</summary>
    const int DeepestNode = 512;

    /// <summary>
    /// Field lookups are built by reflection once per type and then reused. The inner dictionaries
    /// are not changed after they are built, so several threads may read them.
    /// </summary>
    static readonly ConcurrentDictionary<Type, Dictionary<string, FieldDeserializer>> fieldDeserializerCache = new();

    static object? _DeserializeObject(Type type, JsonParser parser)
    {
        if (parser.ReadIfNull())
            return null;
        parser.Descend();
        parser.ReadSpecifyChar('{');
        // A struct starts zeroed, without any constructor being run. A class needs a parameterless
        // constructor, which may be private. The struct stays boxed as object, so SetValue changes
        // this very instance and not a copy.
        var value = type.IsValueType ? RuntimeHelpers.GetUninitializedObject(type) : Activator.CreateInstance(type, true)!;
        // Looks names up as spans, which saves making a string for each key. Names must match in
        // case.
        var fields = fieldDeserializerCache.GetOrAdd(type, FindReadFields).GetAlternateLookup<ReadOnlySpan<char>>();
        // Testing for the bracket on each round covers the empty object and also lets a comma
        // stand before the closing bracket.
        while (parser.PeekWithTrim() != '}')
        {
            if (parser.Peek() != '"')
                throw parser.CreateFormatException();
            var isKnown = fields.TryGetValue(parser.ReadText(out _), out var field);
            parser.ReadSpecifyChar(':');
            if (isKnown)
                field!.fieldInfo.SetValue(value, field.deserializer is { } read
                    ? read(field.fieldInfo.FieldType, parser)
                    : _GetDefault(field.fieldInfo.FieldType));
            else
                parser.SkipValue();
            // HasMore has already consumed the closing bracket here, whereas the loop's own test
            // has merely peeked at it.
            if (!HasMore(parser, '}'))
                return value;
        }
        parser.Read();
        return value;
    }

    static Dictionary<string, FieldDeserializer> FindReadFields(Type type)
    {
        var fields = new Dictionary<string, FieldDeserializer>();
        // TryAdd keeps the first of two fields with the same name, as a class and its base may
        // have; Add would throw.
        foreach (var field in FieldsOf(type))
            fields.TryAdd(field.Name, new(field, _GetDeserializer(field.FieldType)));
        return fields;
    }

    /// <summary>After an element: a comma, or the end.</summary>
    static bool HasMore(JsonParser parser, char close)
    {
        // The character is consumed in either case: after false the parser stands behind the
        // closing bracket, and callers must not read it again.
        var next = parser.ReadWithTrim();
        if (next != ',' && next != close)
            throw parser.CreateFormatException();
        return next == ',';
    }

    /// <summary>
    /// Takes the element type from the type's own argument, so type must be the closed generic list
    /// itself. The new list is dropped if the text holds null.
    /// </summary>
    static object? _DeserializeList(Type type, JsonParser parser) =>
        ReadElements(type.GenericTypeArguments[0], parser, (IList)Activator.CreateInstance(type)!);

    static object? _DeserializeHashSet(Type type, JsonParser parser)
    {
        if (parser.ReadIfNull())
            return null;
        parser.Descend();
        var element = type.GenericTypeArguments[0];
        // The set's constructor walks the enumerator and so drives the parsing up to the closing
        // bracket. Repeated elements fall together.
        return New(type, New(typeof(DeserializeEnumerator<>).MakeGenericType(element), parser, element));

        // Without DoNotWrapExceptions a format error in an element would arrive wrapped in a
        // TargetInvocationException.
        static object New(Type type, params object[] args) => Activator.CreateInstance(type, BindingFlags.DoNotWrapExceptions, null, args, null)!;
    }

    static object? _DeserializeArray(Type type, JsonParser parser)
    {
        var element = type.GetElementType()!;
        // The length is not known until the closing bracket, so a list collects the elements
        // before the array is made.
        var elements = ReadElements(element, parser, (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(element))!);
        if (elements is null)
            return null;
        var array = Array.CreateInstance(element, elements.Count);
        elements.CopyTo(array, 0);
        return array;
    }

    static IList? ReadElements(Type element, JsonParser parser, IList elements)
    {
        if (parser.ReadIfNull())
            return null;
        parser.Descend();
        parser.ReadSpecifyChar('[');
        if (parser.PeekWithTrim() == ']')
        {
            parser.Read();
            return elements;
        }
        var read = _GetDeserializer(element)!;
        // The empty array has been dealt with above, so at least one element must follow.
        do
            elements.Add(read(element, parser));
        while (HasMore(parser, ']'));
        return elements;
    }

    static object? _DeserializeDictionary(Type type, JsonParser parser)
    {
        if (parser.ReadIfNull())
            return null;
        parser.Descend();
        parser.ReadSpecifyChar('{');
        var map = (IDictionary)Activator.CreateInstance(type)!;
        if (parser.PeekWithTrim() == '}')
        {
            parser.Read();
            return map;
        }
        var (keyType, valueType) = (type.GenericTypeArguments[0], type.GenericTypeArguments[1]);
        var (readKey, readValue) = (_GetDeserializer(keyType)!, _GetDeserializer(valueType)!);
        do
        {
            // With HasTextKeys, primitive keys stand in quotes: "5" is read as text and then
            // parsed again as the number 5. Other keys, enum names among them, go to their usual
            // reader.
            var key = (parser.HasTextKeys && keyType.IsPrimitive ? _Deserialize(keyType, new(parser.ReadString()!)) : readKey(keyType, parser))
                ?? throw parser.CreateFormatException();
            parser.ReadSpecifyChar(':');
            // Add throws on a repeated key, unlike object fields, where the last value wins.
            map.Add(key, readValue(valueType, parser));
        }
        while (HasMore(parser, '}'));
        return map;
    }

    /// <summary>
    /// A quoted value is a member name, matched with its case. A number is read in the underlying
    /// type and is not checked against the defined members.
    /// </summary>
    static object _DeserializeEnum(Type type, JsonParser parser) => parser.PeekWithTrim() == '"'
        ? Enum.Parse(type, parser.ReadText(out _))
        : Enum.ToObject(type, _Deserialize(Enum.GetUnderlyingType(type), parser)!);

    /// <summary>Several dimensions: the last list on each level tells how long that dimension is.</summary>
    static object? _DeserializeTable(Type type, JsonParser parser)
    {
        if (parser.ReadIfNull())
            return null;
        var lengths = new int[type.GetArrayRank()];
        // The lengths are filled in while parsing, so the table can be made only afterwards.
        // [[1,2],[3,4],[5,6]] sets lengths to 3 and 2.
        var rows = _ParseArray(type.GetElementType()!, parser, lengths, 0);
        var table = Array.CreateInstance(type.GetElementType()!, lengths);
        _SetArray(table, rows, new int[lengths.Length], 0);
        return table;
    }

    static List<object?> _ParseArray(Type element, JsonParser parser, int[] lengths, int depth)
    {
        var items = new List<object?>();
        parser.ReadSpecifyChar('[');
        if (parser.PeekWithTrim() == ']')
        {
            parser.Read();
            return items;
        }
        // The innermost level reads values of the element type; levels above it hold lists of
        // lists.
        do
            items.Add(depth == lengths.Length - 1 ? _Deserialize(element, parser) : _ParseArray(element, parser, lengths, depth + 1));
        while (HasMore(parser, ']'));
        // Later lists on the same level overwrite this, so the last one must be the longest:
        // [[1],[2,3]] gives a 2 by 2 table with a default value in the gap.
        lengths[depth] = items.Count;
        return items;
    }

    static void _SetArray(Array table, List<object?> items, int[] index, int depth)
    {
        // The levels share one index array, each moving its own place in it. Starting again at 0
        // brings the inner places back for the next row.
        for (index[depth] = 0; index[depth] < items.Count; index[depth]++)
            if (depth == index.Length - 1)
                table.SetValue(items[index[depth]], index);
            else
                _SetArray(table, (List<object?>)items[index[depth]]!, index, depth + 1);
    }

    static object? _DeserializeNode(Type type, JsonParser parser)
    {
        // Marks where the value begins, so that its text can be cut out and handed to ParseNode
        // once SkipValue has passed it.
        var start = parser.currentIndex;
        parser.SkipValue();
        return ParseNode(parser.TextFrom(start));
    }

    /// <summary>A dynamic JSON value, also of what this codec writes beyond JSON; faults of the text are those of JsonParser.</summary>
    public static JsonNode? ParseNode(string text)
    {
        try
        {
            return ParseStrictly(text);
        }
        catch (JsonException)
        {
            // Starts again from the beginning of the text with the more lenient reader. Faults it
            // finds come out as format errors and not as JsonException.
            var parser = new JsonParser(text, commentSupport: false);
            var node = ReadNode(parser, 0);
            // Blanks may follow the value; anything else after it is an error.
            parser.Trim();
            return parser.End ? node : throw parser.CreateFormatException();
        }
    }

    static JsonNode? ParseStrictly(string text) =>
        JsonNode.Parse(text, null, new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip, MaxDepth = DeepestNode });

    /// <summary>Numbers as keys, control characters in texts, and numbers that are none, which become texts.</summary>
    static JsonNode? ReadNode(JsonParser parser, int depth)
    {
        // Bounds the recursion, which could otherwise exhaust the stack on deeply nested text.
        if (depth > DeepestNode)
            throw parser.CreateFormatException();
        switch (parser.PeekWithTrim())
        {
            case '{':
                var json = new JsonObject();
                parser.Read();
                while (parser.PeekWithTrim() != '}')
                {
                    // A bare key runs up to its separator, and TrimEnd drops blanks before the
                    // colon: {5 : 1} gets the key "5".
                    var key = parser.Peek() == '"' ? parser.ReadString()! : parser.ReadToken().TrimEnd();
                    parser.ReadSpecifyChar(':');
                    // The indexer replaces an earlier value, so the last of several equal keys
                    // wins.
                    json[key] = ReadNode(parser, depth + 1);
                    if (!HasMore(parser, '}'))
                        return json;
                }
                parser.Read();
                return json;
            case '[':
                var items = new JsonArray();
                parser.Read();
                while (parser.PeekWithTrim() != ']')
                {
                    items.Add(ReadNode(parser, depth + 1));
                    if (!HasMore(parser, ']'))
                        return items;
                }
                parser.Read();
                return items;
            case '"':
                return JsonValue.Create(parser.ReadString());
            default:
                var word = parser.ReadToken().TrimEnd();
                try
                {
                    // JSON has no number for these three words, hence the text. Other words, such
                    // as 12, true or null, go to the platform's parser, and null gives a null
                    // node.
                    return word is "NaN" or "Infinity" or "-Infinity" ? JsonValue.Create(word) : ParseStrictly(word);
                }
                catch (JsonException)
                {
                    throw parser.CreateFormatException();
                }
        }
    }
}
