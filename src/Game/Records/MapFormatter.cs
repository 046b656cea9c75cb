/*
 * Reads and writes dictionaries with string keys as JSON objects. The factory picks them by their
 * generic type and creates an Of<T> for the value type, which leaves each item to the serializer
 * with the same options, so the other converters apply inside as well.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvantis.Game;

/// <summary>Maps by text: a key that comes twice says two things about one item, so the record is damaged.</summary>
public sealed class MapFormatter : JsonConverterFactory
{
    public override bool CanConvert(System.Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>) && type.GenericTypeArguments[0] == typeof(string);

    public override JsonConverter CreateConverter(System.Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Of<>).MakeGenericType(type.GenericTypeArguments[1]))!;

    sealed class Of<T> : JsonConverter<Dictionary<string, T?>>
    {
        public override Dictionary<string, T?> Read(ref Utf8JsonReader reader, System.Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartObject)
                throw new JsonException("A map is an object");

            var map = new Dictionary<string, T?>();
            // Deserialize consumes a nested object whole, so the EndObject seen here is the one
            // that closes this map.
            while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
            {
                var key = reader.GetString()!;
                // Steps from the key to its value.
                reader.Read();
                // The item is read before the key is checked: {"a":1,"a":2} throws at the second
                // "a". Keys differ by case, so "a" and "A" may stand together.
                if (!map.TryAdd(key, JsonSerializer.Deserialize<T>(ref reader, options)))
                    throw new JsonException($"{key} comes twice");
            }
            return map;
        }

        public override void Write(Utf8JsonWriter writer, Dictionary<string, T?> value, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (key, item) in value)
            {
                writer.WritePropertyName(key);
                JsonSerializer.Serialize(writer, item, options);
            }
            writer.WriteEndObject();
        }
    }
}
