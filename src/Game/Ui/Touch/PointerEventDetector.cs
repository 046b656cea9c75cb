/*
 * Hands five pointer callbacks on as events: each override raises its own event with the pointer
 * just as it came, null included, so a listener must check for null before it reads a position.
 */
namespace Orvantis.Game;

/// <summary>Passes on what the pointer does to its object, beside the object's own button.</summary>
public sealed class PointerEventDetector : Component
{
    public readonly InspectorPointerEvent onPointerClick = new(), onPointerDown = new(), onPointerUp = new(),
        onPointerEnter = new(), onPointerExit = new();

    public override void OnPointerClick(PointerEvent? pointer) => onPointerClick.Raise(pointer);
    public override void OnPointerDown(PointerEvent? pointer) => onPointerDown.Raise(pointer);
    public override void OnPointerUp(PointerEvent? pointer) => onPointerUp.Raise(pointer);
    public override void OnPointerEnter(PointerEvent? pointer) => onPointerEnter.Raise(pointer);
    public override void OnPointerExit(PointerEvent? pointer) => onPointerExit.Raise(pointer);
}
