/*
 * Gives single-axis access to the offsets, size delta, pivot and anchors of a UiRect. Each
 * component has four forms: a reader, a writer of the same name that takes a value, and a Plus and
 * a Mul form that read through the first and store through the second. A writer replaces one
 * component in a copy of the vector and assigns the whole copy back, so the other axis keeps its
 * value. Nothing is remembered between calls, and no result is clamped or checked.
 */
namespace Orvantis.VisualFx;

/// <summary>Offsets, sizes, pivots and anchors of interface rectangles.</summary>
public static partial class ZvTransformExtension
{
    public static float offsetMinX(this UiRect rt) => rt.OffsetMin.X;
    /// <summary>
    /// The with expression only makes a changed copy; the assignment to OffsetMin is what reaches
    /// the rect. From (10, 20), a value of 5 stores (5, 20).
    /// </summary>
    public static void offsetMinX(this UiRect rt, float v) => rt.OffsetMin = rt.OffsetMin with { X = v };
    /// <summary>
    /// Starts from the value stored now, so calls add up: from 10, two calls with 5 end at 20.
    /// </summary>
    public static void offsetMinXPlus(this UiRect rt, float v) => rt.offsetMinX(rt.offsetMinX() + v);
    public static void offsetMinXMul(this UiRect rt, float v) => rt.offsetMinX(rt.offsetMinX() * v);

    /// <summary>
    /// The same number that bottom reads, so a change made through either name shows in both.
    /// </summary>
    public static float offsetMinY(this UiRect rt) => rt.OffsetMin.Y;
    public static void offsetMinY(this UiRect rt, float v) => rt.OffsetMin = rt.OffsetMin with { Y = v };
    public static void offsetMinYPlus(this UiRect rt, float v) => rt.offsetMinY(rt.offsetMinY() + v);
    public static void offsetMinYMul(this UiRect rt, float v) => rt.offsetMinY(rt.offsetMinY() * v);

    public static float offsetMaxX(this UiRect rt) => rt.OffsetMax.X;
    /// <summary>
    /// Stores the sign as given, whereas right negates it: offsetMaxX(-20) and right(20) put the
    /// same edge in the same place.
    /// </summary>
    public static void offsetMaxX(this UiRect rt, float v) => rt.OffsetMax = rt.OffsetMax with { X = v };
    public static void offsetMaxXPlus(this UiRect rt, float v) => rt.offsetMaxX(rt.offsetMaxX() + v);
    public static void offsetMaxXMul(this UiRect rt, float v) => rt.offsetMaxX(rt.offsetMaxX() * v);

    public static float offsetMaxY(this UiRect rt) => rt.OffsetMax.Y;
    public static void offsetMaxY(this UiRect rt, float v) => rt.OffsetMax = rt.OffsetMax with { Y = v };
    public static void offsetMaxYPlus(this UiRect rt, float v) => rt.offsetMaxY(rt.offsetMaxY() + v);
    /// <summary>
    /// Scales the raw signed offset: -20 times 0.5 gives -10, and a negative factor moves it to the
    /// other side of zero.
    /// </summary>
    public static void offsetMaxYMul(this UiRect rt, float v) => rt.offsetMaxY(rt.offsetMaxY() * v);

    /// <summary>
    /// Takes the number from SizeDelta, not from the Rect that GetLocalRect returns, so the two
    /// need not agree.
    /// </summary>
    public static float width(this UiRect rt) => rt.SizeDelta.X;
    public static void width(this UiRect rt, float v) => rt.SizeDelta = rt.SizeDelta with { X = v };
    /// <summary>
    /// Shares its store with sizeDeltaXPlus: widthPlus(5) followed by sizeDeltaXPlus(5) adds 10 in
    /// total.
    /// </summary>
    public static void widthPlus(this UiRect rt, float v) => rt.width(rt.width() + v);
    public static void widthMul(this UiRect rt, float v) => rt.width(rt.width() * v);

    public static float height(this UiRect rt) => rt.SizeDelta.Y;
    /// <summary>
    /// Replaces the Y part of SizeDelta, just as sizeDeltaY does, so the later of two calls wins
    /// whichever name it uses.
    /// </summary>
    public static void height(this UiRect rt, float v) => rt.SizeDelta = rt.SizeDelta with { Y = v };
    public static void heightPlus(this UiRect rt, float v) => rt.height(rt.height() + v);
    public static void heightMul(this UiRect rt, float v) => rt.height(rt.height() * v);

