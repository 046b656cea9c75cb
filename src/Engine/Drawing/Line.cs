using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvantis.Engine;

/// <summary>A line through points in its own space.</summary>
public sealed class Line : Drawable
{
    readonly List<Vector2> flat = [];

    public List<Vector3> Points { get; } = [];
    public float Width { get; set; } = 0.1f;

    /// <summary>Width of its middle that something else covers, so that it need not be drawn.</summary>
    public float Hollow { get; set; }

    public override Box LocalBounds
    {
        get
        {
            if (Points.Count == 0)
                return default;

            var (min, max) = (Points[0], Points[0]);
            foreach (var point in Points)
                (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
            return Box.Between(min, max);
        }
    }

    internal override void Paint(in Painter painter)
    {
        flat.Clear();
        foreach (var point in Points)
            flat.Add(new(point.X, point.Y));
        Strip.Paint(painter, CollectionsMarshal.AsSpan(flat), Width, fades: false, Hollow);
    }
}
