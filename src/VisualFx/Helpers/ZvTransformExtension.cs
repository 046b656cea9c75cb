/*
 * Finds objects in the scene tree, turns them towards a point in the XY plane, and converts
 * rectangles and points between spaces. LookAt2DScreenPos turns a screen point into a world point
 * and leaves the turning to LookAt2DWorldPos. The parent conversions treat an object without a
 * parent as living in world space.
 */
namespace Orvantis.VisualFx;

/// <summary>Help with places in the scene: children by name, looking at points, spaces.</summary>
public static partial class ZvTransformExtension
{
    /// <summary>
    /// A root object has no parent, so the roots of the current scene are counted instead.
    /// </summary>
    public static int GetSiblingCount(this SceneObject _this) => _this.Parent?.Children.Count ?? Scene.Current.Roots.Count;
    public static SceneObject? ExtFindChild(this SceneObject transform, string name) => transform.Find(name);

    /// <summary>The object itself or the first below it with that name.</summary>
    public static SceneObject? FindRecrusively(this SceneObject transform, string name)
    {
        if (transform.Name == name)
            return transform;

        // Goes depth first: a match deep under the first child wins over a direct second child.
        // Null means that no name matched.
        foreach (var child in transform.Children)
            if (FindRecrusively(child, name) is { } found)
                return found;
        return null;
    }

    /// <summary>Turns its y axis towards the point, with offset90 its x axis; percent is how much of the way.</summary>
    public static void LookAt2DWorldPos(this SceneObject transform, Vector3 targetWorldPos, bool offset90 = false, float percent = 1)
    {
        // Draws a marker at the target on each call, even when percent is 0.
        ZvDebugDraw.DrawCircle(new(targetWorldPos.X, targetWorldPos.Y, 0), 0.1f, new(1, 0.9215686f, 0.0156863f));
        var goal = (offset90 ? 90 : 0) - ZvVectorUtil.Angle((targetWorldPos - transform.Position).XY());
        var now = transform.LocalAngles;
        // The % operator keeps the sign of its left side, so 360 is added to bring the result into
        // 0 to 360. Goal 10 from 350: -340 becomes 20.
        var way = ((goal - now.Z) % 360 + 360) % 360;
        // Picks the shorter way round: goal 350 from 10 gives 340, which becomes -20. Exactly 180
        // stays positive.
        if (way > 180)
            way -= 360;
        transform.LocalAngles = now with { Z = now.Z + way * Math.Clamp(percent, 0, 1) };
    }

    public static void LookAt2DScreenPos(this SceneObject transform, Vector2 screenPos, bool offset90 = false, float percent = 1)
    {
        var camera = Camera.Main!;
        // The depth passed is the z distance from the camera to the object. A main camera must
        // exist.
        LookAt2DWorldPos(transform, camera.ToWorld(new(screenPos, transform.Position.Z - camera.Position.Z)), offset90, percent);
    }

    public static Rect GetLocalRect(this UiRect rt) => rt.Rect;

    public static Rect GetWorldRect(this UiRect rt)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rt.GetCorners(corners);
        // Takes corners 0 and 2 as opposite ones and drops their depth.
        return new(corners[0].X, corners[0].Y, corners[2].X - corners[0].X, corners[2].Y - corners[0].Y);
    }

    public static Vector3 localToWorldPos(this SceneObject tr, Vector3 localPos) => tr.ToWorld(localPos);
    public static Vector3 worldToLocalPos(this SceneObject tr, Vector3 worldPos) => tr.ToLocal(worldPos);
    public static Vector3 parentLocalToWorldPos(this SceneObject tr, Vector3 localPos) => tr.Parent?.ToWorld(localPos) ?? localPos;
    public static Vector3 worldToParentLocalPos(this SceneObject tr, Vector3 worldPos) => tr.Parent?.ToLocal(worldPos) ?? worldPos;
}
