/*
 * Holds the bones, slots and skin of one figure on top of SkeletonData that others may share.
 * World places are worked out only on demand: a change sets IsMoved, and PlaceBones then goes
 * through all bones once in list order. A parent, and the foot to which a leg reaches, must
 * therefore stand before the bone that needs it. Slots compare the Dress count to learn when to
 * look up their pictures again.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>One figure's pose.</summary>
public sealed class Skeleton
{
    const float ToRadians = MathF.PI / 180;

    readonly Bone[] bones;
    readonly Slot[] slots;
    SkeletonSkin? skin;
    /// <summary>
    /// The skin's count when last looked at, and the count that slots are shown.
    /// </summary>
    int changes, dresses;

    internal Skeleton(SkeletonData data)
    {
        Data = data;
        skin = data.FirstSkin;
        bones = new Bone[data.BoneInfos.Count];
        for (var i = 0; i < bones.Length; i++)
            bones[i] = new(this, data.BoneInfos[i], data.BoneInfos[i].Parent is >= 0 and var parent ? bones[parent] : null);
        slots = [.. data.SlotInfos.Select((slot, i) => new Slot(this, i, slot.Name, bones[slot.Bone]))];
    }

    public SkeletonData Data { get; }

    /// <summary>What it lacks comes from the skin "default".</summary>
    public SkeletonSkin? Skin
    {
        get => skin;
        // Counted here too, because the new skin's own count may equal the one last seen.
        set => (skin, dresses) = (value, dresses + 1);
    }

    /// <summary>x -1 faces left.</summary>
    public Vector2 Scale { get; set; } = Vector2.One;
    public Color Color { get; set; } = Color.White;
    public IReadOnlyList<Bone> Bones => bones;
    public IReadOnlyList<Slot> Slots => slots;
    internal Bone BoneAt(int index) => bones[index];
    internal Slot SlotAt(int index) => slots[index];
    public Bone? FindBone(string name) => Array.Find(bones, bone => bone.Name == name);
    public Slot? FindSlot(string name) => Array.Find(slots, slot => slot.Name == name);

    /// <summary>The picture that slot would show under that name, or null.</summary>
    public Attachment? FindAttachment(string slot, string attachment) => FindAttachment(Data.SlotIndex(slot), attachment);

    public void BonesToRest()
    {
        foreach (var bone in bones)
            bone.Put(BonePose.Rest);
        IsMoved = true;
    }

    public void SlotsToRest()
    {
        foreach (var slot in slots)
            slot.Rest();
    }

    /// <summary>Changes whenever slots have to look for their pictures again.</summary>
    internal int Dress
    {
        get
        {
            // A skin can change while it is worn; this is noticed only when somebody asks.
            if (skin != null && skin.Changes != changes)
                (changes, dresses) = (skin.Changes, dresses + 1);
            return dresses;
        }
    }

    /// <summary>
    /// When the worn skin has an entry, its picture is the answer even if null; the default skin is
    /// asked only when there is none.
    /// </summary>
    internal Attachment? FindAttachment(int slot, string attachment) =>
        skin is { } worn && worn.TryGet(slot, attachment, out var picture) ? picture : Data.DefaultSkin.Get(slot, attachment);

    /// <summary>A bone was moved since the places were last worked out.</summary>
    internal bool IsMoved { get; set; } = true;

    internal Matrix3x2 Place(Bone bone)
    {
        PlaceBones();
        return bone.World;
    }

    internal void PlaceBones()
    {
        if (!IsMoved)
            return;

        IsMoved = false;
        foreach (var bone in bones)
            bone.World = bone.Info.Reach >= 0 ? Stretch(bone, bones[bone.Info.Reach]) : World(bone);
    }

    static Matrix3x2 World(Bone bone)
    {
        var own = Linear(bone.Rotation, bone.Shear.X, bone.Scale);
        if (bone.Parent is not { } parent)
        {
            own.Translation = bone.Position;
            return own;
        }
        // The parent's whole matrix moves the position: with a parent at (2, 1) turned by 90
        // degrees, (1, 0) lands at (2, 2). An upright bone takes this place too, but not the
        // parent's turn, shear or scale.
        var place = Vector2.Transform(bone.Position, parent.World);
        if (!bone.Info.IsUpright)
            own *= parent.World with { Translation = default };
        own.Translation = place;
        return own;
    }

    /// <summary>Turn, then shear, then scale, as seen from the picture outwards.</summary>
    static Matrix3x2 Linear(float rotation, float shear, Vector2 scale)
    {
        var turn = Matrix3x2.CreateRotation(rotation * ToRadians);
        // Row vectors meet the leftmost matrix first, so a point is scaled, then sheared, then
        // turned. A shear of 45 degrees takes (0, 1) to (1, 1).
        return Matrix3x2.CreateScale(scale) * new Matrix3x2(1, 0, MathF.Tan(shear * ToRadians), 1, 0, 0) * turn;
    }

    /// <summary>A leg that always ends in its foot, whatever the hips do.</summary>
    Matrix3x2 Stretch(Bone leg, Bone foot)
    {
        // Only the place of the leg is used; its own turn and scale give way to those found below.
        var hip = World(leg).Translation;
        // With the foot at (0, -1) from the hip at rest and at (1, -1) now, the leg turns by 45
        // degrees and its y grows by 1.41. The stretch runs along y, so the leg meets its foot
        // when the rest line is vertical; that line must not have length 0.
        var (now, rest) = (foot.World.Translation - hip, RestPlace(foot.Info) - RestPlace(leg.Info));
        var turn = MathF.Atan2(now.Y, now.X) - MathF.Atan2(rest.Y, rest.X);
        var stretched = Matrix3x2.CreateScale(1, now.Length() / rest.Length()) * Matrix3x2.CreateRotation(turn);
        stretched.Translation = hip;
        return stretched;
    }

    /// <summary>
    /// Adds up the offsets as far as the root, without turns or scales.
    /// </summary>
    Vector2 RestPlace(SkeletonData.BoneInfo info) => info.At + (info.Parent >= 0 ? RestPlace(Data.BoneInfos[info.Parent]) : default);
}
