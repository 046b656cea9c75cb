namespace Orvantis.Engine;

/// <summary>Clicks.</summary>
public sealed class Button : Control
{
    /// <summary>Raise it to click by code.</summary>
    public EngineEvent Clicked { get; } = new();

    public override void OnPointerClick(PointerEvent? pointer)
    {
        if (IsLeft(pointer) && IsUsable)
            Clicked.Raise();
    }
}
