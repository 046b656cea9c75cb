/*
 * Takes in what a game reports and gives the summons back. Event logs go straight to the server's
 * log, while summons are added up in a table by day, kind and item. That table keeps today and
 * yesterday, the two days that GetSummonHistory can be asked for.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>What the player's game reports about itself.</summary>
public static class History
{
    /// <summary>
    /// Both the filter for what is stored and the keys of the answer, which relies on stored kinds
    /// being listed here.
    /// </summary>
    static readonly string[] Kinds =
        ["equipmentSub1", "equipmentSub2", "equipmentSub3", "equipmentSub4", "equipmentSub5", "equipmentSub6", "equipmentSub7", "drone", "amplifier", "skill"];

    /// <summary>Far more than there is to summon.</summary>
    const int MostRows = 5000;

    [Action("/userLogArray", Who.Player)]
    static Reply UserLogArray(Call call)
    {
        call.Server.Log.Events(call.UserIdx, Json.Write(call.Body["array"]));
        return Reply.Ok();
    }

    [Action("/logSummonHistories", Who.Player, Changes = true)]
    static Reply LogSummonHistories(Call call)
    {
        var today = Moments.Number(call.Today);
        // Old days go before the rows are counted, so they take up no room.
        call.Data.Run($"delete from summon where user_idx = {call.UserIdx} and day < {Moments.Number(call.Today - 1)}");
        var room = MostRows - call.Data.Value<long>($"select count(*) from summon where user_idx = {call.UserIdx}");
        // Wrong shapes count as empty, and bad entries are skipped without an error. A count of
        // 2.7 is stored as 2. An accepted entry uses up room even if it only adds to an existing
        // row.
        foreach (var (kind, items) in call.Body["data"] as JsonObject ?? [])
            foreach (var (item, count) in Kinds.Contains(kind) ? items as JsonObject ?? [] : [])
                if (count.AsNumber() is > 0 and < 1e6 and var more && item.Length <= SavedValue.LongestName && room-- > 0)
                    call.Data.Run($"""
                        insert into summon values ({call.UserIdx}, {today}, {kind}, {item}, {(long)more}) on conflict do update set count = count + excluded.count
                        """);
        return Reply.Ok();
    }

    [Action("/getSummonHistory", Who.Player)]
    static Reply GetSummonHistory(Call call)
    {
        var day = Moments.Number(call.Today - (call.Body.Text("type") == "yesterday" ? 1 : 0));
        // Each kind gets an object even without summons, and the loop below writes into these.
        var infos = new JsonObject(Kinds.Select(kind => KeyValuePair.Create(kind, (JsonNode?)new JsonObject())));
        foreach (var (kind, item, count) in call.Data.All($"select kind, item, count from summon where user_idx = {call.UserIdx} and day = {day}",
            row => (row.GetString(0), row.GetString(1), row.GetSum(2))))
            infos[kind]![item] = count;
        return Reply.Ok().With("summonHistoryInfos", infos);
    }
}
