/*
 * Returns mirrored, turned or resized copies of vectors and leaves the input as it was. The turns
 * about a single axis all rest on the 2D Rotate: each picks the two components that move, turns
 * them as a flat pair and puts the third back. RotateEuler goes through a quaternion instead.
 * Angles are in degrees throughout.
 */
namespace Orvantis.VisualFx;

/// <summary>Small work on vectors: mirrors, turns by degrees, other sizes.</summary>
public static partial class ZvVectorExtension
{
    /// <summary>
    /// Pi / 180.
    /// </summary>
    const float ToRadians = 0.017453292f;

    public static Vector3 withMirrorX(this Vector3 vector) => vector with { X = -vector.X };
    public static Vector3 withMirrorY(this Vector3 vector) => vector with { Y = -vector.Y };
    public static Vector3 withMirrorZ(this Vector3 vector) => vector with { Z = -vector.Z };
    public static Vector3 withMirrorXy(this Vector3 vector) => new(-vector.X, -vector.Y, vector.Z);
    public static Vector3 withMirrorXz(this Vector3 vector) => new(-vector.X, vector.Y, -vector.Z);
    public static Vector2 withMirrorX(this Vector2 vector) => vector with { X = -vector.X };
    public static Vector2 withMirrorY(this Vector2 vector) => vector with { Y = -vector.Y };
    public static Vector2 withMirrorXy(this Vector2 vector) => -vector;

    /// <summary>Counter-clockwise.</summary>
    public static Vector2 Rotate(this Vector2 vector, float degrees)
    {
        // (1, 0) turned by 90 degrees gives about (0, 1).
        var (sin, cos) = MathF.SinCos(degrees * ToRadians);
        return new(vector.X * cos - vector.Y * sin, vector.X * sin + vector.Y * cos);
    }

    public static Vector2 RotateClokwise(this Vector2 vector, float degrees) => Rotate(vector, -degrees);

    public static Vector3 RotateX(this Vector3 vector, float degrees)
    {
        // The pair is (y, z), so a positive turn carries y towards z: (0, 1, 0) by 90 degrees
        // gives about (0, 0, 1).
        var turned = Rotate(new(vector.Y, vector.Z), degrees);
        return new(vector.X, turned.X, turned.Y);
    }

    public static Vector3 RotateY(this Vector3 vector, float degrees)
    {
        // The pair is (z, x) and not (x, z); swapping it would reverse the turn. (0, 0, 1) by 90
        // degrees gives about (1, 0, 0), which is why turned.Y goes back into x.
        var turned = Rotate(new(vector.Z, vector.X), degrees);
        return new(turned.Y, vector.Y, turned.X);
    }

    public static Vector3 RotateZ(this Vector3 vector, float degrees) => Rotate(vector.XY(), degrees).AtZ(vector.Z);

    public static Vector3 RotateEuler(this Vector3 vector, float xDeg, float yDeg, float zDeg) =>
        Vector3.Transform(vector, new Vector3(xDeg, yDeg, zDeg).ToRotation());

    /// <summary>
    /// The turn happens in 3D and z is then dropped, so a tilt about x or y can shorten the vector.
    /// </summary>
    public static Vector2 RotateEuler(this Vector2 vector, float xDeg, float yDeg, float zDeg) =>
        RotateEuler(vector.AtZ(), xDeg, yDeg, zDeg).XY();

    /// <summary>The dot product.</summary>
    public static float Multiply(this Vector2 vector1, Vector2 vector2) => Vector2.Dot(vector1, vector2);

    public static Vector2 toVec2(this Vector3 vector) => vector.XY();
    public static Vector3 toVec3(this Vector2 vector) => vector.AtZ();
    public static Vector3 toVec3WithZ(this Vector2 vector, float z) => vector.AtZ(z);
}
