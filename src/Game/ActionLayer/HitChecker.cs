namespace Orvantis.Game;

/// <summary>How near a hit must come; the scene says when that is.</summary>
public sealed class HitChecker : ActionBehaviour
{
    public float radius;
    public readonly EngineEvent<HitChecker> eventHit = new();
}
