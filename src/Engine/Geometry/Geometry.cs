using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Vectors and turns.</summary>
public static class Geometry
{
    const float Near = 0.00001f;
    const float ToRadians = MathF.PI / 180;

    /// <summary>Equal to within 0.00001 on each axis.</summary>
    public static bool IsNear(this Vector3 a, Vector3 b) => IsNear(a.XY(), b.XY()) && MathF.Abs(a.Z - b.Z) <= Near;
    public static bool IsNear(this Vector2 a, Vector2 b) => MathF.Abs(a.X - b.X) <= Near && MathF.Abs(a.Y - b.Y) <= Near;
    public static Vector2 XY(this Vector3 v) => new(v.X, v.Y);
    public static Vector3 AtZ(this Vector2 v, float z = 0) => new(v, z);

    /// <summary>Axis by axis; what is divided by 0 reads as 0.</summary>
    internal static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);

    /// <summary>Degrees about z, then x, then y.</summary>
    public static Quaternion ToRotation(this Vector3 angles) =>
        Quaternion.CreateFromYawPitchRoll(angles.Y * ToRadians, angles.X * ToRadians, angles.Z * ToRadians);

    /// <summary>Each angle from 0 up to 360.</summary>
    public static Vector3 ToAngles(this Quaternion rotation)
    {
        var right = Vector3.Transform(Vector3.UnitX, rotation);
        var up = Vector3.Transform(Vector3.UnitY, rotation);
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        var x = MathF.Asin(Math.Clamp(-forward.Y, -1, 1));

        // Looking straight up or down, only the sum of the other two turns can be told.
        return MathF.Abs(forward.Y) > 0.99999f
            ? Positive(x, MathF.Atan2(-right.Z, right.X), 0)
            : Positive(x, MathF.Atan2(forward.X, forward.Z), MathF.Atan2(right.Y, up.Y));
    }

    /// <summary>Turns z along the direction; along +x that is 90 about y.</summary>
    public static Quaternion LookAlong(Vector3 direction, Vector3? up = null)
    {
        if (direction.LengthSquared() < 1e-12f)
            return Quaternion.Identity;

        var z = Vector3.Normalize(direction);
        var x = Vector3.Cross(up ?? Vector3.UnitY, z);
        if (x.LengthSquared() < 1e-10f)
            x = Vector3.Cross(MathF.Abs(z.Y) > 0.9f ? -MathF.Sign(z.Y) * Vector3.UnitZ : Vector3.UnitY, z);
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>A smooth way between two values that leaves and arrives with the given speeds, u from 0 to 1.</summary>
    internal static float Hermite(float from, float leaving, float to, float arriving, float u)
    {
        var square = u * u;
        var cube = square * u;
        return (2 * cube - 3 * square + 1) * from + (cube - 2 * square + u) * leaving
            + (3 * square - 2 * cube) * to + (cube - square) * arriving;
    }

    static Vector3 Positive(float x, float y, float z) => new(Positive(x), Positive(y), Positive(z));

    static float Positive(float radians) => (radians / ToRadians % 360 + 360) % 360;
}
