/*
 * Turns enums into their member names in JSON and back. The factory accepts any enum type and
 * creates an Of<T> for it, which serves both values and property names.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvantis.Game;

/// <summary>Kinds travel by name; one that only a newer server knows keeps its number, as a text.</summary>
public sealed class KindFormatter : JsonConverterFactory
{
    public override bool CanConvert(System.Type type) => type.IsEnum;

    public override JsonConverter CreateConverter(System.Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Of<>).MakeGenericType(type))!;

    sealed class Of<T> : JsonConverter<T> where T : struct, Enum
    {
        /// <summary>
        /// A number is taken as it is, even if no member has it; a null reaches Parse and is
        /// refused there.
        /// </summary>
        public override T Read(ref Utf8JsonReader reader, System.Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.Number ? (T)Enum.ToObject(typeof(T), reader.GetInt32()) : Parse(reader.GetString());

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WriteStringValue(value.ToString());

        public override T ReadAsPropertyName(ref Utf8JsonReader reader, System.Type type, JsonSerializerOptions options) => Parse(reader.GetString());

        public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WritePropertyName(value.ToString());

        /// <summary>
        /// TryParse also takes digits, so "7" survives without a member of that value. It would
        /// join "a,b" into one value too, which the comma check prevents.
        /// </summary>
        static T Parse(string? name) =>
            Enum.TryParse(name, out T value) && !name!.Contains(',') ? value : throw new JsonException($"{typeof(T)} has no {name}");
    }
}
