/*
 * Turns ground and obstacles into a grid of square cells and finds the nearest place to stand.
 * Draw marks ground with -1, takes off a rim as wide as the body, paints obstacles with 0, and
 * last numbers the connected remains from 1 up. The order matters, because NumberRegions looks for
 * -1 and IsFree accepts only numbers above 0. From then on regions is only read, by Nearest and by
 * the path search.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>The ground as cells; connected cells share a region.</summary>
sealed partial class WalkGrid
{
    const float FinestCell = 0.2f;
    const int MostCells = 250_000;

    readonly Vector2 corner;
    readonly float cell;
    readonly int width, height;

    /// <summary>For each cell its region, 0 where nobody can stand.</summary>
    readonly int[] regions;

    WalkGrid(Vector2 min, Vector2 max)
    {
        corner = min;
        var size = Vector2.Max(max - min, new(FinestCell));
        // Large ground gets coarser cells to hold their number near the limit: 200 by 200 gives
        // the root of 40000 / 250000 = 0.4, so 500 by 500 cells.
        cell = MathF.Max(FinestCell, MathF.Sqrt(size.X * size.Y / MostCells));
        (width, height) = ((int)MathF.Ceiling(size.X / cell), (int)MathF.Ceiling(size.Y / cell));
        regions = new int[width * height];
        costs = new float[regions.Length];
        origins = new int[regions.Length];
        visits = new int[regions.Length];
    }

    public static WalkGrid? Draw(List<Collider> ground, List<Collider> obstacles, float bodyRadius)
    {
        if (ground.Count == 0)
            return null;

        // Min and Max are read below and are only up to date after Look.
        ground.ForEach(collider => collider.Look());
        var grid = new WalkGrid(
            ground.Aggregate(new Vector2(float.MaxValue), (min, collider) => Vector2.Min(min, collider.Min)),
            ground.Aggregate(new Vector2(float.MinValue), (max, collider) => Vector2.Max(max, collider.Max)));
        grid.Paint(ground, 0, -1);
        grid.Shrink(bodyRadius);
        // Comes after Shrink because the radius is already added to the obstacles here; painted
        // earlier, they would be widened twice.
        grid.Paint(obstacles, bodyRadius, 0);
        grid.NumberRegions();
        return grid;
    }

    /// <summary>Writes a value where a round foot touches one of the colliders.</summary>
    void Paint(List<Collider> colliders, float radius, int value)
    {
        var middle = new Vector2[1];
        // The form keeps the array itself, so writing middle[0] below moves the foot without
        // making a new form.
        var foot = new Form(middle, radius);
        foreach (var collider in colliders)
        {
            var forms = collider.Look();
            // Limits the work to cells near the collider. One that lies off the grid is clamped to
            // rim cells, where Touches then decides.
            var (x1, y1) = Clamp(collider.Min - new Vector2(radius));
            var (x2, y2) = Clamp(collider.Max + new Vector2(radius));
            for (var y = y1; y <= y2; y++)
                for (var x = x1; x <= x2; x++)
                {
                    middle[0] = Middle(x, y);
                    if (regions[y * width + x] != value && Touches(forms, foot))
                        regions[y * width + x] = value;
                }
        }
    }

    static bool Touches(Form[] forms, in Form foot)
    {
        foreach (var form in forms)
            if (Form.DepthIn(form, foot, default, out _) >= 0)
                return true;
        return false;
    }

    /// <summary>A body stays its radius away from the edge of the ground.</summary>
    void Shrink(float radius)
    {
        // Rounded down to whole cells: a radius of 0.5 with cells of 0.2 reaches 2 cells.
        var reach = (int)(radius / cell);
        // Tests read this copy; otherwise cells just cleared would count as edge and the ground
        // would shrink further and further.
        var before = (int[])regions.Clone();
        for (var i = 0; i < regions.Length; i++)
            if (before[i] != 0 && !IsInside(i % width, i / width))
                regions[i] = 0;

        bool IsInside(int x, int y)
        {
            for (var dy = -reach; dy <= reach; dy++)
                for (var dx = -reach; dx <= reach; dx++)
                    if (dx * dx + dy * dy <= reach * reach && (!IsOn(x + dx, y + dy) || before[(y + dy) * width + x + dx] == 0))
                        return false;
            return true;
        }
    }

    void NumberRegions()
    {
        var (count, open) = (0, new Stack<int>());
        for (var first = 0; first < regions.Length; first++)
        {
            if (regions[first] != -1)
                continue;

            // Numbered before it is pushed, as are its neighbours below, so no cell enters the
            // stack twice.
            regions[first] = ++count;
            open.Push(first);
            while (open.TryPop(out var at))
                foreach (var (dx, dy) in Sides)
                    if (IsOn(at % width + dx, at / width + dy) && regions[at + dy * width + dx] == -1)
                    {
                        regions[at + dy * width + dx] = count;
                        open.Push(at + dy * width + dx);
                    }
        }
    }

    bool IsOn(int x, int y) => x >= 0 && y >= 0 && x < width && y < height;
    bool IsFree(int x, int y) => IsOn(x, y) && regions[y * width + x] > 0;
    Vector2 Middle(int x, int y) => corner + new Vector2(x + 0.5f, y + 0.5f) * cell;
    (int X, int Y) CellOf(Vector2 point) => ((int)MathF.Floor((point.X - corner.X) / cell), (int)MathF.Floor((point.Y - corner.Y) / cell));

    (int X, int Y) Clamp(Vector2 point)
    {
        // CellOf rounds down rather than towards zero, so a point half a cell left of the grid
        // gets -1 and not 0.
        var (x, y) = CellOf(point);
        return (Math.Clamp(x, 0, width - 1), Math.Clamp(y, 0, height - 1));
    }

    /// <summary>The nearest place to stand, or the point itself; a region of 0 stands for any.</summary>
    public Vector2? Nearest(Vector2 point, float within, int region = 0)
    {
        var (x, y) = CellOf(point);
        if (IsFree(x, y) && (region == 0 || regions[y * width + x] == region))
            return point;

        // best is a squared distance and starts at the limit, so places beyond within are not
        // accepted; it shrinks as nearer ones are found.
        var (best, bestPlace) = (within * within, (Vector2?)null);
        // Enough rings to cover the limit or, if that is less, to reach across the whole grid even
        // from a point outside it.
        var rings = (int)Math.Min(MathF.Ceiling(within / cell) + 1, Math.Max(width, height) + Away(x, width) + Away(y, height));
        // Cells of a ring are at least ring - 1 cells away, so the search ends when that exceeds
        // the best. With cells of 0.2 and a best distance of 0.3, ring 3 starts at 0.4 and is left
        // out.
        for (var ring = 1; ring <= rings && (ring - 1) * cell * (ring - 1) * cell <= best; ring++)
            for (var dy = -ring; dy <= ring; dy++)
                for (var dx = -ring; dx <= ring; dx += Math.Abs(dy) == ring ? 1 : 2 * ring)
                {
                    if (!IsFree(x + dx, y + dy) || region != 0 && regions[(y + dy) * width + x + dx] != region)
                        continue;

                    var middle = Middle(x + dx, y + dy);
                    // The nearest spot in the cell, kept a little inside its edge so that rounding
                    // does not put it into the neighbour.
                    var place = Vector2.Clamp(point, middle - new Vector2(cell * 0.49f), middle + new Vector2(cell * 0.49f));
                    if (Vector2.DistanceSquared(place, point) is var distance && distance <= best)
                        (best, bestPlace) = (distance, place);
                }
        return bestPlace;

        // How many cells the point lies outside the grid on this axis, 0 when it is within.
        static int Away(int at, int size) => at < 0 ? -at : Math.Max(0, at - size);
    }
}
