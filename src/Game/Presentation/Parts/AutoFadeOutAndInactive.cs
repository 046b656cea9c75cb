/*
 * Shows a picture at full strength, fades it out and switches its object off, which leads through
 * OnDisable to Reset and makes it ready for the next showing.
 */
namespace Orvantis.Game;

/// <summary>A picture that flashes up, fades and is ready to be shown again.</summary>
public sealed class AutoFadeOutAndInactive : Component
{
    const float Stay = 1, Fade = 2;

    public Image? _img;

    /// <summary>Flashes with it.</summary>
    public SceneObject? sparkleTarget;

    Tween? _tween;
    bool _fadeStart;

    public override void OnCreate() => _img ??= Need<Image>();
    public override void OnEnable() => Reset();

    public override void OnDisable()
    {
        Reset();
        // A component disabled on its own takes its whole object with it.
        SceneObject.Active = false;
    }

    public override void OnFrame()
    {
        if (_fadeStart)
            return;

        // Set before the call, so that the fade starts once per showing, on the first frame after
        // enabling.
        _fadeStart = true;
        FadeStart();
    }

    public void FadeStart()
    {
        _tween?.Kill();
        _img!.DOFadeComplete(1);
        // One second of Stay and two of Fade: the object goes off after about three.
        _tween = _img!.DOFade(0, Fade).After(Stay).Real().Ease(Ease.InOutCubic).OnComplete(() => SceneObject.Active = false);
        SceneObject.DOSparkle(0.5f, 1.5f, ease: Ease.InOutQuad, ignoreTimeScale: true);
        if (sparkleTarget != null)
            sparkleTarget.DOSparkle(1, 1, ease: Ease.InOutQuad, ignoreTimeScale: true);
    }

    void Reset()
    {
        _tween?.Kill();
        (_tween, _fadeStart) = (null, false);
        _img!.DOFadeComplete(1);
    }
}
