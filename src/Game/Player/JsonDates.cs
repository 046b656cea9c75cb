using System.Text.Json;

namespace Orvantis.Game;

public static class JsonDates
{
    /// <summary>A date of a reply in server time; null when it is absent or damaged.</summary>
    public static DateTimeOffset? GetFieldDate(this JSONObject json, string field)
    {
        if (json[field] is not { } value)
            return null;

        try
        {
            return RecordJson.Read<DateTimeOffset>(value.ToJsonString()).InServerTime();
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidOperationException or ArgumentException)
        {
            Log.Warn($"{field} is no date: {error.Message}");
            return null;
        }
    }

    /// <summary>A record of a reply; null when it is absent or damaged.</summary>
    public static T? GetFieldRecord<T>(this JSONObject json, string field) where T : class
    {
        if (json[field] is not { } value)
            return null;

        try
        {
            return RecordJson.Read<T>(value.ToJsonString());
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidOperationException or ArgumentException)
        {
            Log.Warn($"{field} is no {typeof(T).Name}: {error.Message}");
            return null;
        }
    }
}
