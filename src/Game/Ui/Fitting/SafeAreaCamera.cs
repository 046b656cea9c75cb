/*
 * Fits the cameras to the width-to-height ratio of the safe area, over one more camera that paints
 * the rest. OnCreate reads the safe area first, since ratio and anchors both come from it, then
 * gathers, checks and fits the cameras. That ratio stays; with listenForWindowChanges on, OnFrame
 * compares it with the current screen size in each frame.
 */
namespace Orvantis.Game;

/// <summary>Keeps all cameras inside the part of the screen that nothing covers; bars of one colour fill the rest.</summary>
public sealed class SafeAreaCamera : Component
{
    /// <summary>Before every other camera.</summary>
    const int LetterBoxOrder = -100;

    public Rect safeArea;

    /// <summary>Width and height of the shape to keep.</summary>
    public Vector2 ratio;
    public bool forceRatioOnAwake = true, listenForWindowChanges, createCameraForLetterBoxRendering = true, findCamerasAutomatically = true;
    public Color letterBoxCameraColor = new(0, 0, 0);
    public List<CameraRatio?>? cameras = [];
    public Camera? letterBoxCamera;

    public override void OnCreate()
    {
        safeArea = Screen.SafeArea;
        ratio = safeArea.Size;
        // Gathered before the letterbox camera exists, so that one stays out of the list and is
        // not fitted.
        if (findCamerasAutomatically)
            FindAllCamerasInScene();
        // The loops over cameras! rely on this: no null list, no null entry, no entry without a
        // camera.
        ValidateCameraArray();
        foreach (var entry in cameras!)
            entry!.KeepViewport();
        if (createCameraForLetterBoxRendering)
            CreateLetterBox();
        if (forceRatioOnAwake)
            CalculateAndSetAllCameraRatios();
    }

    public override void OnFrame()
    {
        if (!listenForWindowChanges)
            return;

        CalculateAndSetAllCameraRatios();
        if (letterBoxCamera != null)
            letterBoxCamera!.Background = letterBoxCameraColor;
    }

    public void FindAllCamerasInScene()
    {
        var spare = new Vector2(Screen.Width, Screen.Height) - safeArea.Size;
        // The share of the spare room that lies left of or below the safe area: with 200 pixels to
        // spare and X at 50 it is 0.25. An axis with nothing to spare takes the middle, as 0 / 0
        // would give NaN.
        var anchor = new Vector2(spare.X == 0 ? 0.5f : safeArea.X / spare.X, spare.Y == 0 ? 0.5f : safeArea.Y / spare.Y);
        cameras = [.. Scene.All<Camera>().Select(camera => new CameraRatio(camera, anchor))];
    }

    public void ValidateCameraArray() => (cameras ??= []).RemoveAll(static entry => entry is null || entry.camera == null);

    public void CalculateAndSetAllCameraRatios()
    {
        // The cast keeps the division from dropping the fraction: 2400 by 1080 must give 2.22, not
        // 2.
        var (safe, screen) = (ratio.X / ratio.Y, (float)Screen.Width / Screen.Height);
        foreach (var entry in cameras ?? [])
            entry?.Fit(safe / screen, screen / safe);
    }

    public CameraRatio? GetCameraRatioByCamera(Camera camera) => cameras?.Find(entry => ReferenceEquals(entry?.camera, camera));

    /// <summary>Holds from the next fit on.</summary>
    public void SetCameraAnchor(Camera camera, Vector2 anchor) => GetCameraRatioByCamera(camera)?.anchor = anchor;

    public CameraRatio?[] GetCameras() => [.. cameras ??= []];

    void CreateLetterBox()
    {
        letterBoxCamera = new() { Background = letterBoxCameraColor, Mask = 0, Order = LetterBoxOrder };
        Scene.Current.Add(new SceneObject("SafeArea LetterBox Camera") { Components = [letterBoxCamera] });
        foreach (var entry in cameras!)
            if (entry!.camera.Order == LetterBoxOrder)
                Log.Error($"{entry.camera.Name} draws in one turn with the letterbox");
    }
}
