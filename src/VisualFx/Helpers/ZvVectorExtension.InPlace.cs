/*
 * Writes the results of copying vector helpers back into the caller's own variable. Each extension
 * takes its vector by reference, lets the helper of the same name without "set" work out a new
 * value from the present one, and passes both to Put, which stores the value and returns the same
 * reference. The next call in a chain therefore reads what the last one wrote and changes the same
 * variable. The receiver must be a writable variable, such as a local, a field or an array
 * element; a property or a readonly field does not compile. No state is kept between calls.
 */
namespace Orvantis.VisualFx;

/// <summary>Change a vector in place and answer the vector itself, so that calls chain.</summary>
public static partial class ZvVectorExtension
{
    /// <summary>
    /// C# evaluates both arguments before the body runs, so the new value is worked out in full
    /// from the old vector and then stored in one assignment. A helper thus cannot see a
    /// half-changed vector.
    /// </summary>
    static ref T Put<T>(ref T vector, T value)
    {
        vector = value;
        // The chain depends on this reference. In v.setX(1).setYPlus(2) a plain return value would
        // leave the second call with no variable to write to, and it would not compile.
        return ref vector;
    }

    /// <summary>
    /// Keeping the answer in a plain var copies the vector, and later changes to that copy do not
    /// reach the source. To hold on to the same storage, declare the local as ref var and put ref
    /// before the call.
    /// </summary>
    public static ref Vector3 setX(this ref Vector3 vector, float value) => ref Put(ref vector, vector.x(value));
    public static ref Vector3 setXPlus(this ref Vector3 vector, float value) => ref Put(ref vector, vector.xPlus(value));
    public static ref Vector3 setXMul(this ref Vector3 vector, float value) => ref Put(ref vector, vector.xMul(value));
    public static ref Vector3 setY(this ref Vector3 vector, float value) => ref Put(ref vector, vector.y(value));
    public static ref Vector3 setYPlus(this ref Vector3 vector, float value) => ref Put(ref vector, vector.yPlus(value));
    public static ref Vector3 setYMul(this ref Vector3 vector, float value) => ref Put(ref vector, vector.yMul(value));
    public static ref Vector3 setZ(this ref Vector3 vector, float value) => ref Put(ref vector, vector.z(value));
    public static ref Vector3 setZPlus(this ref Vector3 vector, float value) => ref Put(ref vector, vector.zPlus(value));
    public static ref Vector3 setZMul(this ref Vector3 vector, float value) => ref Put(ref vector, vector.zMul(value));
    /// <summary>
    /// The pair is passed by value, so it is copied before the write and may be taken from the very
    /// vector that is being changed.
    /// </summary>
    public static ref Vector3 setXy(this ref Vector3 vector, Vector2 xy) => ref Put(ref vector, vector.xy(xy));
    public static ref Vector3 setXy(this ref Vector3 vector, float x, float y) => ref Put(ref vector, vector.xy(x, y));
    public static ref Vector3 setXyPlus(this ref Vector3 vector, Vector2 xy) => ref Put(ref vector, vector.xyPlus(xy));
    public static ref Vector3 setXyPlus(this ref Vector3 vector, float x, float y) => ref Put(ref vector, vector.xyPlus(x, y));
    public static ref Vector3 setXyMul(this ref Vector3 vector, Vector2 xy) => ref Put(ref vector, vector.xyMul(xy));
    public static ref Vector3 setXyMul(this ref Vector3 vector, float x, float y) => ref Put(ref vector, vector.xyMul(x, y));
    public static ref Vector3 setXz(this ref Vector3 vector, Vector2 xz) => ref Put(ref vector, vector.xz(xz));
    public static ref Vector3 setXz(this ref Vector3 vector, float x, float z) => ref Put(ref vector, vector.xz(x, z));
    public static ref Vector3 setXzPlus(this ref Vector3 vector, Vector2 xz) => ref Put(ref vector, vector.xzPlus(xz));
    public static ref Vector3 setXzPlus(this ref Vector3 vector, float x, float z) => ref Put(ref vector, vector.xzPlus(x, z));
    public static ref Vector3 setXzMul(this ref Vector3 vector, Vector2 xz) => ref Put(ref vector, vector.xzMul(xz));
    public static ref Vector3 setXzMul(this ref Vector3 vector, float x, float z) => ref Put(ref vector, vector.xzMul(x, z));
    public static ref Vector3 setXyz(this ref Vector3 vector, Vector3 xyz) => ref Put(ref vector, vector.xyz(xyz));
    public static ref Vector3 setXyz(this ref Vector3 vector, float x, float y, float z) => ref Put(ref vector, vector.xyz(x, y, z));
    public static ref Vector3 setXyzPlus(this ref Vector3 vector, Vector3 xyz) => ref Put(ref vector, vector.xyzPlus(xyz));
    public static ref Vector3 setXyzPlus(this ref Vector3 vector, float x, float y, float z) => ref Put(ref vector, vector.xyzPlus(x, y, z));
    public static ref Vector3 setXyzMul(this ref Vector3 vector, Vector3 xyz) => ref Put(ref vector, vector.xyzMul(xyz));
    public static ref Vector3 setXyzMul(this ref Vector3 vector, float x, float y, float z) => ref Put(ref vector, vector.xyzMul(x, y, z));

    /// <summary>
    /// A ref receiver must match its type exactly, with no conversion between Vector2 and Vector3,
    /// so both sizes can share these names without ambiguity.
    /// </summary>
    public static ref Vector2 setX(this ref Vector2 vector, float value) => ref Put(ref vector, vector.x(value));
    public static ref Vector2 setXPlus(this ref Vector2 vector, float value) => ref Put(ref vector, vector.xPlus(value));
    public static ref Vector2 setXMul(this ref Vector2 vector, float value) => ref Put(ref vector, vector.xMul(value));
    public static ref Vector2 setY(this ref Vector2 vector, float value) => ref Put(ref vector, vector.y(value));
    public static ref Vector2 setYPlus(this ref Vector2 vector, float value) => ref Put(ref vector, vector.yPlus(value));
    public static ref Vector2 setYMul(this ref Vector2 vector, float value) => ref Put(ref vector, vector.yMul(value));
    public static ref Vector2 setXy(this ref Vector2 vector, Vector2 xy) => ref Put(ref vector, vector.xy(xy));
    public static ref Vector2 setXy(this ref Vector2 vector, float x, float y) => ref Put(ref vector, vector.xy(x, y));
    public static ref Vector2 setXyPlus(this ref Vector2 vector, Vector2 xy) => ref Put(ref vector, vector.xyPlus(xy));
    public static ref Vector2 setXyPlus(this ref Vector2 vector, float x, float y) => ref Put(ref vector, vector.xyPlus(x, y));
    public static ref Vector2 setXyMul(this ref Vector2 vector, Vector2 xy) => ref Put(ref vector, vector.xyMul(xy));
    public static ref Vector2 setXyMul(this ref Vector2 vector, float x, float y) => ref Put(ref vector, vector.xyMul(x, y));
}
