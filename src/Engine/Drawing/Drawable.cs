using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Everything that can be seen, in the world or on a canvas.</summary>
public abstract class Drawable : Component
{
    /// <summary>Multiplied with the picture; a "ColorAdd" material adds it instead, so black rests there.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Shared until you assign a copy.</summary>
    public Material Material { get; set; } = StandardMaterials.Sprite;

    /// <summary>This drawable's own shader values; they win over the material's and break no batch.</summary>
    public ShaderValues Values { get; } = new();

    /// <summary>World box of what it draws.</summary>
    public Box Bounds
    {
        get
        {
            var (min, max) = (LocalBounds.Min, LocalBounds.Max);
            var first = SceneObject.ToWorld(min);
            var (low, high) = (first, first);
            for (var corner = 1; corner < 8; corner++)
            {
                var point = SceneObject.ToWorld(new((corner & 1) == 0 ? min.X : max.X, (corner & 2) == 0 ? min.Y : max.Y, (corner & 4) == 0 ? min.Z : max.Z));
                (low, high) = (Vector3.Min(low, point), Vector3.Max(high, point));
            }
            return Box.Between(low, high);
        }
    }

    /// <summary>The same in its own space.</summary>
    public virtual Box LocalBounds =>
        SceneObject.UiRect?.Rect is { } rect ? Box.Between(rect.Min.AtZ(), rect.Max.AtZ()) : default;

    /// <summary>World only: a name from <see cref="SortLayers"/>.</summary>
    public string SortLayer { get; set; } = "";

    /// <summary>World only: higher is nearer; equals go by foot, lower on the screen is nearer.</summary>
    public int Order { get; set; }

    /// <summary>Just before a camera draws it, once for each camera that sees it.</summary>
    public event Action<Camera>? Drawing;

    internal void TellDrawing(Camera camera) => Drawing?.Invoke(camera);
}
