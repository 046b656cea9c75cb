using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A box in space, by its centre and half its size.</summary>
public record struct Box(Vector3 Center, Vector3 Extents)
{
    public readonly Vector3 Min => Center - Extents;
    public readonly Vector3 Max => Center + Extents;

    public readonly bool Contains(Vector3 point)
    {
        var away = Vector3.Abs(point - Center);
        return away.X <= Extents.X && away.Y <= Extents.Y && away.Z <= Extents.Z;
    }

    /// <summary>Touching counts.</summary>
    public readonly bool Overlaps(Box other) => new Box(Center, Extents + other.Extents).Contains(other.Center);

    /// <summary>The smallest box around both.</summary>
    public readonly Box With(Box other) => Between(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public static Box Between(Vector3 min, Vector3 max) => new((min + max) / 2, (max - min) / 2);
}
