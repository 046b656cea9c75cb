namespace Orvantis.Game;

/// <summary>Leads a new player by the hand.</summary>
public sealed partial class GuideManager : Component
{
    public static GuideManager? instance;

    /// <summary>The hero is on his way to another map.</summary>
    public bool ingTeleport;

    [AtLoad]
    static void StaticInit() => instance = null;

    /// <summary>Covers what the player should not touch now.</summary>
    public SceneObject? darkPanel;

    public override void OnCreate() => instance = this;

    /// <summary>The lesson in steering goes on once the player steers.</summary>
    public void OnPadTouched() { }
}
