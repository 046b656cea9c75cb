/*
 * Fades the figure and its shadow together and blends the figure into a ghost. Fades run either as
 * tweens through Fade or frame by frame through GoOnFadingOut, which works while remainFadeOutTime
 * is above 0. Ghost tweens target the view's values, so KillFades does not end them.
 */
namespace Orvantis.Game;

// How he comes, goes and becomes a ghost.
public abstract partial class SkeletonFigure
{
    const string Ghost = "_UseGhost";
    const float GhostTime = 1;

    /// <summary>Less than two seconds begin half gone.</summary>
    protected float remainFadeOutTime;

    public Tween? DOFadeIn(float dur)
    {
        SetAlpha(0);
        return Fade(1, dur);
    }

    public Tween? DOFadeOut(float dur) => Fade(0, dur);

    protected void GoOnFadingOut()
    {
        if (remainFadeOutTime <= 0)
            return;

        remainFadeOutTime = MathF.Max(0, remainFadeOutTime - Clock.Delta);
        // With 2 seconds left the alpha is 1, with 1 second 0.5, with none 0.
        SetAlpha(remainFadeOutTime * 0.5f);
    }

    /// <summary>A length of 0 does it at once.</summary>
    protected Tween? Fade(float alpha, float dur, Action? then = null)
    {
        // Otherwise GoOnFadingOut would overwrite the alpha of the tween in each frame.
        remainFadeOutTime = 0;
        KillFades();
        Start(shadow.Alive()?.DOFade(alpha, dur));
        // The follow-up hangs on the figure's fade alone; without a figure it is not called and
        // the answer is null.
        return Start(Figure?.DOFade(alpha, dur).OnComplete(() => then?.Invoke()));

        Tween? Start(Tween? fade)
        {
            if (dur == 0)
                fade?.Complete();
            return fade;
        }
    }

    protected void KillFades()
    {
        if (shadow.Alive() is { } picture)
            Tween.KillOf(picture);
        if (Figure is { } figure)
            Tween.KillOf(figure);
    }

    protected void SetAlpha(float alpha)
    {
        if (Figure is { } figure)
            figure.Color = figure.Color with { A = alpha };
        shadow.Alive()?.DOFadeComplete(alpha);
    }

    /// <summary>
    /// Turns true halfway through the change; without a view it is false.
    /// </summary>
    public bool IsGhost() => skeletonAnimation.Alive()?.Values.GetFloat(Ghost) > 0.5f;

    /// <summary>The figure takes its own time; a length of 0 changes all at once.</summary>
    public void ChangeToGhost(bool change, float dur)
    {
        if (skeletonAnimation.Alive() is not { } view)
            return;

        var values = view.Values;
        Tween.KillOf(values);
        Tween.To(() => values.GetFloat(Ghost), value => values.Set(Ghost, value), change ? 1 : 0, GhostTime).Ease(Ease.OutQuad).Target(values);
        shadow.Alive()?.DOFade(change ? 0 : 1, dur).Target(values);
        // Completing both tweens sets their end values, though the figure's own was made for
        // GhostTime.
        if (dur == 0)
            Tween.KillOf(values, complete: true);
    }
}
