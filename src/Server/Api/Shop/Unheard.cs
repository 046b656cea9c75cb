using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>
/// What a player buys or wishes for is granted on his device, so it counts once his save has brought it. Until then we keep
/// how his books stood before: if he signs in without having heard of it, they stand so again.
/// </summary>
public static class Unheard
{
    const string Field = "unheard";

    /// <summary>The answer names the number under which the save confirms it.</summary>
    public static Reply UntilSaved(Call call, Func<Call, Reply> change)
    {
        var before = Books(call);
        var reply = change(call);
        var after = Books(call);
        var changed = before.Keys.Union(after.Keys)
            .Where(line => before.GetValueOrDefault(line) != after.GetValueOrDefault(line))
            .Select(JsonNode (line) => new JsonArray(line.Field, line.Entry, before.GetValueOrDefault(line)))
            .ToArray();
        if (changed.Length == 0)
            return reply;

        var number = (long)(call.Body.Number("requestNo") ?? 0);
        call.Record.Set(Field, Json.Write(new JsonArray(changed)), number.ToString());
        return reply.With("heard", number);
    }

    /// <summary>The player has this one, and all before it. Another device counts by its own clock, so a number that is not among them says nothing.</summary>
    public static void Forget(Connection data, int user, string heard) => data.Run($"""
        delete from record where user_idx = {user} and field = {Field} and cast(entry as integer) <= cast({heard} as integer)
            and exists (select 1 from record where user_idx = {user} and field = {Field} and entry = {heard})
        """);

    /// <summary>At a sign-in. The newest goes first, since each remembers what the one before it had left.</summary>
    public static void TakeBack(Connection data, int user, string heard)
    {
        Forget(data, user, heard);
        var record = new Record(data, user);
        var lost = data.All($"select value from record where user_idx = {user} and field = {Field} order by cast(entry as integer) desc",
            row => row.GetString(0));
        foreach (var line in lost.SelectMany(text => (JsonArray)Json.Parse(text)!))
        {
            var (field, entry, value) = ((string)line![0]!, (string)line[1]!, (long?)line[2]);
            if (value is { } old)
                record.Set(field, old, entry);
            else
                record.Remove(field, entry);
        }
        record.RemoveAll(Field);
    }

    static Dictionary<(string Field, string Entry), long?> Books(Call call) => call.Data
        .All($"""
            select field, entry, value from record where user_idx = {call.UserIdx} and field in ('purchasedProducts', 'periodProducts', 'advertisement',
                'myDateTimes', 'lastRewardAdTime', 'lastGoldAdTime', 'lastVillageRewardDate')
            """, row => (Line: (row.GetString(0), row.GetString(1)), Value: (long?)row.GetInt64(2)))
        .ToDictionary(row => row.Line, row => row.Value);
}
