namespace Orvantis.Game;

public enum FPSType { Low, Medium, High }

/// <summary>How smoothly the game is drawn, and what is said over heads.</summary>
public sealed partial class VfxUtil : Component
{
    [Manager]
    public static VfxUtil Instance = null!;
    public static int FPSLow = 30;
    public static int FPSMedium = 60;
    public static int FPSHigh = 120;

    /// <summary>What an effect of the whole screen hangs on.</summary>
    public SceneObject? postProcessVolume;

    public static void ChangeFPS(int fpsType)
    {
        Preferences.Set("__fpsType__", fpsType);
        App.FrameRate = (FPSType)fpsType switch { FPSType.Low => FPSLow, FPSType.Medium => FPSMedium, FPSType.High => FPSHigh, _ => App.FrameRate };
    }

    public void SetPostProcessVolume(bool show) => postProcessVolume?.Active = show;
}
