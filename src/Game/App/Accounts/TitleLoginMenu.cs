/*
 * Offers the title's choice between guest, Google, Apple and loading a game, and gives way to the
 * start buttons once a login is settled. OnCreate wires the buttons and builds one CloudLogin
 * whose delegates report back here. When the menu is enabled, CheckGuestLogined looks for a user
 * id on the device and, if there is one, closes the menu at once. The guest button, a finished
 * link, a first login and a taken-over account all end in CloseThisWindow, which shows the start
 * buttons and hides the menu.
 */
namespace Orvantis.Game;

/// <summary>Guest, Google or Apple: asked once, before the first start on a device.</summary>
public sealed class TitleLoginMenu : Component
{
    public Button googleIdLoginButton, appleIdLoginButton, guestIdLoginButton, buttonLoadGame;
    public Label guestIdLoginButtonText;

    /// <summary>
    /// The buttons' state as OnCreate found it. SetButtonsInteractable can lock a button, but does
    /// not enable one that was disabled then.
    /// </summary>
    bool oriInteractableGoogle, oriInteractableApple, oriInteractableGuest;

    /// <summary>This device holds a game already.</summary>
    bool _guestLogined;
    CloudLogin login;

    public static SceneObject Build(out TitleLoginMenu menu)
    {
        menu = new();
        return new("TitleLoginMenu")
        {
            UiRect = UiRect.OnBoard(192, 390, 308, 260),
            Components = [new CanvasGroup(), new Stack { Down = true, Stretch = true, Spacing = 12 }, menu],
            Children =
            [
                Button(out menu.guestIdLoginButton, out menu.guestIdLoginButtonText, "게스트로 로그인", ButtonKind.Aim, width: 308, height: 64),
                Button(out menu.googleIdLoginButton, "Google ID", icon: "UI/account-google", width: 308, height: 56),
                Button(out menu.appleIdLoginButton, "Apple ID", icon: "UI/account-apple", width: 308, height: 56),
                Button(out menu.buttonLoadGame, "불러오기", width: 308, height: 44).Named("ButtonLoadGame"),
            ],
        };
    }

    public override void OnCreate()
    {
        googleIdLoginButton.Clicked.Add(() => login.Start(LoginAccountType.GoogleId));
        appleIdLoginButton.Clicked.Add(() => login.Start(LoginAccountType.AppleId));
        guestIdLoginButton.Clicked.Add(OnClickGuestIdLoginButton);
        buttonLoadGame.Clicked.Add(() => Initializer.Instance?.loadGameFrame.SetOn());
        (oriInteractableGoogle, oriInteractableApple, oriInteractableGuest) =
            (googleIdLoginButton.Interactable, appleIdLoginButton.Interactable, guestIdLoginButton.Interactable);
        // HasGame is a delegate, so the login reads _guestLogined when it asks and not as it stood
        // here.
        login = new()
        {
            HasGame = () => _guestLogined,
            LinkPath = "/linkFirebaseIdTitle",
            SetButtons = SetButtonsInteractable,
            Linked = _ => CloseThisWindow(),
            First = FirstLoginGuestCallback,
            TakeOver = ConfirmLoadExistSuccessCallback,
        };
    }

    public override void OnEnable()
    {
        CheckGuestLogined();
        // Comes after the check, because CloseThisWindow locks the buttons; the other way round
        // they would stay locked behind a menu that closed itself.
        SetButtonsInteractable(true);
    }

    public void ShowAni()
    {
        Need<CanvasGroup>().Alpha = 1;
        // Activation runs OnEnable, so the menu can close itself again here when the device
        // already has a user id.
        SceneObject.Active = true;
    }

    public void CloseThisWindow()
    {
        Initializer.Instance?.ShowGameStartButtons(true);
        SetButtonsInteractable(false);
        SceneObject.Active = false;
    }

    /// <summary>Who has a game here goes straight to the start.</summary>
    public void CheckGuestLogined()
    {
        _guestLogined = FirebaseManager.IsUserIdExist();
        guestIdLoginButtonText.Text = (_guestLogined ? "게스트로 계속하기" : "게스트로 로그인").LC();
        if (_guestLogined)
            CloseThisWindow();
    }

    public void SetButtonsInteractable(bool on)
    {
        googleIdLoginButton.Interactable = on && oriInteractableGoogle;
        appleIdLoginButton.Interactable = on && oriInteractableApple;
        guestIdLoginButton.SetInteractableExt(on && oriInteractableGuest);
    }

    /// <summary>The login itself makes the account.</summary>
    public void OnClickGuestIdLoginButton()
    {
        SetButtonsInteractable(false);
        AudioClips.PlayForUI(AudioClips.Instance?.popupUI);
        CloseThisWindow();
    }

    void FirstLoginGuestCallback(string accountTypeStr)
    {
        AlertUI.instance?.ShowAlert(string.Format("{0}로 로그인하였습니다.".LC(), accountTypeStr), 3, ZvColor.PastelYellowBright);
        CloseThisWindow();
    }

    void ConfirmLoadExistSuccessCallback(string accountTypeStr, JSONObject account)
    {
        // The push token and the planned notifications belong to the former game, so they go
        // before the new account is stored.
        FirebaseManager.RemoveFCMTokenFromServer();
        LocalNoti.CancelAllNotis();
        CloudLogin.StoreAccount(account);
        AlertUI.instance?.ShowAlert(string.Format("{0}로 로그인하여 게임 정보를 불러왔습니다.\n{1}님 반갑습니다.".LC(), accountTypeStr, account.GetFieldString("userNickName")),
            3, ZvColor.PastelYellowBright);
        CloseThisWindow();
    }
}
