namespace Orvantis.Game;

/// <summary>Turns while something is on its way.</summary>
public sealed class Spinner : Component
{
    public float turnsPerSecond = 0.8f;

    public override void OnFrame() =>
        SceneObject.LocalAngles = new(0, 0, -(float)(Clock.RealNow * turnsPerSecond % 1) * 360);
}
