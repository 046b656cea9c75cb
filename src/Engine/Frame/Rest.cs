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
        // In whole numbers the first due moment, which is 0, would lie ahead on a machine that has run for hours.
        long left;
        while ((left = (long)Stopwatch.GetElapsedTime(Stopwatch.GetTimestamp(), due).TotalMicroseconds) > 0)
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
