/*
 * Stops the game behind a notice and, if an end time is known, lets play begin again after it.
 * ShowMaintenance reads the answer and calls the longer SetServerInfo, which builds on the shorter
 * one. From then on OnFrame runs WatchMaintenance, which compares the server's time with
 * serverInfoToDate as long as useServerInfoToDate is set.
 */
namespace Orvantis.Game;

// A notice in place of play, as during a maintenance: when its time is over, play may begin again.
public sealed partial class HttpNetworkManager
{
    public PopupConfirm popupServerInfo;
    public Label textServerInfo;

    string? serverInfoUrl;
    DateTimeOffset serverInfoToDate;
    bool useServerInfoToDate;

    void ShowMaintenance(JSONObject message)
    {
        var language = LocalizeManager.instance?.IsKorean() ?? true ? "kr" : "en";
        // Must precede the fallback for toDate below, which reads modHttpServerTime. Without a
        // toDate the notice ends as soon as that time moves on.
        SetHttpServerDiffTime(message["serverTime"]?.ToJsonString() ?? "");
        SetServerInfo(message.GetFieldString("title_" + language).Replace("\\n", "\n"), message.GetFieldString("url_" + language),
            message.GetFieldDate("toDate") ?? modHttpServerTime);
    }

    public void SetServerInfo(string message, string? url)
    {
        // A notice without an end must not inherit the end of an earlier one.
        useServerInfoToDate = false;
        serverInfoUrl = string.IsNullOrEmpty(url) ? null : url;
        if (popupServerInfo != null)
        {
            if (textServerInfo != null)
                textServerInfo.Text = message;
            popupServerInfo.SetOn();
            popupServerInfo.BanClose(banCloseOnConfirm: true, closeOthers: true);
            if (popupServerInfo.textTitle != null)
                popupServerInfo.textTitle.Text = (serverInfoUrl is null ? "게임 종료" : "상세 내용 확인").LC();
        }
        // The promises of dropped requests stay unresolved. StopGame then sends the logs and the
        // logout past the queue, without a save.
        DropQueue();
        StopGame(false, true);
    }

    /// <summary>Ends the game with a message that stands until that moment.</summary>
    public void SetServerInfo(string message, string? url, DateTimeOffset toDate)
    {
        // This call clears the flag, so the end can only be set after it.
        SetServerInfo(message, url);
        (serverInfoToDate, useServerInfoToDate) = (toDate, true);
    }

    void OnConfirmServerInfo()
    {
        // Without a player the comparison is false, and the button opens the page or quits.
        if (useServerInfoToDate && User.instance?.modServerTime > serverInfoToDate)
            BackToTitle();
        else if (serverInfoUrl is null)
            App.Quit();
        else
            OpenURL(serverInfoUrl);
    }

    void WatchMaintenance()
    {
        if (!useServerInfoToDate || modHttpServerTime <= serverInfoToDate)
            return;

        // Cleared first, so that this runs once and not on each frame.
        useServerInfoToDate = false;
        if (User.instance is { started: true })
        {
            // The world behind the notice stands still for good.
            BackToTitle();
            return;
        }

        // ReqInfo returns null while this is set, so it has to fall before ResetStart.
        isFinishedNetwork = false;
        if (popupServerInfo != null)
        {
            Show(popupServerInfo.buttonConfirm.Alive()?.SceneObject, false);
            Show(popupServerInfo.buttonClose.Alive()?.SceneObject, true);
            if (popupServerInfo.buttonClose != null)
                popupServerInfo.buttonClose.Interactable = true;
            popupServerInfo.EndBan();
        }
        Initializer.Instance?.ResetStart();
    }
}
