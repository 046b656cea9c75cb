/*
 * Reads and writes double arrays as flat JSON arrays, calling reader and writer directly for each
 * number instead of going through the serializer.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvantis.Game;

/// <summary>Rows of numbers in one tight loop: a player's record holds thousands of them.</summary>
public sealed class NumbersFormatter : JsonConverter<double[]>
{
    public override double[] Read(ref Utf8JsonReader reader, System.Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
            throw new JsonException("A row of numbers is an array");

        // Room for 100 saves regrowth on shorter rows; longer ones still fit, and the result is
        // cut to the exact count.
        var numbers = new List<double>(100);
        // An element that is no number, such as null, makes GetDouble throw.
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            numbers.Add(reader.GetDouble());
        return [.. numbers];
    }

    public override void Write(Utf8JsonWriter writer, double[] value, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        foreach (var number in value)
            writer.WriteNumberValue(number);
        writer.WriteEndArray();
    }
}
