using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Game;

/// <summary>Methods of components that can be called from another side, and their arguments as JSON.</summary>
static class RoomMessages
{
    static readonly ConcurrentDictionary<(Type, string), MethodInfo?> Methods = new();

    public static JsonArray Write(object?[] parameters) => new([.. parameters.Select(value => value switch
    {
        null => null,
        bool flag => (JsonNode)flag,
        int whole => whole,
        float real => Real(real),
        double real => Real(real),
        string text => text,
        IEnumerable<int> numbers => new JsonArray([.. numbers.Select(number => (JsonNode)number)]),
        IReadOnlyDictionary<string, int> map => new JsonObject(map.Select(entry => KeyValuePair.Create(entry.Key, (JsonNode?)entry.Value))),
        Enum name => Convert.ToInt32(name),
        _ => throw new ArgumentException($"A room message can't carry a {value.GetType().Name}."),
    })]);

    /// <summary>False when it has no such method, or other arguments were meant.</summary>
    public static bool Call(Component component, string message, JsonArray arguments)
    {
        var method = Methods.GetOrAdd((component.GetType(), message), static key => FindMethod(key.Item1, key.Item2));
        if (method?.GetParameters() is not { } parameters || parameters.Length != arguments.Count)
            return false;

        object?[] values = [.. parameters.Select((parameter, i) => Read(arguments[i], parameter.ParameterType))];
        method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, values, null);
        return true;
    }

    static MethodInfo? FindMethod(Type? type, string name)
    {
        for (; type is not null && type != typeof(Component); type = type.BaseType)
            foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (method.Name == name && method.GetCustomAttribute<RoomMessageAttribute>() is not null)
                    return method;
        return null;
    }

    /// <summary>Numbers become what the method declares.</summary>
    static object? Read(JsonNode? value, Type type) => type switch
    {
        _ when value is null => type.IsValueType ? Activator.CreateInstance(type) : null,
        _ when type == typeof(bool) => value.GetValueKind() == JsonValueKind.True,
        _ when type == typeof(int) => (int)Number(value),
        _ when type == typeof(float) => (float)Number(value),
        _ when type == typeof(double) => Number(value),
        _ when type == typeof(string) => value.GetValue<string>(),
        _ when type.IsEnum => Enum.ToObject(type, (int)Number(value)),
        _ => value.Deserialize(type),
    };

    /// <summary>Some bosses have endless life, for which JSON has no number.</summary>
    static JsonNode Real(double value) => double.IsFinite(value) ? value : value.ToString(System.Globalization.CultureInfo.InvariantCulture);

    static double Number(JsonNode value)
    {
        var text = value.GetValueKind() == JsonValueKind.String ? value.GetValue<string>() : value.ToJsonString();
        return double.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
    }
}
