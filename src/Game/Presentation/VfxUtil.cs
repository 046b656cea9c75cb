namespace Orvantis.Game;

/// <summary>How smoothly the game is drawn, and what is said over heads.</summary>
public sealed partial class VfxUtil : Component
{
    [Manager]
    public static VfxUtil Instance = null!;
    public static int FPSLow = 30;
    public static int FPSMedium = 60;
    public static int FPSHigh = 120;

    /// <summary>0 low, 1 medium, 2 high.</summary>
    public static void ChangeFPS(int fpsType)
    {
        Preferences.Set("__fpsType__", fpsType);
        App.FrameRate = fpsType switch { 0 => FPSLow, 1 => FPSMedium, 2 => FPSHigh, _ => App.FrameRate };
    }
}
