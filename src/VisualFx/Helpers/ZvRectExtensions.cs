/*
 * Cuts rectangles out of others for layouts and tells whether two of them contain or overlap each
 * other. Results are new values, so calls can be chained, such as a padding followed by a split.
 * The padding overloads all end in the one with four sides, and Expand is the same with negated
 * amounts. The Align methods hold one edge or the centre in place while they set a new width or
 * height. Amounts are not checked, so a padding larger than the rectangle leaves a negative size.
 */
namespace Orvantis.VisualFx;

/// <summary>Layouts of rectangles in a frame whose y grows downwards: top is the edge with the least y.</summary>
public static partial class ZvRectExtensions
{
    /// <summary>Whether b lies in a, or without full only overlaps it.</summary>
    public static bool ContainsRect(Rect a, Rect b, bool full = true) => full
        ? a.X <= b.X && a.Max.X >= b.Max.X && a.Y <= b.Y && a.Max.Y >= b.Max.Y
        : a.Overlaps(b);

    /// <summary>Slivers thinner than a thousandth do not count.</summary>
    public static bool TryIntersects(Rect a, Rect b, out Rect intersection)
    {
        // The overlap begins at the greater of the two least corners and ends at the lesser of the
        // far ones: 0 to 10 and 6 to 14 share 6 to 10. For rectangles that lie apart the size
        // comes out negative.
        var min = Vector2.Max(a.Min, b.Min);
        var size = Vector2.Min(a.Max, b.Max) - min;
        var isReal = a.Overlaps(b) && size.X >= 0.001f && size.Y >= 0.001f;
        // Without an overlap the out value is an empty default, so callers should look at the
        // return value before using it.
        intersection = isReal ? new(min.X, min.Y, size.X, size.Y) : default;
        return isReal;
    }

    public static Rect SetWidth(this Rect rect, float width) => rect with { Width = width };
    public static Rect SetHeight(this Rect rect, float height) => rect with { Height = height };
    public static Rect SetSize(this Rect rect, float width, float height) => rect with { Width = width, Height = height };
    public static Rect SetSize(this Rect rect, Vector2 size) => SetSize(rect, size.X, size.Y);

    /// <summary>
    /// The corner moves by left and top only, while the size loses both sides: 100 by 50 at (0, 0)
    /// with 10, 20, 5 and 5 becomes 70 by 40 at (10, 5).
    /// </summary>
    public static Rect Padding(this Rect rect, float left, float right, float top, float bottom) =>
        new(rect.X + left, rect.Y + top, rect.Width - (left + right), rect.Height - (top + bottom));
    /// <summary>
    /// Each amount is taken off on both sides, so the width shrinks by twice the horizontal one.
    /// </summary>
    public static Rect Padding(this Rect rect, float horizontal, float vertical) => Padding(rect, horizontal, horizontal, vertical, vertical);
    public static Rect Padding(this Rect rect, float padding) => Padding(rect, padding, padding);
    public static Rect HorizontalPadding(this Rect rect, float left, float right) => Padding(rect, left, right, 0, 0);
    public static Rect HorizontalPadding(this Rect rect, float padding) => HorizontalPadding(rect, padding, padding);
    public static Rect VerticalPadding(this Rect rect, float top, float bottom) => Padding(rect, 0, 0, top, bottom);
    public static Rect VerticalPadding(this Rect rect, float padding) => VerticalPadding(rect, padding, padding);
    public static Rect Expand(this Rect rect, float left, float right, float top, float bottom) => Padding(rect, -left, -right, -top, -bottom);
    public static Rect Expand(this Rect rect, float horizontal, float vertical) => Padding(rect, -horizontal, -vertical);
    public static Rect Expand(this Rect rect, float expand) => Padding(rect, -expand);

    /// <summary>
    /// The left edge already stands where it should, so setting the width is enough.
    /// </summary>
    public static Rect AlignLeft(this Rect rect, float width) => SetWidth(rect, width);
    /// <summary>
    /// The right edge stays: 30 out of a width of 100 at X 0 starts at 70. A width above the
    /// rectangle's own starts to the left of it.
    /// </summary>
    public static Rect AlignRight(this Rect rect, float width) => new(rect.X + rect.Width - width, rect.Y, width, rect.Height);

    /// <summary>Clamped, it never gets wider than it was.</summary>
    public static Rect AlignRight(this Rect rect, float width, bool clamp) => AlignRight(rect, clamp ? MathF.Min(width, rect.Width) : width);
    /// <summary>
    /// A width of 30 in 100 leaves 35 on each side; a greater width than the rectangle's sticks out
    /// equally on both.
    /// </summary>
    public static Rect AlignCenterX(this Rect rect, float width) => new(rect.X + rect.Width / 2 - width / 2, rect.Y, width, rect.Height);
    public static Rect AlignCenterY(this Rect rect, float height) => new(rect.X, rect.Y + rect.Height / 2 - height / 2, rect.Width, height);
    /// <summary>
    /// The first step changes only X and width, the second only Y and height, so neither undoes the
    /// other.
    /// </summary>
    public static Rect AlignCenterXY(this Rect rect, float width, float height) => AlignCenterY(AlignCenterX(rect, width), height);
    public static Rect AlignCenterXY(this Rect rect, float size) => AlignCenterXY(rect, size, size);
    public static Rect AlignCenter(this Rect rect, float width) => AlignCenterX(rect, width);
    public static Rect AlignCenter(this Rect rect, float width, float height) => AlignCenterXY(rect, width, height);
    public static Rect AlignMiddle(this Rect rect, float height) => AlignCenterY(rect, height);
    public static Rect AlignTop(this Rect rect, float height) => SetHeight(rect, height);
    /// <summary>
    /// Top grows downwards, so the bottom edge is held by moving Y by the height left over.
    /// </summary>
    public static Rect AlignBottom(this Rect rect, float height) => new(rect.X, rect.Y + rect.Height - height, rect.Width, height);

    /// <summary>One of count equal columns.</summary>
    public static Rect Split(this Rect rect, int index, int count) =>
        new(rect.X + rect.Width / count * index, rect.Y, rect.Width / count, rect.Height);

    /// <summary>One of count equal rows.</summary>
    public static Rect SplitVertical(this Rect rect, int index, int count) =>
        new(rect.X, rect.Y + rect.Height / count * index, rect.Width, rect.Height / count);

    /// <summary>A cell of fixed size; as many stand in a row as fit, at least one.</summary>
    public static Rect SplitGrid(this Rect rect, float width, float height, int index)
    {
        // The cast drops a column that fits only in part: cells of 30 in a width of 100 make 3
        // columns, and index 7 lands in column 1 of row 2, both counted from 0. Without the
        // minimum, a rectangle narrower than a cell would give 0 columns and the modulo would
        // throw.
        var columns = Math.Max(1, (int)(rect.Width / width));
        // The division of index by columns is between whole numbers and comes before the
        // multiplication; as a fraction it would push cells between rows.
        return new(rect.X + index % columns * width, rect.Y + index / columns * height, width, height);
    }

    /// <summary>
    /// Columns share the width, while rows have a fixed height and may run past the bottom. In a
    /// width of 200 with 4 columns, index 6 starts 100 to the right and one row down. A columnCount
    /// of 0 makes the modulo throw.
    /// </summary>
    public static Rect SplitTableGrid(this Rect rect, int columnCount, float rowHeight, int index)
    {
        var width = rect.Width / columnCount;
        return new(rect.X + width * (index % columnCount), rect.Y + rowHeight * (index / columnCount), width, rowHeight);
    }
}
