namespace Orvantis.Game;

// How he comes and goes.
public sealed partial class SkeletonAniTrigger
{
    /// <summary>Frames until he is seen: the first one still finds his place.</summary>
    int initCount;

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

    /// <summary>At once, or over the next frames.</summary>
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
}
