using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Runtime;

public static partial class zv
{
    /// <summary>Beyond this depth a record is shown by its name only.</summary>
    const int DeepestRecord = 2;

    static readonly JsonSerializerOptions readableJson = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>The readable text of any value: collections, maps and records are opened up.</summary>
    public static string I(object? o, string separator = ",", int depth = 0)
    {
        string Inner(object? value) => I(value, separator, depth + 1);
        string All(IEnumerable values) => $"[{string.Join(separator, values.Cast<object?>().Select(Inner))}]";

        return o switch
        {
            null => "null",
            string text => text,
            byte[] bytes => ShortBytes(bytes, separator),
            JsonNode json => json.ToJsonString(readableJson),
            IDictionary map => $"[{string.Join(separator, map.Keys.Cast<object>().Select(key => $"{{{Inner(key)}:{Inner(map[key])}}}"))}]",
            IEnumerable values => All(values),
            Vector2 v => string.Create(CultureInfo.InvariantCulture, $"v2({v.X}, {v.Y})"),
            Vector3 v => string.Create(CultureInfo.InvariantCulture, $"v3({v.X}, {v.Y}, {v.Z})"),
            ITraceText own => own.TraceText,
            ITuple tuple => $"({string.Join(separator, Enumerable.Range(0, tuple.Length).Select(i => Inner(tuple[i])))})",
            _ when isAnonymousType(o.GetType()) => "@" + o,
            _ when depth <= DeepestRecord && IsCustomSerializable(o.GetType()) =>
                $"{o.GetType().Name}{{ {string.Join(separator + " ", __getObjectFields(o).Select(field => $"{field.Name} = {Inner(field.Value)}"))} }}",
            _ => Convert.ToString(o, CultureInfo.InvariantCulture) ?? "",
        };
    }

    static string ShortBytes(byte[] bytes, string separator) =>
        $"[{string.Join(separator, bytes.Take(10).Select(each => each.ToString("X2")))}{(bytes.Length > 10 ? ", ..." : "")}](:{bytes.Length})";

    /// <summary>A record of the game without a text of its own.</summary>
    static bool IsCustomSerializable(Type type) =>
        !type.IsPrimitive && !type.IsEnum && !typeof(EngineObject).IsAssignableFrom(type) && !typeof(Delegate).IsAssignableFrom(type)
        && type.Namespace?.StartsWith("System") != true && type.Namespace?.StartsWith("Orvantis.Engine") != true
        && type.GetMethod(nameof(ToString), Type.EmptyTypes)!.DeclaringType!.Namespace == "System";

    /// <summary>Only what belongs to the object: a table row would otherwise print its whole table.</summary>
    static IEnumerable<(string Name, object? Value)> __getObjectFields(object o)
    {
        const BindingFlags all = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        foreach (var field in o.GetType().GetFields(all))
            if (field.Name[0] != '<')
                yield return (field.Name, field.GetValue(o));
        foreach (var property in o.GetType().GetProperties(all))
            if (property.CanRead)
                yield return (property.Name, property.GetIndexParameters().Length > 0 ? "[Indexer]" : property.GetValue(o));
    }
}
