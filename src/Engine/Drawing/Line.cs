using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A line through points in its own space.</summary>
public sealed class Line : Drawable
{
    public List<Vector3> Points { get; } = [];
    public float Width { get; set; } = 0.1f;
}

/// <summary>What a moving object leaves behind it.</summary>
public sealed class Trail : Drawable
{
    public float Width { get; set; } = 0.1f;

    /// <summary>Scaled seconds until a point has faded.</summary>
    public float Length { get; set; } = 0.5f;
    public void Clear() => throw null!;
}
