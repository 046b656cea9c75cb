using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Screen units, from the lower left. A press is seen once by the frame and once by a fixed step.</summary>
public static partial class Input
{
    /// <summary>Screen units that a press may wander before it is a drag.</summary>
    public static int DragThreshold { get; set; } = 10;

    /// <summary>Went down since the last look of this kind of step.</summary>
    public static bool Pressed(Key key) => keys.Pressed((int)key, Clock.IsFixedStep);
    public static bool Released(Key key) => keys.Released((int)key, Clock.IsFixedStep);
    public static bool Held(Key key) => keys.IsDown((int)key);

    /// <summary>Outside everything until the mouse first moves.</summary>
    public static Vector2 Pointer { get; private set; } = Nowhere;

    /// <summary>0 is the left button or the first touch, 1 the right, 2 the middle button.</summary>
    public static bool PointerPressed(int button = 0) => buttons.Pressed(button, Clock.IsFixedStep);
    public static bool PointerReleased(int button = 0) => buttons.Released(button, Clock.IsFixedStep);
    public static bool PointerHeld(int button = 0) => buttons.IsDown(button);
    public static float Wheel { get; private set; }

    /// <summary>Fingers of this frame; a mouse is none.</summary>
    public static IReadOnlyList<Touch> Touches => touches;

    /// <summary>Whether a graphic that takes the pointer lies under it.</summary>
    public static bool IsOverInterface() => PointerSystem.Topmost(Pointer) is not null;

    /// <summary>Every event as it comes, repeated key-downs too; losing focus sends the missing key-ups.</summary>
    public static event Action<InputEvent>? Received;
}
