using System.Runtime.InteropServices;
using Orvantis.Engine;
using Raylib_cs;
using Screen = Orvantis.Engine.Screen;

namespace Orvantis.Bench.Shown;

/// <summary>After every frame it draws all of it once more, and looks whether the display shows that of the window. For X11.</summary>
sealed unsafe partial class WindowWatch : Component
{
    /// <summary>Of 255: what is drawn into a texture may be rounded otherwise, and its edges may fall on the next row.</summary>
    const int Tolerance = 3;

    Texture? whole;

    /// <summary>How many were compared, and in how many of them the ground was kept as a picture.</summary>
    public int Frames { get; private set; }
    public int StillFrames { get; private set; }

    /// <summary>Of the first frame that was not shown as it is.</summary>
    public string? Fault { get; private set; }

    public override void OnCreate() => Run(Watch());

    /// <summary>What lies beyond its edge can't be read.</summary>
    static bool IsOnScreen => Raylib.GetWindowPosition() is { X: >= 0, Y: >= 0 } corner
        && corner.X + Screen.PixelWidth <= Raylib.GetMonitorWidth(0) && corner.Y + Screen.PixelHeight <= Raylib.GetMonitorHeight(0);

    IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (Fault is null && Clock.Frame % App.DrawEvery == 0 && Screen.HasSizeOfWindow && IsOnScreen)
                Look();
        }
    }

    void Look()
    {
        var (width, height) = (Screen.PixelWidth, Screen.PixelHeight);
        if (whole?.Width != width || whole.Height != height)
        {
            whole = new(width, height, drawable: true);
            return; // the first picture of another size comes once more
        }
        if (!Batch.DrawAgain(whole))
            return;

        (Frames, StillFrames) = (Frames + 1, StillFrames + (Batch.HoldsGround ? 1 : 0));
        var drawn = (byte*)Rlgl.ReadTexturePixels(whole.Card, width, height, PixelFormat.UncompressedR8G8B8A8);
        var (display, corner) = (glXGetCurrentDisplay(), Raylib.GetWindowPosition());
        var shown = XGetImage(display, XDefaultRootWindow(display), (int)corner.X, (int)corner.Y, width, height, ~0, 2);
        Compare(drawn, shown, width, height);
        XDestroyImage(shown);
        Raylib.MemFree(drawn);
    }

    /// <summary>Only what is two pixels wide and high counts.</summary>
    void Compare(byte* drawn, Image* shown, int width, int height)
    {
        var (count, left, top, right, bottom) = (0, width, height, 0, 0);
        var above = new bool[width];
        for (var y = 0; y < height; y++)
        {
            var a = drawn + (height - 1 - y) * width * 4; // from the lower left, red first
            var b = shown->Pixels + y * shown->BytesInRow; // from the upper left, blue first
            var (before, beforeAbove) = (false, false);
            for (var x = 0; x < width; x++, a += 4, b += 4)
            {
                var differs = Math.Abs(a[0] - b[2]) > Tolerance || Math.Abs(a[1] - b[1]) > Tolerance || Math.Abs(a[2] - b[0]) > Tolerance;
                if (differs && before && above[x] && beforeAbove)
                    (count, left, top, right, bottom) = (count + 1, Math.Min(left, x), Math.Min(top, y), Math.Max(right, x), Math.Max(bottom, y));
                (before, beforeAbove, above[x]) = (differs, above[x], differs);
            }
        }
        if (count > 0)
            Fault = $"frame {Clock.Frame}: {count} pixels between {left}, {top} and {right}, {bottom}, from the upper left";
    }

    [StructLayout(LayoutKind.Explicit)]
    struct Image
    {
        [FieldOffset(16)] public byte* Pixels;
        [FieldOffset(44)] public int BytesInRow;
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial Image* XGetImage(nint display, nint window, int x, int y, int width, int height, nint planes, int format);

    [LibraryImport("libX11.so.6")]
    private static partial int XDestroyImage(Image* image);
}
