using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Orvantis.Server;

/// <summary>One player's record in the database: a row for a field, or for an entry of a map.</summary>
public readonly struct Record(Connection connection, int userIdx)
{
    const int MostEntries = 2000;

    public int UserIdx => userIdx;

    public void Set(string field, object value, string entry = "") => connection.Run(
        $"insert into record values ({userIdx}, {field}, {entry}, {value}) on conflict do update set value = excluded.value");

    /// <summary>One more; answers how many there are now.</summary>
    public long Count(string field) => connection.Value<long>(
        $"insert into record values ({userIdx}, {field}, '', 1) on conflict do update set value = value + 1 returning value");

    /// <summary>A map has room for everything in the game's tables, and not for ever more.</summary>
    public bool HasRoom(string field, string entry) => entry.Length <= SavedValue.LongestName
        && (connection.Any($"select 1 from record where user_idx = {userIdx} and field = {field} and entry = {entry}")
            || connection.Value<long>($"select count(*) from record where user_idx = {userIdx} and field = {field}") < MostEntries);

    /// <summary>What a row takes beside its entry and value.</summary>
    public const int BytesOfRow = 30;

    /// <summary>How much all of it takes on the disk.</summary>
    public long Bytes() => connection.Value<long>($"""
        select sum({BytesOfRow} + length(cast(entry as blob)) + length(cast(value as blob))) from record where user_idx = {userIdx}
        """);

    public void Remove(string field, string entry = "") =>
        connection.Run($"delete from record where user_idx = {userIdx} and field = {field} and entry = {entry}");

    public void RemoveAll(string field) => connection.Run($"delete from record where user_idx = {userIdx} and field = {field}");

    public int Int(string field, string entry = "") => (int)Number(field, entry);

    public double Number(string field, string entry = "") =>
        connection.First($"select value from record where user_idx = {userIdx} and field = {field} and entry = {entry}", row => row.GetDouble(0));

    /// <summary>Null when it was never set.</summary>
    public long? Moment(string field, string entry = "") =>
        connection.First($"select value from record where user_idx = {userIdx} and field = {field} and entry = {entry}", row => (long?)row.GetInt64(0));

    public string? Text(string field, string entry = "") =>
        connection.First($"select value from record where user_idx = {userIdx} and field = {field} and entry = {entry}", row => row.GetString(0));

    /// <summary>Null when it is not there.</summary>
    public JsonNode? Json(string field, string entry = "") => Text(field, entry) is { } text ? Server.Json.Parse(text) : null;

    /// <summary>A map of whole numbers or moments.</summary>
    public Dictionary<string, long> Map(string field) => connection
        .All($"select entry, value from record where user_idx = {userIdx} and field = {field} and entry <> ''",
            row => (Entry: row.GetString(0), Value: row.GetInt64(1)))
        .ToDictionary(row => row.Entry, row => row.Value);

    /// <summary>Free and paid ones.</summary>
    public long Gems() => (long)Int("dia") + Int("cashDia");

    public int Level(string upgrade) => Int("myUpgrades", upgrade);

    /// <summary>All of it in the form that the client reads; a map without entries is empty and a date that never was long ago, never null.</summary>
    public JsonObject Read()
    {
        var record = new JsonObject();
        foreach (var field in StoredFields.ByName.Values)
            if (field.Kind is FieldKind.WholeMap or FieldKind.JsonMap or FieldKind.LevelMap or FieldKind.IntMap or FieldKind.DateMap)
                record[field.Name] = new JsonObject();
            else if (field.Kind == FieldKind.WholeList)
                record[field.Name] = new JsonArray();
            else if (field.Kind == FieldKind.Date)
                record[field.Name] = Moments.Text(0);

        foreach (var (name, entry, value) in connection.All($"select field, entry, value from record where user_idx = {userIdx}", ReadRow))
        {
            if (!StoredFields.ByName.TryGetValue(name, out var field))
                continue;
            if (ToJson(field.Kind, value) is not { } json)
                continue;
            if (entry.Length == 0)
                record[name] = json;
            else
                record[name]![entry] = json;
        }
        return record;
    }

    static (string Field, string Entry, object Value) ReadRow(SqliteDataReader row) => (row.GetString(0), row.GetString(1), row.GetValue(2));

    static JsonNode? ToJson(FieldKind kind, object value) => kind switch
    {
        FieldKind.Int or FieldKind.IntMap => Convert.ToInt64(value),
        FieldKind.Number => Convert.ToDouble(value),
        FieldKind.Date or FieldKind.DateMap => Moments.Text(Convert.ToInt64(value)),
        FieldKind.LevelMap => new JsonObject { ["level"] = Convert.ToInt64(value) },
        FieldKind.Json or FieldKind.WholeMap or FieldKind.WholeList or FieldKind.JsonMap => Server.Json.Parse((string)value),
        _ => (string)value,
    };
}
