namespace Orvantis.Game;

/// <summary>Fades an object with all its pictures.</summary>
public sealed partial class FadeObject : Component
{
    Drawable[] pictures = [];
    float from, to = 1, seconds, passed;

    public static FadeObject Of(SceneObject whole) => whole.GetOrAdd<FadeObject>();

    public void DOFadeIn(float dur) => Fade(0, 1, dur);
    public void DOFadeOut(float dur) => Fade(1, 0, dur);
    public void SetFadeIn() => Fade(1, 1, 0);
    public void SetFadeOut() => Fade(0, 0, 0);

    void Fade(float from, float to, float seconds)
    {
        if (pictures.Length == 0)
            pictures = [.. SceneObject.GetAllBelow<Drawable>().Where(static picture => picture is SkeletonView or SpriteView && picture.SceneObject.GetAbove<HealthBar>() is null)];
        (this.from, this.to, this.seconds, passed) = (from, to, seconds, 0);
        Show();
    }

    public override void OnFrame()
    {
        if (passed >= seconds)
            return;

        passed += Clock.Delta;
        Show();
    }

    void Show()
    {
        var alpha = seconds <= 0 ? to : float.Lerp(from, to, Math.Clamp(passed / seconds, 0, 1));
        foreach (var picture in pictures)
            if (picture != null)
                picture.Color = picture.Color with { A = alpha };
    }
}
