namespace Orvantis.Game;

/// <summary>For moments that pose all their parts anew for each point in time: any of them can be cut short or looked at by itself.</summary>
static class Timeline
{
    /// <summary>How much of a stretch of time is over, 0 to 1.</summary>
    public static float Part(float time, float start, float length) => Math.Clamp((time - start) / length, 0, 1);

    /// <summary>From 0 beyond 1 and back to it.</summary>
    public static float Beyond(float part)
    {
        var left = part - 1;
        return 1 + left * left * (2.7f * left + 1.7f);
    }
}
