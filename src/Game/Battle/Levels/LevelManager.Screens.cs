namespace Orvantis.Game;

// What the screens switch.
public partial class LevelManager
{
    /// <summary>The battle screen.</summary>
    public CanvasGroup? ingameUI;

    /// <summary>Who else plays: rankings and lobbies open them.</summary>
    public PopupOtherUserInfo? popupOtherUserInfo;
    public PopupOtherGuildInfo? popupOtherGuildInfo;

    /// <summary>Keeps the screen cleared while the battle cameras rest.</summary>
    public SceneObject? emptyCamera;
}
