/*
 * Compares the fitting mode and screen size with the last ones at each frame and refits the
 * picture only when one has changed.
 */
using static Orvantis.VisualFx.ZvEngineUtil;

namespace Orvantis.VisualFx;

/// <summary>Keeps a background picture fitted to its canvas.</summary>
public sealed class UIBackgroundFitter : Component
{
    public ResizeType resizeType;
    ResizeType preResizeType;
    /// <summary>
    /// Zero at first, so the first frame on a screen with a size triggers a fit.
    /// </summary>
    int currentScreenWidth, currentScreenHeight;

    public override void OnFrame()
    {
        if (resizeType == preResizeType && Screen.Width == currentScreenWidth && Screen.Height == currentScreenHeight)
            return;

        (preResizeType, currentScreenWidth, currentScreenHeight) = (resizeType, Screen.Width, Screen.Height);
        Resize();
    }

    public void Resize()
    {
        Canvas.LayOutAll();
        if (SceneObject.GetAbove<Canvas>() is not { } canvas || Get<Image>() is not { Sprite: not null } img)
            return;

        // The fit multiplies the present size, so it must start from the picture's own shape, or
        // an earlier stretch would remain.
        img.SetNativeSize();
        ResizeRectTransformToScreen(SceneObject.UiRect, canvas, resizeType);
    }

    public IEnumerator<Wait> DelayResize()
    {
        Resize();
        yield return Wait.Frame;
    }
}
