using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>JSON as the client reads and writes it.</summary>
public static class Json
{
    static readonly JsonSerializerOptions Writing = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    static readonly JsonDocumentOptions Reading = new() { MaxDepth = 64, AllowDuplicateProperties = false };

    /// <summary>Slashes stand only in texts, and are escaped: a client that strips comments would take "//" for one.</summary>
    public static string Write(JsonNode? json) => (json?.ToJsonString(Writing) ?? "null").Replace("/", "\\u002F");

    /// <summary>Null for damaged text, one that goes too deep, or one that names a field twice.</summary>
    public static JsonNode? Parse(ReadOnlySpan<byte> text)
    {
        try
        {
            return JsonNode.Parse(text, documentOptions: Reading);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <inheritdoc cref="Parse(ReadOnlySpan{byte})"/>
    public static JsonNode? Parse(string text) => Parse(Encoding.UTF8.GetBytes(text));

    public static string Text(this JsonObject json, string field) => json[field] is JsonValue value && value.TryGetValue(out string? text) ? text : "";

    /// <summary>Null unless it is a finite number.</summary>
    public static double? Number(this JsonObject json, string field) => json[field].AsNumber();

    public static double? AsNumber(this JsonNode? node) => node switch
    {
        JsonValue value when value.TryGetValue(out double number) => double.IsFinite(number) ? number : null,
        JsonValue value when value.TryGetValue(out int ours) => ours, // not read from a text
        _ => null,
    };

    /// <summary>0 unless it is a whole number of 32 bits.</summary>
    public static int Int(this JsonObject json, string field) =>
        json.Number(field) is { } number && number == Math.Truncate(number) && Math.Abs(number) <= int.MaxValue ? (int)number : 0;

    public static bool Flag(this JsonObject json, string field) => json[field] is JsonValue value && value.TryGetValue(out bool flag) && flag;
}
