namespace Orvantis.Game;

/// <summary>Moves a camera while the pointer is held away from where it went down, the faster the farther.</summary>
public sealed class FollowCamera : Component
{
    const float CAMERA_SCROLL_SENSITIVITY_MULTIFLIER = 0.1f, Strength = 1.5f;

    /// <summary>A millimetre.</summary>
    static float MINIMUM_SCROLL_START_DRAG_DISTANCE_THRESHOLD => ZvDeviceUtil.GetDPI() * 0.1f / 2.54f;

    public Camera cam;
    public Vector2 mouseDownPos;
    public bool drag;

    public override void OnCreate() => cam = Need<Camera>();

    public override void OnFrame()
    {
        if (Input.Touches.Count > 1)
            return;

        if (Input.PointerPressed())
            (mouseDownPos, drag) = (Input.Pointer, true);
        else if (Input.PointerReleased())
            drag = false;
        if (!drag || Vector2.Distance(Input.Pointer, mouseDownPos) <= MINIMUM_SCROLL_START_DRAG_DISTANCE_THRESHOLD)
            return;

        // Counted in sixtieths of a second, so that a fast screen does not scroll faster.
        var way = cam.ToWorld(Input.Pointer.AtZ()) - cam.ToWorld(mouseDownPos.AtZ());
        SceneObject.LocalPosition -= way * (CAMERA_SCROLL_SENSITIVITY_MULTIFLIER * Strength * 60 * Clock.RealDelta);
    }
}
