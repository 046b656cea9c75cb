using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Lines for developers, seen only while Shown is on.</summary>
public static class DebugLines
{
    internal readonly record struct DebugLine(Vector3 From, Vector3 To, Color Color, double Until);

    internal static List<DebugLine> Lines { get; } = [];

    public static bool Shown { get; set; }

    public static void Draw(Vector3 from, Vector3 to, Color color, float seconds = 0, bool depthTest = true)
    {
        if (Shown)
            Lines.Add(new(from, to, color, Clock.RealNow + seconds));
    }
}
