/*
 * Turns the arguments of a room message into JSON and, on the receiving side, calls the component
 * method of that name with them. Write makes the list that is sent; Call finds the method among
 * those marked with RoomMessageAttribute and lets Read convert each argument to the declared type.
 * ReadPlace and Finite also check the places that RoomService and RoomView receive, and throw a
 * FormatException for values out of range.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Game;

/// <summary>Methods of components that can be called from another side, and their arguments as JSON.</summary>
static class RoomMessages
{
    /// <summary>
    /// Filled for a component type at its first message, so later messages need no search through
    /// its methods.
    /// </summary>
    static readonly ConcurrentDictionary<Type, Dictionary<string, MethodInfo>> Methods = new();

    /// <summary>
    /// Limits the length of the whole vector, not each axis: (600, 0, 800) has length 1000 and
    /// still passes. Angles read by ReadPlace fall under it too.
    /// </summary>
    const float Farthest = 1000;

    /// <summary>
    /// An enum travels as its number and an endless value as text such as "Infinity"; Read and
    /// Number turn both back. A type without a case throws on the sender's side, before anything is
    /// queued.
    /// </summary>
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
        // The "is var" part matches every time and just names the array. The count must be equal,
        // so parameters with default values have to be sent too.
        if (!Methods.GetOrAdd(component.GetType(), FindMethods).TryGetValue(message, out var method)
            || method.GetParameters() is var parameters && parameters.Length != arguments.Count)
            return false;

        object?[] values = [.. parameters.Select((parameter, i) => Read(arguments[i], parameter.ParameterType))];
        // Without this flag an exception of the method would come wrapped in a
        // TargetInvocationException, and the log would name that instead of the real fault.
        method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, values, null);
        return true;
    }

    static Dictionary<string, MethodInfo> FindMethods(Type? type)
    {
        var methods = new Dictionary<string, MethodInfo>();
        // Climbs from the concrete type to just below Component, one level at a time, because
        // private methods of a base class are not listed on the derived type. TryAdd keeps the
        // first find, so the most derived method of a name wins.
        for (; type is not null && type != typeof(Component); type = type.BaseType)
            foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (method.GetCustomAttribute<RoomMessageAttribute>() is not null)
                    methods.TryAdd(method.Name, method);
        return methods;
    }

    /// <summary>Numbers become what the method declares.</summary>
    static object? Read(JsonNode? value, Type type) => type switch
    {
        _ when value is null => type.IsValueType ? Activator.CreateInstance(type) : null,
        _ when type == typeof(bool) => value.GetValueKind() == JsonValueKind.True,
        _ when type == typeof(int) => (int)Number(value),
        _ when type == typeof(float) => Finite((float)Number(value)),
        _ when type == typeof(double) => Number(value),
        _ when type == typeof(string) => value.GetValue<string>(),
        _ when type.IsEnum => Enum.ToObject(type, (int)Number(value)),
        _ => value.Deserialize(type),
    };

    /// <summary>Some bosses have endless life, for which JSON has no number.</summary>
    static JsonNode Real(double value) => double.IsFinite(value) ? value : value.ToString(System.Globalization.CultureInfo.InvariantCulture);

    static double Number(JsonNode value)
    {
        // Takes a number or its text. "Infinity" gets through here and reaches a double parameter,
        // but Read refuses it for a float; an int parameter given 2.7 receives 2.
        var text = value.GetValueKind() == JsonValueKind.String ? value.GetValue<string>() : value.ToJsonString();
        var number = double.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
        return double.IsNaN(number) ? throw new FormatException("A room message holds something that is no number.") : number;
    }

    /// <summary>Times and places end somewhere.</summary>
    public static float Finite(float number) => float.IsFinite(number) ? number : throw new FormatException("A room message holds an endless time or place.");

    /// <summary>Where a thing is or how it is turned; throws for what lies beyond every map.</summary>
    public static Vector3 ReadPlace(JsonNode? numbers, int first = 0)
    {
        var place = new Vector3((float)numbers![first]!, (float)numbers[first + 1]!, (float)numbers[first + 2]!);
        // A comparison with NaN is false, so a place with a NaN in it is refused here as well.
        return place.Length() <= Farthest ? place : throw new FormatException("A room message names a place beyond every map.");
    }
}
