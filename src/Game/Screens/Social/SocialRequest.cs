namespace Orvantis.Game;

/// <summary>Guilds and block lists live on the server: it decides, and its refusals are shown in its own words.</summary>
static class SocialRequest
{
    /// <param name="answered">Runs in every outcome, before the others.</param>
    /// <param name="failure">What the log says when no answer comes; the action's name unless set.</param>
    public static void Send(
        string path, JSONObject? body, Action<JSONObject> succeeded, Action? refused = null, Action? answered = null, string? failure = null) =>
        HttpNetworkManager.instance.ReqInfo(path, body)?.Then(reply =>
        {
            answered?.Invoke();
            if (reply.GetFieldBool("success"))
            {
                succeeded(reply);
                return;
            }
            AlertUI.instance?.ShowAlert(reply.GetFieldString("failReason"));
            refused?.Invoke();
        }).Catch(error =>
        {
            answered?.Invoke();
            zv.traceError($"{failure ?? path[1..] + " 실패."}(연결이 원활하지 않습니다.): {error}");
        });

    public static void LogGuild(string type, string cause, string? detail, string? result = null) =>
        User.Note("길드", type, cause, detail, result: result);
}
