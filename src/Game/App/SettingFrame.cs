namespace Orvantis.Game;

/// <summary>The settings window, and what it settles for everybody.</summary>
public partial class SettingFrame : BaseFrame
{
    public static bool showFx = true, showDamageText = true, isHittedAuto = true;
    public static event Action<bool>? eventToggleShowFx;

    public static void RaiseToggleShowFx() => eventToggleShowFx?.Invoke(showFx);
}
