using System.Text.Json.Nodes;

namespace Orvantis.Game;

// What the player does with his resources, and what he summons: rows and counts that travel with the next save.
public sealed partial class HttpNetworkManager
{
    readonly List<JsonNode> reservedLogs = [];

    public void ReqInfoUserLog(string eventName, string? type, string? cause, string? detail, string? resourceType, double resource, double resourceDelta,
        int level, int count, double rate, double time, string? result) => reservedLogs.Add(new JsonArray(
            Initializer.getClientVersionStr(), eventName, type ?? "", cause ?? "", detail ?? "", resourceType ?? "", Finite(resource), Finite(resourceDelta),
            level, count, Finite(rate), Finite(time), result ?? "",
            resourceType is "무료보석" or "유료보석" ? User.instance?.userInfo.allDia ?? 0 : 0));

    public void ReqInfoUserLog(string eventName, string? type, string? cause, string? detail, string? result) =>
        ReqInfoUserLog(eventName, type, cause, detail, null, 0, 0, 0, 0, 0, 0, result);

    public void SendReservedLogs(bool logout = false)
    {
        if (reservedLogs.Count == 0)
            return;
        var rows = new JsonArray([.. reservedLogs]);
        reservedLogs.Clear();
        SendReport("/userLogArray", new JSONObject { ["array"] = rows }, logout);
    }

    public void SendReservedLogsSync()
    {
        if (reservedLogs.Count == 0)
            return;
        ReqInfoSync("/userLogArray", new JSONObject { ["array"] = new JsonArray([.. reservedLogs]) });
        reservedLogs.Clear();
    }

    /// <summary>By kind of summon and result.</summary>
    public void SendSummonHistories(bool logout = false)
    {
        var data = new JSONObject();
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
