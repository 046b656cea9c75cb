/*
 * Turns a shape, an offset and the object's world transform into convex outlines and a bounding
 * rectangle in world space, and keeps them until one of the three changes. Look does this refresh,
 * and Min, Max and DepthIn read only its last result, so it has to run before them. A physics step
 * looks at a collider and finds its carrier once, then measures depth with a shift instead of
 * placing the outlines again.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A form on the x-y plane that others touch; moves with the nearest body at or above it.</summary>
public sealed class Collider : Component
{
    static int made;

    Form[] forms = [];
    (Shape? Shape, Vector2 Offset, Matrix4x4 World) seen;
    /// <summary>
    /// The tree version at which Carrier was looked up; while it stays the same, FindCarrier spares
    /// the search up the tree.
    /// </summary>
    int carriedSince = -1;

    public Shape Shape { get; set; } = Shape.Circle(0.5f);
    public Vector2 Offset { get; set; }

    /// <summary>Feels touches but stops nobody.</summary>
    public bool IsTrigger { get; set; }
    public Body? Body => SceneObject.GetAbove<Body>();

    public Rect Bounds
    {
        get
        {
            Look();
            return new(Min.X, Min.Y, Max.X - Min.X, Max.Y - Min.Y);
        }
    }

    public bool Contains(Vector2 point)
    {
        foreach (var form in Look())
            if (form.Contains(point))
                return true;
        return false;
    }

    /// <summary>
    /// Grows with creation. Pairs put the lower serial first, and Contacts compares its lists in
    /// this order.
    /// </summary>
    internal int Serial { get; } = ++made;

    /// <summary>Counts how often it was switched on: each time its touches begin anew.</summary>
    internal int Turn { get; private set; }
    internal Vector2 Min { get; private set; }
    internal Vector2 Max { get; private set; }

    /// <summary>During a step: the body that carries it.</summary>
    internal Body? Carrier { get; private set; }
    internal Vector2 Moved => Carrier?.WholeMove ?? default;

    internal override void Join()
    {
        Turn++;
        Physics.Add(this);
    }

    internal override void Leave() => Physics.Remove(this);

    internal void FindCarrier()
    {
        if (carriedSince == SceneObject.TreeVersion)
            return;

        (Carrier, carriedSince) = (Body, SceneObject.TreeVersion);
    }

    /// <summary>Its forms where its object stands now.</summary>
    internal Form[] Look()
    {
        ref readonly var world = ref SceneObject.World;
        if (ReferenceEquals(Shape, seen.Shape) && Offset == seen.Offset && world == seen.World)
            return forms;

        var parts = Shape.Parts;
        // The point arrays are overwritten in place when only the placement changed, so a caller
        // that keeps the result sees it move. A new shape needs new arrays, as its parts may have
        // other lengths.
        if (forms.Length != parts.Length || !ReferenceEquals(seen.Shape, Shape))
            forms = Array.ConvertAll(parts, part => new Form(new Vector2[part.Length], 0));
        seen = (Shape, Offset, world);
        var origin = SceneObject.ToWorld(Offset.AtZ()).XY();
        // Subtracting the origin leaves rotation and scale without the position: an unturned
        // object of scale 2 gives (2, 0).
        var right = SceneObject.ToWorld((Offset + Vector2.UnitX).AtZ()).XY() - origin;
        var up = SceneObject.ToWorld((Offset + Vector2.UnitY).AtZ()).XY() - origin;
        (Min, Max) = (new(float.MaxValue), new(float.MinValue));
        for (var i = 0; i < parts.Length; i++)
            forms[i] = Place(parts[i], forms[i].Points, origin, right, up);
        return forms;
    }

    Form Place(Vector2[] part, Vector2[] points, Vector2 origin, Vector2 right, Vector2 up)
    {
        // A circle takes the larger scale, so radius 0.5 scaled by 2 and 1 is rounded by 1; a
        // capsule follows its width alone.
        var rounding = Shape.Rounding * (Shape.Kind == ShapeKind.Circle ? MathF.Max(right.Length(), up.Length()) : right.Length());
        var isMirrored = Outlines.Cross(right, up) < 0;
        for (var i = 0; i < part.Length; i++)
        {
            var point = origin + right * part[i].X + up * part[i].Y;
            // Mirroring turns the order of the points round; filling from the back keeps them
            // counter-clockwise, which Form needs for its outward normals.
            points[isMirrored ? part.Length - 1 - i : i] = point;
            Min = Vector2.Min(Min, point - new Vector2(rounding));
            Max = Vector2.Max(Max, point + new Vector2(rounding));
        }
        return new(points, rounding);
    }

    /// <summary>How deep it stands in the other, below 0 the gap; and the shortest way out.</summary>
    internal float DepthIn(Collider other, Vector2 shift, out Vector2 way)
    {
        var deepest = float.MinValue;
        way = default;
        foreach (var there in other.forms)
            foreach (var here in forms)
                if (Form.DepthIn(there, here, shift, out var wayOut) is var depth && depth > deepest)
                    (deepest, way) = (depth, wayOut);
        return deepest;
    }
}
