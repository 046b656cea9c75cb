/*
 * Reads and changes the turn and scale of a scene object one axis at a time. The rot helpers work
 * on Angles, the localRot helpers on LocalAngles and the localScale helpers on LocalScale. Plus
 * and Mul for one axis go through that axis's reader and writer. The scale helpers for two or
 * three axes take a single number for all the axes they change and work on the vector directly.
 */
namespace Orvantis.VisualFx;

/// <summary>One axis of angles in degrees, and of the scale.</summary>
public static partial class ZvTransformExtension
{
    public static float rotX(this SceneObject tr) => tr.Angles.X;
    /// <summary>
    /// Sets one angle and writes the other two back as they were read, so all three pass through
    /// the Angles setter.
    /// </summary>
    public static void rotX(this SceneObject tr, float v) => tr.Angles = tr.Angles with { X = v };
    /// <summary>
    /// The sum is not wrapped before it is stored: 350 plus 20 is handed over as 370.
    /// </summary>
    public static void rotXPlus(this SceneObject tr, float v) => tr.rotX(tr.rotX() + v);
    /// <summary>
    /// Depends on which of several equal angles is read: half of 30 is 15, but half of 390 is 195,
    /// a different turn.
    /// </summary>
    public static void rotXMul(this SceneObject tr, float v) => tr.rotX(tr.rotX() * v);

    public static float rotY(this SceneObject tr) => tr.Angles.Y;
    public static void rotY(this SceneObject tr, float v) => tr.Angles = tr.Angles with { Y = v };
    public static void rotYPlus(this SceneObject tr, float v) => tr.rotY(tr.rotY() + v);
    public static void rotYMul(this SceneObject tr, float v) => tr.rotY(tr.rotY() * v);

    public static float rotZ(this SceneObject tr) => tr.Angles.Z;
    public static void rotZ(this SceneObject tr, float v) => tr.Angles = tr.Angles with { Z = v };
    public static void rotZPlus(this SceneObject tr, float v) => tr.rotZ(tr.rotZ() + v);
    public static void rotZMul(this SceneObject tr, float v) => tr.rotZ(tr.rotZ() * v);

    public static float localRotX(this SceneObject tr) => tr.LocalAngles.X;
    /// <summary>
    /// Writes LocalAngles, the same property that LookAt2DWorldPos turns, so the later call decides
    /// the Z angle.
    /// </summary>
    public static void localRotX(this SceneObject tr, float v) => tr.LocalAngles = tr.LocalAngles with { X = v };
    public static void localRotXPlus(this SceneObject tr, float v) => tr.localRotX(tr.localRotX() + v);
    public static void localRotXMul(this SceneObject tr, float v) => tr.localRotX(tr.localRotX() * v);

    public static float localRotY(this SceneObject tr) => tr.LocalAngles.Y;
    public static void localRotY(this SceneObject tr, float v) => tr.LocalAngles = tr.LocalAngles with { Y = v };
    public static void localRotYPlus(this SceneObject tr, float v) => tr.localRotY(tr.localRotY() + v);
    public static void localRotYMul(this SceneObject tr, float v) => tr.localRotY(tr.localRotY() * v);

    public static float localRotZ(this SceneObject tr) => tr.LocalAngles.Z;
    public static void localRotZ(this SceneObject tr, float v) => tr.LocalAngles = tr.LocalAngles with { Z = v };
    public static void localRotZPlus(this SceneObject tr, float v) => tr.localRotZ(tr.localRotZ() + v);
    /// <summary>
    /// A factor of 0 sets this angle to 0 and leaves the other two alone.
    /// </summary>
    public static void localRotZMul(this SceneObject tr, float v) => tr.localRotZ(tr.localRotZ() * v);

    public static float localScaleX(this SceneObject tr) => tr.LocalScale.X;
    /// <summary>
    /// Only this axis changes, so the object's proportions change with it: (2, 2, 2) with 3 becomes
    /// (3, 2, 2).
    /// </summary>
    public static void localScaleX(this SceneObject tr, float v) => tr.LocalScale = tr.LocalScale with { X = v };
    public static void localScaleXPlus(this SceneObject tr, float v) => tr.localScaleX(tr.localScaleX() + v);
    /// <summary>
    /// A factor of 1 changes nothing and -1 turns the sign of the axis; once the scale is 0, no
    /// finite factor brings it back.
    /// </summary>
    public static void localScaleXMul(this SceneObject tr, float v) => tr.localScaleX(tr.localScaleX() * v);

    public static float localScaleY(this SceneObject tr) => tr.LocalScale.Y;
    public static void localScaleY(this SceneObject tr, float v) => tr.LocalScale = tr.LocalScale with { Y = v };
    public static void localScaleYPlus(this SceneObject tr, float v) => tr.localScaleY(tr.localScaleY() + v);
    public static void localScaleYMul(this SceneObject tr, float v) => tr.localScaleY(tr.localScaleY() * v);

    public static float localScaleZ(this SceneObject tr) => tr.LocalScale.Z;
    public static void localScaleZ(this SceneObject tr, float v) => tr.LocalScale = tr.LocalScale with { Z = v };
    public static void localScaleZPlus(this SceneObject tr, float v) => tr.localScaleZ(tr.localScaleZ() + v);
    public static void localScaleZMul(this SceneObject tr, float v) => tr.localScaleZ(tr.localScaleZ() * v);

    /// <summary>
    /// Makes X and Y equal, so any earlier difference between them is lost: (1, 2, 3) with 5
    /// becomes (5, 5, 3).
    /// </summary>
    public static void localScaleXY(this SceneObject tr, float v) => tr.LocalScale = new(v, v, tr.LocalScale.Z);
    /// <summary>
    /// The 0 leaves Z alone: (1, 2, 3) with 0.5 becomes (1.5, 2.5, 3).
    /// </summary>
    public static void localScaleXYPlus(this SceneObject tr, float v) => tr.LocalScale += new Vector3(v, v, 0);
    /// <summary>
    /// Here it takes a 1 to leave Z alone. The ratio of X to Y is kept: (1, 2, 3) with 2 becomes
    /// (2, 4, 3).
    /// </summary>
    public static void localScaleXYMul(this SceneObject tr, float v) => tr.LocalScale *= new Vector3(v, v, 1);

    /// <summary>
    /// Spreads one number over three axes, replacing whatever scale there was.
    /// </summary>
    public static void localScaleXYZ(this SceneObject tr, float v) => tr.LocalScale = new(v);
    /// <summary>
    /// Adds the same amount to each axis, which shifts the proportions: (1, 2, 3) plus 1 is (2, 3,
    /// 4).
    /// </summary>
    public static void localScaleXYZPlus(this SceneObject tr, float v) => tr.LocalScale += new Vector3(v);
    /// <summary>
    /// Keeps the proportions, unlike the sum above: (1, 2, 3) times 2 is (2, 4, 6).
    /// </summary>
    public static void localScaleXYZMul(this SceneObject tr, float v) => tr.LocalScale *= v;
}
