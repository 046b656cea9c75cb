/*
 * Empties TweenLoop at start, then advances fixed tweens in world steps and the others when
 * animating.
 */
namespace Orvantis.Engine;

/// <summary>Moves all tweens.</summary>
internal sealed class TweenSystem : EngineSystem
{
    public override void Start(HostOptions options) => TweenLoop.Clear();
    public override void StepWorld() => TweenLoop.Advance(isFixed: true);
    public override void Animate() => TweenLoop.Advance(isFixed: false);
}
