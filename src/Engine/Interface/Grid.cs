/*
 * Lays out the active, non-free children of a rectangle in equal cells, filling each row before
 * the next. Layout calls Measure and then Arrange for the width first and for the height after it,
 * and the row count depends on that order, because Across reads the width already settled. Both
 * methods share Count, Across, Length and Cell, so the length asked for and the places given
 * follow the same sums.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Children in equal cells, row by row; a last row with gaps stands as all of it does, left, right or in the middle.</summary>
public sealed class Grid : LayoutComponent
{
    int columns;
    Vector2 cellSize = new(96), spacing;
    Edges padding;
    Align align = Align.TopLeft;

    /// <summary>0 takes as many as fit.</summary>
    public int Columns { get => columns; set => Change(ref columns, value); }

    /// <summary>Width 0 shares the room among the columns.</summary>
    public Vector2 CellSize { get => cellSize; set => Change(ref cellSize, value); }

    /// <summary>May be negative.</summary>
    public Vector2 Spacing { get => spacing; set => Change(ref spacing, value); }
    public Edges Padding { get => padding; set => Change(ref padding, value); }
    public Align Align { get => align; set => Change(ref align, value); }

    internal override float Measure(UiRect rect, int axis)
    {
        var count = Count(rect);
        // With columns at 0 the width asked for is that of all children in one row. Rows are
        // rounded up: 7 children in 3 columns give (7 + 2) / 3 = 3.
        var across = axis == 0 ? Math.Min(count, columns > 0 ? columns : count) : (count + Across(rect) - 1) / Across(rect);
        return Border(padding, axis) + Length(rect, across, axis);
    }

    internal override void Arrange(UiRect rect, int axis)
    {
        var across = Across(rect);
        var count = Count(rect);
        var used = Length(rect, axis == 0 ? Math.Min(count, across) : (count + across - 1) / across, axis);
        var left = rect.Size[axis] - Border(padding, axis) - used;
        // The vertical fraction is turned round because SetSpan counts from the top, while
        // ToFraction has 1 at the top.
        var fraction = axis == 0 ? align.ToFraction().X : 1 - align.ToFraction().Y;
        var start = (axis == 0 ? padding.Left : padding.Top) + left * fraction;
        var cell = Cell(rect, axis);
        var lastRow = count - count % across;
        // The block as a whole is already aligned by start, so only a short row below full ones
        // needs more. With 7 children in 3 columns, cells of 96, spacing 4 and fraction 0.5, the
        // last child moves by 2 * 100 * 0.5 = 100.
        var indent = axis == 0 && lastRow > 0 && lastRow < count ? (across - count % across) * (cell + spacing.X) * fraction : 0;
        var number = 0;
        foreach (var child in rect.Owner!.Children)
            if (child is { Active: true, UiRect: { Free: false } part })
            {
                var place = axis == 0 ? number % across : number / across;
                part.SetSpan(axis, start + place * (cell + spacing[axis]) + (number >= lastRow ? indent : 0), cell);
                number++;
            }
    }

    int Across(UiRect rect)
    {
        if (columns > 0)
            return columns;

        // One spacing is added because n cells have only n - 1 gaps: 396 with cells of 96 and
        // spacing 4 gives 400 / 100 = 4. The small addition below keeps rounding from losing a
        // column.
        var room = rect.Size.X - padding.Left - padding.Right + spacing.X;
        return Math.Max(1, (int)MathF.Floor(room / MathF.Max(1, cellSize.X + spacing.X) + 0.001f));
    }

    float Length(UiRect rect, int cells, int axis) => cells == 0 ? 0 : cells * (Cell(rect, axis) + spacing[axis]) - spacing[axis];

    float Cell(UiRect rect, int axis) => axis == 0 && cellSize.X <= 0 && columns > 0
        ? MathF.Max(0, (rect.Size.X - Border(padding, 0) - (columns - 1) * spacing.X) / columns)
        : cellSize[axis];

    static int Count(UiRect rect)
    {
        var count = 0;
        foreach (var child in rect.Owner!.Children)
            if (child is { Active: true, UiRect.Free: false })
                count++;
        return count;
    }
}
