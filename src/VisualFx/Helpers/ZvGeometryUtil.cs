/*
 * Tests segments, circles, ellipses and rectangles against each other by pure calculation, without
 * shared state. Tests against an upright rectangle walk its sides through AnyEdge and hand each
 * one to a segment test. The circle and ellipse tests solve a quadratic for the place along the
 * segment, where 0 is its start and 1 its end. CircleRectRotatedIntersection works differently: it
 * turns the circle into the rectangle's frame and measures the distance to the nearest point.
 */
namespace Orvantis.VisualFx;

/// <summary>Whether segments, circles, ellipses and edges of rectangles cross; what lies wholly inside crosses nothing.</summary>
public static class ZvGeometryUtil
{
    public static float Dist(float fromX, float fromY, float toX, float toY) => Vector2.Distance(new(fromX, fromY), new(toX, toY));
    /// <summary>
    /// The comparison is strict, so a point exactly on the rim is outside.
    /// </summary>
    public static bool CircleContainPoint(Vector2 circleCenter, float radius, Vector2 point) => Vector2.Distance(circleCenter, point) < radius;

    /// <summary>How often the segment crosses the circle, and where.</summary>
    public static int LineCircleIntersection(Vector2 lineStartPos, Vector2 lineEndPos, Vector2 circlePos, float radius, out Vector2 p1, out Vector2 p2)
    {
        p1 = p2 = default;
        var (way, away) = (lineEndPos - lineStartPos, lineStartPos - circlePos);
        var a = way.LengthSquared();
        // A segment without length has no direction, and the divisions by 2 * a below would fail;
        // it counts as no crossing.
        if (a == 0)
            return 0;

        var b = 2 * Vector2.Dot(way, away);
        // Putting start + t * way into the circle's equation gives a quadratic in t, and a
        // negative det means that the line misses. From (-2, 0) to (2, 0) with radius 1 at the
        // origin, a is 16, b is -16 and det is 64, so t is 0.25 and 0.75 and the points are (-1,
        // 0) and (1, 0).
        var det = b * b - 4 * a * (away.LengthSquared() - radius * radius);
        if (det < 0)
            return 0;

        var later = lineStartPos + (MathF.Sqrt(det) - b) / (2 * a) * way;
        var sooner = lineStartPos + (-b - MathF.Sqrt(det)) / (2 * a) * way;
        var (low, high) = (Vector2.Min(lineStartPos, lineEndPos), Vector2.Max(lineStartPos, lineEndPos));
        // The roots belong to the endless line. If both lie beyond the same side of the segment's
        // bounding box, the segment stops short of the circle; without this check two ends outside
        // would be reported below as two crossings.
        if (later.Y > high.Y && sooner.Y > high.Y || later.X > high.X && sooner.X > high.X ||
            later.X < low.X && sooner.X < low.X || later.Y < low.Y && sooner.Y < low.Y)
            return 0;

        var start = Vector2.Distance(circlePos, lineStartPos);
        var end = Vector2.Distance(circlePos, lineEndPos);
        // With both ends outside, the line enters and leaves. p1 gets the crossing nearer the
        // segment's end and p2 the one nearer its start. A tangent has a det of 0 and does not
        // come in here.
        if (det > 0 && start >= radius && end >= radius)
        {
            (p1, p2) = (later, sooner);
            return 2;
        }
        // A segment going in crosses at the sooner root, one going out at the later; with both
        // ends inside there is no crossing.
        if (start >= radius && end <= radius)
            p1 = sooner;
        else if (start <= radius && end >= radius)
            p1 = later;
        else
            return 0;
        return 1;
    }

    public static int LineCircleIntersection2(Vector2 lineStartPos, Vector2 lineEndPos, Vector2 circlePos, float radius) =>
        LineCircleIntersection(lineStartPos, lineEndPos, circlePos, radius, out _, out _);

