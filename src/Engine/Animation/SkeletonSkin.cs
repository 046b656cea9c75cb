namespace Orvantis.Engine;

/// <summary>Pictures by slot and attachment name.</summary>
public sealed class SkeletonSkin(string name) : EngineObject
{
    readonly Dictionary<(int Slot, string Attachment), Attachment?> pictures = [];

    public override string Name { get; set; } = name;

    /// <summary>Counts changes, so that figures who wear it look again.</summary>
    internal int Changes { get; private set; }

    public Attachment? Get(int slot, string attachment) => pictures.GetValueOrDefault((slot, attachment));

    /// <summary>Null keeps the slot empty, whatever the default skin has there.</summary>
    public void Set(int slot, string attachment, Attachment? picture)
    {
        pictures[(slot, attachment)] = picture;
        Changes++;
    }

    /// <summary>Takes over everything that the other one has.</summary>
    public void Add(SkeletonSkin other)
    {
        foreach (var ((slot, attachment), picture) in other.pictures)
            Set(slot, attachment, picture);
    }

    internal IEnumerable<Attachment> PicturesOf(int slot) =>
        pictures.Where(entry => entry.Key.Slot == slot).Select(static entry => entry.Value).OfType<Attachment>();

    internal bool TryGet(int slot, string attachment, out Attachment? picture) => pictures.TryGetValue((slot, attachment), out picture);
}
