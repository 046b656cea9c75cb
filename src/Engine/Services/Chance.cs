namespace Orvantis.Engine;

/// <summary>The engine's dice, for everything that need not be equal on all clients; a test may give the seed.</summary>
public static class Chance
{
    const int Fine = 1 << 24; // every step of it is a float of its own

    static Random random = new();

    internal static void Restart(int? seed) => random = seed is { } start ? new(start) : new();

    /// <summary>0 to 1, both included.</summary>
    public static float Unit => random.Next(Fine + 1) / (float)Fine;

    /// <summary>Both ends included.</summary>
    public static float Range(float from, float to) => from + (to - from) * Unit;

    /// <summary>Without the upper end.</summary>
    public static int Range(int from, int to) => from < to ? random.Next(from, to) : from;
}
