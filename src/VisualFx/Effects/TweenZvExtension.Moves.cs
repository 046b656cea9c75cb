namespace Orvantis.VisualFx;

/// <summary>Which random letters stand for those to come: none, any, or given ones.</summary>
public enum ScrambleMode { None, All, Custom }

/// <summary>Plain tweens of places, sizes and colours; what they move is their target.</summary>
public static partial class TweenZvExtension
{
    const string Alpha = "_Alpha";

    public static Tween DOLocalMove(this SceneObject target, Vector3 endValue, float duration) =>
        Tween.To(() => target.LocalPosition, place => target.LocalPosition = place, endValue, duration).Target(target);

    public static Tween DOMove(this SceneObject target, Vector3 endValue, float duration) =>
        Tween.To(() => target.Position, place => target.Position = place, endValue, duration).Target(target);

    public static Tween DOScale(this SceneObject target, Vector3 endValue, float duration) =>
        Tween.To(() => target.LocalScale, scale => target.LocalScale = scale, endValue, duration).Target(target);

    public static Tween DOScale(this Skeleton target, Vector2 endValue, float duration) =>
        Tween.To(() => target.Scale, scale => target.Scale = scale, endValue, duration).Target(target);

    public static Tween DOColor(this Drawable target, Color endValue, float duration) =>
        Tween.To(() => target.Color, color => target.Color = color, endValue, duration).Target(target);

    public static Tween DOColor(this Skeleton target, Color endValue, float duration) =>
        Tween.To(() => target.Color, color => target.Color = color, endValue, duration).Target(target);

    public static Tween DOFade(this Drawable target, float endValue, float duration) =>
        Tween.To(() => target.Color.A, alpha => target.Color = target.Color with { A = alpha }, endValue, duration).Target(target);

    /// <summary>Through a value of their own, so that their colours stay as they are.</summary>
    public static Tween DOFade(this Particles target, float endValue, float duration) => Tween.To(
        () => target.Values.Has(Alpha) ? target.Values.GetFloat(Alpha) : 1, alpha => target.Values.Set(Alpha, alpha), endValue, duration).Target(target);

    public static Tween DOFade(this CanvasGroup target, float endValue, float duration) =>
        Tween.To(() => target.Alpha, alpha => target.Alpha = alpha, endValue, duration).Target(target);

    public static Tween DOFade(this Skeleton target, float endValue, float duration) =>
        Tween.To(() => target.Color.A, alpha => target.Color = target.Color with { A = alpha }, endValue, duration).Target(target);

    /// <summary>The alpha at once, also while game time stands still.</summary>
    public static void DOFadeComplete(this Drawable target, float endValue) => target.Color = target.Color with { A = endValue };
    public static void DOFadeComplete(this Particles target, float endValue) => target.Values.Set(Alpha, endValue);
    public static void DOFadeComplete(this CanvasGroup target, float endValue) => target.Alpha = endValue;

    /// <summary>Answers a tween that is over.</summary>
    public static Tween DOFadeComplete(this Skeleton target, float endValue)
    {
        var tween = DOFade(target, endValue, 0).Real();
        tween.Complete();
        return tween;
    }

    /// <summary>Types from the present text to another; scrambled, random letters stand where it has not got to.</summary>
    public static Tween DORichText(this Label target, string endValue, float duration, bool richTextEnabled = true,
        ScrambleMode scrambleMode = ScrambleMode.None, string? scrambleChars = null)
    {
        target.Rich = richTextEnabled;
        return Tween.Type(target, endValue, duration, scrambleMode switch
        {
            ScrambleMode.None => null,
            ScrambleMode.Custom => scrambleChars,
            _ => new(StringUtil.DEFAULT_BASE_STR),
        });
    }
}
