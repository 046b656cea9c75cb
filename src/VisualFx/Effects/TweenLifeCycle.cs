namespace Orvantis.VisualFx;

/// <summary>What happens to the tweens of an object when it is switched off or destroyed.</summary>
public enum TweenLifeCycleMode { KillOnDestroy, KillOnDestroyAndPauseOnDisable, KillOnDisable }

/// <summary>Ends, pauses and resumes all tweens whose id is that of its object.</summary>
public sealed class TweenLifeCycle : Component
{
    public TweenLifeCycleMode lifeCycleMode;
    readonly List<Tween> pausedTweens = [];
    bool paused;

    public override void OnEnable()
    {
        if (lifeCycleMode == TweenLifeCycleMode.KillOnDestroyAndPauseOnDisable)
            _ResumeTweens();
    }

    public override void OnDisable()
    {
        if (lifeCycleMode == TweenLifeCycleMode.KillOnDisable)
            _KillTweens();
        else if (lifeCycleMode == TweenLifeCycleMode.KillOnDestroyAndPauseOnDisable)
            _PauseTweens();
    }

    public override void OnDestroy()
    {
        if (lifeCycleMode != TweenLifeCycleMode.KillOnDisable)
            _KillTweens();
    }

    void _PauseTweens()
    {
        if (paused)
            return;

        paused = true;
        foreach (var tween in Tween.WithId(SceneObject.Id))
            if (tween.IsPlaying)
            {
                tween.Pause();
                pausedTweens.Add(tween);
            }
    }

    /// <summary>What was killed or played by others meanwhile stays in the list.</summary>
    void _ResumeTweens()
    {
        if (!paused)
            return;

        paused = false;
        for (var i = pausedTweens.Count - 1; i >= 0; i--)
            if (pausedTweens[i] is { IsActive: true, IsPlaying: false } tween)
            {
                tween.Play();
                pausedTweens.RemoveAt(i);
            }
    }

    void _KillTweens()
    {
        foreach (var tween in Tween.WithId(SceneObject.Id))
            tween.Kill();
        pausedTweens.Clear();
    }
}
