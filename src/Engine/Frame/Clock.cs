namespace Orvantis.Engine;

/// <summary>Game time stands still at scale 0; real time never does. A test turns both by hand.</summary>
public static class Clock
{
    // A hitch must not bring a flood of steps.
    const double LongestFrame = 0.1;
    const double ExactStep = 0.02;

    static DateTimeOffset? deviceStart;
    static float scale = 1;
    static double owed; // game time not yet stepped

    /// <summary>Scaled seconds since the start; keep moments in 64 bits, a day of play outgrows 32.</summary>
    public static double Now { get; private set; }

    /// <summary>Scaled seconds of this frame; inside a fixed step the length of that step.</summary>
    public static float Delta { get; private set; }

    /// <summary>Delta evened out over the last frames.</summary>
    public static float SmoothDelta { get; private set; }
    public static double RealNow { get; private set; }
    public static float RealDelta { get; private set; }

    /// <summary>0 to 100.</summary>
    public static float Scale { get => scale; set => scale = float.IsNaN(value) ? scale : Math.Clamp(value, 0, 100); }

    /// <summary>Seconds of a fixed step.</summary>
    public const float Step = 0.02f;

    /// <summary>Frames since the start.</summary>
    public static int Frame { get; private set; }

    /// <summary>The device's clock with its zone; the only source of dates, so that tests can move it.</summary>
    public static DateTimeOffset Device => deviceStart?.AddSeconds(RealNow) ?? DateTimeOffset.Now;

    /// <summary>How far the drawing stands between the last two fixed steps, 0 to 1.</summary>
    internal static float StepPart => (float)(owed / ExactStep);

    /// <summary>Without a window the clock stands until that work outside the frame is done, as it does for Wait.For.</summary>
    public static void HoldFor(Task work) => HeldClock.HoldFor(work);

    internal static bool IsFixedStep { get; private set; }

    internal static void Restart(DateTimeOffset? device)
    {
        deviceStart = device;
        (Now, RealNow, Frame, owed, scale) = (0, 0, 0, 0, 1);
        (Delta, RealDelta, SmoothDelta) = (0, 0, 0);
    }

    internal static void Turn(double seconds)
    {
        var scaled = Math.Min(seconds, LongestFrame) * scale;
        RealNow += seconds;
        RealDelta = (float)seconds;
        Now += scaled;
        Delta = (float)scaled;
        SmoothDelta = Frame == 0 ? Delta : SmoothDelta + (Delta - SmoothDelta) * 0.2f;
        owed += scaled;
        Frame++;
    }

    /// <summary>Runs the fixed steps that are due.</summary>
    internal static void RunSteps(Action step)
    {
        var frameDelta = Delta;
        (IsFixedStep, Delta) = (true, Step);

        // The sums of frames lose a little, and no step may wait for that.
        for (; owed >= ExactStep - 1e-8 && scale > 0; owed = Math.Max(0, owed - ExactStep))
            step();
        (IsFixedStep, Delta) = (false, frameDelta);
    }
}
