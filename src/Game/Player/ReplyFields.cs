namespace Orvantis.Game;

/// <summary>Dates and records in replies; what is absent or damaged is null, and the old state stays.</summary>
public static class ReplyFields
{
    /// <summary>In server time.</summary>
    public static DateTimeOffset? GetFieldDate(this JSONObject json, string field) =>
        json[field] is { } value && RecordJson.TryRead<DateTimeOffset>(value.ToJsonString(), out var date) ? date.InServerTime() : null;

    public static T? GetFieldRecord<T>(this JSONObject json, string field) where T : class =>
        json[field] is { } value && RecordJson.TryRead<T>(value.ToJsonString(), out var record) ? record : null;
}
