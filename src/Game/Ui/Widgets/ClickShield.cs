namespace Orvantis.Game;

/// <summary>Keeps a click on a window from reaching the dark ground behind it.</summary>
public sealed class ClickShield : Component
{
    public override void OnPointerDown(PointerEvent? pointer) { }
    public override void OnPointerUp(PointerEvent? pointer) { }
    public override void OnPointerClick(PointerEvent? pointer) { }
    public override void OnPointerEnter(PointerEvent? pointer) { }
}
