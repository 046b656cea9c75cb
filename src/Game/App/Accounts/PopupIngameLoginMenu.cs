/*
 * Offers a guest who is already in the game two buttons that tie it to a Google or Apple account.
 * Both start the same CloudLogin, set up in OnCreate, which reports back through the delegates
 * given to it: Linked closes the menu, and TakeOver replaces the local game with the account's and
 * returns to the title. SetButtons gives the login a way to lock the menu.
 */
namespace Orvantis.Game;

/// <summary>Lets a guest tie his game to a cloud account.</summary>
public sealed class PopupIngameLoginMenu : BaseFrame
{
    public Button googleIdLoginButton, appleIdLoginButton;

    bool oriInteractableGoogle = true, oriInteractableApple = true;
    CloudLogin login;

    public static SceneObject Build(out PopupIngameLoginMenu menu)
    {
        menu = new();
        return Popup("PopupIngameLoginMenu", menu, "계정 연동", 480,
            Column(432,
                Paragraph(out _, 16, Palette.Second, Align.Center).With(new ZvLocaleTMPQel { idStr = "계정을 연동하면 다른 기기에서도 이어서 할 수 있습니다." }),
                Button(out menu.googleIdLoginButton, "Google ID", icon: "UI/account-google", height: 60),
                Button(out menu.appleIdLoginButton, "Apple ID", icon: "UI/account-apple", height: 60)));
    }

    public override void OnCreate()
    {
        googleIdLoginButton.Clicked.Add(() => login.Start(LoginAccountType.GoogleId));
        appleIdLoginButton.Clicked.Add(() => login.Start(LoginAccountType.AppleId));
        login = new()
        {
            HasGame = () => true,
            LinkPath = "/linkFirebaseIdSetting",
            SetButtons = SetButtonsInteractable,
            Linked = _ => LinkGuestSuccessCallback(),
            First = _ => { },
            TakeOver = ConfirmLoadExistSuccessCallback,
        };
    }

    public override void OnEnable()
    {
        base.OnEnable();
        (oriInteractableGoogle, oriInteractableApple) = (googleIdLoginButton.Interactable, appleIdLoginButton.Interactable);
    }

    public override void SetButtonsInteractable(bool value)
    {
        base.SetButtonsInteractable(value);
        googleIdLoginButton.Interactable = value && oriInteractableGoogle;
        appleIdLoginButton.Interactable = value && oriInteractableApple;
    }

    void LinkGuestSuccessCallback()
    {
        SettingFrame.Instance?.RefreshButtons();
        // OnEnable takes the buttons' present state as their normal one, so closing with them
        // locked would keep them locked at the next opening.
        SetButtonsInteractable(true);
        SetOff();
    }

    void ConfirmLoadExistSuccessCallback(string accountTypeStr, JSONObject account)
    {
        FirebaseManager.RemoveFCMTokenFromServer();
        FirebaseManager.instance.DeleteUserDataAndStopGame();
        // Has to follow the deletion of the old user data, which could otherwise take the newly
        // stored account with it.
        CloudLogin.StoreAccount(account);
        FirebaseManager.RestoreGlobalPrefs();
        Preferences.Save();
        // The interpolation joins two translated lines and leaves {0} in place; string.Format
        // fills it afterwards.
        AlertUI.instance?.ShowAlert(string.Format($"{"{0}로 로그인하여 게임 정보를 불러왔습니다.".LC()}\n{"시작 화면으로 돌아갑니다.".LC()}", accountTypeStr), 3,
            ZvColor.PastelYellowBright);
        User.instance.ForceGotoTitle();
        SceneObject.Active = false;
    }
}
