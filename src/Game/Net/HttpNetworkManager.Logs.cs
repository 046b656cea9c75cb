namespace Orvantis.Game;

public sealed partial class HttpNetworkManager
{
    /// <summary>One event for the server's log; rows travel with the next save.</summary>
    public void ReqInfoUserLog(string eventName, string? type, string? cause, string? detail, string? resourceType, double resource, double resourceDelta,
        int level, int count, double rate, double time, string? result) => throw null!;

    public void ReqInfoUserLog(string eventName, string? type, string? cause, string? detail, string? result) =>
        ReqInfoUserLog(eventName, type, cause, detail, null, 0, 0, 0, 0, 0, 0, result);

    public void SendReservedLogs(bool logout = false) => throw null!;
    public void SendReservedLogsSync() => throw null!;

    /// <summary>What was summoned since the last time, by kind and result.</summary>
    public void SendSummonHistories(bool logout = false) => throw null!;
}
