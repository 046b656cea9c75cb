namespace Orvantis.Engine;

/// <summary>Moves animators and skeletons.</summary>
internal sealed class AnimationSystem : EngineSystem
{
}
