/*
 * Converts between a rectangle's own plane, the world and the screen, for corners, pointer tests
 * and the screen position of its middle. Screen points go through TryToLocal, which casts a ray
 * from the camera found by Viewer, or takes the point as a world position when there is no camera.
 * The canvas found on the way up is kept until the object tree changes.
 */
using System.Numerics;

namespace Orvantis.Engine;

public sealed partial class UiRect
{
    Canvas? canvas;
    /// <summary>
    /// Version of the tree for which canvas was looked up. Setting the Owner puts it back to -1,
    /// which forces a new search.
    /// </summary>
    int seenTree = -1;

    /// <summary>World corners: lower left, upper left, upper right, lower right.</summary>
    public void GetCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = ToWorld(rect.Min);
        corners[1] = ToWorld(new(rect.X, rect.Max.Y));
        corners[2] = ToWorld(rect.Max);
        corners[3] = ToWorld(new(rect.Max.X, rect.Y));
    }

    public bool Contains(Vector2 screenPoint) => TryToLocal(screenPoint, out var local) && Rect.Contains(local);

    /// <summary>A screen point in its own plane; 0, 0 when it is not under the point.</summary>
    public Vector2 ToLocal(Vector2 screenPoint) => TryToLocal(screenPoint, out var local) ? local : default;

    /// <summary>Where its middle is on the screen.</summary>
    internal Vector2 CenterOnScreen()
    {
        var center = ToWorld(Rect.Center);
        var screen = Viewer()?.ToScreen(center) ?? center;
        return new(screen.X, screen.Y);
    }

    Vector3 ToWorld(Vector2 local) => owner?.ToWorld(new(local, 0)) ?? new(local, 0);

    /// <summary>The camera that shows it; null for a canvas over the screen.</summary>
    Camera? Viewer()
    {
        if (seenTree != SceneObject.TreeVersion)
            (canvas, seenTree) = (FindCanvas(), SceneObject.TreeVersion);
        // Without a root canvas above, the main camera shows it; a canvas without a camera yields
        // null, and world and screen coordinates are then the same.
        return canvas is null ? Camera.Main : canvas.Camera;
    }

    Canvas? FindCanvas()
    {
        for (var above = owner; above is not null; above = above.Parent)
            if (above.Get<Canvas>() is { IsRoot: true } found)
                return found;

        return null;
    }

    bool TryToLocal(Vector2 screenPoint, out Vector2 local)
    {
        local = default;
        var world = new Vector3(screenPoint, 0);
        if (owner is null)
            return false;

        if (Viewer() is { } camera)
        {
            var (origin, direction) = camera.RayAt(screenPoint);
            // Near zero the ray runs along the plane, and the division below would give a huge or
            // endless distance.
            var slope = Vector3.Dot(direction, owner.Forward);
            if (MathF.Abs(slope) < 1e-6f)
                return false;

            // From z -10 looking along z, a plane at z 5 facing the same way gives 15 / 1 = 15. A
            // negative result means the plane lies behind the start of the ray.
            var distance = Vector3.Dot(owner.Position - origin, owner.Forward) / slope;
            if (distance < 0)
                return false;

            world = origin + direction * distance;
        }
        var inside = owner.ToLocal(world);
        local = new(inside.X, inside.Y);
        return true;
    }
}
