using System.Diagnostics.CodeAnalysis;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Orvantis.Game;

/// <summary>Records as JSON text; equal records give equal texts, and a damaged text gives an error and no record.</summary>
public static class RecordJson
{
    static readonly JsonSerializerOptions Options = new GeneratedResolver(new(GeneratedResolver.Default.Options)
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    }).Options;

    /// <summary>False for types that have no JSON form here.</summary>
    public static bool Knows<T>() => Options.TryGetTypeInfo(typeof(T), out _);

    public static string Write<T>(T? value) => JsonSerializer.Serialize(value, Options);

    public static T? Read<T>(string json) => JsonSerializer.Deserialize<T>(json, Options);

    /// <summary>False for a damaged text, which is logged.</summary>
    public static bool TryRead<T>(string json, [MaybeNullWhen(false)] out T value)
    {
        try
        {
            value = Read<T>(json)!;
            return value is not null;
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidOperationException or ArgumentException)
        {
            Log.Warn($"A damaged {typeof(T).Name} is refused: {error.Message}");
            value = default;
            return false;
        }
    }
}
