using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Orvantis.Engine;

/// <summary>The memory that the renderer, Skia and other libraries take. On Linux the C library would keep too much of it, and in the wrong moments.</summary>
internal static partial class NativeHeap
{
    /// <summary>Before other threads take memory: what they began with stays.</summary>
    [ModuleInitializer, SuppressMessage("Usage", "CA2255", Justification = "A window opens too late for it.")]
    public static void Set()
    {
        const int returnAbove = -1, ownPagesAbove = -3, heaps = -8;

        // Drawing without a graphics card takes some megabytes for each frame and gives them back: the system should leave them to it.
        const int enough = 16 << 20;

        // Each heap keeps as much, and .NET has begun some before this. Pictures that are being drawn would fill them all, so large ones lie outside.
        const int large = 512 << 10;

        // A heap for each thread would take 30 MB more.
        Call(static () =>
        {
            _ = mallopt(heaps, 2);
            _ = mallopt(ownPagesAbove, large);
            _ = mallopt(returnAbove, enough);
        });
    }

    /// <summary>Gives back some 20 MB that nobody needs any more, which takes a few milliseconds.</summary>
    public static void Trim()
    {
        SkiaSharp.SKGraphics.PurgeAllCaches();
        Call(static () => _ = malloc_trim(0));
    }

    static void Call(Action change)
    {
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            change();
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library.
        }
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int what, int value);

    [LibraryImport("libc")]
    private static partial int malloc_trim(nint left);
}
