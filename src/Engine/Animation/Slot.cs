namespace Orvantis.Engine;

/// <summary>A place on a bone for one picture.</summary>
public sealed class Slot
{
    /// <summary>The attachment that every slot shows at rest.</summary>
    internal const string AtRest = "skin";

    readonly Skeleton skeleton;
    readonly int index;
    Attachment? own, found;
    bool hasOwn;
    (string? Name, int Dress) looked;

    internal Slot(Skeleton skeleton, int index, string name, Bone bone) =>
        (this.skeleton, this.index, Name, Bone) = (skeleton, index, name, bone);

    public string Name { get; }
    public Bone Bone { get; }

    /// <summary>What the skin has for it, until code sets something else; SlotsToRest takes that back.</summary>
    public Attachment? Attachment
    {
        get
        {
            if (hasOwn)
                return own;

            var now = (Shown ?? AtRest, skeleton.Dress);
            if (looked != now)
                (looked, found) = (now, skeleton.FindAttachment(index, now.Item1));
            return found;
        }
        set => (own, hasOwn) = (value, true);
    }

    /// <summary>Code's own; the animation's colour multiplies it.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>What the animation wants now; null is its rest.</summary>
    internal string? Shown { get; set; }
    internal Color Tint { get; set; } = Color.White;

    /// <summary>Takes back what code has set.</summary>
    public void Rest()
    {
        (own, hasOwn) = (null, false);
        Color = Color.White;
    }
}
