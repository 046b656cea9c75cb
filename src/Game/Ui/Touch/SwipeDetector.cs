/*
 * Turns the straight line from press to release into one of four directions, raised once when the
 * drag ends.
 */
namespace Orvantis.Game;

public enum DraggedDirection { Up, Down, Right, Left }

/// <summary>Tells which way a finished drag went.</summary>
public sealed class SwipeDetector : Component
{
    public readonly EngineEvent<DraggedDirection> OnSwipe = new();

    public override void OnDrag(PointerEvent? pointer) { }

    public override void OnDragEnd(PointerEvent? pointer)
    {
        if (pointer is not null)
            OnSwipe.Raise(GetDragDirection(new(pointer.Position - pointer.PressPosition, 0)));
    }

    /// <summary>
    /// The longer axis wins and a tie counts as vertical: (30, -50) gives Down, (40, 40) Up.
    /// </summary>
    public static DraggedDirection GetDragDirection(Vector3 way) => MathF.Abs(way.X) > MathF.Abs(way.Y)
        ? way.X > 0 ? DraggedDirection.Right : DraggedDirection.Left
        : way.Y > 0 ? DraggedDirection.Up : DraggedDirection.Down;
}
