namespace Orvantis.Game;

/// <summary>Speed of the game.</summary>
public sealed class GameManager : Component
{
    public static GameManager? Instance;

    /// <summary>0 while the whole game has to stand still.</summary>
    public float systemTimeScale = 1;

    public override void OnCreate() => Instance = this;

    public void RefreshGameTimeScale() => Clock.Scale = systemTimeScale;
}
