using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A drawable that fills a rectangle; without a canvas above it stands in the world.</summary>
public abstract class Graphic : Drawable
{
    /// <summary>Whether the pointer finds it.</summary>
    public bool TakesPointer { get; set; } = true;

    /// <summary>Narrows the rectangle for the pointer, for holes and round shapes.</summary>
    public virtual bool Contains(Vector2 screenPoint) => SceneObject.UiRect?.Contains(screenPoint) == true;

    /// <summary>What it asks for when its rectangle fits; zero asks for nothing.</summary>
    internal virtual Vector2 ContentSize(float width) => default;

    /// <summary>The pointer would find it there if nothing lay over it.</summary>
    public bool IsUnder(Vector2 screenPoint) =>
        TakesPointer && Group?.ReceivesPointer != false && Contains(screenPoint) && Clip?.Contains(screenPoint) != false;

    internal override float CanvasScale => 1;

    public override Box LocalBounds => SceneObject.UiRect?.Rect is { } rect ? new(new(rect.Center, 0), new(rect.Size / 2, 0)) : default;
}
