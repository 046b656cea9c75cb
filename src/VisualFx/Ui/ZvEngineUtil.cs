namespace Orvantis.VisualFx;

/// <summary>Fits pictures to the screen, and tells whether something lies under the pointer.</summary>
public static class ZvEngineUtil
{
    /// <summary>How a picture takes its room: covering it, inside it, by one side, or stretched to both.</summary>
    public enum ResizeType { FitInBox, MatchWidthOrHeight, MatchWidth, MatchHeight, FitWidthHeight }

    /// <summary>To the view of the main camera.</summary>
    public static void ResizeSpriteToScreen(SpriteView? sprRenderer, ResizeType resizeType)
    {
        if (sprRenderer == null || sprRenderer.Sprite is not { } sprite)
            return;

        var height = 2 * Camera.Main!.HalfHeight;
        var view = new Vector2(height * Screen.Width / Screen.Height, height);
        sprRenderer.SceneObject.LocalScale = resizeType.Factors(sprite.Size / 100, view).AtZ();
    }

    /// <summary>To its canvas; useRefScreenAspect keeps to the shape of the board.</summary>
    public static void ResizeRectTransformToScreen(UiRect? rt, Canvas canvas, ResizeType resizeType, bool useRefScreenAspect = false)
    {
        if (rt == null || rt.SizeDelta.X == 0 || rt.SizeDelta.Y == 0)
            return;

        var (room, board) = (canvas.SceneObject.UiRect!.Size, canvas.Scale.Reference);
        if (useRefScreenAspect)
            room *= (float)Screen.Width / Screen.Height <= board.X / board.Y ? board.X / room.X : board.Y / room.Y;
        rt.SizeDelta *= resizeType.Factors(rt.SizeDelta, room);
    }

    /// <summary>The screen in units of a canvas with that scale.</summary>
    public static Vector2 GetCanvasSizeAfterCanvasScaler(Canvas? canvas, CanvasScale scaler)
    {
        var screen = new Vector2(Screen.Width, Screen.Height);
        return screen / scaler.FactorFor(screen, Screen.Dpi);
    }

    /// <summary>A length of the world in whole pixels of that camera.</summary>
    public static float RoundToNearestPixel(float engineUnits, Camera viewingCamera)
    {
        var pixels = Screen.Height * Screen.PixelScale / (2 * viewingCamera.HalfHeight);
        return MathF.Round(engineUnits * pixels) / pixels;
    }

    public static Vector2 RoundToNearestPixel(Vector2 pos) => new(RoundToNearestPixel(pos.X, Camera.Main!), RoundToNearestPixel(pos.Y, Camera.Main!));
    public static Vector3 RoundToNearestPixel(Vector3 pos) => RoundToNearestPixel(pos.XY()).AtZ(pos.Z);

    /// <summary>On the main canvas, or with useEventSystem whatever the pointer itself finds.</summary>
    public static bool IsPositionOverUIObject(Vector3 position, List<Graphic>? resultUiObjects = null, bool useEventSystem = false)
    {
        if (useEventSystem)
            return Input.IsOverInterface();
        if (zv.mainCanvas == null)
            throw new InvalidOperationException("zv.mainCanvas is null.");

        return IsPositionOverUIObjectForCanvas(zv.mainCanvas, zv.mainCanvas, position, resultUiObjects);
    }

    /// <summary>A canvas finds its graphics by itself, so it is its own raycaster.</summary>
    public static bool IsPositionOverUIObjectForCanvas(Canvas canvas, Canvas raycaster, Vector3 position, List<Graphic>? resultUiObjects = null,
        bool useEventSystem = false) =>
        useEventSystem ? Input.IsOverInterface() : GraphicRaycastCustom(canvas, raycaster.Camera, position.XY(), resultUiObjects) > 0;

    /// <summary>Adds the hits behind what the list holds and answers their number. The canvas looks through its own camera, whichever is named.</summary>
    public static int GraphicRaycastCustom(Canvas canvas, Camera? eventCamera, Vector2 pointerPosition, List<Graphic>? results = null)
    {
        var count = 0;
        foreach (var graphic in canvas.Graphics)
            if (graphic.TakesPointer && graphic.SceneObject.UiRect?.Contains(pointerPosition) == true && graphic.Contains(pointerPosition))
            {
                results?.Add(graphic);
                count++;
            }
        return count;
    }

    /// <summary>The pointer lies on what is seen of the button, so it was not code that clicked.</summary>
    public static bool IsButtonRealClick(this Button button) => (button.TargetGraphic.Alive() ?? button.Get<Graphic>())?.IsUnder(Input.Pointer) == true;

    /// <summary>The engine has one pointer and selection system, so there never is a second.</summary>
    public static void DeleteRedundantEventSystems() { }

    public static void DisposeMemory()
    {
        Assets.ReleaseUnused();
        GC.Collect();
    }

    public static void Quit() => App.Quit();
}
