using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Everything that can be seen, in the world or on a canvas.</summary>
public abstract class Drawable : Component
{
    Material? material;

    /// <summary>Its place in the list of the world.</summary>
    internal int Number;

    /// <summary>Multiplied with the picture; a "ColorAdd" material adds it instead, so black rests there.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Shared until you assign a copy.</summary>
    public Material Material { get => material.Alive() ?? StandardMaterials.Sprite; set => material = value; }

    /// <summary>This drawable's own shader values; they win over the material's and break no batch.</summary>
    public ShaderValues Values { get; } = new();

    /// <summary>World box of what it draws.</summary>
    public Box Bounds
    {
        get
        {
            var box = LocalBounds;
            var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            for (var corner = 0; corner < 8; corner++)
            {
                var side = new Vector3((corner & 1) * 2 - 1, (corner & 2) - 1, (corner & 4) / 2 - 1);
                var point = SceneObject.ToWorld(box.Center + box.Extents * side);
                (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
            }
            return Box.Between(min, max);
        }
    }

    /// <summary>What it covers, in its own space.</summary>
    public virtual Box LocalBounds => default;

    /// <summary>World only: a name from <see cref="SortLayers"/>.</summary>
    public string SortLayer
    {
        get;
        set
        {
            field = value;
            Depth = SortLayers.DepthOf(value);
        }
    } = "";

    /// <summary>World only: higher is nearer; equals go by foot, lower on the screen is nearer.</summary>
    public int Order { get; set; }

    /// <summary>Just before a camera draws it, once for each camera that sees it.</summary>
    public event Action<Camera>? Drawing;

    internal CanvasGroup? Group;

    /// <summary>What the state of a control adds to its look: -1 to 1, and a share of its alpha.</summary>
    internal float Brightness, StateAlpha = 1;
    internal Clip? Clip;
    internal int Depth;
    SortGroup? sortGroup;
    bool isOnCanvas;
    int seenTree = -1;

    /// <summary>Lies on a canvas, which draws it.</summary>
    internal bool IsOnCanvas
    {
        get
        {
            LookUp();
            return isOnCanvas;
        }
    }

    /// <summary>It is sorted as a part of that.</summary>
    internal SortGroup? SortGroup
    {
        get
        {
            LookUp();
            return sortGroup;
        }
    }

    /// <summary>Share of its alpha that the groups above it leave.</summary>
    internal float GroupAlpha => Group?.FullAlpha ?? 1;

    /// <summary>Units of a canvas in one of its own.</summary>
    internal virtual float CanvasScale => 100;

    internal virtual void Paint(in Painter painter) { }

    internal void TellDrawing(Camera camera)
    {
        if (Drawing is not null)
            Guard.Raise(Drawing, camera);
    }

    internal override void Join()
    {
        // A copy takes over the name alone.
        Depth = SortLayers.DepthOf(SortLayer);
        World.Add(this);
        Canvas.OrderChanged(SceneObject);
    }

    internal override void Leave()
    {
        World.Remove(this);
        Canvas.OrderChanged(SceneObject);
    }

    void LookUp()
    {
        if (seenTree == SceneObject.TreeVersion)
            return;

        seenTree = SceneObject.TreeVersion;
        (sortGroup, isOnCanvas) = (null, false);
        for (var at = SceneObject; at is not null && !isOnCanvas; at = at.Parent)
        {
            sortGroup = at.Get<SortGroup>() ?? sortGroup;
            isOnCanvas = at.Get<Canvas>() is not null;
        }
    }
}
