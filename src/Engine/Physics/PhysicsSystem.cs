namespace Orvantis.Engine;

/// <summary>Moves bodies and tells their touches.</summary>
internal sealed class PhysicsSystem : EngineSystem
{
}
