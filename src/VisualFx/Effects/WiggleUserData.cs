/*
 * Holds the rest pose, running tweens and outcome of one wiggle. MoveTo starts the three tweens of
 * a step or of the way back, and Rest restores the pose at once.
 */
namespace Orvantis.VisualFx;

/// <summary>A wiggle under way and the pose to which it returns.</summary>
public sealed class WiggleUserData
{
    public float wiggle_ori_x, wiggle_ori_y, wiggle_ori_scale, wiggle_ori_rotation;
    /// <summary>
    /// Stays true while the object eases back, until EndWiggle clears it.
    /// </summary>
    public bool wiggleing;
    public Tween? wiggleTimer;
    public Action<object?>? wiggleCallback;
    /// <summary>
    /// Goes to the callback and is also the value with which the promise resolves.
    /// </summary>
    public object? wiggleCallbackParams;
    public Promise<object?> wigglePromise = new();
    public Tween? tweenPos, tweenScale, tweenRot;

    /// <summary>Moves all three to an offset of the rest pose; the position tween tells when it is there.</summary>
    internal Tween MoveTo(SceneObject element, Vector2 offset, float scale, float turn, float seconds, bool ignoreTimeScale)
    {
        var angles = element.LocalAngles;
        var size = wiggle_ori_scale * scale;
        // Targets are counted from the rest pose, not the present one, so steps don't add up: rest
        // 100 with offset 2 gives 102 each time. Z is kept.
        tweenPos = element.DOLocalMove(new(wiggle_ori_x + offset.X, wiggle_ori_y + offset.Y, element.LocalPosition.Z), seconds);
        tweenScale = element.DOScale(new(size, size, element.LocalScale.Z), seconds);
        tweenRot = Tween.Turn(element, angles with { Z = wiggle_ori_rotation + turn }, seconds);
        foreach (var tween in (ReadOnlySpan<Tween>)[tweenPos, tweenScale, tweenRot])
            tween.Ease(Ease.InOutQuad).Real(ignoreTimeScale);
        return tweenPos;
    }

    internal void Rest(SceneObject element)
    {
        element.LocalPosition = new(wiggle_ori_x, wiggle_ori_y, element.LocalPosition.Z);
        element.LocalScale = new(wiggle_ori_scale, wiggle_ori_scale, element.LocalScale.Z);
        element.LocalAngles = element.LocalAngles with { Z = wiggle_ori_rotation };
    }
}
