using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A band of one width along points; it thins and fades towards its end if asked.</summary>
internal static class Strip
{
    public static void Paint(in Painter painter, ReadOnlySpan<Vector2> points, float width, bool fades)
    {
        Span<uint> colors = stackalloc uint[4];
        colors.Fill(uint.MaxValue);
        for (var i = 1; i < points.Length; i++)
        {
            var way = points[i] - points[i - 1];
            if (way.LengthSquared() < 1e-10f)
                continue;

            var side = Vector2.Normalize(new(-way.Y, way.X)) * width / 2;
            var (from, to) = fades ? ((i - 1f) / (points.Length - 1), (float)i / (points.Length - 1)) : (1, 1);
            colors[0] = colors[1] = Look.Pack(new(1, 1, 1, from));
            colors[2] = colors[3] = Look.Pack(new(1, 1, 1, to));
            var region = Blank.Region;
            painter.Corners(region, points[i - 1] - side * from, points[i - 1] + side * from, points[i] + side * to, points[i] - side * to, colors);
        }
    }
}
