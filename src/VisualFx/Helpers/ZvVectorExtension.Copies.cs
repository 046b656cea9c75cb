/*
 * Returns changed copies of vectors, so calls can be chained inside one expression. The short
 * names do the arithmetic, and each name starting with "with" only forwards to its short
 * counterpart, so a change to one shows in both. The first four helpers cut a Vector3 down to a
 * pair; the rest return the type they were given. The input is passed by value and stays as it
 * was, so a result that is not used is lost.
 */
namespace Orvantis.VisualFx;

/// <summary>Copies with some components replaced, raised or multiplied; the names with "with" do the same.</summary>
public static partial class ZvVectorExtension
{
    /// <summary>
    /// Without an argument this reads a pair; the overloads of the same name that take values
    /// replace components and return a Vector3.
    /// </summary>
    public static Vector2 xy(this Vector3 vector) => new(vector.X, vector.Y);
    /// <summary>
    /// Z moves into the pair's Y: (1, 2, 3) gives (1, 3).
    /// </summary>
    public static Vector2 xz(this Vector3 vector) => new(vector.X, vector.Z);
    /// <summary>
    /// Despite the prefix the result is a Vector2, so a chain goes on with the two-part helpers and
    /// the third component is gone.
    /// </summary>
    public static Vector2 withXy(this Vector3 vector) => vector.xy();
    public static Vector2 withXz(this Vector3 vector) => vector.xz();

    /// <summary>
    /// Looks like the scene object helper x, but that one moves the object. Calling this on a
    /// Position returns a new vector and moves nothing until it is assigned.
    /// </summary>
    public static Vector3 x(this Vector3 vector, float value) => vector with { X = value };
    /// <summary>
    /// Order matters in a chain: (1, 2, 3) with xPlus(1) and then xMul(2) has X = 4, while the
    /// reverse order gives 3.
    /// </summary>
    public static Vector3 xPlus(this Vector3 vector, float value) => vector with { X = vector.X + value };
    /// <summary>
    /// Y and Z are copied unchanged, so the length and the direction of the vector may both change.
    /// </summary>
    public static Vector3 xMul(this Vector3 vector, float value) => vector with { X = vector.X * value };
    public static Vector3 y(this Vector3 vector, float value) => vector with { Y = value };
    public static Vector3 yPlus(this Vector3 vector, float value) => vector with { Y = vector.Y + value };
    public static Vector3 yMul(this Vector3 vector, float value) => vector with { Y = vector.Y * value };
    public static Vector3 z(this Vector3 vector, float value) => vector with { Z = value };
    public static Vector3 zPlus(this Vector3 vector, float value) => vector with { Z = vector.Z + value };
    /// <summary>
    /// A factor of 0 flattens the copy onto z = 0 and keeps X and Y: (1, 2, 3) becomes (1, 2, 0).
    /// </summary>
    public static Vector3 zMul(this Vector3 vector, float value) => vector with { Z = vector.Z * value };
    /// <summary>
    /// Z comes from the vector being extended and the rest from the argument: (1, 2, 3) with (7, 8)
    /// gives (7, 8, 3).
    /// </summary>
    public static Vector3 xy(this Vector3 vector, Vector2 xy) => vector with { X = xy.X, Y = xy.Y };
    public static Vector3 xy(this Vector3 vector, float x, float y) => vector with { X = x, Y = y };
    /// <summary>
    /// Adds a pair without widening it to three parts first: (1, 2, 3) plus (10, 20) gives (11, 22,
    /// 3).
    /// </summary>
    public static Vector3 xyPlus(this Vector3 vector, Vector2 xy) => vector with { X = vector.X + xy.X, Y = vector.Y + xy.Y };
    public static Vector3 xyPlus(this Vector3 vector, float x, float y) => vector with { X = vector.X + x, Y = vector.Y + y };
    public static Vector3 xyMul(this Vector3 vector, Vector2 xy) => vector with { X = vector.X * xy.X, Y = vector.Y * xy.Y };
    /// <summary>
    /// Takes a factor per axis; pass 1 for one that should stay, since 0 would wipe it out.
    /// </summary>
    public static Vector3 xyMul(this Vector3 vector, float x, float y) => vector with { X = vector.X * x, Y = vector.Y * y };
    /// <summary>
    /// The argument's Y is stored in Z, the same packing that the reading xz uses, so a pair read
    /// there can be put back here.
    /// </summary>
    public static Vector3 xz(this Vector3 vector, Vector2 xz) => vector with { X = xz.X, Z = xz.Y };
    public static Vector3 xz(this Vector3 vector, float x, float z) => vector with { X = x, Z = z };
    /// <summary>
    /// From (1, 2, 3), the pair (10, 20) gives (11, 2, 23): its Y is added to Z, and the vector's
    /// own Y is not touched.
    /// </summary>
    public static Vector3 xzPlus(this Vector3 vector, Vector2 xz) => vector with { X = vector.X + xz.X, Z = vector.Z + xz.Y };
    public static Vector3 xzPlus(this Vector3 vector, float x, float z) => vector with { X = vector.X + x, Z = vector.Z + z };
    /// <summary>
    /// Here xz.Y is the factor for Z: (1, 2, 3) with (2, 3) gives (2, 2, 9).
    /// </summary>
    public static Vector3 xzMul(this Vector3 vector, Vector2 xz) => vector with { X = vector.X * xz.X, Z = vector.Z * xz.Y };
    public static Vector3 xzMul(this Vector3 vector, float x, float z) => vector with { X = vector.X * x, Z = vector.Z * z };
    /// <summary>
    /// Replaces all three components, so nothing of the first vector is left in the result.
    /// </summary>
    public static Vector3 xyz(this Vector3 vector, Vector3 xyz) => vector with { X = xyz.X, Y = xyz.Y, Z = xyz.Z };
    public static Vector3 xyz(this Vector3 vector, float x, float y, float z) => vector with { X = x, Y = y, Z = z };
    public static Vector3 xyzPlus(this Vector3 vector, Vector3 xyz) => vector with { X = vector.X + xyz.X, Y = vector.Y + xyz.Y, Z = vector.Z + xyz.Z };
    public static Vector3 xyzPlus(this Vector3 vector, float x, float y, float z) => vector with { X = vector.X + x, Y = vector.Y + y, Z = vector.Z + z };
    /// <summary>
    /// Multiplies part by part and gives a vector, not a dot product: (1, 2, 3) with (4, 5, 6)
    /// gives (4, 10, 18).
    /// </summary>
    public static Vector3 xyzMul(this Vector3 vector, Vector3 xyz) => vector with { X = vector.X * xyz.X, Y = vector.Y * xyz.Y, Z = vector.Z * xyz.Z };
    public static Vector3 xyzMul(this Vector3 vector, float x, float y, float z) => vector with { X = vector.X * x, Y = vector.Y * y, Z = vector.Z * z };

