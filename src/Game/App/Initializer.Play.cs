/*
 * Reacts to the outcome of loading the player's game and replaces the title with the game. A
 * failure makes the title tappable again, a removed account opens the restore popup, and a
 * successful start wakes the game's objects and fades the title out of use. Those objects wake
 * either all at once in OnStartGame or, with use_ObjectsForInitAsync, one after another once the
 * teleport's fade has ended. In both cases the title's own object is destroyed last.
 */
namespace Orvantis.Game;

// What the sign-in comes to, and how the title makes way for the game.
public sealed partial class Initializer
{
    const int FramesBetweenObjects = 20;

    void ListenToPlayer()
    {
        var player = User.instance;
        player.eventStartGame += OnStartGame;
        player.eventStartGameFailed += OnStartGameFailed;
        player.eventLoadSuccess += OnLoadSuccess;
        player.eventRemovedAccountAtLogin += OnRemovedAccountAtLogin;
    }

    void StopListening()
    {
        // Managers may be gone before the title is, so each is checked. Removing a handler that
        // has already been removed does nothing, as with the login state, which
        // OnTitleLoginStateChanged drops by itself.
        if (User.instance is { } player)
        {
            player.eventStartGame -= OnStartGame;
            player.eventStartGameFailed -= OnStartGameFailed;
            player.eventLoadSuccess -= OnLoadSuccess;
            player.eventRemovedAccountAtLogin -= OnRemovedAccountAtLogin;
        }
        if (FirebaseManager.instance is { } firebase)
            firebase.eventLoginStateChanged -= OnTitleLoginStateChanged;
        if (LevelManager.Instance is { } level)
            level.eventTeleportEnd_FadeEnd -= OnTeleportEnd_FadeEnd;
    }

    /// <summary>The title can be tapped again: nobody has to end the game for another try.</summary>
    public void OnStartGameFailed()
    {
        // Before the message, because ResetStart writes the "touch to start" text into the same
        // line.
        ResetStart();
        ShowLoginText("로그인에 실패하였습니다.\n잠시후 다시 시도해주세요.".LC());
        if (User.instance.isLoginWrong && FirebaseManager.IsUserIdExist())
            OfferNewStart();
    }

    /// <summary>What this device remembers of the account no longer fits: without a way out the player would never get in again.</summary>
    void OfferNewStart() => PopupConfirm.instance?.SetTitleAndDesc("알림".LC(),
        "저장된 로그인 정보로 시작할 수 없습니다.\n다른 계정으로 시작하시겠습니까?\n<color=red>연동하지 않은 게스트 계정은 되찾을 수 없습니다.</color>".LC(), false, () =>
        {
            // The old identity has to go before the login menu offers another, or the next start
            // would use it again.
            FirebaseManager.instance?.ForceLogoutInTitle();
            ShowGameStartButtons(false);
            titleLoginMenu.ShowAni();
        });

    public void OnLoadSuccess()
    {
        // The canvas becomes active but transparent and lets the pointer through, so the title
        // still shows.
        ShowCanvasUI(false);
        ShowLoginText("");
    }

    public void OnRemovedAccountAtLogin()
    {
        ShowCanvasUI(false);
        popupAccountRestore.SceneObject.Active = true;
    }

    public void OnStartGame()
    {
        if (!SceneObject.InPlay)
            return;

        // These wake at once in both modes; the switch below concerns the remaining objects.
        ObjectsForInit(objectsForInitImportant);
        if (!use_ObjectsForInitAsync)
            ObjectsForInit(objectsForInit);
        ShowCanvasUI(true);
        canvasInGame.Active = true;
        Run(DisableAnimator());
        if (User.startedSingleByDisconnect)
            zv.delayCallIgnoreTimeScale(0, () => AlertUI.instance?.ShowAlert("네트워크 접속에 실패해, 싱글로 시작됩니다.".LC(), 3));
        ShowLoginText("");
    }

    void ShowCanvasUI(bool visible)
    {
        canvasUI.Active = true;
        var group = canvasUI.Need<CanvasGroup>();
        (group.Alpha, group.BlocksPointer) = (visible ? 1 : 0, visible);
    }

    IEnumerator<Wait> DisableAnimator()
    {
        darkPanelAnimator.Enabled = false;
        // Real time, so a changed time scale cannot hold the title on screen.
        yield return Wait.RealSeconds(0.1f);
        canvasTitle.Active = false;
        darkPanel.SceneObject.Active = false;
        // In the other mode this object must live on to run ObjectsForInitAsync, which destroys it
        // at its end.
        if (!use_ObjectsForInitAsync)
            SceneObject.Destroy();
    }

    void OnTeleportEnd_FadeEnd()
    {
        if (use_ObjectsForInitAsync)
            Run(ObjectsForInitAsync());
    }

    IEnumerator<Wait> ObjectsForInitAsync()
    {
        foreach (var thing in objectsForInit)
        {
            // Spreads the load over many frames. The wait also precedes the first object: three
            // objects take 60 frames.
            for (var i = 0; i < FramesBetweenObjects; i++)
                yield return Wait.Frame;
            ObjectsForInit([thing]);
        }
        SceneObject.Destroy();
    }
}
