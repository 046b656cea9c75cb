/*
 * Fades the figures and sprites below an object by writing the alpha of their colours. Each public
 * call ends in Fade, which notes a start alpha per picture and restarts the clock; OnFrame then
 * moves it on until the time is over.
 */
namespace Orvantis.Game;

/// <summary>Fades an object with all its pictures.</summary>
public sealed class FadeObject : Component
{
    const float FirstFade = 0.5f;

    /// <summary>Comes softly when it is told to show at once.</summary>
    public bool useFirstFadeIn = true;

    Drawable[] pictures = [];
    float[] from = [];
    float to = 1, seconds, passed;

    public static FadeObject Of(SceneObject whole) => whole.GetOrAdd<FadeObject>();

    public void DOFadeIn(float dur) => Fade(static _ => 0, 1, dur);

    /// <summary>A figure that was still coming goes from where it is.</summary>
    public void DOFadeOut(float dur) => Fade(static picture => picture is SkeletonView ? picture.Color.A : 1, 0, dur);

    public void SetFadeIn()
    {
        if (useFirstFadeIn)
            DOFadeIn(FirstFade);
        else
            Fade(static _ => 1, 1, 0);
    }

    public void SetFadeOut() => Fade(static _ => 0, 0, 0);

    void Fade(Func<Drawable, float> start, float to, float seconds)
    {
        // The search runs once and its result is kept, so pictures added after the first
        // successful search don't fade. Those of a HealthBar stay out because it writes its own
        // alpha whenever it draws.
        if (pictures.Length == 0)
        {
            pictures = [.. SceneObject.GetAllBelow<Drawable>()
                .Where(static picture => picture is SkeletonView or SpriteView && picture.SceneObject.GetAbove<HealthBar>() is null)];
            from = new float[pictures.Length];
        }
        for (var i = 0; i < pictures.Length; i++)
            from[i] = start(pictures[i]);
        (this.to, this.seconds, passed) = (to, seconds, 0);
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
        // Zero seconds counts as done and avoids dividing by zero; OnFrame then has nothing left
        // to do.
        var done = seconds <= 0 ? 1 : Math.Clamp(passed / seconds, 0, 1);
        for (var i = 0; i < pictures.Length; i++)
            if (pictures[i] is { } picture && picture != null)
                picture.Color = picture.Color with { A = float.Lerp(from[i], to, done) };
    }
}
