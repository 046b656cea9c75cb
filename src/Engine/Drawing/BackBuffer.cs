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
    static delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> copy;

    public static bool CanShowParts => showPart != null;

    /// <summary>The processor draws, and would rather copy what it has drawn before.</summary>
    public static bool CanCopy => copy != null;

    /// <summary>The last picture is still there to be drawn over.</summary>
    public static bool IsKept { get; private set; }

    /// <summary>Right after the window has opened.</summary>
    public static void Open()
    {
        showPart = null;
        copy = null;
        IsKept = false;
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            // Some libraries answer with an address for whatever is asked.
            var display = glXGetCurrentDisplay();
            var abilities = display == 0 ? null : Marshal.PtrToStringUTF8(glXQueryExtensionsString(display, 0));
            if (abilities?.Contains("GLX_MESA_copy_sub_buffer") == true)
                showPart = (delegate* unmanaged<nint, nint, int, int, int, int, void>)glXGetProcAddress("glXCopySubBufferMESA");
            if (abilities?.Contains("GLX_MESA_query_renderer") == true && !HasCard())
                copy = (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)glXGetProcAddress("glBlitFramebuffer");
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another kind of display.
        }
    }

    static bool HasCard()
    {
        const int accelerated = 0x8186;
        var ask = (delegate* unmanaged<int, uint*, int>)glXGetProcAddress("glXQueryCurrentRendererIntegerMESA");
        uint answer;
        return ask == null || ask(accelerated, &answer) == 0 || answer != 0;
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
        var (display, window) = (glXGetCurrentDisplay(), glXGetCurrentDrawable());
        if (!HasSizeOfScreen(display, window))
        {
            ShowAll();
            return;
        }
        showPart(display, window, part.Left, part.Bottom, part.Width, part.Height);
        Raylib.PollInputEvents();
        IsKept = true;
    }

    /// <summary>False once the window has another size, of which the game has yet to hear: a part beyond its edge would end the program.</summary>
    static bool HasSizeOfScreen(nint display, nint window)
    {
        const int width = 0x801D, height = 0x801E;
        uint wide, high;
        glXQueryDrawable(display, window, width, &wide);
        glXQueryDrawable(display, window, height, &high);
        return (wide, high) == (Screen.PixelWidth, Screen.PixelHeight);
    }

    /// <summary>A texture that takes copies of the window; it has the window's order of colours, which makes them fast.</summary>
    public static Texture NewCopy(int width, int height)
    {
        // Colours of a given size would come in an order of their own.
        const int flat = 0x0DE1, colors = 0x1908, order = 0x80E1, bytes = 0x1401;
        var texture = new Texture(width, height, drawable: true);
        Rlgl.EnableTexture(texture.Card);
        glTexImage2D(flat, 0, colors, width, height, 0, order, bytes, 0);
        return texture;
    }

    public static void Save(Texture copy) => Copy(0, copy.Frame, new(0, 0, copy.Width, copy.Height), copy.Height);

    /// <summary>Puts that part of it back in its place.</summary>
    public static void Restore(Texture copy, PixelArea part) => Copy(copy.Frame, 0, part, copy.Height);

    /// <summary>Upside down, as the system keeps the window: then bytes are only moved.</summary>
    static void Copy(uint from, uint to, PixelArea part, int height)
    {
        const uint source = 0x8CA8, target = 0x8CA9, colors = 0x4000, nearest = 0x2600;
        var (right, top) = (part.Left + part.Width, part.Bottom + part.Height);
        var (inWindow, inCopy) = ((part.Bottom, top), (height - part.Bottom, height - top));
        var ((bottom, end), (newBottom, newEnd)) = from == 0 ? (inWindow, inCopy) : (inCopy, inWindow);
        Rlgl.BindFramebuffer(source, from);
        Rlgl.BindFramebuffer(target, to);
        copy(part.Left, bottom, right, end, part.Left, newBottom, right, newEnd, colors, nearest);
        Rlgl.DisableFramebuffer();
    }

    [LibraryImport("libGL.so.1")]
    private static partial void glTexImage2D(int kind, int level, int inside, int width, int height, int border, int order, int part, nint pixels);

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDrawable();

    [LibraryImport("libGL.so.1")]
    private static partial void glXQueryDrawable(nint display, nint window, int what, uint* answer);

    [LibraryImport("libGL.so.1")]
    private static partial nint glXQueryExtensionsString(nint display, int screen);

    [LibraryImport("libGL.so.1", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint glXGetProcAddress(string name);
}
