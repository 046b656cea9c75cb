/*
 * Keeps log rows in memory until someone sends them, and reads the summon counts from the player.
 * SendReport picks the way: the queue during play, or the blocking ReqInfoSync at logout, which
 * SendReservedLogsSync uses directly. Whatever is sent is taken out of memory first, so sends must
 * come before isFinishedNetwork is set, after which both ways only return null.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Game;

// What the player does with his resources, and what he summons: rows and counts that travel with the next save.
public sealed partial class HttpNetworkManager
{
    /// <summary>Rows that travel together; the server refuses what is too large.</summary>
    const int MostRows = 250;

    readonly List<JsonNode> reservedLogs = [];

    /// <summary>
    /// The values carry no names, so their order is the format of a row. The last one is allDia for
    /// the two resource types compared here, otherwise 0.
    /// </summary>
    public void ReqInfoUserLog(string eventName, string? type, string? cause, string? detail, string? resourceType, double resource, double resourceDelta,
        int level, int count, double rate, double time, string? result) => reservedLogs.Add(new JsonArray(
            Initializer.getClientVersionStr(), eventName, type ?? "", cause ?? "", detail ?? "", resourceType ?? "", Finite(resource), Finite(resourceDelta),
            level, count, Finite(rate), Finite(time), result ?? "",
            resourceType is "무료보석" or "유료보석" ? User.instance?.userInfo.allDia ?? 0 : 0));

    public void ReqInfoUserLog(string eventName, string? type, string? cause, string? detail, string? result) =>
        ReqInfoUserLog(eventName, type, cause, detail, null, 0, 0, 0, 0, 0, 0, result);

    public void SendReservedLogs(bool logout = false)
    {
        // The list is already empty when the first portion leaves, so a save that ReqInfo starts
        // on the way can't take the same rows again.
        foreach (var rows in TakeReservedLogs())
            SendReport("/userLogArray", rows, logout);
    }

    public void SendReservedLogsSync()
    {
        foreach (var rows in TakeReservedLogs())
            ReqInfoSync("/userLogArray", rows);
    }

    JSONObject[] TakeReservedLogs()
    {
        // 600 rows give portions of 250, 250 and 100; no rows give no portion. ToArray is needed
        // because Chunk reads lazily and would find the list cleared.
        var portions = reservedLogs.Chunk(MostRows).Select(static rows => new JSONObject { ["array"] = new JsonArray(rows) }).ToArray();
        reservedLogs.Clear();
        return portions;
    }

    /// <summary>By kind of summon and result.</summary>
    public void SendSummonHistories(bool logout = false)
    {
        var data = new JSONObject();
        // The value of the kind is the index into summonHistories, which therefore needs an entry
        // for each kind.
        foreach (var kind in Enum.GetValues<SummonPanel.Type>())
            if (User.instance?.summonHistories[(int)kind].results is { Count: > 0 } results)
            {
                data[kind.ToString()] = new JsonObject(results.Select(result => KeyValuePair.Create(result.Key, (JsonNode?)result.Value)));
                results.Clear();
            }
        if (data.Count > 0)
            SendReport("/logSummonHistories", new JSONObject { ["data"] = data }, logout);
    }

    void SendReport(string path, JSONObject body, bool logout)
    {
        if (logout)
        {
            body["logout"] = true;
            ReqInfoSync(path, body);
        }
        else
            ReqInfo(path, body);
    }

    /// <summary>JSON has no word for the others.</summary>
    static double Finite(double number) => double.IsFinite(number) ? number : 0;
}
