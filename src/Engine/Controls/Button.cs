namespace Orvantis.Engine;

/// <summary>Clicks.</summary>
public sealed class Button : Control
{
    /// <summary>Raise it to click by code.</summary>
    public EngineEvent Clicked { get; } = new();

    /// <summary>A player clicked while it was off.</summary>
    public EngineEvent Refused { get; } = new();

    public override void OnPointerClick(PointerEvent? pointer)
    {
        if (IsLeft(pointer))
            (IsUsable ? Clicked : Refused).Raise();
    }
}
