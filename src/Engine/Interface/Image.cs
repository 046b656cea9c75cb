using System.Numerics;

namespace Orvantis.Engine;

public enum FillFrom { Left, Right, Bottom, Top, Clock }

/// <summary>A sprite stretched into its rectangle; its border keeps its width.</summary>
public sealed class Image : Graphic
{
    /// <summary>Null draws plain colour.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Part shown, 0 to 1.</summary>
    public float Fill { get; set; } = 1;
    public FillFrom FillFrom { get; set; }
    public bool KeepAspect { get; set; }

    /// <summary>How far it is drawn beyond its rectangle: for beds of texts and for ornaments.</summary>
    public Edges Beyond { get; set; }

    /// <summary>A control lends it another picture for a while.</summary>
    internal Sprite? Lent { get; set; }

    public void SetNativeSize()
    {
        if (Sprite is { } sprite && SceneObject.UiRect is { } rect)
            rect.Size = sprite.Size;
    }

    internal override Vector2 ContentSize(float width) => Sprite?.Size ?? default;
}
