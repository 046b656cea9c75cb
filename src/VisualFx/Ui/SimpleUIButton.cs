/*
 * Punches the scale of a button at each click and brings it back to rest. OnCreate notes the
 * resting scale and subscribes; the first click builds the tween, later clicks restart it, and
 * OnDestroy unsubscribes and ends it.
 */
namespace Orvantis.VisualFx;

/// <summary>Makes a button leap a little at each click.</summary>
public sealed class SimpleUIButton : Component
{
    public Button targetButton;
    public float dur = 0.2f, scaleByX = 0.2f, scaleByY = 0.2f, elasticity = 1;
    public Ease ease = Ease.OutQuad;
    public Vector2 oriScale;
    Tween? _tween;

    public override void OnCreate()
    {
        if (targetButton == null)
            targetButton = Need<Button>();
        oriScale = targetButton.SceneObject.LocalScale.XY();
        targetButton.Clicked.Add(OnClick);
    }

    public override void OnDestroy()
    {
        if (targetButton != null)
            targetButton.Clicked.Remove(OnClick);
        _tween.SafeKill(complete: true);
        _tween = null;
    }

    public void OnClick()
    {
        // Without this, a click in the middle of a leap would start from a swollen scale.
        Rest();
        if (_tween != null)
        {
            _tween.Restart();
            return;
        }
        var button = targetButton.SceneObject;
        // Duration, strength and ease are read only here, so changing them after the first click
        // has no effect on the kept tween.
        _tween = Tween.Punch(() => button.LocalScale, scale => button.LocalScale = scale, new(scaleByX, scaleByY, 1), dur, 10, elasticity)
            .Ease(ease).Real().Keep().OnComplete(OnCompleteTween);
    }

    public void OnCompleteTween() => Rest();

    void Rest() => targetButton.SceneObject.LocalScale = oriScale.AtZ();
}
