using System.Numerics;

namespace Orvantis.Engine;

/// <summary>What keys do to one bone: turn, move and shear are added to its rest, scale multiplies it.</summary>
struct BonePose
{
    public static readonly BonePose Rest = new() { Scale = Vector2.One };

    public float Turn, Shear;
    public Vector2 Move, Scale;

    public static BonePose Mix(in BonePose a, in BonePose b, float t) => new()
    {
        Turn = a.Turn + (b.Turn - a.Turn) * t,
        Shear = a.Shear + (b.Shear - a.Shear) * t,
        Move = Vector2.Lerp(a.Move, b.Move, t),
        Scale = Vector2.Lerp(a.Scale, b.Scale, t),
    };
}

enum BoneChannel { Turn, Move, Scale, Shear }
