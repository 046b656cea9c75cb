namespace Orvantis.Engine;

/// <summary>Reads keys and the pointer, and calls the hooks of the pointer.</summary>
internal sealed class InputSystem : EngineSystem
{
}
