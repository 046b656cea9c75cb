/*
 * Holds lines with an expiry time on the real clock and strokes them after taking both ends
 * through the given view. While Shown is off, Draw adds nothing and Paint drops nothing.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Lines for developers, seen only while Shown is on.</summary>
public static class DebugLines
{
    internal readonly record struct DebugLine(Vector3 From, Vector3 To, Color Color, double Until);

    internal static List<DebugLine> Lines { get; } = [];

    public static bool Shown { get; set; }

    internal static void Paint(in Matrix4x4 view)
    {
        if (!Shown || Lines.Count == 0)
            return;

        // Strictly less, so a line of 0 seconds is still painted while RealNow stands where Draw
        // found it.
        Lines.RemoveAll(static line => line.Until < Clock.RealNow);
        foreach (var line in Lines)
        {
            var painter = new Painter(Matrix3x2.Identity, new() { Color = Look.Pack(line.Color), Effects = Look.NoEffects });
            Strip.Paint(painter, [Vector2.Transform(line.From.XY(), view), Vector2.Transform(line.To.XY(), view)], 2, fades: false);
        }
    }

    public static void Draw(Vector3 from, Vector3 to, Color color, float seconds = 0, bool depthTest = true)
    {
        if (Shown)
            Lines.Add(new(from, to, color, Clock.RealNow + seconds));
    }
}
