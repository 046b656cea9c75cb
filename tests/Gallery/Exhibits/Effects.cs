using Orvantis.VisualFx;

namespace Orvantis.Gallery;

public sealed class EffectSparkle : EffectExhibit
{
    protected override void Play(SceneObject thing, Drawable drawable)
    {
        if (drawable is SkeletonView figure)
            figure.DOSparkleSkeleton(scale: 1.2f);
        else
            thing.DOSparkle(scale: 1.2f);
    }
}

public sealed class EffectFlash : EffectExhibit
{
    protected override void Play(SceneObject thing, Drawable drawable)
    {
        drawable.SetFlashAmount(1);
        drawable.DOFlashColor(0, ZvColor.PastelRedBright, 0.5f);
    }
}

public sealed class EffectGray : EffectExhibit
{
    protected override void Play(SceneObject thing, Drawable drawable) =>
        drawable.DOGrayAmount(1 - drawable.GetGrayAmount(), 0.5f);
}

public sealed class EffectBlur : EffectExhibit
{
    protected override void Play(SceneObject thing, Drawable drawable)
    {
        drawable.SetBlurX(8);
        drawable.SetBlurY(2);
        drawable.DOBlurX(0, 0.8f);
        drawable.DOBlurY(0, 0.8f);
    }
}

/// <summary>Only pictures of the interface shine.</summary>
public sealed class EffectShine : EffectExhibit
{
    protected override float Pause => 4;

    protected override void Play(SceneObject thing, Drawable drawable)
    {
        if (drawable is Image image)
            image.DOShineStart();
    }
}

public sealed class EffectWiggle : EffectExhibit
{
    protected override void Play(SceneObject thing, Drawable drawable) => thing.DOWiggleFalloff(amp: 2);
}

public sealed class EffectFade : EffectExhibit
{
    protected override void Play(SceneObject thing, Drawable drawable) => drawable.DOFade(drawable.Color.A > 0.5f ? 0.1f : 1, 0.6f);
}

/// <summary>In the world, as loot flies.</summary>
public sealed class EffectThrow : EffectExhibit
{
    protected override float Pause => 3.2f;

    protected override void Play(SceneObject thing, Drawable drawable)
    {
        if (drawable is not Image)
            thing.DOPhysics2DTween(3, Chance.Range(80f, 100f), 11, 0.035f, 23);
    }
}
