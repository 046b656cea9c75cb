/*
 * Tells whether an object is hit by a world point or by another object. One with a Graphic is
 * measured as a rectangle in the canvas's local space, any other by the world bounds of its
 * sprite. The Component overloads pass on to the SceneObject ones.
 */
namespace Orvantis.VisualFx;

/// <summary>Whether points and pictures meet: graphics on their canvas, sprites in the world.</summary>
public static partial class ZvSceneObjectExtension
{
    public static bool hitTest2D(this SceneObject thing, Vector2 worldPos, Canvas? canvas = null) =>
        thing.Get<Graphic>() != null
            ? RectOn(thing, canvas).Contains(worldPos.wToCanvasPos(Spaces.Or(canvas)))
            : thing.spr()?.Bounds.Contains(worldPos.AtZ()) == true;

    public static bool hitTest2D(this SceneObject thing, SceneObject other, Canvas? canvas = null)
    {
        // Graphics are compared only with graphics; the bounds of a sprite are in world space and
        // could not be set against a canvas rectangle.
        if (thing.Get<Graphic>() != null)
            return other.Get<Graphic>() != null && RectOn(thing, canvas).Overlaps(RectOn(other, canvas));

        // An object without a sprite meets nothing.
        return thing.spr() is { } mine && other.spr() is { } its && mine.Bounds.Overlaps(its.Bounds);
    }

    public static bool hitTest2D(this Component part, Vector2 worldPos, Canvas? canvas = null) => part.SceneObject.hitTest2D(worldPos, canvas);
    public static bool hitTest2D(this Component part, SceneObject other, Canvas? canvas = null) => part.SceneObject.hitTest2D(other, canvas);

    static Rect RectOn(SceneObject graphic, Canvas? canvas)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        graphic.UiRect!.GetCorners(corners);
        var plane = Spaces.Or(canvas).SceneObject;
        // Corners 0 and 2 serve as the least and greatest corner, both brought into the canvas's
        // space so that rectangles of different parents can be compared.
        var (min, max) = (plane.ToLocal(corners[0]), plane.ToLocal(corners[2]));
        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
