namespace Orvantis.VisualFx;

/// <summary>The camera and the canvas that count when a caller names none.</summary>
static class Spaces
{
    public static Camera Or(Camera? camera) => camera.Alive() ?? Camera.Main!;
    public static Canvas Or(Canvas? canvas) => canvas ?? zv.mainCanvas ?? Scene.First<Canvas>(activeOnly: true)!;

    /// <summary>Not given, it reaches from the camera to the plane of the world's z = 0.</summary>
    public static float Depth(Camera camera, float distance) => float.IsNaN(distance) ? -camera.Position.Z : distance;
    public static float Depth(Camera camera, Vector3 target) => camera.SceneObject.ToLocal(target).Z;
}
