using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Orvantis.Engine;

/// <summary>Lets time pass as exactly as the system can, and leaves the processor to others meanwhile.</summary>
internal static partial class Rest
{
    const long Second = 1_000_000;

    /// <summary>Microseconds that a sleep may last longer than asked.</summary>
    static readonly long late = OperatingSystem.IsWindows() ? 2000 : 100;

    /// <summary>A moment of the stopwatch.</summary>
    public static void Until(long due)
    {
        long left;
        while ((left = (due - Stopwatch.GetTimestamp()) * Second / Stopwatch.Frequency) > 0)
            if (left <= late)
                Thread.Yield();
            else if (OperatingSystem.IsWindows())
                Thread.Sleep((int)(left - late / 2) / 1000);
            else
                _ = nanosleep(new() { Seconds = (nint)((left - late) / Second), Nanoseconds = (nint)((left - late) % Second * 1000) }, 0);
    }

    struct Span
    {
        public nint Seconds, Nanoseconds;
    }

    [LibraryImport("libc")]
    private static partial int nanosleep(in Span span, nint left);
}
