using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Orvantis.Engine;

/// <summary>Keeps the screen from going dark, in the way of the system below.</summary>
internal static partial class Awake
{
    const uint Continuous = 0x80000000, NeedsDisplay = 0x2;

    static Process? keeper;

    public static bool IsOn { get; private set; }

    public static void Set(bool on)
    {
        if (IsOn == on)
            return;

        IsOn = on;
        if (OperatingSystem.IsWindows())
        {
            SetThreadExecutionState(on ? Continuous | NeedsDisplay : Continuous);
            return;
        }

        keeper?.Kill(entireProcessTree: true);
        keeper?.Dispose();
        keeper = on ? StartKeeper() : null;
    }

    // A second program holds the screen awake and ends with this one, also after a crash.
    static Process? StartKeeper()
    {
        var self = Environment.ProcessId.ToString();
        try
        {
            return OperatingSystem.IsMacOS()
                ? Process.Start("caffeinate", ["-d", "-w", self])
                : Process.Start(new ProcessStartInfo("systemd-inhibit",
                    ["--what=idle", "--who=Orvantis", "--why=A game is played", "tail", $"--pid={self}", "-f", "/dev/null"])
                {
                    RedirectStandardError = true,
                });
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return null; // this system has no way to ask
        }
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint state);
}
