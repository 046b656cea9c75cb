/*
 * Signs in with Google or Apple and then decides which game goes on. Start locks the buttons,
 * SiginInCallback sends the identity to /checkFirebaseId, and Choose turns the reply into a link,
 * a first game or a takeover, which the owner carries out through the delegates. Accepted outcomes
 * call SettleSignIn before their delegate; a refusal or failure after the sign-in ends in Fail.
 */
namespace Orvantis.Game;

/// <summary>
/// Signs in to a cloud account. The server tells whether a game belongs to it already:
/// then that game comes to this device, else the game here is tied to the account.
/// </summary>
sealed class CloudLogin
{
    /// <summary>A guest's game would have to make way.</summary>
    public required Func<bool> HasGame { get; init; }
    public required string LinkPath { get; init; }
    /// <summary>
    /// Gets false when Start begins and true when the login fails or is cancelled.
    /// </summary>
    public required Action<bool> SetButtons { get; init; }
    /// <summary>
    /// Called with the buttons still locked by Start, as are First and TakeOver; the owner has to
    /// unlock them if its screen stays open.
    /// </summary>
    public required Action<string> Linked { get; init; }

    /// <summary>Neither the account nor this device has a game.</summary>
    public required Action<string> First { get; init; }
    public required Action<string, JSONObject> TakeOver { get; init; }

    static FirebaseManager Cloud => FirebaseManager.instance;

    public void Start(LoginAccountType type)
    {
        SetButtons(false);
        AudioClips.PlayForUI(AudioClips.Instance?.popupUI);
        // Any type but AppleId takes the Google path, GuestId and None included.
        if (type == LoginAccountType.AppleId)
            Cloud.FBSignInApple(success => SiginInCallback(success, type.DisplayName()));
        else
            Cloud.FBSignInGoogle(success => SiginInCallback(success, type.DisplayName()));
    }

    void SiginInCallback(bool success, string accountTypeStr)
    {
        if (!success)
        {
            SetButtons(true);
            AlertUI.instance?.ShowAlert(string.Format("{0} 로그인 실패".LC(), accountTypeStr));
            return;
        }

        var body = Cloud.AddIdentity(new() { ["language"] = AccountRequest.Language });
        // Fail runs both when the server refuses and when the request breaks off, so neither
        // leaves a half-finished sign-in behind.
        AccountRequest.Send("/checkFirebaseId", body, reply => Choose(accountTypeStr, reply), failed: Fail, saveFirst: false);
    }

    /// <summary>
    /// Two answers decide. Account unknown and a game here: confirm, then Link. Unknown and no
    /// game: confirm, then First. Account known and no game here: TakeOver at once. Known and a
    /// game here: TakeOver only after the warning, because the guest's game is lost by it.
    /// </summary>
    void Choose(string accountTypeStr, JSONObject reply)
    {
        if (!reply.GetFieldBool("accountExist"))
        {
            Cloud.ConfirmNewAccount(confirmed =>
            {
                if (!confirmed)
                    CancelLoadExistCallback();
                else if (HasGame())
                    Link(accountTypeStr);
                else
                {
                    FirebaseManager.SettleSignIn();
                    First(accountTypeStr);
                }
            });
            return;
        }
        if (!HasGame())
        {
            FirebaseManager.SettleSignIn();
            TakeOver(accountTypeStr, reply);
            return;
        }

        PopupConfirm.instance?.SetTitleAndDesc("경고".LC(),
            "선택한 계정에 이미 사용중인 게임 정보가 존재합니다.\n<color=red>현재 플레이 중인 게스트 계정은 소멸되고,\n선택한 계정으로 게임이 재시작 됩니다.</color>\n그래도 진행하시겠습니까?".LC(),
            false, () =>
            {
                FirebaseManager.SettleSignIn();
                TakeOver(accountTypeStr, reply);
            }, CancelLoadExistCallback);
    }

    void Link(string accountTypeStr)
    {
        // The stored userId and login key name the game on this device, and AddIdentity adds the
        // cloud account it is to be tied to.
        var body = Cloud.AddIdentity(new()
        {
            ["userId"] = Preferences.GetText("__userId__"),
            ["loginKey"] = Secrets.Get("__loginKey__") ?? "",
            ["loginType"] = Cloud.GetLoginAccountType().ToString(),
            ["language"] = AccountRequest.Language,
        });
        AccountRequest.Send(LinkPath, body, _ =>
        {
            FirebaseManager.SettleSignIn();
            AlertUI.instance?.ShowAlert(string.Format("계정 연동 성공\n{0}로 연동되었습니다.".LC(), accountTypeStr), 3, ZvColor.PastelYellowBright);
            Linked(accountTypeStr);
        }, failed: Fail);
    }

    void CancelLoadExistCallback()
    {
        Fail();
        AlertUI.instance?.ShowAlert("계정 로그인을 취소하였습니다.".LC(), 3, ZvColor.PastelYellowBright);
    }

    void Fail()
    {
        SetButtons(true);
        // Signs out again so that an account which was not accepted does not stay signed in beside
        // the guest's game.
        Cloud.FBSignOut();
    }

    /// <summary>The next start signs in to that game.</summary>
    public static void StoreAccount(JSONObject reply)
    {
        Preferences.Set("__userId__", reply.GetFieldString("userId"));
        Preferences.Set("__userIdx__", reply.GetFieldInt("userIdx"));
        Secrets.Set("__loginKey__", reply.GetFieldString("loginKey"));
        // An empty name in the reply leaves the stored name untouched.
        if (reply.GetFieldString("userNickName") is { Length: > 0 } name)
            Preferences.Set("__userNickName__", name);
        Preferences.Save();
    }
}
