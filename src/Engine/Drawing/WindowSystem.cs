using System.Numerics;
using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>Opens the window and draws what cameras and canvases show; idle without a window.</summary>
internal sealed class WindowSystem : EngineSystem
{
    const int SmallestWidth = 960, SmallestHeight = 540;

    public static bool IsMinimized => Graphics.IsOpen && Raylib.IsWindowMinimized();

    /// <summary>What glows is smeared in small, which makes it cheap and softer.</summary>
    const int GlowScale = 4, BlurScale = 8;

    /// <summary>Seconds after which all of a quiet picture is shown anew: a system may have forgotten what another window covered.</summary>
    const double LongestRest = 0.5;

    static double shownAt;
    static PixelArea shownSize;
    static Scene? shown;
    static Texture? world, glowAcross, glow, blurred, blurredAcross;
    bool isOpen;

    public override void Start(HostOptions options)
    {
        Screen.Resize(options.Width, options.Height);
        Camera.Clear();
        Shader.Globals.Clear();
        DebugLines.Lines.Clear();
        World.Reset();
        Particles.Reset();
        Trail.Reset();
        Light.Reset();
        ScreenEffect.Reset();
        Atlas.Clear();
        Assets.Clear();
        if (options.Window)
            Open(options);
    }

    public override void ReadInput()
    {
        if (!isOpen)
            return;

        App.IsFocused = Raylib.IsWindowFocused();
        if (Raylib.WindowShouldClose())
            App.Quit();
        if (!Raylib.IsWindowMinimized())
            Screen.Follow(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    public override void Draw()
    {
        if (!isOpen)
            return;

        if (Clock.Frame % App.DrawEvery != 0)
        {
            Raylib.PollInputEvents();
            return;
        }
        Raylib.BeginDrawing();
        var isFirst = shown != Scene.Current;
        shown = Scene.Current;

        // The card makes its programs ready at their first use: better while a scene starts than when a window opens.
        if (isFirst)
            CaptureBlurred();
        DrawScreen(isComplete: isFirst);
        Show();
        if (Raylib.IsWindowHidden())
        {
            // Its first picture is there, and comes once more: a hidden window may have lost it.
            Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
            shownAt = double.NegativeInfinity;
        }
        EarlyCompiler.Start();
    }

    /// <summary>Of a quiet picture only what has changed is drawn, which may be nothing.</summary>
    static void Show()
    {
        var all = new PixelArea(0, 0, Screen.PixelWidth, Screen.PixelHeight);
        var change = Screen.HasSizeOfWindow ? Batch.FindChange() ?? all : all;
        var isDue = Clock.RealNow - shownAt > LongestRest;
        if (change.Size == 0 && !isDue)
        {
            Batch.EndFrame(change);
            Raylib.PollInputEvents();
            return;
        }

        // The first picture of another size may still go to a window of the old one: it comes once more.
        var isResized = shownSize != all;
        if (isDue || isResized)
            (shownAt, shownSize) = (isResized ? double.NegativeInfinity : Clock.RealNow, all);
        if (BackBuffer.CanShowParts && change.Size < all.Size / 4)
        {
            var isKept = BackBuffer.IsKept;
            Batch.EndFrame(isKept ? change : null, renews: isDue);
            BackBuffer.Show(isKept && !isDue ? change : all);
            return;
        }
        Batch.EndFrame(renews: isDue);
        BackBuffer.ShowAll();
    }

    static void DrawScreen(bool isComplete)
    {
        Atlas.BeginFrame(isComplete);
        Graphics.Begin();
        Atlas.IsForCanvas = false;
        if (ScreenEffect.Current is { } effect)
            DrawWorld(effect);
        else
            World.DrawAll();
        Atlas.IsForCanvas = true;
        var canvases = Canvas.Layers;
        for (var i = 0; i < canvases.Count; i++)
            Draw(canvases[i]);
    }

    static void DrawWorld(ScreenEffect effect)
    {
        var target = Graphics.Screenful;
        Graphics.Screenful = MakeRoom();
        Graphics.SetTarget(null);
        World.DrawAll();

        if (effect.BloomIntensity > 0)
        {
            Smear(world!, glowAcross!, new(1.5f / glowAcross!.Width, 0, effect.BloomThreshold, effect.BloomIntensity));
            Smear(glowAcross, glow!, new(0, 1.5f / glow!.Height, 0, 1));
        }
        Graphics.Screenful = target;
        Graphics.SetTarget(null);
        Graphics.Spread(world!);
        Batch.SendScreen(effect);
        if (effect.BloomIntensity > 0)
            Graphics.Spread(glow!);
    }

    /// <summary>For a picture of the world as large as the window, and small ones to smear it in.</summary>
    static Texture MakeRoom()
    {
        if (world?.Width == Screen.PixelWidth && world.Height == Screen.PixelHeight)
            return world;

        world = new(Screen.PixelWidth, Screen.PixelHeight, drawable: true);
        (glowAcross, glow) = (Small(GlowScale), Small(GlowScale));
        (blurredAcross, blurred) = (Small(BlurScale), Small(BlurScale));
        return world;

        static Texture Small(int scale) => new(Screen.PixelWidth / scale, Screen.PixelHeight / scale, drawable: true);
    }

    static void Smear(Texture from, Texture to, Vector4 way)
    {
        Graphics.SetTarget(to);
        Graphics.Clear(Color.Clear);
        Graphics.Spread(from, to);
        Batch.SendGlow(way);
    }

    /// <summary>Draws once more, into a texture.</summary>
    public static Texture Capture()
    {
        var still = new Texture(Screen.PixelWidth, Screen.PixelHeight, drawable: true);
        if (!Graphics.IsOpen)
            return still;

        Graphics.Screenful = still;
        DrawScreen(isComplete: true);
        Graphics.Screenful = null;
        Graphics.SetTarget(null);
        return still;
    }

    /// <summary>Smeared twice in small: once would still show the grid of its samples.</summary>
    public static Texture? CaptureBlurred()
    {
        const int rounds = 2;
        if (!Graphics.IsOpen)
            return null;

        // Out of focus, a quarter of the pixels each way is as good.
        MakeRoom();
        Graphics.Screenful = glow;
        Graphics.Begin();
        Atlas.IsForCanvas = false;
        World.DrawAll();
        for (var round = 0; round < rounds; round++)
        {
            Smear(round == 0 ? glow! : blurred!, blurredAcross!, new(1f / blurredAcross!.Width, 0, 0, 1));
            Smear(blurredAcross, blurred!, new(0, 1f / blurred!.Height, 0, 1));
        }
        Graphics.Screenful = null;
        Graphics.SetTarget(null);
        return blurred;
    }

    public override void Stop()
    {
        if (!isOpen)
            return;

        Graphics.Close();
        Keepsakes.Finish();
        world = glowAcross = glow = blurred = blurredAcross = null;
        Raylib.CloseWindow();
        isOpen = false;
    }

    void Open(HostOptions options)
    {
        // A window takes its time to open: other cores use it.
        Task.Run(AtLoadMethods.FindAll);
        Task.Run(static () => Font.Main);

        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.HiddenWindow);
        Raylib.InitWindow(options.Width, options.Height, "ORVANTIS");
        if (!Raylib.IsWindowReady())
            throw new InvalidOperationException("No window can be opened: is there a display?");

        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        ButtonTrace.Start();
        BackBuffer.Open();
        shownAt = 0;
        Batch.Open();
        Graphics.Open();
        isOpen = true;
    }

    static void Draw(Canvas canvas)
    {
        var view = canvas.ViewToPixels();
        Clip? cut = null;
        var (isCut, area) = (false, default(Rect));
        foreach (var drawable in canvas.Drawables)
        {
            if (!ReferenceEquals(drawable.Clip, cut) || cut is not null != isCut)
            {
                (cut, isCut) = (drawable.Clip, drawable.Clip is not null);
                area = cut is null ? default : ToPixels(cut.WorldRect, view);
                Batch.Cut(isCut ? area : null);
            }
            if (isCut && !IsSeen(drawable, view, area))
                continue;

            World.Paint(drawable, view);
        }
        Batch.Cut(null);
    }

    /// <summary>Most rows of a long list lie outside.</summary>
    static bool IsSeen(Drawable drawable, in Matrix4x4 view, Rect area)
    {
        const float beyond = 24;
        if (area.Width < 1 || area.Height < 1)
            return false;
        if (drawable is not Graphic || drawable.SceneObject.UiRect is not { } rect)
            return true;

        var place = drawable.SceneObject.World * view;
        var (a, b) = (Vector2.Transform(rect.Rect.Min - new Vector2(beyond), place), Vector2.Transform(rect.Rect.Max + new Vector2(beyond), place));
        var (min, max) = (Vector2.Min(a, b), Vector2.Max(a, b));
        return area.Overlaps(new(min.X, min.Y, max.X - min.X, max.Y - min.Y));
    }

    static Rect ToPixels(Rect world, in Matrix4x4 view)
    {
        var min = Vector2.Transform(world.Min, view);
        var size = Vector2.Transform(world.Max, view) - min;
        return new(min.X, min.Y, size.X, size.Y);
    }
}
