using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Bones, slots, skins and animations of a figure, shared by all who show it.</summary>
public sealed class SkeletonData : EngineObject
{
    readonly Dictionary<string, FigureMotion> motions = [];
    SkeletonSkin? defaultSkin;

    /// <summary>A bone at rest; lengths are world units, angles degrees.</summary>
    internal sealed record BoneInfo(string Name, int Parent, Vector2 At)
    {
        public float Turn { get; init; }
        public Vector2 Scale { get; init; } = Vector2.One;

        /// <summary>Of two views that share a body, the lower one moves it.</summary>
        public bool IsLower { get; init; }

        /// <summary>Takes only its place from its parent.</summary>
        public bool IsUpright { get; init; }

        /// <summary>The bone to which it always stretches, or -1.</summary>
        public int Reach { get; init; } = -1;
    }

    internal List<BoneInfo> BoneInfos { get; } = [];
    internal List<(string Name, int Bone)> SlotInfos { get; } = [];
    internal List<SkeletonSkin> SkinList { get; } = [];
    internal SkeletonSkin DefaultSkin => defaultSkin ??= FindSkin("default") ?? new("default");

    /// <summary>Worn until somebody dresses the figure.</summary>
    internal SkeletonSkin? FirstSkin { get; set; }

    /// <summary>Slots whose pictures are cut to fit below this one while it shows something.</summary>
    internal int HatSlot { get; set; } = -1;

    /// <summary>Blinks while nothing moves it.</summary>
    internal int FaceSlot { get; set; } = -1;

    public IReadOnlyList<SkeletonSkin> Skins => SkinList;
    public SkeletonSkin? FindSkin(string name) => SkinList.Find(skin => skin.Name == name);

    /// <summary>Seconds; null when there is no such animation.</summary>
    public float? LengthOf(string animation) => Find(animation)?.Length;

    /// <summary>World units a second at which its feet do not slide; 0 when it stays in place.</summary>
    public float PaceOf(string animation) => Find(animation)?.Pace ?? 0;

    /// <summary>-1 when there is no such slot.</summary>
    public int SlotIndex(string slot) => SlotInfos.FindIndex(info => info.Name == slot);

    internal int BoneIndex(string bone) => BoneInfos.FindIndex(info => info.Name == bone);
    internal FigureMotion? Find(string animation) => motions.GetValueOrDefault(animation);
    internal void Add(string name, FigureMotion motion) => motions[name] = motion;
}
