/*
 * Measures objects as boxes along the axes, in their own space or in the world. GetWorldBounds
 * handles a single object, GetWorldBoundsChildrenAndSelf calls itself to add the descendants, and
 * CalcBounds joins several such trees. The two methods for world points go the other way and turn
 * a box into the end points of its edges.
 */
namespace Orvantis.Runtime;

/// <summary>How much room things take.</summary>
public static partial class zv
{
    /// <summary>Corners of a box, in pairs that make its twelve edges.</summary>
    static readonly int[] boxEdges = [0, 1, 1, 2, 2, 3, 3, 0, 4, 5, 5, 6, 6, 7, 7, 4, 0, 4, 1, 5, 2, 6, 3, 7];

    /// <summary>
    /// Both the object and its direct parent need a UiRect; null gives false.
    /// </summary>
    public static bool SupportsRectLayout(SceneObject? tr) => tr?.UiRect is not null && tr.Parent?.UiRect is not null;

    public static Box GetLocalBounds(SceneObject sceneObject)
    {
        // Box takes half sizes: a rectangle of 100 by 40 gets extents of 50 by 20.
        if (sceneObject.UiRect is { Rect: var rect })
            return new(rect.Center.AtZ(), (rect.Size / 2).AtZ());
        return sceneObject.Get<Drawable>()?.LocalBounds ?? default;
    }

    /// <summary>Empty at the object's place when it shows nothing; with exceptEmpty at the origin.</summary>
    public static Box GetWorldBounds(SceneObject sceneObject, bool exceptEmpty = false)
    {
        if (sceneObject.UiRect is { } rect)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            rect.GetCorners(corners);
            // On a turned rectangle any corner can be the lowest or highest on an axis, so all
            // four are compared.
            var min = Vector3.Min(Vector3.Min(corners[0], corners[1]), Vector3.Min(corners[2], corners[3]));
            var max = Vector3.Max(Vector3.Max(corners[0], corners[1]), Vector3.Max(corners[2], corners[3]));
            return Box.Between(min, max);
        }
        return sceneObject.Get<Drawable>()?.Bounds ?? new(exceptEmpty ? default : sceneObject.Position, default);
    }

    /// <summary>With all descendants; always holds the object's own place.</summary>
    public static Box GetWorldBoundsChildrenAndSelf(
        SceneObject sceneObject, Func<SceneObject, bool>? exceptPredicate = null, bool exceptInactive = false, bool exceptEmpty = false)
    {
        // The walk ends here, so the descendants of an excluded object are left out with it.
        if (exceptPredicate?.Invoke(sceneObject) == true)
            return default;
        var all = new Box(sceneObject.Position, default);
        if (exceptInactive && !sceneObject.InPlay)
            return all;

        var own = GetWorldBounds(sceneObject, exceptEmpty);
        // With exceptEmpty an empty box is not taken over, and the point at the object's own place
        // remains.
        if (!exceptEmpty || !IsEmpty(own))
            all = own;
        foreach (var child in sceneObject.Children)
        {
            var below = GetWorldBoundsChildrenAndSelf(child, exceptPredicate, exceptInactive, exceptEmpty);
            if (!exceptEmpty || !IsEmpty(below))
                all = all.With(below);
        }
        return all;
    }

    /// <summary>
    /// Aggregate without a seed throws on an empty sequence, so an empty array is answered apart.
    /// </summary>
    public static Box CalcBounds(SceneObject[] sceneObjects, bool exceptInactive = false, bool exceptEmpty = false) =>
        sceneObjects.Length == 0
            ? default
            : sceneObjects.Select(each => GetWorldBoundsChildrenAndSelf(each, null, exceptInactive, exceptEmpty)).Aggregate((a, b) => a.With(b));

    /// <summary>24 points: the ends of the twelve edges.</summary>
    public static Vector3[] WorldBoundsToWorldPoints(Box bounds) => EdgePoints(bounds, corner => corner);

    /// <summary>
    /// Each corner goes through ToWorld by itself, so the edges turn with the object instead of
    /// staying along the world's axes.
    /// </summary>
    public static Vector3[] LocalBoundsToWorldPoints(SceneObject sceneObject, Box bounds) => EdgePoints(bounds, sceneObject.ToWorld);

    static Vector3[] EdgePoints(Box bounds, Func<Vector3, Vector3> place)
    {
        var (min, max) = (bounds.Min, bounds.Max);
        // The order is fixed by boxEdges: 0 to 3 go round the face at min.Z, 4 to 7 round the one
        // at max.Z, and each corner lies opposite the one four further on, as in the pair 0, 4.
        Vector3[] corners =
        [
            new(min.X, min.Y, min.Z), new(max.X, min.Y, min.Z), new(max.X, max.Y, min.Z), new(min.X, max.Y, min.Z),
            new(min.X, min.Y, max.Z), new(max.X, min.Y, max.Z), new(max.X, max.Y, max.Z), new(min.X, max.Y, max.Z),
        ];
        return [.. boxEdges.Select(corner => place(corners[corner]))];
    }

    /// <summary>
    /// Tests the squared diagonal of the full size, so a flat box is not empty as long as one side
    /// is long enough.
    /// </summary>
    static bool IsEmpty(Box box) => (box.Extents * 2).LengthSquared() < SameVector;
}
