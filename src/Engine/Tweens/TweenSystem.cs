namespace Orvantis.Engine;

/// <summary>Moves tweens.</summary>
internal sealed class TweenSystem : EngineSystem
{
}
