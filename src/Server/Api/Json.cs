using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>JSON as the client reads and writes it.</summary>
public static class Json
{
    /// <summary>Half of what can be written, since answers put what they were told into lists of their own.</summary>
    const int Deepest = 32;

    static readonly JsonSerializerOptions Writing = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    static readonly JsonDocumentOptions Reading = new() { MaxDepth = Deepest, AllowDuplicateProperties = false };

    /// <summary>Slashes stand only in texts, and are escaped: a client that strips comments would take "//" for one.</summary>
    public static string Write(JsonNode? json) => (json?.ToJsonString(Writing) ?? "null").Replace("/", "\\u002F");

    /// <summary>Null for damaged text, one that goes too deep, one that names a field twice, or one with half a letter.</summary>
    public static JsonNode? Parse(ReadOnlySpan<byte> text)
    {
        try
        {
            return HasHalfLetter(text) ? null : JsonNode.Parse(text, documentOptions: Reading);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <inheritdoc cref="Parse(ReadOnlySpan{byte})"/>
    public static JsonNode? Parse(string text) => Parse(Encoding.UTF8.GetBytes(text));

    /// <summary>The commands of a frame, to be read as they stand; a damaged one throws.</summary>
    public static JsonDocument Open(string frame) =>
        frame.Contains('\\') && HasHalfLetter(Encoding.UTF8.GetBytes(frame)) ? throw new JsonException() : JsonDocument.Parse(frame, Reading);

    /// <summary>Rare letters are escaped in two halves. One alone would pass here and throw wherever its text is read.</summary>
    static bool HasHalfLetter(ReadOnlySpan<byte> text)
    {
        for (int next; (next = text.IndexOf((byte)'\\')) >= 0 && next + 1 < text.Length; text = text[(next + 2)..])
        {
            if (HalfAt(text, next) is not { } half)
                continue;
            if (half >= 0xDC00 || HalfAt(text, next + 6) is not >= 0xDC00)
                return true;
            next += 10;
        }
        return false;
    }

    static int? HalfAt(ReadOnlySpan<byte> text, int place) =>
        text.Length >= place + 6 && text[place] == '\\' && text[place + 1] == 'u'
            && int.TryParse(text.Slice(place + 2, 4), NumberStyles.AllowHexSpecifier, null, out var code) && code is >= 0xD800 and < 0xE000 ? code : null;

    public static string Text(this JsonObject json, string field) => json[field].AsText() ?? "";
    public static string? AsText(this JsonNode? node) => node is JsonValue value && value.TryGetValue(out string? text) ? text : null;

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
