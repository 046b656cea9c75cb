/*
 * Converts positions between screen, world and canvas, with the screen as the meeting point:
 * canvas to world and world to canvas both go through screen coordinates. Spaces.Or settles which
 * camera or canvas serves when the caller names none, and Spaces.Depth supplies the z that a flat
 * screen position lacks before a camera can turn it into a world position. The 2D variants run the
 * 3D conversion and drop z at the end. Most overloads only adapt their arguments and pass them on,
 * so a change to a basic conversion reaches the longer routes too.
 */
namespace Orvantis.VisualFx;

/// <summary>From one space to another: s is the screen, w the world, c a canvas.</summary>
public static partial class ZvVectorExtension
{
    /// <summary>
    /// The result is still a screen position, now with a depth as its z, ready for the Vector3 form
    /// of sToWorld3DPos. The depth comes from the main camera, so it suits a conversion through
    /// that camera. The default NaN goes to Spaces.Depth unchanged.
    /// </summary>
    public static Vector3 toScreenPlanePos(this Vector2 pos, float screenPlaneDistance = float.NaN) =>
        pos.AtZ(Spaces.Depth(Camera.Main!, screenPlaneDistance));
    /// <summary>
    /// The z that comes in is dropped and replaced by the plane's depth.
    /// </summary>
    public static Vector3 toScreenPlanePos(this Vector3 pos, float screenPlaneDistance = float.NaN) => toScreenPlanePos(pos.XY(), screenPlaneDistance);

    /// <summary>Its z is the depth in front of the camera.</summary>
    public static Vector3 sToWorld3DPos(this Vector3 pos, Camera? cam = null) => Spaces.Or(cam).ToWorld(pos);
    public static Vector2 sToWorld2DPos(this Vector3 pos, Camera? cam = null) => sToWorld3DPos(pos, cam).XY();

    /// <summary>
    /// Depth and conversion use the same camera; a depth measured from another one would put the
    /// point on the wrong plane.
    /// </summary>
    public static Vector3 sToWorld3DPos(this Vector2 pos, Camera? cam = null, float screenPlaneDistance = float.NaN) =>
        Spaces.Or(cam).ToWorld(pos.AtZ(Spaces.Depth(Spaces.Or(cam), screenPlaneDistance)));
    public static Vector2 sToWorld2DPos(this Vector2 pos, Camera? cam = null, float screenPlaneDistance = float.NaN) =>
        sToWorld3DPos(pos, cam, screenPlaneDistance).XY();

    /// <summary>As deep as that place lies.</summary>
    public static Vector3 sToWorld3DPos(this Vector2 pos, Camera cam, Vector3 targetPosForPlane) => cam.ToWorld(pos.AtZ(Spaces.Depth(cam, targetPosForPlane)));
    public static Vector2 sToWorld2DPos(this Vector2 pos, Camera cam, Vector3 targetPosForPlane) => sToWorld3DPos(pos, cam, targetPosForPlane).XY();
    /// <summary>
    /// The object's position is read once, at the call; the result does not follow the object
    /// afterwards.
    /// </summary>
    public static Vector3 sToWorld3DPos(this Vector2 pos, Camera cam, SceneObject targetObjForPlane) => sToWorld3DPos(pos, cam, targetObjForPlane.Position);
    public static Vector2 sToWorld2DPos(this Vector2 pos, Camera cam, SceneObject targetObjForPlane) => sToWorld3DPos(pos, cam, targetObjForPlane).XY();

    /// <summary>
    /// The depth is lost here. To get back to the same world point, pass that point as
    /// targetPosForPlane to sToWorld3DPos.
    /// </summary>
    public static Vector2 wToScreen2DPos(this Vector3 pos, Camera? cam = null) => Spaces.Or(cam).ToScreen(pos).XY();
    public static Vector2 wToScreen2DPos(this Vector2 pos, Camera? cam = null) => wToScreen2DPos(pos.AtZ(), cam);

