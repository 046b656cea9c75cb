/*
 * Draws lines, circles and rectangles through DebugLines and remembers in one static field where
 * the last line ended. DrawLine sets that point and DrawLineTo goes on from it, so repeated calls
 * form a path until ResetLineStart breaks it. DrawLines goes through DrawLine and moves the point
 * too, whereas circles and rectangles call DebugLines directly and leave it alone.
 */
namespace Orvantis.VisualFx;

/// <summary>Lines for developers, on top of <see cref="DebugLines"/>; without a colour they are white.</summary>
public static class ZvDebugDraw
{
    /// <summary>
    /// Marks that no start is set. Infinity equals itself, which NaN would not, so the comparison
    /// in DrawLineTo can recognise it.
    /// </summary>
    static readonly Vector3 unset = new(float.PositiveInfinity);
    static Vector3 _lineStartPos = unset;

    [AtLoad]
    public static void StaticInit() => ResetLineStart();

    public static void SetLineStart(Vector3 position) => _lineStartPos = position;
    public static void ResetLineStart() => _lineStartPos = unset;

    public static void DrawLine(Vector3 startPos, Vector3 position, Color? color = null, float duration = 1, bool depthTest = true)
    {
        DebugLines.Draw(startPos, position, color ?? Color.White, duration, depthTest);
        _lineStartPos = position;
    }

    /// <summary>From where the last line ended.</summary>
    public static void DrawLineTo(Vector3 position, Color? color = null, float duration = 1, bool depthTest = true) =>
        DrawLine(_lineStartPos == unset ? position : _lineStartPos, position, color, duration, depthTest);

    /// <summary>One line for each pair of points.</summary>
    public static void DrawLines(Vector3[] lineSegments, Color? color = null, float duration = 1, bool depthTest = true)
    {
        // A point left over at the end is skipped: five points give two lines.
        for (var i = 0; i + 1 < lineSegments.Length; i += 2)
            DrawLine(lineSegments[i], lineSegments[i + 1], color, duration, depthTest);
    }

    public static void DrawCircle(Vector3 position, float radius, Color? color, float duration = 1, bool depthTest = true)
    {
        // Saves the 91 rotations below when nothing would be seen.
        if (!DebugLines.Shown)
            return;

        var last = position + new Vector3(radius, 0, 0);
        // The pass at 0 draws a line of no length from the starting point to itself; the other 90
        // go round, and the one at 360 closes the circle.
        for (var degrees = 0; degrees <= 360; degrees += 4)
        {
            var next = position + new Vector3(radius, 0, 0).RotateZ(degrees);
            DebugLines.Draw(last, next, color ?? Color.White, duration, depthTest);
            last = next;
        }
    }

    /// <summary>Turned by degrees about its centre.</summary>
    public static void DrawRectangle(Vector3 position, Vector2 size, Color? color = null, float angle = 0, float duration = 1, bool depthTest = true)
    {
        // Offsets from the centre in order round the outline, so each corner and the next make a
        // side and the modulo leads the last back to the first. A size of (4, 2) gives (2, 1),
        // (-2, 1), (-2, -1) and (2, -1).
        Span<Vector2> corners = [size / 2, size / 2 * new Vector2(-1, 1), -size / 2, size / 2 * new Vector2(1, -1)];
        for (var i = 0; i < 4; i++)
            DebugLines.Draw(Corner(corners[i]), Corner(corners[(i + 1) % 4]), color ?? Color.White, duration, depthTest);

        // The offset is turned before the centre is added, otherwise the rectangle would swing
        // about the world's origin. The depth comes from AtZ, not from position.Z.
        Vector3 Corner(Vector2 corner) => (position.XY() + corner.Rotate(angle)).AtZ();
    }

    public static void DrawRectangle(Rect rect, Color? color = null, float angle = 0, float duration = 1, bool depthTest = true) =>
        DrawRectangle(rect.Center.AtZ(), rect.Size, color, angle, duration, depthTest);

    /// <summary>
    /// Takes two opposite corners: (0, 0) and (4, 2) give the centre (2, 1) and the size (4, 2).
    /// </summary>
    public static void DrawRectangle(Vector3 min, Vector3 max, Color? color = null, float angle = 0, float duration = 1, bool depthTest = true) =>
        DrawRectangle((min + max) / 2, (max - min).XY(), color, angle, duration, depthTest);
}
