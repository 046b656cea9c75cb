/*
 * Reads the fields of a JSON object as C# types and bridges numbers that arrive as text.
 * GetFieldNumber does the work for the number readers, except that GetFieldLong tries whole digits
 * first. Parsing ignores the device's culture. A default replaces only an absent or null field; a
 * number that can't be read gives 0 instead.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Game;

/// <summary>Typed fields of requests, replies and pushes; an absent field gives the default.</summary>
public static class JSONObjectExtension
{
    /// <summary>
    /// Also true for a field that holds null, which the readers below treat as absent.
    /// </summary>
    public static bool HasField(this JSONObject json, string field) => json.ContainsKey(field);

    /// <summary>The field itself when it is an object.</summary>
    public static JSONObject? GetFieldObject(this JSONObject json, string field) => json[field] as JsonObject;

    /// <summary>
    /// Anything but text comes back as its JSON, so 5 gives "5".
    /// </summary>
    public static string GetFieldString(this JSONObject json, string field, string defaultValue = "") => json[field] switch
    {
        null => defaultValue,
        JsonValue value when value.TryGetValue(out string? text) => text,
        var other => other.ToJsonString(),
    };

    /// <summary>
    /// A value built in code from an int does not convert to double, hence the second try. The text
    /// "1.5" gives 1.5.
    /// </summary>
    public static double GetFieldNumber(this JSONObject json, string field, double defaultValue = 0) => json[field] switch
    {
        null => defaultValue,
        JsonValue value when value.TryGetValue(out double number) => number,
        JsonValue value when value.TryGetValue(out int number) => number,
        var other => double.TryParse(TextOf(other), CultureInfo.InvariantCulture, out var number) ? number : 0,
    };

    public static double GetFieldDouble(this JSONObject json, string field, double defaultValue = 0) => json.GetFieldNumber(field, defaultValue);
    public static float GetFieldFloat(this JSONObject json, string field, float defaultValue = 0) => (float)json.GetFieldNumber(field, defaultValue);

    /// <summary>Cut toward zero.</summary>
    public static int GetFieldInt(this JSONObject json, string field, int defaultValue = 0) => (int)json.GetFieldNumber(field, defaultValue);

    /// <summary>
    /// A double is exact for whole numbers only up to 2^53, so 9007199254740993 would lose its last
    /// digit. 7.9 fails this parse and is cut to 7 by the last case.
    /// </summary>
    public static long GetFieldLong(this JSONObject json, string field, long defaultValue = 0) => json[field] switch
    {
        null => defaultValue,
        var value when long.TryParse(TextOf(value), CultureInfo.InvariantCulture, out var number) => number,
        _ => (long)json.GetFieldNumber(field, defaultValue),
    };

    /// <summary>
    /// The text "true" and the number 1 both give false.
    /// </summary>
    public static bool GetFieldBool(this JSONObject json, string field, bool defaultValue = false) =>
        json[field] is { } value ? value.GetValueKind() == JsonValueKind.True : defaultValue;

    /// <summary>
    /// Elements that are not objects are left out, so positions may shift.
    /// </summary>
    public static List<JSONObject>? GetFieldArray(this JSONObject json, string field, bool defaultNewList = true) => json[field] switch
    {
        JsonArray array => [.. array.OfType<JsonObject>()],
        _ => defaultNewList ? [] : null,
    };

    /// <summary>
    /// ToJsonString would leave the quotes around a text, and no number could be parsed from it.
    /// </summary>
    static string TextOf(JsonNode value) => value.GetValueKind() == JsonValueKind.String ? value.GetValue<string>() : value.ToJsonString();
}
