/*
 * Acts on answers whose failReason concerns the whole session. HandleFailReason picks the case and
 * returns true when it has dealt with the answer. Bans, a second login and an old version show a
 * popup, drop the queue and stop the game. A redirect or a server update keeps the queue instead:
 * Redirect rewrites the waiting paths and the request is sent again, at once or through
 * ReWebRequest.
 */
using System.Globalization;

namespace Orvantis.Game;

// Answers that end, redirect or hold the whole login instead of answering one action.
public sealed partial class HttpNetworkManager
{
    const float BetweenUpdateTries = 5;

    /// <summary>False for an ordinary answer.</summary>
    bool HandleFailReason(NetworkReqData request, JSONObject answer)
    {
        switch (answer.GetFieldString("failReason"))
        {
            case "duplicateConnect": OnDuplicateConnect(); break;
            case "gameBlock": OnGameBlock(answer, false); break;
            case "ipBanned": OnGameBlock(answer, true); break;
            case "onetimeBan": OnOnetimeBan(answer); break;
            case "badRequest":
                DropQueue();
                SetNeedRestart("HttpNetworkManager", "badRequest", "HTTP 서버 복호화 실패");
                break;
            case "needUpdate": AskForUpdate(answer.GetFieldString("marketAppUrl", QELConst.marketAppUrl)); break;
            case "maintenance":
                ShowMaintenance(answer.GetFieldObject("message") ?? []);
                // The promise is resolved as well, so whoever waits for this request gets the
                // answer and isn't left hanging.
                request.promise.Resolve(answer);
                break;
            case "redirectGlobal": MoveToGlobalServer(); break;
            case "waitForServerUpdate": WaitForServerUpdate(request); break;
            default: return false;
        }
        return true;
    }

    public void OnDuplicateConnect()
    {
        // Once the network is finished, a further notice must not open another popup or stop the
        // game again.
        if (isFinishedNetwork)
            return;
        ShowEnd("다른 기기에서 접속하였습니다.");
        DropQueue();
        StopGame(false, false);
    }

    public void OnKickForMaintenance()
    {
        if (isFinishedNetwork)
            return;
        ShowEnd("서버가 점검중입니다.");
        DropQueue();
        StopGame(true, true);
    }

    static void ShowEnd(string reason)
    {
        // Each sentence is translated by itself and then joined, so each needs its own entry among
        // the texts.
        string[] sentences = [reason, "게임을 더 이상 진행할 수 없습니다.", "게임을 종료합니다."];
        Notify("알림".LC(), string.Join('\n', sentences.Select(sentence => sentence.LC())), App.Quit, staysOpen: true);
    }

    /// <summary>The account is closed, or the address.</summary>
    public void OnGameBlock(JSONObject result, bool ipBanned)
    {
        var reason = result.HasField("message") ? result.GetFieldString("message") : "게임 계정이 블럭 되었습니다.\n게임을 더 이상 진행할 수 없습니다.".LC();
        // Without an end date the block is shown as unlimited; otherwise the end appears in the
        // device's time zone.
        var until = result.GetFieldDate("untilBlock") is { } end
            ? end.ToLocalTime().ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)
            : "무기한".LC();
        var text = $"{reason}\n\n~{until}";
        foreach (var (field, title) in new[] { ("userNickName", "이름"), ("userId", "유저UID") })
            if (result.HasField(field))
                text += $"\n<color=#6EA7DB>{title.LC()}</color>: {result.GetFieldString(field)}";

        // An address ban differs only by the two dots after the title.
        Notify("알림".LC() + (ipBanned ? ".." : ""), text, App.Quit);
        DropQueue();
        StopGame(false, true);
    }

    public void OnOnetimeBan(JSONObject result)
    {
        DropQueue();
        StopGame(true, true);
        // Without a message there is nothing to confirm, so the player goes to the title at once.
        if (result.GetFieldString("message") is { Length: > 0 } message)
            Notify("알림".LC(), message, BackToTitle);
        else
            BackToTitle();
    }

    void AskForUpdate(string page)
    {
        // Stored first, because the confirm button reads the page from there. The popup stays open
        // and its button works repeatedly, so a player who comes back without the update can open
        // the page again.
        QELConst.marketAppUrl = page;
        Notify("버전 알림".LC(), "게임 버전이 낮습니다.\n확인을 눌러서 업데이트 해주시기 바랍니다.".LC(), OnConfirmNeedUpdate, staysOpen: true, once: false);
        DropQueue();
        StopGame(false, true);
    }

    public void OnConfirmNeedUpdate() => OpenURL(QELConst.marketAppUrl);

    void MoveToGlobalServer()
    {
        // Taken before the switch, since Redirect needs the old address to find the part of each
        // path to replace.
        var old = BaseAddress;
        httpServerUrl = glHttpServerUrl;
        Redirect(old);
        // The address stays the same if the player was already on the global server, or if
        // isTestServer is set, which makes BaseAddress ignore httpServerUrl. Sending at once could
        // then go round in a tight circle.
        if (BaseAddress == old)
            Run(ReWebRequest(BetweenTries)); // it sends the player to itself
        else
            reqRoutine = Run(_webRequest(reqQueue[0]));
    }

    /// <summary>A login goes to the test server instead; anything later waits until the server is back.</summary>
    void WaitForServerUpdate(NetworkReqData request)
    {
        // Only a first request that waits alone may change servers; with no test server address it
        // waits like the rest.
        if (reqQueue.Count == 1 && CheckFirstReq(request) && testHttpServerUrl.Length > 0)
        {
            var old = BaseAddress;
            isTestServer = true;
            Redirect(old);
            reqRoutine = Run(_webRequest(request));
            return;
        }
        ShowOverlay(serverUpdate: true);
        Run(ReWebRequest(BetweenUpdateTries));
    }

    /// <summary>All that waits goes to the new server.</summary>
    void Redirect(string old)
    {
        // An old address of 20 characters means the first 20 of a path are replaced and the rest
        // is kept. An empty one would match all paths, hence the length check.
        foreach (var request in reqQueue)
            if (old.Length > 0 && request.path.StartsWith(old, StringComparison.Ordinal))
                request.path = BaseAddress + request.path[old.Length..];
    }

    static void BackToTitle() => User.instance?.ForceGotoTitle();

    static void Notify(string title, string text, Action confirmed, bool staysOpen = false, bool once = true)
    {
        // Without a popup nothing is shown and confirmed never runs, so steps that must happen
        // can't rely on it.
        if (PopupSimpleConfirm.instance is not { } popup)
            return;
        popup.SetTitleAndDesc(title, text, false, confirmed);
        popup.BanClose(staysOpen, closeOthers: true, confirmFuncExecOnce: once);
    }
}
