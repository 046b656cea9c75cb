/*
 * Brings polygons into counter-clockwise order, cuts them into convex parts and builds hulls.
 * Split cuts off one ear after another until a triangle is left, and Hull walks the sorted points
 * there and back. Both rest on the sign of Cross, which is positive for a left turn.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Work on polygons: counter-clockwise order, convex parts, hulls.</summary>
static class Outlines
{
    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>
    /// The sign tells the order: a counter-clockwise unit square gives 1, the same points reversed
    /// give -1.
    /// </summary>
    public static float Area(ReadOnlySpan<Vector2> points)
    {
        var area = 0f;
        for (var i = 0; i < points.Length; i++)
            area += Cross(points[i], points[(i + 1) % points.Length]);
        return area / 2;
    }

    /// <summary>A convex polygon stays whole, any other becomes triangles.</summary>
    public static Vector2[][] Split(Vector2[] polygon)
    {
        var points = polygon.ToList();
        if (Area(polygon) < 0)
            points.Reverse();
        // Corners of 0 pass, so points in the middle of a straight side do not break up a convex
        // polygon.
        if (polygon.Length <= 3 || Enumerable.Range(0, points.Count).All(i => Corner(points, i) >= 0))
            return [[.. points]];

        var parts = new List<Vector2[]>();
        while (points.Count > 3)
        {
            var ear = Enumerable.Range(0, points.Count).FirstOrDefault(i => IsEar(points, i), -1);
            if (ear < 0)
                break; // crosses itself: what is left stands for the rest

            // Each cut takes one corner away, so a polygon of five corners ends as three
            // triangles.
            parts.Add([At(points, ear - 1), points[ear], At(points, ear + 1)]);
            points.RemoveAt(ear);
        }
        parts.Add([.. points]);
        return [.. parts];
    }

    static Vector2 At(List<Vector2> points, int i) => points[(i + points.Count) % points.Count];
    static float Corner(List<Vector2> points, int i) => Cross(points[i] - At(points, i - 1), At(points, i + 1) - points[i]);

    static bool IsEar(List<Vector2> points, int i)
    {
        var (a, b, c) = (At(points, i - 1), points[i], At(points, i + 1));
        // An ear turns left and has no other point inside or on its triangle. Points are compared
        // by value, so doubles of its own corners do not count.
        return Corner(points, i) > 0 && !points.Exists(p => p != a && p != b && p != c
            && Cross(b - a, p - a) >= 0 && Cross(c - b, p - b) >= 0 && Cross(a - c, p - c) >= 0);
    }

    /// <summary>The smallest convex outline around all points.</summary>
    public static Vector2[] Hull(List<Vector2> points)
    {
        // Sorts the caller's own list, which is left in reverse order at the end.
        points.Sort((a, b) => a.X != b.X ? a.X.CompareTo(b.X) : a.Y.CompareTo(b.Y));
        var hull = new List<Vector2>();
        Walk(points);
        points.Reverse();
        Walk(points);
        return [.. hull];

        void Walk(List<Vector2> side)
        {
            var first = hull.Count;
            foreach (var point in side)
            {
                // Drops points that make no left turn, those on a straight line included. Counting
                // from first keeps the second walk from removing points of the first.
                while (hull.Count > first + 1 && Cross(hull[^1] - hull[^2], point - hull[^1]) <= 0)
                    hull.RemoveAt(hull.Count - 1);
                hull.Add(point);
            }
            // The last point of one walk is the first of the other, so it would appear twice.
            hull.RemoveAt(hull.Count - 1);
        }
    }
}
