using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Written in OnLateFrame it shows in the same frame; lengths are world units.</summary>
public sealed class Bone
{
    readonly Skeleton skeleton;
    Vector2 position, scale, shear;
    float rotation;

    internal Bone(Skeleton skeleton, SkeletonData.BoneInfo info, Bone? parent)
    {
        (this.skeleton, Info, Parent) = (skeleton, info, parent);
        Put(BonePose.Rest);
    }

    internal SkeletonData.BoneInfo Info { get; }

    /// <summary>From its own space to that of the skeleton.</summary>
    internal Matrix3x2 World;

    public string Name => Info.Name;
    public Bone? Parent { get; }
    public Vector2 Position { get => position; set => Change(ref position, value); }
    public float Rotation { get => rotation; set => Change(ref rotation, value); }
    public Vector2 Scale { get => scale; set => Change(ref scale, value); }
    public Vector2 Shear { get => shear; set => Change(ref shear, value); }

    /// <summary>In the space of the skeleton; setting it moves the bone within its parent.</summary>
    public Vector2 WorldPosition
    {
        get => skeleton.Place(this).Translation * skeleton.Scale;
        set => Position = Parent?.ToLocal(value) ?? value / skeleton.Scale;
    }

    public Vector2 ToLocal(Vector2 worldPoint) =>
        Matrix3x2.Invert(skeleton.Place(this), out var back) ? Vector2.Transform(worldPoint / skeleton.Scale, back) : default;

    internal void Put(in BonePose pose)
    {
        position = Info.At + pose.Move;
        rotation = Info.Turn + pose.Turn;
        scale = Info.Scale * pose.Scale;
        shear = new(pose.Shear, 0);
    }

    void Change<T>(ref T part, T value)
    {
        part = value;
        skeleton.IsMoved = true;
    }
}
