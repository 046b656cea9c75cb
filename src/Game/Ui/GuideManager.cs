namespace Orvantis.Game;

/// <summary>Leads a new player by the hand.</summary>
public sealed class GuideManager : Component
{
    public static GuideManager? instance;

    /// <summary>The hero is on his way to another map.</summary>
    public bool ingTeleport;

    public override void OnCreate() => instance = this;
}
