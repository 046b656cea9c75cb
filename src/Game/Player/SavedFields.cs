using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Game;

/// <summary>Where a saved key belongs in the player's record.</summary>
static class SavedFields
{
    /// <summary>What a change from before an update means now.</summary>
    public static JsonNode? UpToDate(JsonObject record, string key, JsonNode? value) =>
        key == "mainQuestIdx" && value is JsonValue place && place.TryGetValue(out int unsaved)
            ? LongerMainLine.Find(unsaved, record.GetFieldInt(key)) : value;

    /// <summary>Puts one saved change into the record as the server would; false when it is damaged or out of date.</summary>
    public static bool Apply(JsonObject record, string key, JsonNode? value)
    {
        try
        {
            // The main quests only go on.
            if (key == "mainQuestIdx" && value!.GetValue<int>() < record[key]?.GetValue<int>())
                return false;

            if (key == "lastAttendanceClientDate")
                record[key] = record["lastAttendanceDate"]?.DeepClone();
            else if (IsPlain(key))
                record[key] = value?.DeepClone();
            else if (Split(key) is var (field, entry))
                ApplyEntry(Map(record, field), entry, value);
            else if (key is not ("mails" or "heard"))
                record[key] = JsonNode.Parse(value!.GetValue<string>());
            return true;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or NullReferenceException)
        {
            Log.Warn($"An unsaved change of {key} is damaged: {error.Message}");
            return false;
        }
    }

    static bool IsPlain(string key) =>
        RecordFields.Ints.ContainsKey(key) || RecordFields.Doubles.ContainsKey(key) || RecordFields.Floats.ContainsKey(key)
            || RecordFields.Texts.ContainsKey(key);

    /// <summary>"quest_a_1" is entry "a_1" of the quests.</summary>
    static (string Field, string Entry)? Split(string key)
    {
        var cut = key.IndexOf('_');
        if (cut < 0)
            return null;
        var field = key[..cut] switch { "quest" => "myQuests", "upgrade" => "myUpgrades", var other => other };
        return (field, key[(cut + 1)..]);
    }

    static JsonObject Map(JsonObject record, string field)
    {
        if (record[field] is not JsonObject map)
            record[field] = map = [];
        return map;
    }

    static void ApplyEntry(JsonObject map, string entry, JsonNode? value)
    {
        var item = value!.GetValueKind() == JsonValueKind.Number
            ? new JsonObject { ["level"] = value.DeepClone() } : JsonNode.Parse(value.GetValue<string>())!.AsObject();
        if (item["count"]?.GetValue<int>() == -1)
            map.Remove(entry);
        else
            map[entry] = item;
    }
}
