using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>The window in screen units: one side is exactly 1280 or 720, whatever its pixels.</summary>
public static class Screen
{
    const float BoardWidth = 1280, BoardHeight = 720;
    const string FullKey = "__fullScreen__";

    // A border that is being dragged changes the size a little in every frame; what makes a jump has set it for good.
    const int SteadyFrames = 12, Jump = 100;

    static int pixelWidth = 1280, pixelHeight = 720, nextWidth, nextHeight, steadySince;

    public static int Width => (int)MathF.Round(pixelWidth / PixelScale);
    public static int Height => (int)MathF.Round(pixelHeight / PixelScale);

    /// <summary>The whole screen on a desktop.</summary>
    public static Rect SafeArea => new(0, 0, Width, Height);

    /// <summary>Pixels of the window in a screen unit.</summary>
    public static float PixelScale => MathF.Min(pixelWidth / BoardWidth, pixelHeight / BoardHeight);
    public static float Dpi => 96;

    /// <summary>macOS counts windows and the mouse in points, which may be several pixels wide.</summary>
    internal static float PixelsOfPoint => Raylib.GetScreenWidth() is > 0 and var points ? (float)Raylib.GetRenderWidth() / points : 1;

    /// <summary>Window sizes that the monitor offers, in pixels.</summary>
    public static IReadOnlyList<(int Width, int Height)> Sizes
    {
        get
        {
            (int Width, int Height)[] all = [(1280, 720), (1600, 900), (1920, 1080), (2560, 1440)];
            if (!Graphics.IsOpen)
                return all;

            var monitor = Raylib.GetCurrentMonitor();
            var (width, height) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
            return Array.FindAll(all, size => size.Width <= width && size.Height <= height);
        }
    }

    public static void SetWindow(int width, int height, bool fullScreen)
    {
        if (!Graphics.IsOpen)
        {
            Resize(width, height);
            return;
        }
        if (Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) != fullScreen)
            Raylib.ToggleBorderlessWindowed();
        if (!fullScreen)
            Raylib.SetWindowSize(width, height);
    }

    /// <summary>As the player left it: the whole monitor, or a window in its middle with room for what else is on it.</summary>
    public static void FillMonitor()
    {
        if (!Graphics.IsOpen)
            return;

        if (Sizes.SkipLast(1).LastOrDefault() is { Width: > 0 } size)
            Center(size);
        else
            Raylib.MaximizeWindow(); // its title bar would lie above the edge
        if (Preferences.GetInt(FullKey) == 1)
            Raylib.ToggleBorderlessWindowed();
        Raylib.PollInputEvents(); // tell of the new size
        Follow(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>At the end, since another account may have emptied the preferences meanwhile.</summary>
    internal static void Remember()
    {
        if (Graphics.IsOpen)
            Preferences.Set(FullKey, Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) ? 1 : 0);
    }

    static void Center((int Width, int Height) size)
    {
        var monitor = Raylib.GetCurrentMonitor();
        var corner = Raylib.GetMonitorPosition(monitor);
        SetWindow(size.Width, size.Height, fullScreen: false);
        Raylib.SetWindowPosition((int)corner.X + (Raylib.GetMonitorWidth(monitor) - size.Width) / 2,
            (int)corner.Y + (Raylib.GetMonitorHeight(monitor) - size.Height) / 2);
    }

    /// <summary>What the system shows of the window wherever it lists it.</summary>
    public static unsafe void SetIcon(Sprite? picture)
    {
        const float size = 128;
        if (!Graphics.IsOpen || picture?.Prints is not { } prints)
            return;

        using var bitmap = prints.DrawOrFind(size / picture.Size.X);
        Raylib.SetWindowIcon(new()
        {
            Data = (void*)bitmap.GetPixels(),
            Width = bitmap.Width,
            Height = bitmap.Height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        });
    }

    /// <summary>What was drawn last, as a still.</summary>
    public static Texture Capture() => WindowSystem.Capture();

    /// <summary>
    /// The world as it stands, out of focus: for what lies behind windows. It only adds light, so put it over black;
    /// the next one takes its place. Null without a window.
    /// </summary>
    public static Texture? CaptureBlurred() => WindowSystem.CaptureBlurred();

    internal static int PixelWidth => pixelWidth;
    internal static int PixelHeight => pixelHeight;

    /// <summary>Takes over the size of the window once the player lets go of its border.</summary>
    internal static void Follow(int width, int height)
    {
        var isJump = Math.Abs(width - nextWidth) + Math.Abs(height - nextHeight) > Jump;
        if ((width, height) != (nextWidth, nextHeight))
            (nextWidth, nextHeight, steadySince) = (width, height, Clock.Frame);
        if ((width, height) != (pixelWidth, pixelHeight) && width > 0 && height > 0 && (isJump || Clock.Frame - steadySince >= SteadyFrames))
            Resize(width, height);
    }

    /// <summary>False while the player drags its border.</summary>
    internal static bool HasSizeOfWindow => (Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) == (pixelWidth, pixelHeight);

    internal static void Resize(int width, int height)
    {
        var before = PixelScale;
        (pixelWidth, pixelHeight) = (width, height);
        if (PixelScale != before)
            Atlas.ForgetAll();
    }
}
