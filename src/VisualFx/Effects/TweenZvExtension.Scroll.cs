namespace Orvantis.VisualFx;

/// <summary>Scrolls to rows and ends; animated, it takes real time and answers the tween.</summary>
public static partial class TweenZvExtension
{
    /// <summary>Brings the item into the middle, as far as the ends allow.</summary>
    public static Tween? DOScrollToItem(this ScrollView scrollView, SceneObject obj, bool ani = true, float dur = 0.3f) =>
        DOScrollToNormalizedPosition(scrollView, scrollView.PositionOf(obj), ani, dur);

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
