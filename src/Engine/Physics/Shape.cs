using System.Numerics;

namespace Orvantis.Engine;

public enum ShapeKind { Circle, Box, Capsule, Polygon }

/// <summary>The form of a collider, in its object's own units.</summary>
public sealed record Shape(ShapeKind Kind, Vector2 Size, params Vector2[] Points)
{
    Vector2[][]? parts;

    public static Shape Circle(float radius) => new(ShapeKind.Circle, new(radius * 2));
    public static Shape Box(float width, float height) => new(ShapeKind.Box, new(width, height));

    /// <summary>Upright, its ends round.</summary>
    public static Shape Capsule(float width, float height) => new(ShapeKind.Capsule, new(width, height));
    public static Shape Polygon(params Vector2[] points) => new(ShapeKind.Polygon, default, points);
    public float Radius => Size.X / 2;

    /// <summary>How far its corners are rounded.</summary>
    internal float Rounding => Kind is ShapeKind.Circle or ShapeKind.Capsule ? Radius : 0;

    /// <summary>Convex outlines that together make the shape, without the rounding.</summary>
    internal Vector2[][] Parts => parts ??= Kind switch
    {
        ShapeKind.Circle => [[default]],
        ShapeKind.Capsule when Size.Y > Size.X => [[new(0, (Size.X - Size.Y) / 2), new(0, (Size.Y - Size.X) / 2)]],
        ShapeKind.Capsule => [[default]],
        ShapeKind.Box => [[-Size / 2, new(Size.X / 2, -Size.Y / 2), Size / 2, new(-Size.X / 2, Size.Y / 2)]],
        _ => Outlines.Split(Points),
    };
}
