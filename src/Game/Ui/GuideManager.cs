namespace Orvantis.Game;

/// <summary>Leads a new player by the hand.</summary>
public sealed class GuideManager : Component
{
    public static GuideManager? instance;

    /// <summary>The hero is on his way to another map.</summary>
    public bool ingTeleport;

    /// <summary>Covers what the player should not touch now.</summary>
    public SceneObject? darkPanel;

    public override void OnCreate() => instance = this;
}
