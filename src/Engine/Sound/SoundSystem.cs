namespace Orvantis.Engine;

/// <summary>Plays what sources want to be heard.</summary>
internal sealed class SoundSystem : EngineSystem
{
}
