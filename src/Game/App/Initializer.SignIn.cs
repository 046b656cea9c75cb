/*
 * Leads the player from accepted terms to a tap that loads his game. OnConfirmRule arms the start
 * button, and CheckLoginState waits for the first login report, then shows either the login menu
 * or the start prompt. OnClickStart locks the title with isClickStart until ResetStart frees it
 * after a failure. A logout at the title sets the state back by hand and passes through
 * OnConfirmRule again.
 */
namespace Orvantis.Game;

// Who plays: what the title offers before a tap starts the game.
public sealed partial class Initializer
{
    /// <summary>
    /// Seconds between two looks at the login state.
    /// </summary>
    const float BetweenLooks = 0.02f;

    LoginState _titleLoginState;

    /// <summary>While the player looks at the title, the line to the server opens, and what reads his record is compiled.</summary>
    static void PrepareSignIn()
    {
        HttpNetworkManager.instance?.OpenLine();
        // Writes and reads an empty record on another thread and drops the result; the first real
        // read then finds the code ready.
        Task.Run(static () => RecordJson.Read<UserInfo>(RecordJson.Write(new UserInfo()))).Detach();
    }

    /// <summary>The terms are accepted.</summary>
    public void OnConfirmRule()
    {
        ShowLoginText("");
        buttonStart.Interactable = false;
        // This method runs again after a logout at the title; without clearing, each tap would
        // call OnClickStart twice.
        buttonStart.Clicked.Clear();
        buttonStart.Clicked.Add(OnClickStart);
        CheckLoginState();
    }

    /// <summary>Only the first report counts here.</summary>
    public void OnTitleLoginStateChanged(LoginState loginState, FBUserEditor? user)
    {
        // Unsubscribes at once, so a later sign-out cannot put SignedOut into the state, for which
        // CheckLoginState throws.
        if (FirebaseManager.instance is { } firebase)
            firebase.eventLoginStateChanged -= OnTitleLoginStateChanged;
        _titleLoginState = loginState;
    }

    public void CheckLoginState()
    {
        switch (_titleLoginState)
        {
            case LoginState.NotInitialzied:
                // The report may come after the terms are accepted, so the method calls itself
                // again until the state is known.
                this.DODelayCallIgnoreTimescale(BetweenLooks, CheckLoginState);
                break;
            case LoginState.NotYet:
                titleLoginMenu.ShowAni();
                break;
            case LoginState.SignedIn:
                ShowGameStartButtons_Internal(true);
                break;
            default:
                throw new InvalidOperationException("타이틀 화면에선 로그아웃 상태가 넘어올 수 없음.");
        }
    }

    public void ShowGameStartButtons(bool show) => ShowGameStartButtons_Internal(show);

    public void ShowGameStartButtons_Internal(bool show)
    {
        buttonStart.Interactable = show;
        textLogin.SceneObject.Active = show;
        textLogin.Text = "시작하려면 화면을 터치하세요.".LC();
        textLoginAnimator.Enabled = show;

        // Stays None while the prompt is hidden or nobody is signed in, and so hides the badge of
        // the linked account.
        var linked = show && FirebaseManager.instance is { curLoginState: LoginState.SignedIn } firebase
            ? firebase.GetLoginAccountType() : LoginAccountType.None;
        loginAccountTypeHolderButton.SceneObject.Active = linked is LoginAccountType.AppleId or LoginAccountType.GoogleId;
        loginAccountTypeImage.Sprite = linked.Logo();
        loginAccountTypeText.Text = $"{linked.DisplayName()} {"연동됨".LC()}";
    }

    /// <summary>After a start that came to nothing.</summary>
    public void ResetStart()
    {
        isClickStart = false;
        ShowGameStartButtons(true);
    }

    public void OnClickStart()
    {
        // Ignores further taps while a login is under way; the same flag blocks the logout button.
        if (isClickStart)
            return;

        isClickStart = true;
        buttonStart.Interactable = false;
        ShowLoginText("로그인 중입니다...".LC());
        AudioClips.PlayForUI(AudioClips.Instance?.gameStartSound);
        darkPanelAnimator.Enabled = false;
        textLoginAnimator.Enabled = false;
        User.instance.LoadGame(false);
    }

    public void OnClickLogoutButton()
    {
        if (!isClickStart)
            LogoutInTitle();
    }

    void LogoutInTitle()
    {
        if (FirebaseManager.instance is not { } firebase || firebase.GetLoginAccountType() == LoginAccountType.None)
            return;

        firebase.LogoutGuestOrAccount(false, () =>
        {
            titleLoginMenu.SceneObject.Active = false;
            ShowGameStartButtons_Internal(false);
            // The title no longer listens to login reports, so the state is set here.
            // OnConfirmRule then reads NotYet and opens the login menu.
            OnTitleLoginStateChanged(LoginState.NotYet, null);
            buttonStart.Interactable = true;
            OnConfirmRule();
        });
    }

    /// <summary>The line that says how far the sign-in is.</summary>
    public void ShowLoginText(string text)
    {
        // An empty text hides the line altogether.
        textLogin.SceneObject.Active = text.Length > 0;
        textLogin.Text = text;
    }
}
