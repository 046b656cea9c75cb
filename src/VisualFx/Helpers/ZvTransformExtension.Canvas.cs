/*
 * Places scene objects by coordinates in the space of a canvas. Readers turn the world position
 * into canvas space, and writers send a canvas point through Map and store the world result. The
 * single-axis writers hand their part of that result to the world helpers x, y, xPlus and yPlus.
 * The Mul forms take no canvas and scale the world position itself.
 */
namespace Orvantis.VisualFx;

/// <summary>Places in the space of a canvas; without one, in that of the main canvas.</summary>
public static partial class ZvTransformExtension
{
    /// <summary>
    /// Replaces the caller's own variable through ref, so later calls can pass on the canvas that
    /// was chosen.
    /// </summary>
    public static void checkCanvas(ref Canvas? canvas) => canvas = Spaces.Or(canvas);

    public static Vector2 canvXY(this SceneObject rt, Canvas? canvas = null) => Spaces.Or(canvas).SceneObject.ToLocal(rt.Position).XY();
    public static float canvX(this SceneObject rt, Canvas? canvas = null) => rt.canvXY(canvas).X;
    public static float canvY(this SceneObject rt, Canvas? canvas = null) => rt.canvXY(canvas).Y;

    /// <summary>
    /// Replaces the whole position, depth included: the object lands on the canvas's own plane, at
    /// local z = 0.
    /// </summary>
    public static void canvXY(this SceneObject rt, Vector2 canvasXY, Canvas? canvas = null) => rt.Position = Map(canvasXY.X, canvasXY.Y, canvas);
    public static void canvXY(this SceneObject rt, float x, float y, Canvas? canvas = null) => rt.Position = Map(x, y, canvas);
    /// <summary>
    /// Only the world X of the mapped point is used; the object's world Y and Z stay.
    /// </summary>
    public static void canvX(this SceneObject rt, float canvasX, Canvas? canvas = null) => rt.x(Map(canvasX, 0, canvas).X);
    public static void canvY(this SceneObject rt, float canvasY, Canvas? canvas = null) => rt.y(Map(0, canvasY, canvas).Y);

    /// <summary>Adds the mapped point, so the canvas's own place counts too.</summary>
    public static void canvXYPlus(this SceneObject rt, Vector2 canvasXY, Canvas? canvas = null) => rt.Position += Map(canvasXY.X, canvasXY.Y, canvas);
    public static void canvXYPlus(this SceneObject rt, float x, float y, Canvas? canvas = null) => rt.Position += Map(x, y, canvas);
    /// <summary>
    /// With a canvas at world x = 100, unscaled and unturned, a value of 5 adds 105.
    /// </summary>
    public static void canvXPlus(this SceneObject rt, float canvasX, Canvas? canvas = null) => rt.xPlus(Map(canvasX, 0, canvas).X);
    public static void canvYPlus(this SceneObject rt, float canvasY, Canvas? canvas = null) => rt.yPlus(Map(0, canvasY, canvas).Y);

    /// <summary>Acts on the world position and puts it on the plane z = 0.</summary>
    public static void canvXYMul(this SceneObject rt, Vector2 value) => rt.Position = (rt.Position.XY() * value).AtZ();
    public static void canvXYMul(this SceneObject rt, float x, float y) => rt.canvXYMul(new Vector2(x, y));
    /// <summary>
    /// Goes through the world helper for one axis, so unlike canvXYMul it keeps the depth.
    /// </summary>
    public static void canvXMul(this SceneObject rt, float value) => rt.xMul(value);
    public static void canvYMul(this SceneObject rt, float value) => rt.yMul(value);

    static Vector3 Map(float x, float y, Canvas? canvas) => Spaces.Or(canvas).SceneObject.ToWorld(new(x, y, 0));
}
