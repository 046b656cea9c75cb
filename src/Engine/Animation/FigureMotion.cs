using System.Numerics;

namespace Orvantis.Engine;

/// <summary>One animation of a skeleton: keys by bone and slot, and its named moments.</summary>
sealed class FigureMotion
{
    public required string Name { get; init; }
    public required float Length { get; init; }
    public bool Loops { get; init; }

    /// <summary>World units a second over the ground; 0 when it does not walk.</summary>
    public float Pace { get; init; }
    public List<(int Bone, BoneChannel Channel, KeyLine Keys)> Bones { get; } = [];
    public List<(int Slot, (float Time, string Name)[] Keys)> Attachments { get; } = [];
    public List<(int Slot, (float Time, Color Value)[] Keys)> Colors { get; } = [];
    public List<(float Time, string Name)> Events { get; } = [];

    /// <summary>Seconds of a cross-fade into it.</summary>
    public float Blend => Name switch
    {
        "attack" or "shoot" or "cast" => 0.05f,
        "hit" or "dash" or "die" => 0.03f,
        "revive" => 0,
        _ => 0.12f,
    };

    public bool Walks => Name is "walk" or "run";

    /// <summary>Writes only what it has keys for; swing widens the movement.</summary>
    public void Write(float time, float swing, Span<BonePose> pose)
    {
        foreach (var (bone, channel, keys) in Bones)
        {
            var value = keys.At(time);
            ref var to = ref pose[bone];
            switch (channel)
            {
                case BoneChannel.Turn: to.Turn = value.X * swing; break;
                case BoneChannel.Shear: to.Shear = value.X * swing; break;
                case BoneChannel.Move: to.Move = value * swing; break;
                default: to.Scale = Vector2.One + (value - Vector2.One) * swing; break;
            }
        }
    }

    public static string NameAt((float Time, string Name)[] keys, float time)
    {
        var name = keys[0].Name;
        foreach (var key in keys)
            if (key.Time <= time)
                name = key.Name;
        return name;
    }

    public static Color ColorAt((float Time, Color Value)[] keys, float time)
    {
        for (var i = 0; i < keys.Length; i++)
            if (time < keys[i].Time)
                return i == 0 ? keys[0].Value
                    : Color.Lerp(keys[i - 1].Value, keys[i].Value, (time - keys[i - 1].Time) / (keys[i].Time - keys[i - 1].Time));
        return keys[^1].Value;
    }
}
