namespace Orvantis.Game;

// What the screens switch.
public partial class LevelManager
{
    /// <summary>The battle screen.</summary>
    public CanvasGroup? ingameUI;

    /// <summary>Keeps the screen cleared while the battle cameras rest.</summary>
    public SceneObject? emptyCamera;
}
