namespace Orvantis.Game;

// While an answer is late, the game stands still under an overlay.
public sealed partial class HttpNetworkManager
{
    public const string Late = "서버의 응답을 기다리는 중입니다.\n계속되면 네트워크와 저장 공간을 확인해주세요.";
    const string Untrusted = "서버의 인증서가 유효하지 않습니다.\n기기의 시계를 확인하거나 서버 운영자에게 문의해주세요.";

    /// <summary>Shown over the game while an answer is late.</summary>
    public SceneObject networkLoadingUI;
    public SceneObject textDelay;
    public SceneObject textServerUpdate;

    /// <summary>Shown on the way back to the start screen.</summary>
    public SceneObject darkPanelForGameClose;

    /// <summary>Seconds until the overlay; 0 while nobody waits.</summary>
    float remainReqCheckTime;
    bool isOverlayShown;

    void CountDownToOverlay()
    {
        if (remainReqCheckTime <= 0 || (remainReqCheckTime -= Clock.RealDelta) > 0)
            return;
        remainReqCheckTime = 0;
        ShowOverlay(serverUpdate: false);
    }

    void ShowOverlay(bool serverUpdate)
    {
        if (isOverlayShown || isFinishedNetwork)
            return;
        isOverlayShown = true;
        Show(networkLoadingUI, true);
        Show(textDelay, !serverUpdate);
        Show(textServerUpdate, serverUpdate);
        SetTimeScale(0);
    }

    /// <summary>Why the answer is late, as far as the last try tells.</summary>
    void TellDelay(string reason)
    {
        if (textDelay != null)
            textDelay.Need<Label>().Text = reason.LC();
    }

    void HideOverlay()
    {
        if (!isOverlayShown)
            return;
        isOverlayShown = false;
        SetTimeScale(1);
        Show(networkLoadingUI, false);
    }

    static void Show(SceneObject? thing, bool shown)
    {
        if (thing != null)
            thing.Active = shown;
    }

    static void SetTimeScale(float scale)
    {
        if (GameManager.Instance is not { } game)
            return;
        game.systemTimeScale = scale;
        game.RefreshGameTimeScale();
    }
}
