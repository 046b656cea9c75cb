namespace Orvantis.Engine;

/// <summary>Gives the rectangles of the interface their places.</summary>
internal sealed class LayoutSystem : EngineSystem
{
}