    /// <summary>
    /// Pure forwarding: change the arithmetic in x, not here, or the two names drift apart.
    /// </summary>
    public static Vector3 withX(this Vector3 vector, float value) => vector.x(value);
    public static Vector3 withXPlus(this Vector3 vector, float value) => vector.xPlus(value);
    public static Vector3 withXMul(this Vector3 vector, float value) => vector.xMul(value);
    public static Vector3 withY(this Vector3 vector, float value) => vector.y(value);
    public static Vector3 withYPlus(this Vector3 vector, float value) => vector.yPlus(value);
    public static Vector3 withYMul(this Vector3 vector, float value) => vector.yMul(value);
    /// <summary>
    /// Useful for setting a depth inside an expression: (1, 2, 3) with 0 gives (1, 2, 0).
    /// </summary>
    public static Vector3 withZ(this Vector3 vector, float value) => vector.z(value);
    public static Vector3 withZPlus(this Vector3 vector, float value) => vector.zPlus(value);
    public static Vector3 withZMul(this Vector3 vector, float value) => vector.zMul(value);
    /// <summary>
    /// With an argument the result stays a Vector3 and keeps Z, unlike the form without one.
    /// </summary>
    public static Vector3 withXy(this Vector3 vector, Vector2 xy) => vector.xy(xy);
    public static Vector3 withXy(this Vector3 vector, float x, float y) => vector.xy(x, y);
    public static Vector3 withXyPlus(this Vector3 vector, Vector2 xy) => vector.xyPlus(xy);
    public static Vector3 withXyPlus(this Vector3 vector, float x, float y) => vector.xyPlus(x, y);
    public static Vector3 withXyMul(this Vector3 vector, Vector2 xy) => vector.xyMul(xy);
    public static Vector3 withXyMul(this Vector3 vector, float x, float y) => vector.xyMul(x, y);
    /// <summary>
    /// Follows the packing of xz, so the pair's second number ends up in Z and Y is kept.
    /// </summary>
    public static Vector3 withXz(this Vector3 vector, Vector2 xz) => vector.xz(xz);
    public static Vector3 withXz(this Vector3 vector, float x, float z) => vector.xz(x, z);
    public static Vector3 withXzPlus(this Vector3 vector, Vector2 xz) => vector.xzPlus(xz);
    public static Vector3 withXzPlus(this Vector3 vector, float x, float z) => vector.xzPlus(x, z);
    public static Vector3 withXzMul(this Vector3 vector, Vector2 xz) => vector.xzMul(xz);
    /// <summary>
    /// Named factors avoid the packing question: x scales X and z scales Z directly.
    /// </summary>
    public static Vector3 withXzMul(this Vector3 vector, float x, float z) => vector.xzMul(x, z);
    public static Vector3 withXyz(this Vector3 vector, Vector3 xyz) => vector.xyz(xyz);
    public static Vector3 withXyz(this Vector3 vector, float x, float y, float z) => vector.xyz(x, y, z);
    public static Vector3 withXyzPlus(this Vector3 vector, Vector3 xyz) => vector.xyzPlus(xyz);
    public static Vector3 withXyzPlus(this Vector3 vector, float x, float y, float z) => vector.xyzPlus(x, y, z);
    public static Vector3 withXyzMul(this Vector3 vector, Vector3 xyz) => vector.xyzMul(xyz);
    /// <summary>
    /// Three separate factors, with no vector needed: (1, 2, 3) with 2, 1, 0 gives (2, 2, 0).
    /// </summary>
    public static Vector3 withXyzMul(this Vector3 vector, float x, float y, float z) => vector.xyzMul(x, y, z);

