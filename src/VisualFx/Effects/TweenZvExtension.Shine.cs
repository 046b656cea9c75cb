namespace Orvantis.VisualFx;

/// <summary>The shine: a bright band crosses a picture again and again.</summary>
public static partial class TweenZvExtension
{
    const string ShineLocation = "_ShineLocation";

    /// <summary>Until stopped, or until the picture leaves play.</summary>
    public static void DOShineStart(this Image img, float duration = 0.5f, Color? color = null, float rotateAngle = 0,
        float shineWidth = 0.166f, float shineGlow = 2)
    {
        DOShineStop(img);
        if (img.Sprite is not { } sprite)
            return;

        var values = img.Material.Values;
        var place = sprite.Share;
        values.Set("_MinXUV", place.X);
        values.Set("_MaxXUV", place.Max.X);
        values.Set("_MinYUV", place.Y);
        values.Set("_MaxYUV", place.Max.Y);
        values.Set("_ShineColor", color ?? Color.White);
        values.Set("_ShineRotate", rotateAngle);
        values.Set("_ShineWidth", shineWidth);
        values.Set("_ShineGlow", shineGlow);
        new Sequence().Then(DOValue(img, ShineLocation, 1, duration)).Then(1f)
            .Ease(Ease.InOutSine).Real().Loop().Target(img).Link(img.SceneObject);
    }

    /// <summary>Kills every tween of the picture, fades too.</summary>
    public static void DOShineStop(this Image img)
    {
        Tween.KillOf(img);
        Write(img).Set(ShineLocation, 0);
    }
}