    public static Vector2 sToCanvasPos(this Vector2 pos, Canvas? canvas = null) => sToCanvasLocalPos(pos, canvas);
    public static Vector2 sToCanvasPos(this Vector3 pos, Canvas? canvas = null) => sToCanvasPos(pos.XY(), canvas);
    /// <summary>
    /// A given rectTr wins, and the canvas is then not looked up at all; without one, the canvas's
    /// own rectangle is the frame of reference.
    /// </summary>
    public static Vector2 sToCanvasLocalPos(this Vector2 pos, Canvas? canvas = null, UiRect? rectTr = null) =>
        (rectTr ?? Spaces.Or(canvas).SceneObject.UiRect!).ToLocal(pos);
    public static Vector2 sToCanvasLocalPos(this Vector3 pos, Canvas? canvas = null, UiRect? rectTr = null) => sToCanvasLocalPos(pos.XY(), canvas, rectTr);

    /// <summary>The canvas stretched over the screen; one without width or height is an error.</summary>
    public static Vector2 cToScreenPos(this Vector2 pos, Canvas? canvas = null)
    {
        var rect = Spaces.Or(canvas).SceneObject.UiRect!.Rect;
        // Each axis is mapped by itself, edge to edge. With a rectangle from -640 to 640 on a
        // screen 1920 wide, x = -640 lands on 0 and x = 640 on 1920.
        return new(zv.lmap(pos.X, rect.Min.X, rect.Max.X, 0, Screen.Width), zv.lmap(pos.Y, rect.Min.Y, rect.Max.Y, 0, Screen.Height));
    }

    /// <summary>
    /// Canvas and camera are settled separately: leaving out cam does not make this use the
    /// canvas's own camera.
    /// </summary>
    public static Vector3 cToWorld3DPos(this Vector2 pos, Canvas? canvas = null, Camera? cam = null, float screenPlaneDistance = float.NaN) =>
        sToWorld3DPos(cToScreenPos(pos, canvas), cam, screenPlaneDistance);
    public static Vector2 cToWorld2DPos(this Vector2 pos, Canvas? canvas = null, Camera? cam = null, float screenPlaneDistance = float.NaN) =>
        cToWorld3DPos(pos, canvas, cam, screenPlaneDistance).XY();
    public static Vector3 cToWorld3DPos(this Vector2 pos, Canvas? canvas, Camera cam, Vector3 targetPosForPlane) =>
        sToWorld3DPos(cToScreenPos(pos, canvas), cam, targetPosForPlane);
    public static Vector2 cToWorld2DPos(this Vector2 pos, Canvas? canvas, Camera cam, Vector3 targetPosForPlane) =>
        cToWorld3DPos(pos, canvas, cam, targetPosForPlane).XY();
    public static Vector3 cToWorld3DPos(this Vector2 pos, Canvas? canvas, Camera cam, SceneObject targetObjForPlane) =>
        cToWorld3DPos(pos, canvas, cam, targetObjForPlane.Position);
    public static Vector2 cToWorld2DPos(this Vector2 pos, Canvas? canvas, Camera cam, SceneObject targetObjForPlane) =>
        cToWorld3DPos(pos, canvas, cam, targetObjForPlane).XY();

    public static Vector2 wToCanvasPos(this Vector3 pos, Canvas? canvas = null, Camera? cam = null) => sToCanvasPos(wToScreen2DPos(pos, cam), canvas);
    public static Vector2 wToCanvasPos(this Vector2 pos, Canvas? canvas = null, Camera? cam = null) => wToCanvasPos(pos.AtZ(), canvas, cam);
    /// <summary>
    /// The camera serves only the step from world to screen; the rectangle or canvas serves only
    /// the step after it.
    /// </summary>
    public static Vector2 wToCanvasLocalPos(this Vector3 pos, Canvas? canvas = null, UiRect? rectTr = null, Camera? cam = null) =>
        sToCanvasLocalPos(wToScreen2DPos(pos, cam), canvas, rectTr);
    public static Vector2 wToCanvasLocalPos(this Vector2 pos, Canvas? canvas = null, UiRect? rectTr = null, Camera? cam = null) =>
        wToCanvasLocalPos(pos.AtZ(), canvas, rectTr, cam);
}
