using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Orvantis.DataUtil;

public enum EnumSerializationMethod { Name, UnderlyingValue }

/// <summary>
/// Writes any value as compact JSON and reads it back, by the fields of its type. The text is stored and sent, and differs from the
/// standard on purpose: keys are written as values of their type, so numbers stay bare, and everything beyond ASCII is escaped.
/// Properties with storage of their own are written but not read: records that come back have real fields.
/// </summary>
public static partial class FastJson
{
    public const string DATE_FORMAT = "yyyy-MM-dd HH:mm:ss";
    public static readonly EnumSerializationMethod enumSerializationMethod = EnumSerializationMethod.Name;
    const BindingFlags BINDING_FLAGS = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Appends one value.</summary>
    public delegate void Serializer(StringBuilder text, object? value);

    /// <summary>Takes exactly one value of that type from the text.</summary>
    public delegate object? Deserializer(Type type, JsonParser parser);

    static readonly ConcurrentDictionary<Type, Serializer?> serializerCache = new();
    static readonly ConcurrentDictionary<Type, Deserializer?> deserializerCache = new();

    /// <summary>Kept for the next text, unless it grew beyond this.</summary>
    const int SpareLength = 1 << 16;

    [ThreadStatic]
    static StringBuilder? spareText;

    static FastJson() => RegisterBasics();

    /// <summary>"null" for none, and an empty text for a type that cannot be written.</summary>
    public static string Serialize(object? value)
    {
        var text = spareText ?? new(SpareLength);
        spareText = null;
        _Serialize(text, value);
        var json = text.ToString();
        if (text.Capacity <= SpareLength)
            spareText = text.Clear();
        return json;
    }

    public static void _Serialize(StringBuilder text, object? value)
    {
        if (value is null)
            text.Append("null");
        else
            _GetSerializer(value.GetType())?.Invoke(text, value);
    }

    /// <summary>Reads one value; what follows it is not looked at.</summary>
    public static object? Deserialize(string jsonText, Type type, bool commentSupport = true) =>
        _Deserialize(type, new(jsonText, commentSupport));

    public static T? Deserialize<T>(string jsonText, bool commentSupport = true) =>
        Deserialize(jsonText, typeof(T), commentSupport) is { } value ? (T)value : default;

    public static object? _Deserialize(Type type, JsonParser parser) =>
        _GetDeserializer(type) is { } read ? read(type, parser) : _GetDefault(type);

    public static object? _GetDefault(Type type) => type.IsValueType ? Activator.CreateInstance(type) : null;

    /// <summary>These replace what the type had.</summary>
    public static void RegisterSerializer(Type? type, Serializer? serializer)
    {
        if (type is not null && serializer is not null)
            serializerCache[type] = serializer;
    }

    public static void RegisterDeserializer(Type? type, Deserializer? deserializer)
    {
        if (type is not null && deserializer is not null)
            deserializerCache[type] = deserializer;
    }

    /// <summary>Only for a type that has none yet.</summary>
    public static void _Register(Type type, Serializer serializer, Deserializer deserializer)
    {
        if (!serializerCache.TryAdd(type, serializer) || !deserializerCache.TryAdd(type, deserializer))
            throw new ArgumentException($"{type.Name} is registered already");
    }

    static void _Register<T>(Serializer serializer, Func<JsonParser, object?> deserializer) =>
        _Register(typeof(T), serializer, (_, parser) => deserializer(parser));

    public static Serializer? _GetSerializer(Type type) => serializerCache.TryGetValue(type, out var known)
        ? known
        : serializerCache.GetOrAdd(type, ChooseSerializer(type));

    public static Deserializer? _GetDeserializer(Type type) => deserializerCache.TryGetValue(type, out var known)
        ? known
        : deserializerCache.GetOrAdd(type, ChooseDeserializer(type));

    static Serializer? ChooseSerializer(Type type)
    {
        if (Own(type, "ToJson", typeof(StringBuilder), typeof(object)) is { } own)
            return own.CreateDelegate<Serializer>();
        if (typeof(JsonNode).IsAssignableFrom(type))
            return (text, value) => text.Append(((JsonNode?)value)?.ToJsonString() ?? "null");
        if (type.IsAbstract)
            return null;
        if (type.IsArray)
            return _GetSerializer(type.GetElementType()!) is { } element ? ArraySerializer(type.GetArrayRank(), element) : null;
        if (type.IsEnum)
            return (text, value) => text.Append('"').Append(value).Append('"');
        if (Nullable.GetUnderlyingType(type) is not null)
            return _Serialize;

        var arguments = type.GenericTypeArguments;
        if (CollectionKind(type) is not { } kind)
            return _SerializeObject;
        if (arguments.Any(argument => _GetSerializer(argument) is null))
            return null;
        return kind == typeof(IDictionary)
            ? DictionarySerializer(_GetSerializer(arguments[0])!, _GetSerializer(arguments[1])!)
            : ListSerializer(_GetSerializer(arguments[0])!);
    }

    static Deserializer? ChooseDeserializer(Type type)
    {
        if (Own(type, "FromJson", typeof(Type), typeof(JsonParser)) is { } own)
            return own.CreateDelegate<Deserializer>();
        if (typeof(JsonNode).IsAssignableFrom(type))
            return _DeserializeNode;
        if (type.IsAbstract)
            return null;
        if (type.IsArray)
            return _GetDeserializer(type.GetElementType()!) is null ? null : type.GetArrayRank() == 1 ? _DeserializeArray : _DeserializeTable;
        if (type.IsEnum)
            return _DeserializeEnum;
        if (Nullable.GetUnderlyingType(type) is { } plain)
            return (_, parser) => parser.ReadIfNull() ? null : _Deserialize(plain, parser);
        if (CollectionKind(type) is not { } kind)
            return _DeserializeObject;
        if (type.GenericTypeArguments.Any(argument => _GetDeserializer(argument) is null))
            return null;
        return kind == typeof(IDictionary) ? _DeserializeDictionary : kind == typeof(IList) ? _DeserializeList : _DeserializeHashSet;
    }

    /// <summary>A static method by which a type writes or reads itself.</summary>
    static MethodInfo? Own(Type type, string name, params Type[] parameters) => type
        .GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        .FirstOrDefault(method => method.Name.Equals(name, StringComparison.OrdinalIgnoreCase)
            && method.GetParameters().Select(parameter => parameter.ParameterType).SequenceEqual(parameters));

    /// <summary>Only these types themselves: what derives from them is an object with fields.</summary>
    static Type? CollectionKind(Type type)
    {
        if (!type.IsGenericType)
            return null;
        var definition = type.GetGenericTypeDefinition();
        return definition == typeof(List<>) ? typeof(IList)
            : definition == typeof(HashSet<>) ? typeof(IEnumerable)
            : definition == typeof(Dictionary<,>) || definition == typeof(SortedDictionary<,>) ? typeof(IDictionary)
            : null;
    }

    /// <summary>Own fields first, then those of the base types that are not private.</summary>
    static IEnumerable<FieldInfo> FieldsOf(Type type) => type.GetFields(BINDING_FLAGS).Where(field => !IsSkipped(field));

#pragma warning disable SYSLIB0050 // The mark itself is not obsolete, only the serialisation that it was made for.
    static bool IsSkipped(FieldInfo field) => field.IsNotSerialized || field.IsDefined(typeof(JsonIgnoreAttribute), false);
#pragma warning restore SYSLIB0050
}
