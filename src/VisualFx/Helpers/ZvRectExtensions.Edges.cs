/*
 * Moves a rectangle as a whole or shifts single edges, and returns the result as a new value, so
 * callers must use what comes back. The Add and Sub forms read the current position or edge and
 * pass the sum or difference to the matching Set form. Setting a position keeps the size, while
 * setting an edge recalculates it from the edge that stays. The width and height limits at the end
 * change the size and leave X and Y alone.
 */
namespace Orvantis.VisualFx;

/// <summary>Moves rectangles and their edges.</summary>
public static partial class ZvRectExtensions
{
    /// <summary>
    /// X and Y are the least corner, so half the size is taken off: a 4 by 2 rectangle centred on
    /// (10, 10) gets X 8 and Y 9.
    /// </summary>
    public static Rect SetCenter(this Rect rect, float x, float y) => rect with { X = x - rect.Width / 2, Y = y - rect.Height / 2 };
    public static Rect SetCenter(this Rect rect, Vector2 center) => SetCenter(rect, center.X, center.Y);
    /// <summary>
    /// The present centre is passed for the other axis, so the rectangle slides sideways only.
    /// </summary>
    public static Rect SetCenterX(this Rect rect, float x) => SetCenter(rect, x, rect.Center.Y);
    public static Rect SetCenterY(this Rect rect, float y) => SetCenter(rect, rect.Center.X, y);
    public static Rect SetPosition(this Rect rect, Vector2 position) => rect with { X = position.X, Y = position.Y };
    public static Rect ResetPosition(this Rect rect) => SetPosition(rect, default);
    public static Rect AddPosition(this Rect rect, Vector2 move) => SetPosition(rect, rect.Min + move);
    public static Rect AddPosition(this Rect rect, float x, float y) => AddPosition(rect, new Vector2(x, y));
    /// <summary>
    /// The width stays, so both vertical edges shift together; SetXMin moves the left one alone.
    /// </summary>
    public static Rect SetX(this Rect rect, float x) => rect with { X = x };
    public static Rect AddX(this Rect rect, float x) => SetX(rect, rect.X + x);
    public static Rect SubX(this Rect rect, float x) => SetX(rect, rect.X - x);
    public static Rect SetY(this Rect rect, float y) => rect with { Y = y };
    public static Rect AddY(this Rect rect, float y) => SetY(rect, rect.Y + y);
    public static Rect SubY(this Rect rect, float y) => SetY(rect, rect.Y - y);

    // One edge moves, the opposite one stays; nothing keeps them from crossing.
    public static Rect SetXMin(this Rect rect, float xMin) => rect with { X = xMin, Width = rect.Max.X - xMin };
    /// <summary>
    /// With X at 2, an xMax of 10 gives a width of 8, and an xMax of 1 gives -1.
    /// </summary>
    public static Rect SetXMax(this Rect rect, float xMax) => rect with { Width = xMax - rect.X };
    /// <summary>
    /// On the least edge a positive value narrows the rectangle and SubXMin widens it.
    /// </summary>
    public static Rect AddXMin(this Rect rect, float value) => SetXMin(rect, rect.Min.X + value);
    public static Rect SubXMin(this Rect rect, float value) => SetXMin(rect, rect.Min.X - value);
    /// <summary>
    /// On the far edge it is the other way round: adding widens, subtracting narrows.
    /// </summary>
    public static Rect AddXMax(this Rect rect, float value) => SetXMax(rect, rect.Max.X + value);
    public static Rect SubXMax(this Rect rect, float value) => SetXMax(rect, rect.Max.X - value);
    /// <summary>
    /// Both values are taken from the rectangle as it was, so the new Y does not disturb the far
    /// edge. Y 2 and height 6 with a yMin of 5 become Y 5 and height 3, still ending at 8.
    /// </summary>
    public static Rect SetYMin(this Rect rect, float yMin) => rect with { Y = yMin, Height = rect.Max.Y - yMin };
    public static Rect SetYMax(this Rect rect, float yMax) => rect with { Height = yMax - rect.Y };
    public static Rect AddYMin(this Rect rect, float value) => SetYMin(rect, rect.Min.Y + value);
    public static Rect SubYMin(this Rect rect, float value) => SetYMin(rect, rect.Min.Y - value);
    public static Rect AddYMax(this Rect rect, float value) => SetYMax(rect, rect.Max.Y + value);
    public static Rect SubYMax(this Rect rect, float value) => SetYMax(rect, rect.Max.Y - value);
    /// <summary>
    /// Each call touches one axis only, so the order of the two does not matter.
    /// </summary>
    public static Rect SetMin(this Rect rect, Vector2 min) => SetYMin(SetXMin(rect, min.X), min.Y);
    public static Rect AddMin(this Rect rect, Vector2 value) => SetMin(rect, rect.Min + value);
    public static Rect SubMin(this Rect rect, Vector2 value) => SetMin(rect, rect.Min - value);
    public static Rect SetMax(this Rect rect, Vector2 max) => SetYMax(SetXMax(rect, max.X), max.Y);
    public static Rect AddMax(this Rect rect, Vector2 value) => SetMax(rect, rect.Max + value);
    public static Rect SubMax(this Rect rect, Vector2 value) => SetMax(rect, rect.Max - value);

    /// <summary>
    /// A lower limit: a narrower rectangle grows to minWidth at its right edge, a wider one is left
    /// as it is.
    /// </summary>
    public static Rect MinWidth(this Rect rect, float minWidth) => SetWidth(rect, MathF.Max(rect.Width, minWidth));
    /// <summary>
    /// An upper limit, taken off at the right edge.
    /// </summary>
    public static Rect MaxWidth(this Rect rect, float maxWidth) => SetWidth(rect, MathF.Min(rect.Width, maxWidth));
    public static Rect MinHeight(this Rect rect, float minHeight) => SetHeight(rect, MathF.Max(rect.Height, minHeight));
    public static Rect MaxHeight(this Rect rect, float maxHeight) => SetHeight(rect, MathF.Min(rect.Height, maxHeight));

    /// <summary>Grown until the point lies on its edge.</summary>
    public static Rect ExpandTo(this Rect rect, Vector2 pos) => SetMax(SetMin(rect, Vector2.Min(rect.Min, pos)), Vector2.Max(rect.Max, pos));
}
