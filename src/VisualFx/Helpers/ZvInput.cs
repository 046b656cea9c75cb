namespace Orvantis.VisualFx;

/// <summary>The pointer in the world and on a canvas.</summary>
public static class ZvInput
{
    public static Vector2 centerScreenPos => new(Screen.Width / 2, Screen.Height / 2);
    public static Vector3 mouseXYWorld3D => MouseXYWorld3D();
    public static Vector2 mouseXYWorld2D => MouseXYWorld2D();
    public static Vector2 mouseXYCanvas => MouseXYCanvas();

    /// <summary>As deep as the target lies, else that far from the camera, else on the plane z = 0.</summary>
    public static Vector3 MouseXYWorld3D(Camera? cam = null, float screenPlaneDistance = float.NaN, SceneObject? targetObjForPlane = null) =>
        targetObjForPlane == null
            ? Input.Pointer.sToWorld3DPos(cam, screenPlaneDistance)
            : Input.Pointer.sToWorld3DPos(Spaces.Or(cam), targetObjForPlane);

    public static Vector2 MouseXYWorld2D(Camera? cam = null, float screenPlaneDistance = float.NaN, SceneObject? targetObjForPlane = null) =>
        MouseXYWorld3D(cam, screenPlaneDistance, targetObjForPlane).XY();

    public static Vector2 MouseXYCanvas(Canvas? canvas = null) => Input.Pointer.sToCanvasPos(canvas);
}
