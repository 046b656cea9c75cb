/*
 * Paints a cover over its rectangle with openings at the places listed in Holes, and lets the
 * pointer through there. Paint brings each active hole into the veil's own plane, fills its
 * corners back in with Round, and then has Cover fill what lies around the holes. Contains asks
 * the same list, but tests each place with its own rectangle. An active place needs a UiRect.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Covers its rectangle except for holes, through which the pointer reaches what lies below.</summary>
public sealed class Veil : Graphic
{
    const int Steps = 8;

    /// <summary>Objects whose rectangles stay open while they are active, and how far their corners are rounded.</summary>
    public List<(SceneObject Place, float Corner)> Holes { get; } = [];

    public override bool Contains(Vector2 screenPoint)
    {
        foreach (var (place, _) in Holes)
            if (place.InPlay && place.UiRect!.Contains(screenPoint))
                return false;
        return base.Contains(screenPoint);
    }

    internal override void Paint(in Painter painter)
    {
        // Has room for every hole, but those out of play are skipped, so only the first count
        // entries may be passed on.
        Span<Rect> open = stackalloc Rect[Holes.Count];
        var count = 0;
        foreach (var (place, corner) in Holes)
            if (place.InPlay)
            {
                open[count] = InOwnSpace(place);
                Round(painter, open[count++], corner);
            }
        Cover(painter, SceneObject.UiRect!.Rect, open[..count]);
    }

    /// <summary>Fills the area around the first hole, and leaves the parts to the other holes.</summary>
    static void Cover(in Painter painter, Rect area, ReadOnlySpan<Rect> holes)
    {
        if (area.Width <= 0 || area.Height <= 0)
            return;
        if (holes.IsEmpty)
        {
            painter.Fill(area);
            return;
        }

        // Clamping keeps the four parts inside the area. A hole wholly outside collapses to an
        // edge, and the parts still cover the whole area.
        var (min, max) = (Vector2.Clamp(holes[0].Min, area.Min, area.Max), Vector2.Clamp(holes[0].Max, area.Min, area.Max));
        var rest = holes[1..];
        // Below and above take the full width, left and right only the height of the hole, so no
        // part overlaps another. For a 100 x 100 area with a hole from 40 to 60 both ways, that is
        // two parts of 100 x 40 and two of 40 x 20.
        Cover(painter, area with { Height = min.Y - area.Y }, rest);
        Cover(painter, area with { Y = max.Y, Height = area.Max.Y - max.Y }, rest);
        Cover(painter, new(area.X, min.Y, min.X - area.X, max.Y - min.Y), rest);
        Cover(painter, new(max.X, min.Y, area.Max.X - max.X, max.Y - min.Y), rest);
    }

    static void Round(in Painter painter, Rect hole, float corner)
    {
        // Half the shorter side is the most that fits before two arcs would cross: a 40 x 20 hole
        // allows 10.
        corner = MathF.Min(corner, MathF.Min(hole.Width, hole.Height) / 2);
        for (var side = 0; side < 4; side++)
        {
            // The lowest bit picks left or right, the next one bottom or top: side 0 gives -1, -1
            // and side 3 gives 1, 1.
            Vector2 way = new((side & 1) * 2 - 1, (side & 2) - 1);
            var tip = hole.Center + way * hole.Size / 2;
            var center = tip - way * corner;
            var last = center + new Vector2(way.X, 0) * corner;
            // A fan from the tip to the arc fills just the part outside the rounding. Cover leaves
            // the full square corner open, so these triangles close it.
            for (var step = 1; step <= Steps; step++)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI / 2 * step / Steps);
                var next = center + way * new Vector2(cos, sin) * corner;
                painter.Triangle(Blank.Region, tip, last, next, default, default, default);
                last = next;
            }
        }
    }

    Rect InOwnSpace(SceneObject place)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        place.UiRect!.GetCorners(corners);
        // Starts the wrong way round so that the first corner sets both ends. The result is the
        // upright box around the place, which is larger than the place itself when that is turned
        // against the veil.
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in corners)
        {
            var point = SceneObject.ToLocal(corner);
            (min, max) = (Vector2.Min(min, new(point.X, point.Y)), Vector2.Max(max, new(point.X, point.Y)));
        }
        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
