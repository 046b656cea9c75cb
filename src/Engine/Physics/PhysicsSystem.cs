/*
 * Passes the engine's step calls on to PhysicsLoop, and at start clears the static state, which
 * would otherwise carry over from an earlier run.
 */
namespace Orvantis.Engine;

/// <summary>Moves bodies and tells their touches.</summary>
internal sealed class PhysicsSystem : EngineSystem
{
    public override void Start(HostOptions options)
    {
        Physics.Clear();
        PhysicsLoop.Clear();
        WalkMap.Clear();
    }

    public override void BeforeSteps() => PhysicsLoop.Begin();
    public override void StepWorld() => PhysicsLoop.Step();
    public override void AfterSteps(float part) => PhysicsLoop.End(part);
}
