/*
 * Measures how deep one rounded convex outline stands in another and where a ray enters one.
 * DepthIn first seeks the widest gap along the edge normals of both outlines, which settles
 * overlaps and clear misses; what is left is decided by the distance between the nearest points,
 * so that corners count as round. Contains asks the same for a single point. Enter treats corners
 * as circles and edges as lines moved outward by the radius.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A convex outline with round corners, counter-clockwise: one point is a circle, two are a capsule.</summary>
readonly record struct Form(Vector2[] Points, float Radius)
{
    /// <summary>
    /// Shared by the calls of Contains to spare an array each time, so only one call may run at
    /// once.
    /// </summary>
    static readonly Vector2[] probe = new Vector2[1];

    public bool Contains(Vector2 point)
    {
        probe[0] = point;
        return DepthIn(this, new(probe, 0), default, out _) >= 0;
    }

    /// <summary>How deep the form, moved by shift, stands in the other, below 0 the gap between them; and its way out.</summary>
    public static float DepthIn(in Form other, in Form form, Vector2 shift, out Vector2 way)
    {
        // Stands when no direction can be found, as for two circles with the same centre.
        way = Vector2.UnitX;
        var reach = form.Radius + other.Radius;
        var gap = float.MinValue;
        FindGap(other.Points, form.Points, shift, 1, ref gap, ref way);
        // The roles are swapped here, so shift and side change sign; way still points out of other
        // towards form.
        FindGap(form.Points, other.Points, -shift, -1, ref gap, ref way);
        // A negative gap means the outlines themselves overlap: unit boxes with centres 0.8 apart
        // have gap -0.2 and depth 0.2. A gap beyond reach proves a miss. The lowest value means
        // that neither has an edge.
        if (gap > reach || gap is < 0 and > float.MinValue)
            return reach - gap;

        var nearest = float.MaxValue;
        FindNearest(other.Points, form.Points, shift, 1, ref nearest, ref way);
        FindNearest(form.Points, other.Points, -shift, -1, ref nearest, ref way);
        // Two circles of radius 0.5 with centres 0.8 apart get 1 - 0.8 = 0.2.
        return reach - MathF.Sqrt(nearest);
    }

    /// <summary>The widest gap that an edge of one outline leaves to the other.</summary>
    static void FindGap(Vector2[] edges, Vector2[] points, Vector2 shift, float side, ref float gap, ref Vector2 way)
    {
        if (edges.Length < 2)
            return;

        for (var i = 0; i < edges.Length; i++)
        {
            var edge = edges[(i + 1) % edges.Length] - edges[i];
            // Points outward on a counter-clockwise outline: a bottom edge (1, 0) gives (0, -1).
            // The lower limit avoids dividing by zero when two points coincide.
            var normal = new Vector2(edge.Y, -edge.X) / MathF.Max(edge.Length(), 1e-9f);
            var least = float.MaxValue;
            foreach (var point in points)
                least = MathF.Min(least, Vector2.Dot(point + shift - edges[i], normal));
            if (least > gap)
                (gap, way) = (least, normal * side);
        }
    }

    static void FindNearest(Vector2[] edges, Vector2[] points, Vector2 shift, float side, ref float nearest, ref Vector2 way)
    {
        for (var i = 0; i < edges.Length; i++)
        {
            var edge = edges[(i + 1) % edges.Length] - edges[i];
            var square = edge.LengthSquared();
            foreach (var point in points)
            {
                var away = point + shift - edges[i];
                // Moves to the nearest place on the edge, its ends included. A lone point has an
                // edge of length 0 and is measured directly.
                if (square > 0)
                    away -= edge * Math.Clamp(Vector2.Dot(away, edge) / square, 0, 1);

                var distance = away.LengthSquared();
                if (distance >= nearest)
                    continue;

                nearest = distance;
                // Too short a distance gives no reliable direction, so the way found earlier
                // stays.
                if (distance > 1e-10f)
                    way = away / MathF.Sqrt(distance) * side;
            }
        }
    }

    /// <summary>Where a ray enters; 0 when it starts inside, infinity when it misses.</summary>
    public float Enter(Vector2 from, Vector2 direction)
    {
        if (Contains(from))
            return 0;

        var nearest = float.PositiveInfinity;
        for (var i = 0; i < Points.Length; i++)
        {
            if (Radius > 0)
                nearest = MathF.Min(nearest, EnterCorner(from - Points[i], direction));
            if (Points.Length > 1)
                nearest = MathF.Min(nearest, EnterEdge(Points[i], Points[(i + 1) % Points.Length], from, direction));
        }
        return nearest;
    }

    float EnterCorner(Vector2 away, Vector2 direction)
    {
        var along = Vector2.Dot(away, direction);
        // Solves for a circle with a direction of length 1. From 3 in front of the centre with
        // radius 1, along is -3 and root 1, so the entry is 3 - 1 = 2.
        var root = along * along - away.LengthSquared() + Radius * Radius;
        var entry = root < 0 ? -1 : -along - MathF.Sqrt(root);
        return entry >= 0 ? entry : float.PositiveInfinity;
    }

    float EnterEdge(Vector2 a, Vector2 b, Vector2 from, Vector2 direction)
    {
        var edge = b - a;
        var edgeShift = new Vector2(edge.Y, -edge.X) / MathF.Max(edge.Length(), 1e-9f) * Radius;
        var crossing = Outlines.Cross(direction, edge);
        if (crossing >= 0) // runs along it or leaves through it
            return float.PositiveInfinity;

        var start = a + edgeShift - from;
        var entry = Outlines.Cross(start, edge) / crossing;
        // entry is the distance along the ray, place the part of the edge from 0 to 1. For an edge
        // from (2, 1) to (2, -1), no radius and a ray from zero along x, they are 2 and 0.5.
        var place = Outlines.Cross(start, direction) / crossing;
        return entry >= 0 && place is >= 0 and <= 1 ? entry : float.PositiveInfinity;
    }
}
