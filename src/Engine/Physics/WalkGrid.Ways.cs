/*
 * Finds a way across the grid with an A* search. FindWay picks an end in the region of the start
 * and tries the straight line first; only if that is blocked does Search fill cells with the path,
 * which AddCorners thins out to its turns. The work arrays, the queue and cells are shared between
 * calls, so a grid can serve one search at a time.
 */
using System.Numerics;

namespace Orvantis.Engine;

sealed partial class WalkGrid
{
    static readonly (int X, int Y)[] Sides = [(1, 0), (-1, 0), (0, 1), (0, -1)];
    static readonly (int X, int Y)[] Slants = [(1, 1), (-1, 1), (1, -1), (-1, -1)];
    const float Slant = 1.41421356f;

    readonly float[] costs;
    /// <summary>
    /// visits holds the number of the search that last wrote a cell; costs and origins count only
    /// if it equals the present one, which spares clearing the arrays.
    /// </summary>
    readonly int[] origins, visits;
    readonly PriorityQueue<int, float> open = new();
    readonly List<Vector2> cells = [];
    int search;

    /// <summary>From a place to stand to the goal, or as near as its region comes to that.</summary>
    public void FindWay(Vector2 start, Vector2 goal, List<Vector3> corners)
    {
        // The start has to lie on the grid, since its cell is read without a check.
        var (x, y) = CellOf(start);
        // Staying in the start's region makes sure that Search can reach the end.
        var end = Nearest(goal, float.MaxValue, regions[y * width + x]) ?? start;
        corners.Add(start.AtZ());
        if (!IsClear(start, end))
        {
            Search(CellOf(start), CellOf(end));
            // The exact places replace the placeholder and the middle of the last cell.
            cells[0] = start;
            cells[^1] = end;
            AddCorners(corners);
        }
        corners.Add(end.AtZ());
    }

    void Search((int X, int Y) from, (int X, int Y) to)
    {
        search++;
        open.Clear();
        var (start, goal) = (from.Y * width + from.X, to.Y * width + to.X);
        Reach(start, start, 0);
        while (open.TryDequeue(out var at, out _) && at != goal)
        {
            var (x, y) = (at % width, at / width);
            foreach (var (dx, dy) in Sides)
                if (IsFree(x + dx, y + dy))
                    Reach(at + dy * width + dx, at, costs[at] + 1);
            // A slanted step needs both neighbouring sides free, so the way does not cut across a
            // blocked corner.
            foreach (var (dx, dy) in Slants)
                if (IsFree(x + dx, y + dy) && IsFree(x + dx, y) && IsFree(x, y + dy))
                    Reach(at + dy * width + dx, at, costs[at] + Slant);
        }

        cells.Clear();
        for (var at = goal; at != start; at = origins[at])
            cells.Add(Middle(at % width, at / width));
        // The walk back stops before the start; this holds its place until FindWay fills it in.
        cells.Add(default);
        cells.Reverse();

        void Reach(int cell, int origin, float cost)
        {
            if (visits[cell] == search && costs[cell] <= cost)
                return;

            (visits[cell], origins[cell], costs[cell]) = (search, origin, cost);
            var (dx, dy) = (Math.Abs(cell % width - to.X), Math.Abs(cell / width - to.Y));
            // The estimate is the cost on open ground, so it is not too high: 5 across and 2 up
            // give 5 + 0.414 * 2 = 5.83, or three straight and two slanted steps.
            open.Enqueue(cell, cost + Math.Max(dx, dy) + (Slant - 1) * Math.Min(dx, dy));
        }
    }

    /// <summary>Keeps only the cells at which the way has to turn.</summary>
    void AddCorners(List<Vector3> corners)
    {
        var from = cells[0];
        // Begins at the third cell, as neighbours on the path are connected anyway.
        for (var i = 2; i < cells.Count; i++)
            if (!IsClear(from, cells[i]))
            {
                from = cells[i - 1];
                corners.Add(from.AtZ());
            }
    }

    /// <summary>Whether the straight line stays on the ground.</summary>
    bool IsClear(Vector2 from, Vector2 to)
    {
        // Takes about three samples per cell: a distance of 2 with cells of 0.5 gives 13 steps.
        // The added 1 avoids dividing by zero when both places are the same.
        var steps = (int)(Vector2.Distance(from, to) / cell * 3) + 1;
        for (var i = 0; i <= steps; i++)
        {
            var (x, y) = CellOf(Vector2.Lerp(from, to, (float)i / steps));
            if (!IsFree(x, y))
                return false;
        }
        return true;
    }
}
