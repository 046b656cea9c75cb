namespace Orvantis.Game;

// How he comes, goes and becomes a ghost.
public sealed partial class SkeletonAniTrigger
{
    const string Ghost = "_UseGhost";
    const float GhostTime = 1;

    /// <summary>Frames until he is seen: the first one still finds his place.</summary>
    int initCount;
    float remainFadeOutTime;

    public void SetFadeIn()
    {
        if (IsEnemy)
        {
            DOFadeIn(0.5f);
            return;
        }
        if (initCount > 0)
            return;

        remainFadeOutTime = 0;
        SetAlpha(1);
    }

    public Tween? DOFadeIn(float dur)
    {
        SetAlpha(0);
        return Fade(1, dur);
    }

    public Tween? DOFadeOut(float dur) => Fade(0, dur);

    /// <summary>At once, or over the next frames; less than two seconds begin half gone.</summary>
    public void SetFadeOut(float time)
    {
        remainFadeOutTime = MathF.Max(0, time);
        if (time > 0)
            return;

        if (skeletonAnimation.Alive() is { } view)
            Tween.KillOf(view, complete: true);
        KillFades();
        SetAlpha(0);
    }

    void GoOnFadingOut()
    {
        if (remainFadeOutTime <= 0)
            return;

        remainFadeOutTime = MathF.Max(0, remainFadeOutTime - Clock.Delta);
        SetAlpha(remainFadeOutTime * 0.5f);
    }

    Tween? Fade(float alpha, float dur)
    {
        remainFadeOutTime = 0;
        KillFades();
        shadow.Alive()?.DOFade(alpha, dur);
        return Figure?.DOFade(alpha, dur);
    }

    void KillFades()
    {
        if (shadow.Alive() is { } picture)
            Tween.KillOf(picture);
        if (Figure is { } figure)
            Tween.KillOf(figure);
    }

    void SetAlpha(float alpha)
    {
        if (Figure is { } figure)
            figure.Color = figure.Color with { A = alpha };
        shadow.Alive()?.DOFadeComplete(alpha);
    }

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
        if (dur == 0)
            Tween.KillOf(values, complete: true);
    }
}
