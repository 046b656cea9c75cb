namespace Orvantis.Game;

/// <summary>Whether characters throw real shadows or stand on a soft spot.</summary>
public sealed partial class ShadowManager : Component
{
    public static int isRealShadows;
    public static event Action<bool>? EventChangeShadows;

    public static void ToggleShadow()
    {
        isRealShadows = 1 - isRealShadows;
        EventChangeShadows?.Invoke(isRealShadows == 1);
    }
}
