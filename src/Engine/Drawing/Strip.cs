using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A band of one width along points; it thins and fades towards its end if asked.</summary>
internal static class Strip
{
    const float Softness = 1.2f;

    /// <param name="hollow">Width of its middle that is left out.</param>
    public static void Paint(in Painter painter, ReadOnlySpan<Vector2> points, float width, bool fades, float hollow = 0)
    {
        var inner = hollow / width;
        Span<uint> colors = stackalloc uint[4];
        colors.Fill(uint.MaxValue);
        var last = Vector2.Zero;
        for (var i = 0; i < points.Length; i++)
        {
            // Neighbours share their edge, so that a clear band shows no joints.
            var way = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            var side = way.LengthSquared() > 1e-10f ? Vector2.Normalize(new(-way.Y, way.X)) * width / 2 : last;
            if (i > 0 && painter.Sees(points[i - 1], points[i], width))
            {
                var (from, to) = fades ? ((i - 1f) / (points.Length - 1), (float)i / (points.Length - 1)) : (1, 1);
                var (start, end) = (points[i - 1], points[i]);
                colors[0] = colors[1] = Look.Pack(new(1, 1, 1, from));
                colors[2] = colors[3] = Look.Pack(new(1, 1, 1, to));
                if (hollow > 0)
                {
                    painter.Corners(start + last * inner, start + last, end + side, end + side * inner, colors);
                    painter.Corners(start - last, start - last * inner, end - side * inner, end - side, colors);
                }
                else
                    painter.Corners(start - last * from, start + last * from, end + side * to, end - side * to, colors);

                // The last pixel fades, so that slanting edges show no steps.
                colors[1] = colors[2] = 0xFFFFFF;
                var soft = 1 + 2 * Softness / MathF.Max(1e-4f, width * painter.Scale);
                painter.Corners(start + last * from, start + last * from * soft, end + side * to * soft, end + side * to, colors);
                painter.Corners(start - last * from, start - last * from * soft, end - side * to * soft, end - side * to, colors);
            }
            last = side;
        }
    }
}
