using System.Collections.Concurrent;
using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>Frees on the main thread what the garbage collector found unused.</summary>
internal static class Graphics
{
    static readonly ConcurrentQueue<(uint Texture, uint Frame)> unused = new();

    /// <summary>There is a window to draw in.</summary>
    public static bool IsOpen { get; set; }

    public static void Free(uint texture, uint frame) => unused.Enqueue((texture, frame));

    public static void FreeUnused()
    {
        while (unused.TryDequeue(out var one))
        {
            if (one.Frame != 0)
                Rlgl.UnloadFramebuffer(one.Frame);
            Rlgl.UnloadTexture(one.Texture);
        }
    }

    public static void Forget() => unused.Clear();
}
