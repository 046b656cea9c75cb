namespace Orvantis.VisualFx;

/// <summary>One-call effects on pictures, figures and controls; one that its material does not know does nothing.</summary>
public static partial class TweenZvExtension
{
    public const string _flashColorKeyword = "_FlashColor";
    public const string _flashAmountKeyword = "_FlashAmount";
    public const string _grayAmountKeyword = "_GrayAmount";
    public const string _blurXKeyword = "_BlurX";
    public const string _blurYKeyword = "_BlurY";
    public const string _effectAfterLitKeyword = "_EffectAfterLit";

    /// <summary>Sparkles are skipped unless their caller insists.</summary>
    public static bool isPowerSaving;

    [AtLoad]
    public static void StaticInit_OnLoad()
    {
        isPowerSaving = false;
        sparkles.Clear();
        _wiggleObjUserDatas.Clear();
    }

    /// <summary>Kills it while it lives, at its end value if asked.</summary>
    public static void SafeKill(this Tween? tween, bool complete = false)
    {
        if (tween is { IsActive: true })
            tween.Kill(complete);
    }

    /// <summary>Ends the tween when the object leaves play.</summary>
    public static T SetLinkDefault<T>(this T tween, SceneObject sceneObject, bool complete = true) where T : Tween
    {
        tween.Link(sceneObject, complete);
        return tween;
    }
}
