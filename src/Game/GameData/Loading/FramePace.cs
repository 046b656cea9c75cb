using System.Diagnostics;

namespace Orvantis.Game;

/// <summary>Spreads heavy steps over frames, so that the loading picture goes on moving.</summary>
static class FramePace
{
    const double MillisecondsAFrame = 10;

    static int frame = -1;
    static long firstStep;

    /// <summary>Ends at once while there is time left in this frame; those who wait go on in their order.</summary>
    public static async Task Turn()
    {
        while (frame == Clock.Frame && Stopwatch.GetElapsedTime(firstStep).TotalMilliseconds > MillisecondsAFrame)
            await Wait.Frame;
        if (frame != Clock.Frame)
            (frame, firstStep) = (Clock.Frame, Stopwatch.GetTimestamp());
    }
}
