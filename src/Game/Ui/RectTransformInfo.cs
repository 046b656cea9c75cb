/*
 * Copies a rectangle's parent, place among its siblings and layout, and writes them back later;
 * SaveInfo has to run before LoadOriInfo.
 */
namespace Orvantis.Game;

/// <summary>Where a rectangle stood, to put it back later.</summary>
public sealed class RectTransformInfo
{
    public SceneObject? oriParent;
    public int oriSiblingIndex;
    public Vector2 oriPosition, oriSizeDelta, oriPivot, oriAnchorMin, oriAnchorMax, oriScale;

    public void SaveInfo(SceneObject part)
    {
        var rect = part.UiRect!;
        (oriParent, oriSiblingIndex) = (part.Parent, part.SiblingIndex);
        (oriPivot, oriAnchorMax, oriAnchorMin) = (rect.Pivot, rect.AnchorMax, rect.AnchorMin);
        (oriSizeDelta, oriPosition, oriScale) = (rect.SizeDelta, rect.AnchoredPosition, new(part.LocalScale.X, part.LocalScale.Y));
    }

    public void LoadOriInfo(SceneObject part)
    {
        part.AttachTo(oriParent);
        // The index counts among the children of the parent, so the part must be attached there
        // first.
        part.SiblingIndex = oriSiblingIndex;
        var rect = part.UiRect!;
        (rect.Pivot, rect.AnchorMin, rect.AnchorMax) = (oriPivot, oriAnchorMin, oriAnchorMax);
        (rect.SizeDelta, rect.AnchoredPosition) = (oriSizeDelta, oriPosition);
        // Only X and Y were saved; Z keeps its present value.
        part.LocalScale = new(oriScale, part.LocalScale.Z);
    }
}
