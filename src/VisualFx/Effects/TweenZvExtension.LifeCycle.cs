namespace Orvantis.VisualFx;

public static partial class TweenZvExtension
{
    /// <summary>Takes the object's id; the latest mode counts for all tweens of the object.</summary>
    public static T SetLifeCycleTo<T>(this T tween, SceneObject target,
        TweenLifeCycleMode mode = TweenLifeCycleMode.KillOnDestroyAndPauseOnDisable) where T : Tween
    {
        target.GetOrAdd<TweenLifeCycle>().lifeCycleMode = mode;
        tween.Id(target.Id);
        return tween;
    }
}
