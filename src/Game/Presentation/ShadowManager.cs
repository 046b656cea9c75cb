namespace Orvantis.Game;

/// <summary>Whether characters throw real shadows or stand on a soft spot. Where there is none, all have their spot.</summary>
public sealed class ShadowManager : Component
{
    const string Preference = "__shadow__";

    [Manager]
    public static ShadowManager? instance;
    public static int isRealShadows;
    public static event Action<bool>? EventChangeShadows;

    [AtLoad]
    static void StaticInit() => (isRealShadows, EventChangeShadows) = (0, null);

    public override void OnCreate() => isRealShadows = Preferences.GetInt(Preference, 1);
    public static void ToggleShadow()
    {
        isRealShadows = 1 - isRealShadows;
        Preferences.Set(Preference, isRealShadows);
        EventChangeShadows?.Invoke(isRealShadows == 1);
    }
}
