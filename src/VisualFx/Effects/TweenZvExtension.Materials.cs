/*
 * Finds, reads, writes and animates shader values of drawables. Read picks the store, and Write
 * does the same after making sure that a Graphic has its own material, so that a change does not
 * reach others drawing with the shared one. DOValue animates through Read and makes no copy
 * itself. The MatBlock methods bypass that choice.
 */
namespace Orvantis.VisualFx;

/// <summary>Where shader values are kept: a graphic has a material of its own, everything else its own values.</summary>
public static partial class TweenZvExtension
{
    /// <summary>Gives the graphic a copy of its material, unless it has one already.</summary>
    public static void __checkAndCloneGraphicMaterial(this Graphic target, bool forceCloneMat = false)
    {
        // The name is the only sign of a copy, so this relies on Copy adding one of these endings;
        // without it, each call would copy again.
        var name = target.Material.Name;
        // Forcing copies whatever the name, even a material that is a copy already.
        if (forceCloneMat || !name.EndsWith("(Clone)") && !name.EndsWith("(Instance)"))
            CloneGraphicMaterial(target);
    }

    public static void CloneGraphicMaterial(this Graphic target) => target.Material = target.Material.Copy();
    public static Material GetCurMat(this Graphic target) => target.Material;

    public static bool HasSupportFlashEffect(this Drawable target) => Knows(target, _flashColorKeyword) && Knows(target, _flashAmountKeyword);
    public static bool HasSupportBlurEffect(this Drawable target) => Knows(target, _blurXKeyword) && Knows(target, _blurYKeyword);
    public static bool HasSupportGrayEffect(this Drawable target) => Knows(target, _grayAmountKeyword);
    public static bool HasSupportEffectAfterLit(this Drawable target) => Knows(target, _effectAfterLitKeyword);

    /// <summary>
    /// Without a live material the left side is null, which is not equal to true, so no effect
    /// counts as supported.
    /// </summary>
    static bool Knows(Drawable target, string value) => target.Material.Alive()?.Has(value) == true;

    static ShaderValues Read(Drawable target) => target is Graphic ? target.Material.Values : target.Values;

    static ShaderValues Write(Drawable target, bool forceCloneMat = false)
    {
        // The copy has to come before Read, since values fetched earlier would belong to the
        // material just replaced.
        if (target is Graphic graphic)
            __checkAndCloneGraphicMaterial(graphic, forceCloneMat);
        return Read(target);
    }

    /// <summary>
    /// Both lambdas call Read anew each time, so the tween follows a graphic whose material is
    /// replaced midway.
    /// </summary>
    static Tween DOValue(Drawable target, string keyword, float end, float duration) =>
        Tween.To(() => Read(target).GetFloat(keyword), value => Read(target).Set(keyword, value), end, duration);

    /// <summary>
    /// These use the drawable's own Values even for a Graphic, and never copy a material.
    /// </summary>
    public static float MatBlock_GetFloat(this Drawable target, string keyword) => target.Values.GetFloat(keyword);
    /// <summary>
    /// The cast cuts towards zero: 2.9 gives 2.
    /// </summary>
    public static int MatBlock_GetInt(this Drawable target, string keyword) => (int)target.Values.GetFloat(keyword);
    public static Color MatBlock_GetColor(this Drawable target, string keyword) => target.Values.GetColor(keyword);
    public static Vector4 MatBlock_GetVector(this Drawable target, string keyword) => target.Values.GetVector(keyword);
    public static Texture? MatBlock_GetTexture(this Drawable target, string keyword) => target.Values.GetTexture(keyword);
    public static void MatBlock_SetFloat(this Drawable target, string keyword, float value) => target.Values.Set(keyword, value);
    public static void MatBlock_SetInt(this Drawable target, string keyword, int value) => target.Values.Set(keyword, value);
    public static void MatBlock_SetColor(this Drawable target, string keyword, Color value) => target.Values.Set(keyword, value);
    public static void MatBlock_SetVector(this Drawable target, string keyword, Vector4 value) => target.Values.Set(keyword, value);
    public static void MatBlock_SetTexture(this Drawable target, string keyword, Texture? value) => target.Values.Set(keyword, value);
}
