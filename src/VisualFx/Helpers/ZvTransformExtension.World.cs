/*
 * Reads and changes the Position of a scene object by one axis, a pair or all three. Changes to
 * one axis or a pair compute from the present value and store through the matching writer, which
 * carries the remaining axes over. The canvas helpers build on the X and Y forms, so a change here
 * reaches them too.
 */
namespace Orvantis.VisualFx;

/// <summary>One axis of a world position at a time: read it, write it, add to it, multiply it.</summary>
public static partial class ZvTransformExtension
{
    public static float x(this SceneObject tr) => tr.Position.X;
    /// <summary>
    /// The whole vector is assigned even for one axis: from (1, 2, 3), a value of 9 stores (9, 2,
    /// 3).
    /// </summary>
    public static void x(this SceneObject tr, float v) => tr.Position = tr.Position with { X = v };
    public static void xPlus(this SceneObject tr, float v) => tr.x(tr.x() + v);
    /// <summary>
    /// Scales the distance from the world origin, not from the parent: an object at 4 goes to 8
    /// with a factor of 2.
    /// </summary>
    public static void xMul(this SceneObject tr, float v) => tr.x(tr.x() * v);

    public static float y(this SceneObject tr) => tr.Position.Y;
    public static void y(this SceneObject tr, float v) => tr.Position = tr.Position with { Y = v };
    public static void yPlus(this SceneObject tr, float v) => tr.y(tr.y() + v);
    public static void yMul(this SceneObject tr, float v) => tr.y(tr.y() * v);

    public static float z(this SceneObject tr) => tr.Position.Z;
    public static void z(this SceneObject tr, float v) => tr.Position = tr.Position with { Z = v };
    public static void zPlus(this SceneObject tr, float v) => tr.z(tr.z() + v);
    public static void zMul(this SceneObject tr, float v) => tr.z(tr.z() * v);

    public static Vector2 xy(this SceneObject tr) => new(tr.Position.X, tr.Position.Y);
    public static void xy(this SceneObject tr, Vector2 xy) => tr.Position = tr.Position with { X = xy.X, Y = xy.Y };
    public static void xy(this SceneObject tr, float x, float y) => tr.xy(new Vector2(x, y));
    public static void xyPlus(this SceneObject tr, Vector2 xy) => tr.xy(tr.xy() + xy);
    /// <summary>
    /// Each axis has its own factor and Z is left out: (2, 3, 4) with (2, 1) gives (4, 3, 4).
    /// </summary>
    public static void xyMul(this SceneObject tr, Vector2 v) => tr.xy(tr.xy() * v);

    public static Vector2 xz(this SceneObject tr) => new(tr.Position.X, tr.Position.Z);
    /// <summary>
    /// The pair's Y lands in Z, matching the order in which the reader packs it.
    /// </summary>
    public static void xz(this SceneObject tr, Vector2 xz) => tr.Position = tr.Position with { X = xz.X, Z = xz.Y };
    public static void xz(this SceneObject tr, float x, float z) => tr.xz(new Vector2(x, z));
    /// <summary>
    /// Reader and writer both keep Z in the second slot, so (1, 2, 3) plus (10, 20) gives (11, 2,
    /// 23).
    /// </summary>
    public static void xzPlus(this SceneObject tr, Vector2 xz) => tr.xz(tr.xz() + xz);
    public static void xzMul(this SceneObject tr, Vector2 v) => tr.xz(tr.xz() * v);

    public static Vector3 xyz(this SceneObject tr) => tr.Position;
    public static void xyz(this SceneObject tr, Vector3 xyz) => tr.Position = xyz;
    public static void xyz(this SceneObject tr, float x, float y, float z) => tr.Position = new(x, y, z);
    public static void xyzPlus(this SceneObject tr, Vector3 xyz) => tr.Position += xyz;
    /// <summary>
    /// Factors apply per axis, so a 0 puts the object at the origin on that axis.
    /// </summary>
    public static void xyzMul(this SceneObject tr, Vector3 v) => tr.Position *= v;
}