    public static float sizeDeltaX(this UiRect rt) => rt.SizeDelta.X;
    public static void sizeDeltaX(this UiRect rt, float v) => rt.SizeDelta = rt.SizeDelta with { X = v };
    public static void sizeDeltaXPlus(this UiRect rt, float v) => rt.sizeDeltaX(rt.sizeDeltaX() + v);
    public static void sizeDeltaXMul(this UiRect rt, float v) => rt.sizeDeltaX(rt.sizeDeltaX() * v);

    public static float sizeDeltaY(this UiRect rt) => rt.SizeDelta.Y;
    public static void sizeDeltaY(this UiRect rt, float v) => rt.SizeDelta = rt.SizeDelta with { Y = v };
    public static void sizeDeltaYPlus(this UiRect rt, float v) => rt.sizeDeltaY(rt.sizeDeltaY() + v);
    public static void sizeDeltaYMul(this UiRect rt, float v) => rt.sizeDeltaY(rt.sizeDeltaY() * v);

    public static float pivotX(this UiRect rt) => rt.Pivot.X;
    /// <summary>
    /// Changes Pivot alone; offsets, size and anchored position are not adjusted here to make up
    /// for it.
    /// </summary>
    public static void pivotX(this UiRect rt, float v) => rt.Pivot = rt.Pivot with { X = v };
    public static void pivotXPlus(this UiRect rt, float v) => rt.pivotX(rt.pivotX() + v);
    /// <summary>
    /// Plain multiplication with no upper limit: 0.5 times 2 gives 1, and 0.5 times 3 gives 1.5.
    /// </summary>
    public static void pivotXMul(this UiRect rt, float v) => rt.pivotX(rt.pivotX() * v);

    public static float pivotY(this UiRect rt) => rt.Pivot.Y;
    public static void pivotY(this UiRect rt, float v) => rt.Pivot = rt.Pivot with { Y = v };
    public static void pivotYPlus(this UiRect rt, float v) => rt.pivotY(rt.pivotY() + v);
    public static void pivotYMul(this UiRect rt, float v) => rt.pivotY(rt.pivotY() * v);

    public static float anchorMinX(this UiRect rt) => rt.AnchorMin.X;
    /// <summary>
    /// AnchorMax is neither moved along nor compared, so keeping the minimum at or below the
    /// maximum is up to the caller.
    /// </summary>
    public static void anchorMinX(this UiRect rt, float v) => rt.AnchorMin = rt.AnchorMin with { X = v };
    public static void anchorMinXPlus(this UiRect rt, float v) => rt.anchorMinX(rt.anchorMinX() + v);
    public static void anchorMinXMul(this UiRect rt, float v) => rt.anchorMinX(rt.anchorMinX() * v);

    public static float anchorMinY(this UiRect rt) => rt.AnchorMin.Y;
    public static void anchorMinY(this UiRect rt, float v) => rt.AnchorMin = rt.AnchorMin with { Y = v };
    public static void anchorMinYPlus(this UiRect rt, float v) => rt.anchorMinY(rt.anchorMinY() + v);
    public static void anchorMinYMul(this UiRect rt, float v) => rt.anchorMinY(rt.anchorMinY() * v);

    public static float anchorMaxX(this UiRect rt) => rt.AnchorMax.X;
    public static void anchorMaxX(this UiRect rt, float v) => rt.AnchorMax = rt.AnchorMax with { X = v };
    /// <summary>
    /// Shifts one anchor only. To move the pair and keep the distance between them, call
    /// anchorMinXPlus with the same value.
    /// </summary>
    public static void anchorMaxXPlus(this UiRect rt, float v) => rt.anchorMaxX(rt.anchorMaxX() + v);
    public static void anchorMaxXMul(this UiRect rt, float v) => rt.anchorMaxX(rt.anchorMaxX() * v);

    public static float anchorMaxY(this UiRect rt) => rt.AnchorMax.Y;
    public static void anchorMaxY(this UiRect rt, float v) => rt.AnchorMax = rt.AnchorMax with { Y = v };
    public static void anchorMaxYPlus(this UiRect rt, float v) => rt.anchorMaxY(rt.anchorMaxY() + v);
    public static void anchorMaxYMul(this UiRect rt, float v) => rt.anchorMaxY(rt.anchorMaxY() * v);
}
