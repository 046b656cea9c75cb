/*
 * Reads, sets and tweens the flash, gray and blur values of a drawable. Access is guarded by a
 * HasSupport check for the effect: without support a getter answers a neutral value, a setter does
 * nothing and a tween method answers null. Reads go through Read and changes through Write; the
 * tween methods write first and then leave the movement to DOValue. The switch for effects after
 * the light differs, as it works on the drawable's Values directly.
 */
namespace Orvantis.VisualFx;

/// <summary>Flash, gray and blur; forceCloneMat gives a graphic a fresh material each time.</summary>
public static partial class TweenZvExtension
{
    /// <summary>
    /// Without flash support the answer is Color.Clear, so a caller can't tell a missing effect
    /// from a flash colour that is clear.
    /// </summary>
    public static Color GetFlashColor(this Drawable target) =>
        HasSupportFlashEffect(target) ? Read(target).GetColor(_flashColorKeyword) : Color.Clear;

    public static float GetFlashAmount(this Drawable target) =>
        HasSupportFlashEffect(target) ? Read(target).GetFloat(_flashAmountKeyword) : 0;

    public static void SetFlashColor(this Drawable target, Color flashColor, bool forceCloneMat = false)
    {
        if (HasSupportFlashEffect(target))
            Write(target, forceCloneMat).Set(_flashColorKeyword, flashColor);
    }

    public static void SetFlashAmount(this Drawable target, float flashAmount, bool forceCloneMat = false)
    {
        if (HasSupportFlashEffect(target))
            Write(target, forceCloneMat).Set(_flashAmountKeyword, flashAmount);
    }

    /// <summary>Takes the colour at once and moves the amount.</summary>
    public static Tween? DOFlashColor(this Drawable target, float flashAmount, Color flashColor, float duration, bool forceCloneMat = false)
    {
        if (!HasSupportFlashEffect(target))
            return null;

        // This must come before the tween: DOValue takes no forceCloneMat, so the setter's Write
        // is where a fresh material can be asked for.
        SetFlashColor(target, flashColor, forceCloneMat);
        return DOValue(target, _flashAmountKeyword, flashAmount, duration);
    }

    public static float GetGrayAmount(this Drawable target) =>
        HasSupportGrayEffect(target) ? Read(target).GetFloat(_grayAmountKeyword) : 0;

    public static void SetGrayAmount(this Drawable target, float grayAmount, bool forceCloneMat = false)
    {
        if (HasSupportGrayEffect(target))
            Write(target, forceCloneMat).Set(_grayAmountKeyword, grayAmount);
    }

    public static Tween? DOGrayAmount(this Drawable target, float grayAmount, float duration, bool forceCloneMat = false) =>
        DOOwnValue(target, HasSupportGrayEffect(target), _grayAmountKeyword, grayAmount, duration, forceCloneMat);

    public static float GetBlurX(this Drawable target) => HasSupportBlurEffect(target) ? Read(target).GetFloat(_blurXKeyword) : 0;
    public static float GetBlurY(this Drawable target) => HasSupportBlurEffect(target) ? Read(target).GetFloat(_blurYKeyword) : 0;

    public static void SetBlurX(this Drawable target, float blurX, bool forceCloneMat = false)
    {
        if (HasSupportBlurEffect(target))
            Write(target, forceCloneMat).Set(_blurXKeyword, blurX);
    }

    public static void SetBlurY(this Drawable target, float blurY, bool forceCloneMat = false)
    {
        if (HasSupportBlurEffect(target))
            Write(target, forceCloneMat).Set(_blurYKeyword, blurY);
    }

    public static Tween? DOBlurX(this Drawable target, float blurX, float duration, bool forceCloneMat = false) =>
        DOOwnValue(target, HasSupportBlurEffect(target), _blurXKeyword, blurX, duration, forceCloneMat);

    public static Tween? DOBlurY(this Drawable target, float blurY, float duration, bool forceCloneMat = false) =>
        DOOwnValue(target, HasSupportBlurEffect(target), _blurYKeyword, blurY, duration, forceCloneMat);

    /// <summary>
    /// Shared by the gray and blur tweens. The caller passes the outcome of its own support check
    /// as isKnown, because the check differs by effect while the rest is the same.
    /// </summary>
    static Tween? DOOwnValue(Drawable target, bool isKnown, string keyword, float end, float duration, bool forceCloneMat)
    {
        if (!isKnown)
            return null;

        // Called for its effect on the material alone, so the result is dropped. No value is set
        // here, since the tween moves it from where it stands.
        Write(target, forceCloneMat);
        return DOValue(target, keyword, end, duration);
    }

    /// <summary>Whether the effects come after the light instead of before it.</summary>
    public static bool GetEffectAfterLit(this Drawable target) =>
        HasSupportEffectAfterLit(target) && target.Values.GetFloat(_effectAfterLitKeyword) != 0;

    /// <summary>
    /// The flag is stored as a number, 1 or 0, and GetEffectAfterLit reads anything other than 0 as
    /// true.
    /// </summary>
    public static void SetEffectAfterLit(this Drawable target, bool effectAfterLit)
    {
        if (HasSupportEffectAfterLit(target))
            target.Values.Set(_effectAfterLitKeyword, effectAfterLit ? 1 : 0);
    }
}
