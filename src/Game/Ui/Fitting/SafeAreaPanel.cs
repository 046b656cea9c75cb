namespace Orvantis.Game;

/// <summary>Keeps a canvas's panel inside the part of the screen that nothing covers, and tells how wide the borders are.</summary>
public class SafeAreaPanel : Component
{
    // Bottom borders, as parts of the screen, at which the canvas starts to shrink and has shrunk fully.
    const float ShrinkFrom = 0.015625f, ShrinkWay = 0.02495471f, FirstPassVertical = 0.8f;

    [Manager]
    public static SafeAreaPanel? Instance;
    public static event Action? eventChangedSafeArea, eventChangedScreenSize;

    public UiRect Panel;
    public Rect LastSafeArea;
    public int ScreenWidth, ScreenHeight;

    /// <summary>Borders in canvas units.</summary>
    public float offsetLeft, offsetRight, offsetTop, offsetBottom;

    /// <summary>How far each axis follows, 0 to 1.</summary>
    public float horizontal = 1, vertical = 1;
    public float overallScaleRatio = 1;
    public bool useForSceneSingleton, inited, firstApply;

    Canvas _canvas;
    Vector2 ownReference;
    float fullRatio;

    [AtLoad]
    static void StaticInit() => (eventChangedSafeArea, eventChangedScreenSize) = (null, null);

    public override void OnCreate() => _AwakeInternal(true);

    public virtual void _AwakeInternal(bool useForSceneSingleton)
    {
        this.useForSceneSingleton = useForSceneSingleton;
        if (useForSceneSingleton)
            Instance = this;
        _canvas = SceneObject.GetAbove<Canvas>()!;
        Panel = SceneObject.UiRect!;
        (ownReference, fullRatio) = (_canvas.Scale.Reference, overallScaleRatio);
        Refresh();
        inited = true;
    }

    public override void OnFrame()
    {
        if (inited)
            Refresh();
    }

    public void Refresh()
    {
        var area = Screen.SafeArea;
        var (movedArea, resized) = (area != LastSafeArea, Screen.Width != ScreenWidth || Screen.Height != ScreenHeight);
        if (!movedArea && !resized)
            return;

        ApplySafeArea(area);
        if (!useForSceneSingleton)
            return;

        if (resized)
            eventChangedScreenSize?.Invoke();
        if (movedArea)
            eventChangedSafeArea?.Invoke();
    }

    /// <summary>Measured twice: a high border at the foot makes the whole canvas smaller, and that changes the borders.</summary>
    public void ApplySafeArea(Rect safeArea)
    {
        (ScreenWidth, ScreenHeight, firstApply) = (Screen.Width, Screen.Height, true);
        Fit(safeArea, 1, FirstPassVertical);
        Shrink((Panel.AnchorMin.Y - ShrinkFrom) / ShrinkWay);
        LastSafeArea = safeArea;
        Fit(safeArea, horizontal, vertical);
    }

    public Rect GetScaledCanvasRect() => new(0, 0, _canvas.Size.X, _canvas.Size.Y);

    public Rect GetAdjustedSafeArea()
    {
        var size = _canvas.Size;
        return new(offsetLeft, offsetBottom, size.X - offsetLeft - offsetRight, size.Y - offsetTop - offsetBottom);
    }

    /// <summary>Always from the canvas's own measure, so that a second change of the screen does not add to the first.</summary>
    void Shrink(float amount)
    {
        overallScaleRatio = MathF.Max(1, 1 + amount * (fullRatio - 1));
        _canvas.Scale = _canvas.Scale with { Reference = ownReference * overallScaleRatio };
        if (useForSceneSingleton)
            Initializer.overallScaleRatio = overallScaleRatio;
    }

    void Fit(Rect safe, float h, float v)
    {
        var screen = new Vector2(ScreenWidth, ScreenHeight);
        var unit = _canvas.Size / screen;
        Panel.AnchorMin = safe.Min / screen * new Vector2(h, v);
        Panel.AnchorMax = Vector2.One - (screen - safe.Max) / screen * new Vector2(h, v);
        (offsetLeft, offsetRight) = (safe.Min.X * unit.X * h, (screen.X - safe.Max.X) * unit.X * h);
        (offsetBottom, offsetTop) = (safe.Min.Y * unit.Y * v, (screen.Y - safe.Max.Y) * unit.Y * v);
    }
}

/// <summary>Keeps another canvas of the scene inside the free part of the screen; nobody asks it for borders.</summary>
public sealed class SafeAreaPanelInstant : SafeAreaPanel
{
    public static new SafeAreaPanel Instance => throw new InvalidOperationException("SafeAreaPanelInstant 은 Instance 를 사용할 수 없습니다.");

    public override void OnCreate() => _AwakeInternal(false);
}
