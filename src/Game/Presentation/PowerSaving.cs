namespace Orvantis.Game;

/// <summary>A dark screen that saves power while the hero fights on.</summary>
public sealed class PowerSaving : Component
{
    public static int powerSavingFrameRate = 15;
}
