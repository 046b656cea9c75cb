/*
 * Reads and changes LocalPosition, the place relative to the parent, by one axis, by a pair or as
 * a whole. Single-axis and pair changes read the present value, compute, and store through the
 * matching writer, which leaves the other axes alone. The forms for all three axes work on the
 * vector directly.
 */
namespace Orvantis.VisualFx;

/// <summary>Read and change the local position by its parts.</summary>
public static partial class ZvTransformExtension
{
    public static float localX(this SceneObject tr) => tr.LocalPosition.X;
    /// <summary>
    /// Assigning the changed copy back is what moves the object; Y and Z are carried over from the
    /// present value.
    /// </summary>
    public static void localX(this SceneObject tr, float v) => tr.LocalPosition = tr.LocalPosition with { X = v };
    public static void localXPlus(this SceneObject tr, float v) => tr.localX(tr.localX() + v);
    /// <summary>
    /// Scales the distance from the parent's origin along this axis: 3 times 2 gives 6, and 0 stays
    /// 0.
    /// </summary>
    public static void localXMul(this SceneObject tr, float v) => tr.localX(tr.localX() * v);

    public static float localY(this SceneObject tr) => tr.LocalPosition.Y;
    public static void localY(this SceneObject tr, float v) => tr.LocalPosition = tr.LocalPosition with { Y = v };
    public static void localYPlus(this SceneObject tr, float v) => tr.localY(tr.localY() + v);
    public static void localYMul(this SceneObject tr, float v) => tr.localY(tr.localY() * v);

    public static float localZ(this SceneObject tr) => tr.LocalPosition.Z;
    public static void localZ(this SceneObject tr, float v) => tr.LocalPosition = tr.LocalPosition with { Z = v };
    public static void localZPlus(this SceneObject tr, float v) => tr.localZ(tr.localZ() + v);
    public static void localZMul(this SceneObject tr, float v) => tr.localZ(tr.localZ() * v);

    public static Vector2 localXY(this SceneObject tr) => new(tr.LocalPosition.X, tr.LocalPosition.Y);
    /// <summary>
    /// Depth survives: from (1, 2, 3), the pair (7, 8) stores (7, 8, 3).
    /// </summary>
    public static void localXY(this SceneObject tr, Vector2 xy) => tr.LocalPosition = tr.LocalPosition with { X = xy.X, Y = xy.Y };
    public static void localXY(this SceneObject tr, float x, float y) => tr.localXY(new Vector2(x, y));
    public static void localXYPlus(this SceneObject tr, Vector2 xy) => tr.localXY(tr.localXY() + xy);
    public static void localXYMul(this SceneObject tr, Vector2 v) => tr.localXY(tr.localXY() * v);

    public static Vector2 localXZ(this SceneObject tr) => new(tr.LocalPosition.X, tr.LocalPosition.Z);
    /// <summary>
    /// The second component of the pair is Z, not Y: from (1, 2, 3), the pair (7, 8) stores (7, 2,
    /// 8).
    /// </summary>
    public static void localXZ(this SceneObject tr, Vector2 xz) => tr.LocalPosition = tr.LocalPosition with { X = xz.X, Z = xz.Y };
    public static void localXZ(this SceneObject tr, float x, float z) => tr.localXZ(new Vector2(x, z));
    public static void localXZPlus(this SceneObject tr, Vector2 xz) => tr.localXZ(tr.localXZ() + xz);
    /// <summary>
    /// Multiplies part by part, so xz.Y scales Z; use 1 for an axis that should stay.
    /// </summary>
    public static void localXZMul(this SceneObject tr, Vector2 v) => tr.localXZ(tr.localXZ() * v);

    public static Vector3 localXYZ(this SceneObject tr) => tr.LocalPosition;
    public static void localXYZ(this SceneObject tr, Vector3 xyz) => tr.LocalPosition = xyz;
    public static void localXYZ(this SceneObject tr, float x, float y, float z) => tr.LocalPosition = new(x, y, z);
    public static void localXYZPlus(this SceneObject tr, Vector3 xyz) => tr.LocalPosition += xyz;
    /// <summary>
    /// Each axis has its own factor: (1, 2, 3) times (2, 1, 0) gives (2, 2, 0).
    /// </summary>
    public static void localXYZMul(this SceneObject tr, Vector3 v) => tr.LocalPosition *= v;
}
