using System.Runtime.InteropServices;
using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>
/// Brings to the window what was drawn. Where the display can show a part of it, the last picture stays
/// and only what has changed needs drawing: that spares a machine without a graphics card most of its work.
/// </summary>
internal static unsafe partial class BackBuffer
{
    static delegate* unmanaged<nint, nint, int, int, int, int, void> showPart;

    public static bool CanShowParts => showPart != null;

    /// <summary>The last picture is still there to be drawn over.</summary>
    public static bool IsKept { get; private set; }

    /// <summary>Right after the window has opened.</summary>
    public static void Open()
    {
        showPart = null;
        IsKept = false;
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            // Some libraries answer with an address for whatever is asked.
            var display = glXGetCurrentDisplay();
            if (display != 0 && Marshal.PtrToStringUTF8(glXQueryExtensionsString(display, 0))?.Contains("GLX_MESA_copy_sub_buffer") == true)
                showPart = (delegate* unmanaged<nint, nint, int, int, int, int, void>)glXGetProcAddress("glXCopySubBufferMESA");
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another kind of display.
        }
    }

    // EndDrawing would do the same, and save a picture of the screen over other files at F12.
    public static void ShowAll()
    {
        Raylib.SwapScreenBuffer();
        Raylib.PollInputEvents();
        IsKept = false;
    }

    public static void Show(PixelArea part)
    {
        showPart(glXGetCurrentDisplay(), glXGetCurrentDrawable(), part.Left, part.Bottom, part.Width, part.Height);
        Raylib.PollInputEvents();
        IsKept = true;
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDrawable();

    [LibraryImport("libGL.so.1")]
    private static partial nint glXQueryExtensionsString(nint display, int screen);

    [LibraryImport("libGL.so.1", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint glXGetProcAddress(string name);
}
