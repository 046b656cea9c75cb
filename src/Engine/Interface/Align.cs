using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Nine places in a rectangle.</summary>
public enum Align { BottomLeft, Bottom, BottomRight, Left, Center, Right, TopLeft, Top, TopRight }

/// <summary>Widths on the four sides.</summary>
public record struct Edges(float Left, float Right, float Top, float Bottom)
{
    public static Edges All(float width) => new(width, width, width, width);

    /// <summary>The same width left and right, and another above and below.</summary>
    public static Edges Of(float sides, float ends) => new(sides, sides, ends, ends);
}

public static class Aligns
{
    /// <summary>0, 0 at the lower left, 1, 1 at the upper right.</summary>
    public static Vector2 ToFraction(this Align align) => new((int)align % 3 / 2f, (int)align / 3 / 2f);
}
