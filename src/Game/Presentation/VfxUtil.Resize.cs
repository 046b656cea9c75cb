namespace Orvantis.Game;

// A screen of another shape: first the camera follows, one frame later all layouts that depend on it.
public sealed partial class VfxUtil
{
    const float Wide = 16 / 9f, LeastView = 5.4f, MostView = 6.66666f, Nearest = -11.15f, WayBack = 12;

    // Numbers that devices give their positions.
    const int Portrait = 1, Landscape = 3;

    /// <summary>At once, with the new width and height.</summary>
    public static event Action<int, int>? eventResizeScreen;

    /// <summary>1 for a screen that is higher than wide, else 3.</summary>
    public static event Action<int>? eventChangeOrientation;

    /// <summary>The screen has another shape, and the camera has followed.</summary>
    public static event Action? eventResizeScreenNextFrame;

    public Rect screenBounds;
    public int currentOrientation;

    int currentScreenWidth, currentScreenHeight;

    [AtLoad]
    static void ForgetResizes() => (eventResizeScreen, eventChangeOrientation, eventResizeScreenNextFrame) = (null, null, null);

    public override void OnStart() => KeepSize();
    public override void OnDestroy() => ForgetResizes();

    public override void OnFrame()
    {
        if (Screen.Width == currentScreenWidth && Screen.Height == currentScreenHeight)
            return;

        KeepSize();
        OnResizeScreen(currentScreenWidth, currentScreenHeight);
        Raise(ref eventResizeScreen, currentScreenWidth, currentScreenHeight);
    }

    public void OnResizeScreen(int screenWidth, int screenHeight)
    {
        if (Camera.Main is { } camera)
            FitCamera(camera);
        this.DONextFrame(static () => Raise(ref eventResizeScreenNextFrame));

        var orientation = screenWidth < screenHeight ? Portrait : Landscape;
        if (orientation == currentOrientation)
            return;

        currentOrientation = orientation;
        Raise(ref eventChangeOrientation, orientation);
    }

    void KeepSize()
    {
        (currentScreenWidth, currentScreenHeight) = (Screen.Width, Screen.Height);
        screenBounds = new(0, 0, currentScreenWidth, currentScreenHeight);
    }

    /// <summary>A narrower screen sees more of the field above and below.</summary>
    public static void FitCamera(Camera camera)
    {
        var view = Math.Clamp(5 * Wide * Screen.Height / Screen.Width, LeastView, MostView);
        camera.HalfHeight = view * Initializer.overallScaleRatio * (FieldCamera.Instance?.Width ?? 1);
        camera.Position = camera.Position.XY().AtZ((view / LeastView - 1) * WayBack + Nearest);
    }
}
