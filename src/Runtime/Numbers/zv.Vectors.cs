/*
 * Short ways to make vectors from numbers or from a vector of the other size.
 */
namespace Orvantis.Runtime;

public static partial class zv
{
    public static Vector2 vec2(float x = 0, float y = 0) => new(x, y);
    /// <summary>
    /// vec2(5) lands here and gives (5, 5), since no default has to be filled in.
    /// </summary>
    public static Vector2 vec2(float xy) => new(xy);
    public static Vector2 vec2(Vector3 v) => v.XY();
    public static Vector2 vec2zero() => Vector2.Zero;
    public static Vector2 vec2one() => Vector2.One;

    public static Vector3 vec3(float x = 0, float y = 0, float z = 0) => new(x, y, z);
    public static Vector3 vec3(float xyz) => new(xyz);
    public static Vector3 vec3(Vector2 v) => v.AtZ();
    public static Vector3 vec3zero() => Vector3.Zero;
    public static Vector3 vec3one() => Vector3.One;
}
