using System.Runtime.InteropServices;

namespace Orvantis.Engine;

// While the view rests, the ground and what lies still on it come first in every frame and are always the same: half of what
// a field costs a processor that draws. They are drawn once, into a picture that is copied to the window from then on.
internal static unsafe partial class Batch
{
    /// <summary>Frames after which the picture may grow.</summary>
    const int Patience = 8;

    static Texture? still;

    /// <summary>So many corners from the first on stand in the picture, as they were in the last frame; none without one.</summary>
    static int held;

    /// <summary>So many were the same in all of these frames.</summary>
    static int rested, frames;

    public static bool HoldsGround => held > 0;

    /// <summary>Decides what the picture holds in this frame; true when it must be drawn anew.</summary>
    static bool Hold(bool drawsAll, bool renews)
    {
        // A window that has just become smaller would leave an edge of the picture empty.
        if (!BackBuffer.CanCopy || !Screen.HasSizeOfWindow)
        {
            held = 0;
            return false;
        }

        var same = CountSame();
        (rested, frames) = (Math.Min(rested, same), frames + 1);
        var wanted = same >= held ? held : same > held / 2 ? same : 0;
        if (frames == Patience)
        {
            if (rested > wanted * 5 / 4)
                wanted = rested;
            (rested, frames) = (int.MaxValue, 0);
        }
        if (wanted == held && !(renews && drawsAll))
            return false;

        held = drawsAll && HasGround(wanted) ? wanted : 0;
        if (held > 0 && (still?.Width != target.Width || still.Height != target.Height))
        {
            still?.Free();
            still = BackBuffer.NewCopy(target.Width, target.Height);
        }
        return held > 0;
    }

    /// <summary>Corners from the first on that would be drawn just as in the last frame.</summary>
    static int CountSame()
    {
        if (hasSent || lastCount < 0 || Texture.Changes != lastChanges)
            return 0;

        var before = MemoryMarshal.AsBytes(lastCorners.AsSpan());
        var same = MemoryMarshal.AsBytes(corners.AsSpan(0, used)).CommonPrefixLength(before) / sizeof(Corner) / 4 * 4;
        for (var i = 0; i < runCount; i++)
        {
            if (i >= lastCount || !runs[i].IsStill || runs[i].Cut is not null
                || runs[i] with { End = 0, HasEffects = false } != lastRuns[i] with { End = 0, HasEffects = false })
                return Math.Min(same, runs[i].Start);
            if (runs[i].End != lastRuns[i].End)
                return Math.Min(same, Math.Min(runs[i].End, lastRuns[i].End));
        }
        return same;
    }

    /// <summary>Without it there is too little to spare.</summary>
    static bool HasGround(int end)
    {
        for (var i = 0; i < runCount && runs[i].End <= end; i++)
            if (runs[i].Covers)
                return true;

        return false;
    }

    /// <summary>Taken from the window, so that it is the same to the last pixel whether the picture is shown or all is drawn.</summary>
    static void SaveStill(int end)
    {
        Draw(target.Frame, 0, end);
        BackBuffer.Save(still!);
    }
}
