/*
 * Two bars that are driven by setting fillAmount: each late frame compares it with the share
 * applied last and resizes a rectangle only when it differs. Init does its work once, from
 * OnCreate or the first OnLateFrame, and must come before any resize because it sets the full
 * width.
 */
namespace Orvantis.Game;

/// <summary>A bar whose round ends stay round: it grows a mask, not the picture.</summary>
public sealed class SlicedProgressBar : Component
{
    public enum Type { ToRight, ToLeft }

    public Type type;
    public UiRect image, mask;
    public float fillAmount, widthGap = 4;

    float _fillAmount, width;
    bool init;

    public override void OnCreate() => Init();

    public void Init()
    {
        if (init)
            return;

        init = true;
        // Measured once, so a later change of the object's size does not reach the bar.
        width = SceneObject.UiRect!.Size.X - widthGap;
        mask.Size = new(type == Type.ToLeft ? width : 0, image.Size.Y);
    }

    public override void OnLateFrame()
    {
        Init();
        if (fillAmount == _fillAmount)
            return;

        _fillAmount = fillAmount;
        // For an object 200 wide with a gap of 4, a share of 0.5 gives 98, and anything above 1
        // stays at 196.
        mask.Size = new(Math.Clamp(fillAmount, 0, 1) * width, image.Size.Y);
    }
}

/// <summary>A bar with round ends that grows its picture, without a mask and without limits.</summary>
public sealed class SlicedProgressSimple : Component
{
    const float Gap = 4;

    public UiRect image;
    public float fillAmount;

    float _fillAmount, width;
    bool init;

    public override void OnCreate() => Init();

    public void Init()
    {
        if (init)
            return;

        init = true;
        width = SceneObject.UiRect!.Size.X - Gap;
        image.Size = new(0, image.Size.Y);
    }

    public override void OnLateFrame()
    {
        Init();
        if (fillAmount == _fillAmount)
            return;

        _fillAmount = fillAmount;
        // Not clamped: at a full width of 196 a share of 1.5 gives 294.
        image.Size = new(fillAmount * width, image.Size.Y);
    }
}
