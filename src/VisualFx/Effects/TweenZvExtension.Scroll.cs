namespace Orvantis.VisualFx;

/// <summary>Scrolls to rows and ends; animated, it takes real time and answers the tween.</summary>
public static partial class TweenZvExtension
{
    /// <summary>Brings the row into the middle, as far as the ends allow; the list stops where its upper edge cuts no row.</summary>
    public static Tween? DOScrollToItem(this ScrollView scrollView, SceneObject obj, bool ani = true, float dur = 0.3f) =>
        DOScrollToNormalizedPosition(scrollView, AtWholeRow(scrollView, scrollView.PositionOf(obj)), ani, dur);

    static Vector2 AtWholeRow(ScrollView scrollView, Vector2 place)
    {
        const float margin = 5; // badges hang over the rows
        var content = scrollView.Content;
        if (content.UiRect is not { } whole || content.Parent?.UiRect is not { } view || whole.Size.Y <= view.Size.Y || place.Y is <= 0 or >= 1)
            return place;

        var hidden = whole.Size.Y - view.Size.Y;
        var (above, best) = ((1 - place.Y) * hidden, float.MaxValue);
        foreach (var row in content.Children)
            if (row is { Active: true, UiRect: { } rect })
            {
                var top = whole.Rect.Max.Y - content.ToLocal(row.ToWorld(new(0, rect.Rect.Max.Y, 0))).Y - margin;
                if (MathF.Abs(top - above) < MathF.Abs(best - above))
                    best = top;
            }
        return place with { Y = Math.Clamp(1 - best / hidden, 0, 1) };
    }

    public static Tween? DOScrollToNormalizedPosition(this ScrollView scrollView, Vector2 normalizedPos, bool ani = true, float dur = 0.3f)
    {
        if (ani)
            return Tween.To(() => scrollView.ScrollPosition, place => scrollView.ScrollPosition = place, normalizedPos, dur).Real().Ease(Ease.OutCubic);

        scrollView.ScrollPosition = normalizedPos;
        return null;
    }

    public static Tween? DOScrollToTop(this ScrollView scrollView, bool ani = true, float dur = 0.3f) =>
        DOScrollToNormalizedPosition(scrollView, scrollView.ScrollPosition with { Y = 1 }, ani, dur);

    public static Tween? DOScrollToBottom(this ScrollView scrollView, bool ani = true, float dur = 0.3f) =>
        DOScrollToNormalizedPosition(scrollView, scrollView.ScrollPosition with { Y = 0 }, ani, dur);
}
