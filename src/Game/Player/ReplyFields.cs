using System.Text.Json.Nodes;

namespace Orvantis.Game;

/// <summary>Dates and records in replies; what is absent or damaged is null, and the old state stays.</summary>
public static class ReplyFields
{
    /// <summary>In server time.</summary>
    public static DateTimeOffset? GetFieldDate(this JSONObject json, string field) =>
        json[field] is { } value && RecordJson.TryRead<DateTimeOffset>(value.ToJsonString(), out var date) ? date.InServerTime() : null;

    public static T? GetFieldRecord<T>(this JSONObject json, string field) where T : class =>
        json[field] is { } value && RecordJson.TryRead<T>(value.ToJsonString(), out var record) ? record : null;

    /// <summary>What other players have done: a damaged row leaves the others as they are. Null without a list.</summary>
    public static List<T>? GetFieldRecords<T>(this JSONObject json, string field) where T : class
    {
        if (json[field] is not JsonArray rows)
            return null;

        var records = new List<T>();
        foreach (var row in rows)
            if (row is not null && RecordJson.TryRead<T>(row.ToJsonString(), out var record))
                records.Add(record);
        return records;
    }
}
