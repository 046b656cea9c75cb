/*
 * Lays a curve through the start and the given points as short straight pieces. Begin fills the
 * corners and the running length up to each, and must come before At, which finds a place by
 * distance, so that long and short legs are walked equally fast.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A curve through points, walked at an even speed.</summary>
sealed class SmoothPath(Vector3[] points, int stepsBetween)
{
    readonly Vector3[] line = new Vector3[points.Length * Math.Max(1, stepsBetween) + 1];
    readonly float[] lengths = new float[points.Length * Math.Max(1, stepsBetween) + 1];

    public void Begin(Vector3 start)
    {
        var steps = Math.Max(1, stepsBetween);
        line[0] = start;
        for (var i = 1; i < line.Length; i++)
        {
            // With 10 steps, i = 10 is the end of leg 0 and i = 11 the first step of leg 1.
            var (leg, step) = ((i - 1) / steps, (i - 1) % steps + 1);
            line[i] = Curve(Stop(leg - 1), Stop(leg), Stop(leg + 1), Stop(leg + 2), (float)step / steps);
            lengths[i] = lengths[i - 1] + Vector3.Distance(line[i - 1], line[i]);
        }

        Vector3 Stop(int i) => i <= 0 ? start : points[Math.Min(i, points.Length) - 1];
    }

    public Vector3 At(float place)
    {
        var along = Math.Clamp(place, 0, 1) * lengths[^1];
        var i = Array.BinarySearch(lengths, along);
        if (i >= 0 || ~i >= lengths.Length)
            return place >= 1 ? line[^1] : line[Math.Max(0, i)];

        // The complement is the first corner farther than along, so the divisor below is above 0.
        i = ~i;
        return Vector3.Lerp(line[i - 1], line[i], (along - lengths[i - 1]) / (lengths[i] - lengths[i - 1]));
    }

    static Vector3 Curve(Vector3 before, Vector3 a, Vector3 b, Vector3 after, float t) =>
        0.5f * (2 * a + (b - before) * t + (2 * before - 5 * a + 4 * b - after) * t * t + (3 * (a - b) + after - before) * t * t * t);
}