    /// <summary>
    /// The overload is chosen by the type of the vector, so the same call on a Vector2 stays a
    /// Vector2.
    /// </summary>
    public static Vector2 x(this Vector2 vector, float value) => vector with { X = value };
    public static Vector2 xPlus(this Vector2 vector, float value) => vector with { X = vector.X + value };
    public static Vector2 xMul(this Vector2 vector, float value) => vector with { X = vector.X * value };
    public static Vector2 y(this Vector2 vector, float value) => vector with { Y = value };
    public static Vector2 yPlus(this Vector2 vector, float value) => vector with { Y = vector.Y + value };
    public static Vector2 yMul(this Vector2 vector, float value) => vector with { Y = vector.Y * value };
    /// <summary>
    /// Both components are replaced, so the result equals the argument.
    /// </summary>
    public static Vector2 xy(this Vector2 vector, Vector2 xy) => vector with { X = xy.X, Y = xy.Y };
    public static Vector2 xy(this Vector2 vector, float x, float y) => vector with { X = x, Y = y };
    public static Vector2 xyPlus(this Vector2 vector, Vector2 xy) => vector with { X = vector.X + xy.X, Y = vector.Y + xy.Y };
    public static Vector2 xyPlus(this Vector2 vector, float x, float y) => vector with { X = vector.X + x, Y = vector.Y + y };
    /// <summary>
    /// Scales each axis by its own factor: (3, 4) with (2, 0.5) gives (6, 2).
    /// </summary>
    public static Vector2 xyMul(this Vector2 vector, Vector2 xy) => vector with { X = vector.X * xy.X, Y = vector.Y * xy.Y };
    public static Vector2 xyMul(this Vector2 vector, float x, float y) => vector with { X = vector.X * x, Y = vector.Y * y };

    /// <summary>
    /// Forwards to the two-part x, so Y passes through unchanged.
    /// </summary>
    public static Vector2 withX(this Vector2 vector, float value) => vector.x(value);
    public static Vector2 withXPlus(this Vector2 vector, float value) => vector.xPlus(value);
    public static Vector2 withXMul(this Vector2 vector, float value) => vector.xMul(value);
    public static Vector2 withY(this Vector2 vector, float value) => vector.y(value);
    public static Vector2 withYPlus(this Vector2 vector, float value) => vector.yPlus(value);
    public static Vector2 withYMul(this Vector2 vector, float value) => vector.yMul(value);
    public static Vector2 withXy(this Vector2 vector, Vector2 xy) => vector.xy(xy);
    public static Vector2 withXy(this Vector2 vector, float x, float y) => vector.xy(x, y);
    /// <summary>
    /// From (1, 2), the pair (10, 20) gives (11, 22); the original still holds (1, 2).
    /// </summary>
    public static Vector2 withXyPlus(this Vector2 vector, Vector2 xy) => vector.xyPlus(xy);
    public static Vector2 withXyPlus(this Vector2 vector, float x, float y) => vector.xyPlus(x, y);
    public static Vector2 withXyMul(this Vector2 vector, Vector2 xy) => vector.xyMul(xy);
    /// <summary>
    /// Equal factors keep the direction or, when negative, reverse it; unequal ones can bend it:
    /// (1, 1) with 2 and 1 gives (2, 1).
    /// </summary>
    public static Vector2 withXyMul(this Vector2 vector, float x, float y) => vector.xyMul(x, y);
}
