namespace Orvantis.Engine;

/// <summary>Finds places for pictures of all sizes on a page.</summary>
internal sealed class PageRoom(int pageWidth, int pageHeight)
{
    /// <summary>The edge between what is taken and what is free, from left to right, like the roofs of a street.</summary>
    readonly List<(int X, int Y, int Width)> roofs = [(0, 0, pageWidth)];
    int taken;

    public bool IsEmpty => taken == 0;
    public bool IsHalfEmpty => taken < pageWidth * pageHeight / 2;

    /// <summary>The lowest place that is wide enough.</summary>
    public bool TryPlace(int width, int height, out int x, out int y)
    {
        var best = -1;
        (x, y) = (0, pageHeight - height + 1);
        for (var i = 0; i < roofs.Count && roofs[i].X + width <= pageWidth; i++)
            if (HighestUnder(i, width) is var foot && foot < y)
                (best, x, y) = (i, roofs[i].X, foot);
        if (best < 0)
            return false;

        Roof(best, width, y + height);
        taken += width * height;
        return true;
    }

    int HighestUnder(int first, int width)
    {
        var (highest, end) = (0, roofs[first].X + width);
        for (var i = first; i < roofs.Count && roofs[i].X < end; i++)
            highest = Math.Max(highest, roofs[i].Y);
        return highest;
    }

    void Roof(int first, int width, int y)
    {
        var end = roofs[first].X + width;
        roofs.Insert(first, (roofs[first].X, y, width));
        while (first + 1 < roofs.Count && roofs[first + 1] is var covered && covered.X < end)
        {
            roofs.RemoveAt(first + 1);
            if (covered.X + covered.Width > end)
                roofs.Insert(first + 1, (end, covered.Y, covered.X + covered.Width - end));
        }
    }
}
