/*
 * Moves interface rectangles by their anchored position or by their four edges. Left and bottom
 * are the parts of OffsetMin as stored, while right and top are the parts of OffsetMax with the
 * sign turned. The Plus and Mul forms go through the reader and writer of their edge, so the sign
 * is handled in those two places only.
 */
namespace Orvantis.VisualFx;

/// <summary>Places and edges of interface rectangles.</summary>
public static partial class ZvTransformExtension
{
    public static float ancX(this UiRect rt) => rt.AnchoredPosition.X;
    /// <summary>
    /// Changes the anchored X and carries Y over, so ancX and ancY can be called in either order.
    /// </summary>
    public static void ancX(this UiRect rt, float v) => rt.AnchoredPosition = rt.AnchoredPosition with { X = v };
    public static void ancXPlus(this UiRect rt, float v) => rt.ancX(rt.ancX() + v);
    public static void ancXMul(this UiRect rt, float v) => rt.ancX(rt.ancX() * v);

    public static float ancY(this UiRect rt) => rt.AnchoredPosition.Y;
    public static void ancY(this UiRect rt, float v) => rt.AnchoredPosition = rt.AnchoredPosition with { Y = v };
    public static void ancYPlus(this UiRect rt, float v) => rt.ancY(rt.ancY() + v);
    public static void ancYMul(this UiRect rt, float v) => rt.ancY(rt.ancY() * v);

    public static Vector2 ancXY(this UiRect rt) => rt.AnchoredPosition;
    public static void ancXY(this UiRect rt, Vector2 xy) => rt.AnchoredPosition = xy;
    public static void ancXYPlus(this UiRect rt, Vector2 xy) => rt.AnchoredPosition += xy;
    /// <summary>
    /// Works part by part: (10, 20) times (2, 0.5) gives (20, 10).
    /// </summary>
    public static void ancXYMul(this UiRect rt, Vector2 v) => rt.AnchoredPosition *= v;

    public static float left(this UiRect rt) => rt.OffsetMin.X;
    public static void left(this UiRect rt, float v) => rt.OffsetMin = rt.OffsetMin with { X = v };
    /// <summary>
    /// A positive value raises the offset itself: from 10, adding 5 stores 15.
    /// </summary>
    public static void leftPlus(this UiRect rt, float v) => rt.left(rt.left() + v);
    public static void leftMul(this UiRect rt, float v) => rt.left(rt.left() * v);

    public static float bottom(this UiRect rt) => rt.OffsetMin.Y;
    public static void bottom(this UiRect rt, float v) => rt.OffsetMin = rt.OffsetMin with { Y = v };
    public static void bottomPlus(this UiRect rt, float v) => rt.bottom(rt.bottom() + v);
    public static void bottomMul(this UiRect rt, float v) => rt.bottom(rt.bottom() * v);

    // Counted inwards, against the offset.
    public static float right(this UiRect rt) => -rt.OffsetMax.X;
    /// <summary>
    /// Must negate just as the reader does, or a value written would read back with the wrong sign:
    /// right(20) stores -20 and reads 20.
    /// </summary>
    public static void right(this UiRect rt, float v) => rt.OffsetMax = rt.OffsetMax with { X = -v };
    /// <summary>
    /// Adds in the inward count: an offset of -20 reads as 20, adding 5 gives 25, and -25 is
    /// stored.
    /// </summary>
    public static void rightPlus(this UiRect rt, float v) => rt.right(rt.right() + v);
    public static void rightMul(this UiRect rt, float v) => rt.right(rt.right() * v);

    public static float top(this UiRect rt) => -rt.OffsetMax.Y;
    public static void top(this UiRect rt, float v) => rt.OffsetMax = rt.OffsetMax with { Y = -v };
    public static void topPlus(this UiRect rt, float v) => rt.top(rt.top() + v);
    /// <summary>
    /// The two negations cancel out, so this equals offsetMaxYMul: -20 times 2 stores -40 either
    /// way.
    /// </summary>
    public static void topMul(this UiRect rt, float v) => rt.top(rt.top() * v);
}
