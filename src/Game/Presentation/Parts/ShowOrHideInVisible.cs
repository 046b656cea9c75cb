/*
 * Checks the corners of a rectangle against the screen bounds on each frame and hides it through
 * its alpha, so the object stays active and can notice its own return.
 */
namespace Orvantis.Game;

/// <summary>Hides a part as long as none of its corners is on the screen.</summary>
public sealed class ShowOrHideInVisible : Component
{
    public UiRect rectTransform;
    public CanvasGroup canvasGroup;
    public readonly Vector3[] objectCorners = new Vector3[4];
    public bool isVisible = true, prevIsVisible = true;

    public override void OnCreate() => (rectTransform, canvasGroup) = (SceneObject.UiRect!, SceneObject.GetOrAdd<CanvasGroup>());

    public override void OnFrame()
    {
        isVisible = IsPartialVisibleFrom__();
        // Written only on a change; as both flags begin true, a part that starts in view keeps its
        // alpha.
        if (isVisible != prevIsVisible)
            canvasGroup.Alpha = isVisible ? 1 : 0;
        prevIsVisible = isVisible;
    }

    public bool IsPartialVisibleFrom__()
    {
        rectTransform.GetCorners(objectCorners);
        foreach (var corner in objectCorners)
            if (VfxUtil.Instance.screenBounds.Contains(corner.XY()))
                return true;

        return false;
    }
}
