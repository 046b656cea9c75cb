namespace Orvantis.Game;

/// <summary>The figure of a soul, which only walks. It stays unseen until somebody lets it appear.</summary>
public sealed class SkeletonAniTriggerForSoul : SkeletonFigure
{
    const float FadeTime = 2;

    protected override float Lean => 15;

    public override void OnEnable()
    {
        isRunning = false;
        SetRotationAndModPosition();
        SetAlpha(0);
    }

    public override void OnLateFrame()
    {
        SetRotationAndModPosition();
        GoOnFadingOut();
    }

    public override void OnDisable() => OnReset();

    public override void OnReset()
    {
        base.OnReset();
        SetAlpha(1);
    }

    public void SetFadeOut() => remainFadeOutTime = FadeTime;

    /// <summary>Takes all of it away, not the figure alone.</summary>
    public void DOFadeOutAndDestroy(float dur) => Fade(0, dur, () => mover.Alive()?.SceneObject.Destroy());

    public void PlayAnimation(string animationName)
    {
        isRunning = false;
        skeletonAnimation.Alive()?.Play(animationName, loop: true);
    }
}
