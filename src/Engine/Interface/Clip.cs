using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Cuts what lies below it to its rectangle; costs no material.</summary>
public sealed class Clip : Component
{
    internal Clip? Above;

    internal override void Join() => Canvas.OrderChanged(SceneObject);
    internal override void Leave() => Canvas.OrderChanged(SceneObject);

    internal bool Contains(Vector2 screenPoint) =>
        SceneObject.UiRect?.Contains(screenPoint) != false && Above?.Contains(screenPoint) != false;

    /// <summary>What it leaves to see, in world places of its canvas; upright rectangles only.</summary>
    internal Rect WorldRect
    {
        get
        {
            if (SceneObject.UiRect is not { } rect)
                return Above?.WorldRect ?? new(-1e6f, -1e6f, 2e6f, 2e6f);

            Span<Vector3> corners = stackalloc Vector3[4];
            rect.GetCorners(corners);
            var (min, max) = (corners[0], corners[2]);
            if (Above is { } above)
            {
                var outer = above.WorldRect;
                min = Vector3.Max(min, new(outer.Min, min.Z));
                max = Vector3.Min(max, new(outer.Max, max.Z));
            }
            return new(min.X, min.Y, MathF.Max(0, max.X - min.X), MathF.Max(0, max.Y - min.Y));
        }
    }
}
