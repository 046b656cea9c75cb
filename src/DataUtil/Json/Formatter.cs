using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.DataUtil;

/// <summary>Any value as text and back, dynamic JSON objects too.</summary>
public static class Formatter
{
    /// <summary>An empty text for none.</summary>
    public static string Serialize<T>(T? value) => value is null ? "" : FastJson.Serialize(value);

    /// <summary>Of a dynamic value every text stays whole, also one that looks like a comment.</summary>
    public static T? Deserialize<T>(string? str) =>
        string.IsNullOrEmpty(str) ? default
        : typeof(T).IsAssignableTo(typeof(JsonNode)) ? (T?)(object?)FastJson.ParseNode(str)
        : FastJson.Deserialize<T>(str);

    /// <summary>Through the text, so it keeps what the text keeps: never copy a balance this way, big numbers lose digits.</summary>
    public static T? Copy<T>(T? value) => Deserialize<T>(Serialize(value));
}

/// <summary>Single members of a dynamic JSON object; numbers come in single precision.</summary>
public static class ZvJSONObjectExtension
{
    public static string? GetFieldString(this JSONObject json, string field, string? defaultValue = "") =>
        !json.TryGetPropertyValue(field, out var value) ? defaultValue
        : value?.GetValueKind() == JsonValueKind.String ? value.GetValue<string>()
        : null;

    public static double GetFieldNumber(this JSONObject json, string field, double defaultValue = 0) =>
        json.TryGetPropertyValue(field, out var value) ? Number(value) : defaultValue;

    public static float GetFieldFloat(this JSONObject json, string field, float defaultValue = 0) =>
        json.TryGetPropertyValue(field, out var value) ? Number(value) : defaultValue;

    /// <summary>Cut toward zero.</summary>
    public static int GetFieldInt(this JSONObject json, string field, int defaultValue = 0) =>
        json.TryGetPropertyValue(field, out var value) ? (int)Number(value) : defaultValue;

    public static bool GetFieldBool(this JSONObject json, string field, bool defaultValue = false) =>
        json.TryGetPropertyValue(field, out var value) ? value?.GetValueKind() == JsonValueKind.True : defaultValue;

    /// <summary>Of an object its member values.</summary>
    public static List<JsonNode?>? GetFieldArray(this JSONObject json, string field, bool defaultNewList = true) =>
        !json.TryGetPropertyValue(field, out var value) ? defaultNewList ? [] : null : value switch
        {
            JsonArray array => [.. array],
            JsonObject members => [.. members.Select(member => member.Value)],
            _ => null,
        };

    static float Number(JsonNode? value) =>
        value?.GetValueKind() == JsonValueKind.Number
        ? float.Parse(value.ToJsonString(), CultureInfo.InvariantCulture)
        : 0;
}
