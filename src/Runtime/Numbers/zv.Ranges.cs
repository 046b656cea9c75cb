/*
 * Builds smooth paths from quadratic curves and counts out number sequences. makeQuadBezierPath
 * has Segments join neighbouring points by one curve each, then picks a curve and a place on it
 * for every step. The range methods are iterators: nothing is computed until the result is
 * enumerated.
 */
namespace Orvantis.Runtime;

/// <summary>Three points of a quadratic curve.</summary>
public readonly record struct ZvBezierSegment(Vector3 start, Vector3 control, Vector3 end)
{
    public override string ToString() => $"[zvBezierSegment:{Text(start)},{Text(control)},{Text(end)}]";

    static string Text(Vector3 v) => FormattableString.Invariant($"({v.X:F2}, {v.Y:F2}, {v.Z:F2})");

    /// <summary>u from 0 to 1.</summary>
    internal Vector3 PointAt(float u) => start + u * (u * (end - start) + 2 * (1 - u) * (control - start));
}

public static partial class zv
{
    /// <summary>A smooth way through all points: as many steps as asked for, without the first point and up to the last.</summary>
    public static List<Vector3> makeQuadBezierPath(List<Vector3> points, int count = 10, ZvEasingType type = ZvEasingType.LINEAR)
    {
        // Runs before the count is looked at, so fewer than two points throw even for a count of
        // 0.
        var segments = Segments(points);
        var path = new List<Vector3>(Math.Max(0, count));
        for (var i = 1; i <= count; i++)
        {
            var ratio = ZvEasingFuntion.Apply(type, (float)i / count);
            // Ratio 0.5 on 3 segments is 1.5: index 1, place 0.5. The clamp keeps a ratio outside
            // 0 to 1 on the first or last curve, continued past its end.
            var index = Math.Clamp((int)(segments.Length * ratio), 0, segments.Length - 1);
            path.Add(ratio == 1 ? segments[^1].end : segments[index].PointAt(ratio * segments.Length - index));
        }
        return path;
    }

    /// <summary>Each control is the one before it, mirrored through the point between them, so that the way has no corners.</summary>
    static ZvBezierSegment[] Segments(List<Vector3> points)
    {
        if (points.Count < 2)
            throw new IndexOutOfRangeException();

        var segments = new ZvBezierSegment[points.Count - 1];
        // Only this first control is chosen; the others follow from it. Points at 0, 4 and 8 give
        // 4 - 2 = 2, and the mirror then gives 6.
        var control = points.Count == 2 ? (points[0] + points[1]) * 0.5f : points[1] - (points[2] - points[0]) * 0.25f;
        for (var i = 0; i < segments.Length; i++)
        {
            segments[i] = new(points[i], control, points[i + 1]);
            control = 2 * points[i + 1] - control;
        }
        return segments;
    }

    public static IEnumerable<int> intRange(int min, int max, int step = 1, bool maxInclusive = false)
    {
        for (var i = 0; i < int.MaxValue; i++)
        {
            var value = min + i * step;
            if (value > max || value == max && !maxInclusive)
                yield break;
            yield return value;
        }
    }

    public static IEnumerable<float> floatRange(float min, float max, float step = 1, bool maxInclusive = false)
    {
        for (var i = 0; i < int.MaxValue; i++)
        {
            // Multiplied afresh instead of added up, so rounding errors do not pile up; max is
            // included only if a value meets it exactly.
            var value = min + step * i;
            if (value > max || value == max && !maxInclusive)
                yield break;
            yield return value;
        }
    }

    public static IEnumerable<int> intRangeCount(int min, int count, int step = 1)
    {
        for (var i = 0; i < count; i++)
            yield return min + i * step;
    }

    public static IEnumerable<float> floatRangeCount(float min, float count, float step = 1)
    {
        // The float count is compared as it is, so 2.5 gives three values.
        for (var i = 0; i < count; i++)
            yield return min + step * i;
    }
}
