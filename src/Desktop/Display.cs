using System.Runtime.InteropServices;

namespace Orvantis.Desktop;

/// <summary>The window library crashes without a display, so this looks for one before.</summary>
static partial class Display
{
    public static void Check()
    {
        if (!OperatingSystem.IsLinux())
            return;

        var name = Environment.GetEnvironmentVariable("DISPLAY");
        if (string.IsNullOrEmpty(name))
            throw new Complaint("There is no display to open a window on: DISPLAY is not set.");

        var display = Open();
        if (display == 0)
            throw new Complaint($"The display \"{name}\" cannot be opened.");
        Close(display);
    }

    static nint Open()
    {
        try
        {
            return XOpenDisplay(0);
        }
        catch (DllNotFoundException)
        {
            throw new Complaint("The library libX11 is missing. ./play installs it, or says how.");
        }
    }

    static void Close(nint display) => _ = XCloseDisplay(display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
