/*
 * Collects plain vector arithmetic, angles and the geometry for following a path, all without
 * stored state. GetPathFollowTargetPos is the largest piece: it looks ahead of the mover, uses
 * GetNormalPosOntoLineAB to find the nearest place on the path, and aims a little beyond it. Unit
 * supplies the directions and yields a zero vector for lengths near zero, so standing still or
 * coinciding points do not produce NaN. Check the unit of each angle: the rotations here take
 * radians, while SignedAngle and Angle answer in degrees.
 */
namespace Orvantis.VisualFx;

/// <summary>Angles between vectors, feet on lines, and a point to steer towards.</summary>
public static class ZvVectorUtil
{
    /// <summary>
    /// 180 / pi.
    /// </summary>
    const float ToDegrees = 57.29578f;

    /// <summary>How far ahead on its path a follower aims.</summary>
    const float LookAhead = 25;

    public static Vector2 Multiply(float scalar, Vector2 vector) => scalar * vector;
    public static Vector2 Multiply(Vector2 vector, float scalar) => vector * scalar;
    /// <summary>
    /// A zero scalar throws nothing; the components become infinite or NaN.
    /// </summary>
    public static Vector2 Divide(Vector2 vector, float scalar) => new(vector.X / scalar, vector.Y / scalar);
    public static Vector2 Plus(Vector2 vector1, Vector2 vector2) => vector1 + vector2;
    public static Vector2 Minus(Vector2 vector1, Vector2 vector2) => vector1 - vector2;
    public static Vector2 Minus(Vector2 vector) => -vector;
    public static float DistanceSquared(Vector2 vector1, Vector2 vector2) => Vector2.DistanceSquared(vector1, vector2);

    /// <summary>Degrees from the first to the second, positive clockwise.</summary>
    public static float SignedAngle(Vector2 vector1, Vector2 vector2) =>
        MathF.Atan2(vector1.X * vector2.Y - vector1.Y * vector2.X, Vector2.Dot(vector1, vector2)) * -ToDegrees;

    /// <summary>As on a compass: 0 is up, 90 right.</summary>
    public static float Angle(Vector2 dir) => (360 - (180 + MathF.Atan2(dir.Y, dir.X) * ToDegrees) + 270) % 360;

    /// <summary>Radians, counter-clockwise.</summary>
    public static Vector3 GetRotateZ(Vector3 v, float angle) => RotateAroundPivot(v.XY(), angle, default).AtZ(v.Z);

    /// <summary>
    /// Moves the pivot to the origin, turns, and moves back. (2, 1) about (1, 1) by pi / 2 gives
    /// about (1, 2).
    /// </summary>
    public static Vector2 RotateAroundPivot(Vector2 v, float angleRadians, Vector2 pivot)
    {
        var (sin, cos) = MathF.SinCos(angleRadians);
        var away = v - pivot;
        return new(away.X * cos - away.Y * sin + pivot.X, away.Y * cos + away.X * sin + pivot.Y);
    }

    /// <summary>The foot of p on the line; clamped, the nearer end when it lies outside the segment.</summary>
    public static Vector3 GetNormalPosOntoLineAB(Vector3 p, Vector3 a, Vector3 b, bool clamping = false)
    {
        var direction = Unit(b - a);
        // The dot product is the signed distance from a along the line, so without clamping the
        // foot may lie beyond either end. For a = (0, 0, 0), b = (10, 0, 0) and p = (3, 4, 0) it
        // is 3, and the foot is (3, 0, 0).
        var foot = a + direction * Vector3.Dot(p - a, direction);
        if (!clamping || a.X < foot.X && foot.X < b.X && a.Y < foot.Y && foot.Y < b.Y)
            return foot;

        return Vector3.Distance(a, foot) < Vector3.Distance(b, foot) ? a : b;
    }

    /// <summary>For paths that run towards greater x.</summary>
    public static Vector3 GetPathFollowTargetPos(Vector3 curLocation, Vector3 curVelocity, Vector3[] points, float futureDistance,
        out float futureLocationToPathDistance)
    {
        // Velocity gives only the direction; speed does not change how far ahead the point lies.
        // At rest the point is the current location.
        var future = curLocation + Unit(curVelocity) * futureDistance;
        // With fewer than two points the loop does not run: the distance stays at this maximum and
        // the target is the current location.
        futureLocationToPathDistance = float.MaxValue;
        var target = curLocation;
        for (var i = 0; i + 1 < points.Length; i++)
        {
            var (a, b) = (points[i], points[i + 1]);
            var normal = GetNormalPosOntoLineAB(future, a, b);
            // The foot was not clamped, so it is checked here by x alone, which is why the points
            // must run towards greater x.
            if (normal.X < a.X || normal.X > b.X)
                normal = b;

            var distance = Vector3.Distance(future, normal);
            // On a tie the earlier segment stays.
            if (distance >= futureLocationToPathDistance)
                continue;

            futureLocationToPathDistance = distance;
            target = normal + Unit(b - a) * LookAhead;
            // An aim past the end of the segment turns the corner with what is left of the
            // look-ahead. With b at x = 100 and the foot at 90, 10 of the 25 are used up and 15 go
            // along the next segment. The last segment has no next one, so there the aim may pass
            // its end.
            if ((target.X < a.X || target.X > b.X) && i + 2 < points.Length)
                target = b + Unit(points[i + 2] - b) * (LookAhead - Vector3.Distance(normal, b));
        }
        return target;
    }

    /// <summary>
    /// Comparing squares spares a root for vectors that are short enough. (3, 4, 0) with a limit of
    /// 2 becomes (1.2, 1.6, 0).
    /// </summary>
    public static Vector3 ClampMagnitude(Vector3 vec, float maxLength) =>
        vec.LengthSquared() >= maxLength * maxLength ? Unit(vec) * maxLength : vec;

    /// <summary>Two decimals, a half to the even neighbour; z stays.</summary>
    public static void RoundNear(ref Vector3 vec) => vec = new(Round(vec.X), Round(vec.Y), vec.Z);
    public static void RoundNear(ref Vector2 vec) => vec = new(Round(vec.X), Round(vec.Y));
    public static void RoundNear(ref float value) => value = Round(value);

    /// <summary>
    /// 0.125 becomes 12.5, then 12, then 0.12; 0.375 becomes 37.5, then 38, then 0.38.
    /// </summary>
    static float Round(float value) => MathF.Round(value * 100, MidpointRounding.ToEven) / 100;
    /// <summary>Of length 1, or none.</summary>
    public static Vector3 Unit(Vector3 vector) => vector.Length() is var length && length > 0.00001f ? vector / length : default;
}
