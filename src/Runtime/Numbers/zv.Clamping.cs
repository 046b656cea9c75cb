/*
 * Holds values within limits, gives signs and steps, and turns small numbers into hexadecimal text
 * and back. The vector overloads work axis by axis through the float ones, so the same edge rules
 * apply to each part. The rectangle methods differ: they change one axis at most per call.
 */
using System.Globalization;

namespace Orvantis.Runtime;

/// <summary>Limits, signs and hexadecimal texts.</summary>
public static partial class zv
{
    /// <summary>
    /// NaN fails the first test and comes out of Min as NaN, so it is passed on and not turned into
    /// 0 or 1.
    /// </summary>
    public static float saturate(float value) => value < 0 ? 0 : MathF.Min(value, 1);
    /// <summary>
    /// A value equal to the edge already gives 1.
    /// </summary>
    public static float step(float v, float edge) => v < edge ? 0 : 1;
    /// <summary>
    /// NaN falls through both tests and gives 1.
    /// </summary>
    public static float sign(float value) => value == 0 ? 0 : value < 0 ? -1 : 1;
    public static int sign(int value) => Math.Sign(value);

    /// <summary>The lower end wins when the ends are swapped.</summary>
    public static float clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;
    public static double clamp(double value, double min, double max) => value < min ? min : value > max ? max : value;
    public static int clamp(int value, int min, int max) => value < min ? min : value > max ? max : value;

    public static Vector2 clamp(Vector2 value, Vector2 min, Vector2 max) =>
        new(clamp(value.X, min.X, max.X), clamp(value.Y, min.Y, max.Y));

    public static Vector3 clamp(Vector3 value, Vector3 min, Vector3 max) =>
        new(clamp(value.X, min.X, max.X), clamp(value.Y, min.Y, max.Y), clamp(value.Z, min.Z, max.Z));

    public static float clampMax(float value, float max) => value > max ? max : value;
    public static int clampMax(int value, int max) => value > max ? max : value;
    public static Vector2 clampMax(Vector2 value, Vector2 max) => new(clampMax(value.X, max.X), clampMax(value.Y, max.Y));
    public static Vector3 clampMax(Vector3 value, Vector3 max) => new(clampMax(value.X, max.X), clampMax(value.Y, max.Y), clampMax(value.Z, max.Z));
    public static float clampMin(float value, float min) => value < min ? min : value;
    public static int clampMin(int value, int min) => value < min ? min : value;
    public static Vector2 clampMin(Vector2 value, Vector2 min) => new(clampMin(value.X, min.X), clampMin(value.Y, min.Y));

    /// <summary>The upper end is not looked at.</summary>
    public static Vector3 clampMin(Vector3 value, Vector3 min, Vector3 max = default) =>
        new(clampMin(value.X, min.X), clampMin(value.Y, min.Y), clampMin(value.Z, min.Z));

    /// <summary>Moves the point to the first side that it is beyond, and only to that one.</summary>
    public static Vector2 clampInRect(Vector2 value, Rect rect, float offset = 0) =>
        clampInFourCorners(value, rect.X, rect.Y, rect.Max.X, rect.Max.Y, offset);

    /// <summary>
    /// The arms are tried in order and the first match ends it, so X is settled before Y is looked
    /// at. With sides 0 and 10 and no offset, (-1, -1) becomes (0, -1); a second call would give
    /// (0, 0). A positive offset moves all four sides inwards.
    /// </summary>
    public static Vector2 clampInFourCorners(Vector2 value, float xMin, float yMin, float xMax, float yMax, float offset = 0) => value switch
    {
        _ when value.X < xMin + offset => value with { X = xMin + offset },
        _ when value.X > xMax - offset => value with { X = xMax - offset },
        _ when value.Y < yMin + offset => value with { Y = yMin + offset },
        _ when value.Y > yMax - offset => value with { Y = yMax - offset },
        _ => value,
    };

    public static float min(float a, float b) => MathF.Min(a, b);
    public static int min(int a, int b) => Math.Min(a, b);
    public static float max(float a, float b) => MathF.Max(a, b);
    public static int max(int a, int b) => Math.Max(a, b);

    public static string byteToHex(byte val) => val.ToString("X2");
    /// <summary>
    /// Four digits are the least width: 255 gives 00FF, while 65536 gives 10000. Numbers from 0 to
    /// 65535 come back unchanged through hexToInt.
    /// </summary>
    public static string intToHex(int val) => val.ToString("X4");

    /// <summary>The first two digits; hexToInt reads the first four.</summary>
    public static byte hexToByte(string hex) => byte.Parse(hex.AsSpan(0, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
    /// <summary>
    /// Text with fewer than four characters throws at the slice, before any parsing.
    /// </summary>
    public static int hexToInt(string hex) => int.Parse(hex.AsSpan(0, 4), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
}
