using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Orvantis.Engine;

/// <summary>
/// Every button event of the window in its order. The window library tells only how buttons stand once a frame,
/// so a quick click in a slow frame would be lost; here the display's own events are listened to as they arrive.
/// </summary>
static unsafe partial class ButtonTrace
{
    // For X11.
    const int PressEvent = 4, ReleaseEvent = 5;

    static readonly ConcurrentQueue<(Vector2 Pixel, int Button, bool IsDown)> seen = [];
    static delegate* unmanaged<nint, nint, nint, int> readPress, readRelease;

    /// <summary>Off on other systems: then the state of each frame must do.</summary>
    public static bool IsOn { get; private set; }

    /// <summary>Its notches are buttons too.</summary>
    public static bool HasWheel => IsOn && OperatingSystem.IsLinux();

    /// <summary>Right after the window has opened.</summary>
    public static void Start()
    {
        seen.Clear();
        IsOn = false;
        if (OperatingSystem.IsWindows())
            StandBeforeWindow();
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            var display = glXGetCurrentDisplay();
            if (display == 0)
                return;

            readPress = XESetWireToEvent(display, PressEvent, &HearPress);
            readRelease = XESetWireToEvent(display, ReleaseEvent, &HearRelease);
            IsOn = readPress != null && readRelease != null;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another kind of display.
        }
    }

    /// <summary>Button 1 is the left one, 2 the middle, 3 the right, 4 and 5 turn the wheel up and down.</summary>
    public static bool TryNext(out (Vector2 Pixel, int Button, bool IsDown) happening) => seen.TryDequeue(out happening);

    [UnmanagedCallersOnly]
    static int HearPress(nint display, nint happening, nint wire)
    {
        var isOurs = readPress(display, happening, wire);
        Note(happening, true);
        return isOurs;
    }

    [UnmanagedCallersOnly]
    static int HearRelease(nint display, nint happening, nint wire)
    {
        var isOurs = readRelease(display, happening, wire);
        Note(happening, false);
        return isOurs;
    }

    // The fields of a button event, which lie at the same places on every 64-bit system.
    static void Note(nint happening, bool isDown)
    {
        const int x = 64, y = 68, button = 84;
        seen.Enqueue((new(Unsafe.Read<int>((void*)(happening + x)), Unsafe.Read<int>((void*)(happening + y))),
            Unsafe.Read<int>((void*)(happening + button)), isDown));
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libX11.so.6")]
    private static partial delegate* unmanaged<nint, nint, nint, int> XESetWireToEvent(nint display, int number,
        delegate* unmanaged<nint, nint, nint, int> read);
}
