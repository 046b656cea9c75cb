/*
 * Draws random points on or in circles, spheres, boxes, rectangles and the screen. Each method
 * turns draws from rand01 or randf either into an angle and a distance or into coordinates along
 * the axes. How evenly the points lie depends on which quantity is drawn evenly, and this differs
 * even between overloads of the same name.
 */
using System.Runtime.CompilerServices;

namespace Orvantis.Runtime;

public static partial class zv
{
    public static Vector2 randOnCircle(float radius = 1) => polar2DRad(rand01() * TwoPi) * radius;

    /// <summary>Even in distance, so points gather in the middle.</summary>
    [OverloadResolutionPriority(1)]
    public static Vector2 randInCircle(float radius = 1)
    {
        var distance = rand01() * radius;
        return polar2DDeg(rand01() * 360) * distance;
    }

    /// <summary>
    /// A call without arguments goes to the overload with one radius, whose priority is higher;
    /// pass both radii to get a ring.
    /// </summary>
    public static Vector2 randInCircle(float inRadius = 1, float outRadius = 2)
    {
        var distance = randf(inRadius, outRadius);
        return polar2DDeg(rand01() * 360) * distance;
    }

    /// <summary>On the surface, evenly.</summary>
    [OverloadResolutionPriority(1)]
    public static Vector3 randInSphere(float radius = 1)
    {
        var around = rand01() * TwoPi;
        // Makes the Z part even from -1 to 1, as the cosine undoes Acos; equal bands of Z have
        // equal area on a sphere.
        var down = MathF.Acos(2 * rand01() - 1);
        return new Vector3(MathF.Sin(down) * MathF.Cos(around), MathF.Sin(down) * MathF.Sin(around), MathF.Cos(down)) * radius;
    }

    public static Vector3 randInSphere(float inRadius = 1, float outRadius = 2)
    {
        var distance = randf(inRadius, outRadius);
        var around = rand01() * 360 * DEG_TO_RAD;
        // The angle itself is even here, so directions lie closer together near the Z axis than in
        // the overload above.
        var down = rand01() * 180 * DEG_TO_RAD;
        return new Vector3(sin(down) * cos(around), sin(down) * sin(around), cos(down)) * distance;
    }

    public static Vector2 randOnBox(float width = 1, float height = 1)
    {
        var along = rand01();
        // Cutting to a whole number picks each side equally often, whatever its length; a draw of
        // exactly 1 gives 4 and ends in the default arm.
        return (int)(rand01() * 4) switch
        {
            0 => new(along * width, 0),
            1 => new(width, along * height),
            2 => new(along * width, height),
            3 => new(0, along * height),
            _ => default,
        };
    }

    public static Vector2 randInBox(float width = 1, float height = 1)
    {
        var x = rand01() * width;
        return new(x, rand01() * height);
    }

    public static Vector2 randInBoxCenter(float width = 1, float height = 1) => randInBox(width, height) - new Vector2(width, height) * 0.5f;

    public static Vector2 randOnRect(Rect rect) => (int)(rand01() * 4) switch
    {
        0 => new(randf(rect.X, rect.Max.X), rect.Y),
        1 => new(rect.Max.X, randf(rect.Y, rect.Max.Y)),
        2 => new(randf(rect.X, rect.Max.X), rect.Max.Y),
        3 => new(rect.X, randf(rect.Y, rect.Max.Y)),
        _ => default,
    };

    public static Vector2 randInRect(Rect rect)
    {
        var x = randf(rect.X, rect.Max.X);
        return new(x, randf(rect.Y, rect.Max.Y));
    }

    public static Vector3 randInBounds(Box bounds)
    {
        var x = randf(bounds.Min.X, bounds.Max.X);
        var y = randf(bounds.Min.Y, bounds.Max.Y);
        return new(x, y, randf(bounds.Min.Z, bounds.Max.Z));
    }

    public static Vector2 randInScreen()
    {
        var x = randf(0, Screen.Width);
        return new(x, randf(0, Screen.Height));
    }
}
