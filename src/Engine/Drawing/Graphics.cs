using System.Collections.Concurrent;
using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>The window's picture, and what the graphics card is told around the batches.</summary>
internal static class Graphics
{
    static readonly ConcurrentQueue<(uint Texture, uint Frame)> unused = new();

    /// <summary>There is a window to draw in.</summary>
    public static bool IsOpen { get; set; }

    /// <summary>All is drawn here first, so that a still can be taken at any time.</summary>
    public static Texture? Final { get; private set; }

    public static void Begin()
    {
        var (width, height) = (Screen.PixelWidth, Screen.PixelHeight);
        if (Final is null || Final.Width != width || Final.Height != height)
            Final = new(width, height, drawable: true) { Smooth = false };

        while (unused.TryDequeue(out var one))
        {
            if (one.Frame != 0)
                Rlgl.UnloadFramebuffer(one.Frame);
            Rlgl.UnloadTexture(one.Texture);
        }
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        SetTarget(null);
        Clear(Color.Black);
    }

    /// <summary>Puts the finished picture into the window.</summary>
    public static void Show()
    {
        var picture = Final!;
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        Batch.SetTarget(0, width, height);
        new Painter(System.Numerics.Matrix3x2.Identity, Plain).Picture(WholeOf(picture), new(0, 0, width, height), new(0, 0, 1, 1));
        Batch.EndFrame();
    }

    /// <summary>A copy of what was drawn last.</summary>
    public static Texture Copy()
    {
        var still = new Texture(Screen.PixelWidth, Screen.PixelHeight, drawable: true);
        if (!IsOpen || Final is null)
            return still;

        SetTarget(still);
        new Painter(System.Numerics.Matrix3x2.Identity, Plain).Picture(WholeOf(Final), new(0, 0, still.Width, still.Height), new(0, 0, 1, 1));
        SetTarget(null);
        return still;
    }

    /// <summary>Null is the window's picture.</summary>
    public static void SetTarget(Texture? target)
    {
        target ??= Final!;
        Batch.SetTarget(target.Frame, target.Width, target.Height);
    }

    public static void Clear(Color color)
    {
        Batch.Flush();
        Rlgl.ClearColor(Byte(color.R * color.A), Byte(color.G * color.A), Byte(color.B * color.A), Byte(color.A));
        Rlgl.ClearScreenBuffers();

        static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
    }

    public static void Free(uint texture, uint frame) => unused.Enqueue((texture, frame));

    public static void Close()
    {
        unused.Clear();
        Final = null;
        IsOpen = false;
    }

    static Look Plain => new() { Color = uint.MaxValue, Effects = 128 << 16 };

    static Region WholeOf(Texture texture) => new(texture, new(0, 1, 1, -1), int.MaxValue);
}
