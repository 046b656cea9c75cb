using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Orvantis.Runtime;

/// <summary>The services that nearly every class of the game calls: log, delayed calls, numbers, dice and look-ups.</summary>
public static partial class zv
{
    /// <summary>Names that the main canvas may have, the likeliest first.</summary>
    static readonly string[] canvasNames =
        ["GameUICanvas", "MasterCanvas", "BackgroundCanvas", "UICanvas", "UI Canvas", "CanvasGameUI", "CanvasUI", "Canvas"];

    static ZvUtilDriver? _zvUtil;
    static bool _initInvalidated;

    public static readonly Encoding Utf8EncodingNoBom = new UTF8Encoding(false);

    public static bool isInited { get; private set; }

    /// <summary>Lives through all scenes and gives the services their heartbeat; none before init.</summary>
    public static ZvUtilDriver zvUtil => _zvUtil!;

    /// <summary>Set from the second frame of a scene on.</summary>
    public static Canvas mainCanvas = null!;

    /// <summary>Set from the second frame of a scene on.</summary>
    public static Camera mainCamera = null!;

    [AtLoad]
    static void StaticInit()
    {
        FillNoise();
        init();
    }

    /// <summary>Starts afresh, at load and at every change of scene: pending calls are cancelled, the driver stays.</summary>
    public static void init(Canvas? _mainCanvas = null, Camera? _mainCamera = null)
    {
        isInited = true;
        stopwatch = new();
        stopwatchTotalElapsed = default;
        setTraceTypeLevel(TraceType.Info);
        ForgetCalls();
        _initInvalidated = false;

        if (_zvUtil == null)
        {
            _zvUtil = new();
            var holder = new SceneObject("[ZvUtil]");
            holder.Add(_zvUtil);
            Scene.Persistent.Add(holder);
        }

        Scene.Unloaded -= SceneUnloaded;
        Scene.Unloaded += SceneUnloaded;
        Scene.Loaded -= SceneLoaded;
        Scene.Loaded += SceneLoaded;

        FindView(_mainCanvas, _mainCamera);
        _findSceneObjectCache = [];
        _randDeterDict.Clear();
    }

    /// <summary>What a scene does not have at once may be there in its next frame.</summary>
    static void FindView(Canvas? canvas, Camera? camera)
    {
        mainCamera = (camera.Alive() ?? Camera.Main)!;
        if (mainCamera == null)
            delayCall(0, () => mainCamera = (mainCamera.Alive() ?? Camera.Main)!, true);

        mainCanvas = FindMainCanvas(canvas)!;
        if (mainCanvas == null)
            delayCall(0, () => mainCanvas = (FindMainCanvas(canvas) ?? mainCanvas)!, true);
    }

    public static void dispose()
    {
        if (_zvUtil == null)
            return;
        _zvUtil.Dispose();
        _zvUtil.SceneObject.Destroy();
    }

    static void SceneUnloaded(Scene scene) => _initInvalidated = true;

    static void SceneLoaded(Scene scene)
    {
        if (_initInvalidated)
            init();
        else
            FindView(mainCanvas, mainCamera);
    }

    public static Canvas? FindMainCanvas(Canvas? _mainCanvas, bool delayed = false)
    {
        if (IsRoot(_mainCanvas))
            return _mainCanvas;

        foreach (var name in canvasNames)
            if (IsRoot(Scene.Find(name, activeOnly: true)?.Get<Canvas>(), out var named))
                return named;

        if (IsRoot(FindSceneObject("UI Canvas", true, true)?.Get<Canvas>(), out var similar))
            return similar;
        var last = FindSceneObject("Canvas", true, true)?.Get<Canvas>();
        if (IsRoot(last))
            return last;

        foreach (var canvas in Canvas.All)
            if (canvas.IsRoot && (canvas.Name.StartsWith("Canvas") || canvas.Name.EndsWith("Canvas")))
                return canvas;

        return Canvas.All is [{ IsRoot: true } first, ..] && !IsOverlay(first.Name) ? first : last;
    }

    static bool IsRoot([NotNullWhen(true)] Canvas? canvas) => canvas != null && canvas.IsRoot;
    static bool IsRoot(Canvas? canvas, [NotNullWhen(true)] out Canvas? found) => IsRoot(found = canvas);

    static bool IsOverlay(string name) =>
        name.Contains("FPS", StringComparison.OrdinalIgnoreCase) || name.Contains("Floating", StringComparison.OrdinalIgnoreCase);

    public static Rect mainCanvasRect(Canvas? canvas = null) =>
        (canvas.Alive() ?? mainCanvas.Alive() ?? Canvas.All[0]).SceneObject.UiRect!.Rect;

    public static int frameCount => zvUtil.frameCount;
    public static int fixedStepCount => zvUtil.fixedStepCount;
    public static int updateStepCount => zvUtil.updateStepCount;
    public static float updateStepTime => zvUtil.updateStepTime;
    public static bool updateStepCheck => zvUtil.updateStepCheck;

    public static float updateStepTerm
    {
        get => zvUtil.updateStepTerm;
        set => zvUtil.updateStepTerm = value;
    }
}