    /// <summary>Touching ends count, parallel segments never meet.</summary>
    public static bool LineSegmentIntersection(Vector2 p1, Vector2 p2, Vector2 p3, Vector2 p4)
    {
        var (a, b, c) = (p2 - p1, p3 - p4, p1 - p3);
        // By Cramer's rule d / f is the place along the first segment and e / f along the second.
        // Comparing with f spares the division but needs mirrored signs when f is negative. For
        // (0, 0) to (2, 2) and (0, 2) to (2, 0), f is -8 and d and e are -4, so both meet halfway.
        var f = a.Y * b.X - a.X * b.Y;
        var d = b.Y * c.X - b.X * c.Y;
        var e = a.X * c.Y - a.Y * c.X;
        return f > 0 ? d >= 0 && d <= f && e >= 0 && e <= f : f < 0 && d <= 0 && d >= f && e <= 0 && e >= f;
    }

    public static bool LineRectIntersection(Vector2 p1, Vector2 p2, in Rect rect) => AnyEdge(rect, (a, b) => LineSegmentIntersection(p1, p2, a, b));
    public static bool CircleRectIntersection(Vector2 cp, float radius, in Rect rect) =>
        AnyEdge(rect, (a, b) => LineCircleIntersection2(a, b, cp, radius) >= 1);
    public static bool EllipseRectIntersection(Vector2 cp, float ew, float eh, in Rect rect) =>
        AnyEdge(rect, (a, b) => LineEllipseIntersection(a.X, a.Y, b.X, b.Y, cp.X, cp.Y, ew, eh));
    public static bool EllipseRectIntersection(float rx, float ry, float rw, float rh, float ex, float ey, float ew, float eh) =>
        EllipseRectIntersection(new(ex, ey), ew, eh, new Rect(rx, ry, rw, rh));

    /// <summary>
    /// Goes round the sides corner by corner and stops at the first that meets.
    /// </summary>
    static bool AnyEdge(in Rect rect, Func<Vector2, Vector2, bool> meets)
    {
        var (min, max) = (rect.Min, rect.Max);
        var (right, left) = (new Vector2(max.X, min.Y), new Vector2(min.X, max.Y));
        return meets(min, right) || meets(right, max) || meets(max, left) || meets(left, min);
    }

    /// <summary>Width and height are the ellipse's full extents.</summary>
    public static bool LineEllipseIntersection(float x1, float y1, float x2, float y2, float ex, float ey, float width, float height)
    {
        // In the ellipse's own measure it is a circle of radius 1.
        var scale = new Vector2(2 / width, 2 / height);
        var start = new Vector2(x1 - ex, y1 - ey) * scale;
        var way = new Vector2(x2 - x1, y2 - y1) * scale;
        var a = way.LengthSquared();
        // A single point counts only when it lies on the rim, within a small tolerance for
        // rounding.
        if (a == 0)
            return MathF.Abs(start.Length() - 1) < 0.00001f;

        var b = Vector2.Dot(start, way);
        // b is half the usual middle coefficient, hence no 4 here and no 2 in the divisor. A miss
        // takes the root of a negative number, and the resulting NaN fails both range checks,
        // which yields false.
        var root = MathF.Sqrt(b * b - a * (start.LengthSquared() - 1));
        return (-b - root) / a is >= 0 and <= 1 || (-b + root) / a is >= 0 and <= 1;
    }

    /// <summary>The rectangle is turned about its centre; one inside the other counts too.</summary>
    public static bool CircleRectRotatedIntersection(Vector2 cp, float radius, in Rect rect, float rectAngleRadians)
    {
        // Turning the circle's centre back by the angle lets the rectangle be treated as upright,
        // since a rotation keeps distances. Clamp then finds the rectangle's point nearest to that
        // centre.
        var center = ZvVectorUtil.RotateAroundPivot(cp, -rectAngleRadians, rect.Center);
        return rect.Contains(center) || Vector2.DistanceSquared(center, Vector2.Clamp(center, rect.Min, rect.Max)) < radius * radius;
    }
}
