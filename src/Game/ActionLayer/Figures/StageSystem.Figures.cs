namespace Orvantis.Game;

public partial class StageSystem
{
    public readonly EngineEvent eventStartFever = new(), eventEndFever = new();

    /// <summary>Shown when a big enemy grows.</summary>
    public SceneObject? templateFXLevelUpBig;
}
