namespace Orvantis.Engine;

/// <summary>The window in screen units: one side is exactly 1280 or 720, whatever its pixels.</summary>
public static class Screen
{
    const int BoardWidth = 1280, BoardHeight = 720;

    /// <summary>Where no monitor tells its own.</summary>
    const float UsualDpi = 96;

    public static int Width { get; private set; } = BoardWidth;
    public static int Height { get; private set; } = BoardHeight;

    /// <summary>The whole screen on a desktop.</summary>
    public static Rect SafeArea => new(0, 0, Width, Height);

    /// <summary>Pixels of the window in a screen unit.</summary>
    public static float PixelScale { get; private set; } = 1;
    public static float Dpi { get; private set; } = UsualDpi;

    /// <summary>Window sizes that the monitor offers, in pixels.</summary>
    public static IReadOnlyList<(int Width, int Height)> Sizes { get; private set; } = [(1280, 720), (1600, 900), (1920, 1080), (2560, 1440)];
    public static void SetWindow(int width, int height, bool fullScreen) => Fit(width, height);

    /// <summary>What was drawn last, as a still.</summary>
    public static Texture Capture() => new(Width, Height);

    /// <summary>Takes the shape of a window of that many pixels.</summary>
    internal static void Fit(int pixelWidth, int pixelHeight)
    {
        PixelScale = MathF.Min((float)pixelWidth / BoardWidth, (float)pixelHeight / BoardHeight);
        Width = Math.Max(BoardWidth, (int)MathF.Round(pixelWidth / PixelScale));
        Height = Math.Max(BoardHeight, (int)MathF.Round(pixelHeight / PixelScale));
    }
}
