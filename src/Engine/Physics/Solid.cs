using System.Numerics;

namespace Orvantis.Engine;

public enum SolidKind { Sphere, Box, Capsule }

/// <summary>A form in space for the action layer: it answers questions and touches nobody.</summary>
public sealed class Solid : Component
{
    public SolidKind Kind { get; set; }
    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;
    public float Radius { get; set; } = 0.5f;

    /// <summary>Of a capsule, which stands upright.</summary>
    public float Height { get; set; } = 1;

    public Box Bounds => new(Place, Kind == SolidKind.Box ? Core : Core + new Vector3(Rounding));
    public bool Contains(Vector3 point) => Gap(new(point, default)) <= Rounding;

    internal override void Join() => Physics.Add(this);
    internal override void Leave() => Physics.Remove(this);

    Vector3 Place => SceneObject.ToWorld(Center);
    Vector3 Scale => Vector3.Abs(SceneObject.WorldScale);
    float Rounding => Kind == SolidKind.Box ? 0 : Radius * MathF.Max(Scale.X, Scale.Z);

    /// <summary>Half of what remains without the rounding: a point, an upright line or the box.</summary>
    Vector3 Core => Kind switch
    {
        SolidKind.Box => Size / 2 * Scale,
        SolidKind.Capsule => new(0, MathF.Max(0, Height / 2 * Scale.Y - Rounding), 0),
        _ => default,
    };

    internal bool Touches(Vector3 center, float radius) => Gap(new(center, default)) <= Rounding + radius;
    internal bool Touches(Box box) => Gap(box) <= Rounding;

    float Gap(Box box) => Vector3.Max(Vector3.Abs(box.Center - Place) - Core - box.Extents, default).Length();
}
