namespace Orvantis.Game;

// A screen of another shape: first the camera follows, one frame later all layouts that depend on it.
public sealed partial class VfxUtil
{
    const float Wide = 16 / 9f, LeastView = 5.4f, MostView = 6.66666f, Nearest = -11.15f, WayBack = 12;

    /// <summary>The screen has another shape, and the camera has followed.</summary>
    public static event Action? eventResizeScreenNextFrame;

    int currentScreenWidth, currentScreenHeight;

    [AtLoad]
    static void ForgetResizes() => eventResizeScreenNextFrame = null;

    public override void OnStart() => (currentScreenWidth, currentScreenHeight) = (Screen.Width, Screen.Height);

    public override void OnFrame()
    {
        if (Screen.Width == currentScreenWidth && Screen.Height == currentScreenHeight)
            return;

        (currentScreenWidth, currentScreenHeight) = (Screen.Width, Screen.Height);
        if (Camera.Main is { } camera)
            FitCamera(camera);
        this.DONextFrame(static () => eventResizeScreenNextFrame?.Invoke());
    }

    /// <summary>A narrower screen sees more of the field above and below.</summary>
    public static void FitCamera(Camera camera)
    {
        var view = Math.Clamp(5 * Wide * Screen.Height / Screen.Width, LeastView, MostView);
        camera.HalfHeight = view * Initializer.overallScaleRatio;
        camera.Position = camera.Position.XY().AtZ((view / LeastView - 1) * WayBack + Nearest);
    }
}
