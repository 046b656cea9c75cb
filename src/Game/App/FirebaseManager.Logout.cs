/*
 * Signs an account out, either from the title or from the running game, after the player has
 * confirmed. Both ways withdraw the push token, delete the saved game, forget the cloud account
 * and write the device-wide settings again, in that order. The in-game way also stops the game and
 * returns to the title.
 */
namespace Orvantis.Game;

// How an account leaves this device.
public sealed partial class FirebaseManager
{
    public void LogoutGuestOrAccount(bool inGameLogined, Action? logoutCallback)
    {
        var type = GetLoginAccountType();
        // A guest has the type GuestId, not None, so he is asked as well.
        if (type == LoginAccountType.None)
            return;

        var question = (inGameLogined
            ? "{0} 계정을 로그아웃 하시겠습니까?\n로그아웃 후 게임이 재시작 됩니다."
            : "{0} 계정을 로그아웃 하시겠습니까?").LC();
        PopupConfirm.instance?.SetTitleAndDesc("로그아웃".LC(), string.Format(question, type.DisplayName()), false, () =>
        {
            if (inGameLogined)
                LogoutInGame(logoutCallback);
            else
                LogoutAtTitle(logoutCallback);
        });
    }

    void LogoutInGame(Action? logoutCallback)
    {
        // Must come first: it reads the user id and the push token from Preferences, which the
        // steps below clear out.
        RemoveFCMTokenFromServer();
        DeleteUserDataAndStopGame();
        FBSignOut();
        RestoreGlobalPrefs();
        // Runs before Save, so that settings changed by the callback are written too.
        logoutCallback?.Invoke();
        Preferences.Save();
        AlertUI.instance?.ShowAlert($"{"로그아웃에 성공했습니다.".LC()}\n{"시작 화면으로 돌아갑니다.".LC()}", 3, ZvColor.PastelYellowBright);
        User.instance.ForceGotoTitle();
    }

    void LogoutAtTitle(Action? logoutCallback)
    {
        ForceLogoutInTitle();
        logoutCallback?.Invoke();
        if (PopupSimpleConfirm.instance is not { } notice)
            return;
        notice.SetTitleAndDesc("알림".LC(), "로그아웃에 성공했습니다.".LC());
        notice.BanClose(false, true);
    }

    public void ForceLogoutInTitle()
    {
        // Also reached without a question, from Initializer's offer of a new start after a failed
        // login.
        if (GetLoginAccountType() == LoginAccountType.None)
            return;

        RemoveFCMTokenFromServer();
        GameSaveDataManager.instance.DeleteAll(true);
        FBSignOut();
        RestoreGlobalPrefs();
        Preferences.Save();
    }

    public void DeleteUserDataAndStopGame()
    {
        GameSaveDataManager.instance.DeleteAll(true);
        StopGame(true);
    }

    public void StopGame(bool showDarkPanelForGameClose)
    {
        LocalNoti.CancelAllNotis();
        if (showDarkPanelForGameClose && HttpNetworkManager.instance.darkPanelForGameClose is { } panel)
            panel.Active = true;
        HttpNetworkManager.instance.StopGame(true, true);
    }

    /// <summary>Terms and language hold for the device, whoever plays.</summary>
    public static void RestoreGlobalPrefs()
    {
        // PopupRule takes a value above 0 as settled terms, so a logout does not bring them up
        // again.
        Preferences.Set("__rule__", 1);
        // Taken from the running LocalizeManager and not from Preferences, so it still works after
        // those were deleted; Korean if there is no manager.
        Preferences.Set("__language__", (LocalizeManager.instance?.type ?? LocalizeCsvData.Type.KO).ToString());
    }

    /// <summary>Push messages for the account no longer reach this device.</summary>
    public static void RemoveFCMTokenFromServer()
    {
        var token = Preferences.GetText("__fcm_token__");
        // Without a user id or a token there is nothing the server could remove.
        if (!IsUserIdExist() || token.Length == 0)
            return;

        HttpNetworkManager.instance.ReqInfo("/removeFCMToken", new JSONObject
        {
            ["fcm_token"] = token,
            ["language"] = (LocalizeManager.instance?.type ?? LocalizeCsvData.Type.KO).ToString(),
        }, false)?.Done();
    }
}
