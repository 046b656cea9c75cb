/*
 * Converts dates to and from text in one shared pattern, independent of the culture of the device.
 * The first converter handles dates without a zone; the second adds the server's offset when the
 * text names none.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvantis.Game;

/// <summary>A date without a zone, as "yyyy-MM-dd HH:mm:ss".</summary>
public sealed class MyDateTimeFormatter : JsonConverter<DateTime>
{
    internal const string Pattern = "yyyy-MM-dd HH:mm:ss";

    /// <summary>
    /// Lets a null reach Read, which makes it the default date.
    /// </summary>
    public override bool HandleNull => true;

    public override DateTime Read(ref Utf8JsonReader reader, System.Type type, JsonSerializerOptions options) =>
        reader.GetString() is { } text ? DateTime.Parse(text, CultureInfo.InvariantCulture) : default;

    public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.ToString(Pattern, CultureInfo.InvariantCulture));
}

/// <summary>A date in server time: written without its zone, and read as Korean where no zone stands.</summary>
public sealed class MyDateTimeOffsetFormatter : JsonConverter<DateTimeOffset>
{
    public override bool HandleNull => true;

    public override DateTimeOffset Read(ref Utf8JsonReader reader, System.Type type, JsonSerializerOptions options) =>
        reader.GetString() is { } text ? Parse(text) : default;

    public override void Write(Utf8JsonWriter writer, DateTimeOffset value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.ToString(MyDateTimeFormatter.Pattern, CultureInfo.InvariantCulture));

    static DateTimeOffset Parse(string text)
    {
        // Text in the exact pattern has no zone and gets the server's offset. A time nearer to the
        // start of year 1 than that offset would fall before the smallest date and throw, so it
        // becomes the default; this is how a written default date comes back.
        if (DateTime.TryParseExact(text, MyDateTimeFormatter.Pattern, CultureInfo.InvariantCulture, DateTimeStyles.None, out var korean))
            return korean.Ticks < ServerTime.Offset.Ticks ? default : new DateTimeOffset(korean, ServerTime.Offset);

        // Other forms get here: 03:04:05Z becomes 03:04:05+00:00, one with a plus stays, and a
        // bare 03:04:05 gets +09:00.
        var zoned = text.Contains('Z') ? text.Replace("Z", "+00:00") : text.Contains('+') ? text : text + "+09:00";
        return DateTimeOffset.Parse(zoned, CultureInfo.InvariantCulture);
    }
}
