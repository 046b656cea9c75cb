using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvantis.Game;

/// <summary>For a key that has to be there and that nobody fills: always null, whatever a server sends.</summary>
public sealed class UnfilledFormatter : JsonConverter<object>
{
    public override object? Read(ref Utf8JsonReader reader, System.Type type, JsonSerializerOptions options)
    {
        reader.Skip();
        return null;
    }

    public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options) => writer.WriteNullValue();
}
