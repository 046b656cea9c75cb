using System.Collections.Concurrent;
using System.Numerics;
using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>The target of all drawing, and what the graphics card is told around the batches.</summary>
internal static class Graphics
{
    static readonly ConcurrentQueue<(uint Texture, uint Frame)> unused = new();

    /// <summary>There is a window to draw in.</summary>
    public static bool IsOpen { get; private set; }

    /// <summary>Numbers of the graphics card hold for one window only.</summary>
    public static int Window { get; private set; }

    public static void Open()
    {
        (IsOpen, Window) = (true, Window + 1);
        Rlgl.SetBlendMode(BlendMode.Alpha); // so a new window begins, while the library still remembers the last one's
    }

    /// <summary>Takes the place of the window while a still is taken or a screen effect needs the picture.</summary>
    public static Texture? Screenful { get; set; }

    public static void Begin()
    {
        while (unused.TryDequeue(out var one))
        {
            if (one.Frame != 0)
                Rlgl.UnloadFramebuffer(one.Frame);
            Rlgl.UnloadTexture(one.Texture);
        }
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.DisableDepthMask(); // depths that nobody reads need not be cleared
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        SetTarget(null);
        Clear(Color.Black);
    }

    /// <summary>Null is the screen; what takes its place may be smaller and shows all of it.</summary>
    public static void SetTarget(Texture? target)
    {
        var size = target is null ? new(Screen.PixelWidth, Screen.PixelHeight) : new Vector2(target.Width, target.Height);
        target ??= Screenful;
        Batch.SetTarget(target?.Frame ?? 0, target?.Width ?? Screen.PixelWidth, target?.Height ?? Screen.PixelHeight, size);
    }

    /// <summary>Spreads a whole texture over the target, by default the screen.</summary>
    public static void Spread(Texture picture, Texture? over = null)
    {
        var look = new Look { Color = uint.MaxValue, Effects = Look.NoEffects };
        new Painter(Matrix3x2.Identity, look).Picture(new(picture, new(0, 1, 1, -1)),
            new(0, 0, over?.Width ?? Screen.PixelWidth, over?.Height ?? Screen.PixelHeight), new(0, 0, 1, 1));
    }

    public static void Clear(Color color) => Batch.Fill(Look.Pack(new(color.R * color.A, color.G * color.A, color.B * color.A, color.A)));

    public static void Free(uint texture, uint frame, int window)
    {
        if (IsOpen && window == Window)
            unused.Enqueue((texture, frame));
    }

    public static void Close()
    {
        unused.Clear();
        Screenful = null;
        IsOpen = false;
    }
}
