/*
 * Two components fit the layout to the screen, once at their start and again on the resize event
 * of VfxUtil. ImageScalerForScreenRatio applies one ratio to both backdrop and camera, and
 * PaddingAdjuster shifts a row's left padding when the right offset of the safe area comes or
 * goes.
 */
namespace Orvantis.Game;

/// <summary>On screens narrower than 16:9 the backdrop grows, and the camera sees more of it.</summary>
public sealed class ImageScalerForScreenRatio : Component
{
    const float Wide = 1.7777778f, Tolerance = 0.01f, LensSize = 6.9f;

    [Manager]
    public static ImageScalerForScreenRatio? Instance;

    public SceneObject imageRect;
    public Camera? virtualCamera;
    public float maxRatio = 1.333333f;

    public override void OnCreate()
    {
        VfxUtil.eventResizeScreenNextFrame += OnResizeScreen;
        Refresh();
    }

    public void OnResizeScreen() => Refresh();

    public void Refresh()
    {
        var aspect = (float)Screen.Width / Screen.Height;
        // A 4:3 screen gives 1.7778 / 1.3333 = 1.3333, which is about the default cap, so narrower
        // ones grow no further.
        var ratio = aspect > Wide - Tolerance ? 1 : MathF.Min(maxRatio, Wide / aspect);
        imageRect.LocalScale = new(ratio);
        if (virtualCamera != null)
            virtualCamera.HalfHeight = LensSize * ratio;
    }
}

/// <summary>Without a border at the right a row needs less room at its left.</summary>
public sealed class PaddingAdjuster : Component
{
    public float adjustPaddingLeft = -10;

    bool isAdjusted;

    public override void OnStart()
    {
        VfxUtil.eventResizeScreenNextFrame += OnResizeScreen;
        OnResizeScreen();
    }

    public void OnResizeScreen()
    {
        var needed = SafeAreaPanel.Instance is null or { offsetRight: 0 };
        // isAdjusted tells whether the step is applied now, so repeated events do not add it
        // twice. Without a suitable row it stays unchanged, and a later event tries again.
        if (needed == isAdjusted || Get<Stack>() is not { Down: false } row)
            return;

        isAdjusted = needed;
        // With -10 a left padding of 30 becomes 20, and returns to 30 once there is a border.
        row.Padding = row.Padding with { Left = row.Padding.Left + (needed ? 1 : -1) * (int)adjustPaddingLeft };
    }
}
