using System.Numerics;

namespace Orvantis.Engine;

public enum ScaleMode { Pixels, Screen, Physical }

public enum ScreenMatch { Blend, Expand, Shrink }

/// <summary>How many screen units a canvas unit takes.</summary>
public sealed record CanvasScale
{
    public ScaleMode Mode { get; set; } = ScaleMode.Screen;
    public ScreenMatch Match { get; set; } = ScreenMatch.Expand;
    public Vector2 Reference { get; set; } = new(1280, 720);

    /// <summary>Of a blend: 0 follows the width, 1 the height.</summary>
    public float Weight { get; set; }

    /// <summary>Physical units in an inch.</summary>
    public float UnitsPerInch { get; set; } = 72;

    /// <summary>Taken when the screen does not know its own.</summary>
    public float FallbackDpi { get; set; } = 96;

    public float FactorFor(Vector2 screen, float dpi)
    {
        if (Mode == ScaleMode.Pixels)
            return 1;
        if (Mode == ScaleMode.Physical)
            return (dpi > 0 ? dpi : FallbackDpi) / UnitsPerInch;

        var (wide, high) = (screen.X / Reference.X, screen.Y / Reference.Y);
        return Match switch
        {
            ScreenMatch.Expand => MathF.Min(wide, high),
            ScreenMatch.Shrink => MathF.Max(wide, high),
            _ => MathF.Pow(wide, 1 - Math.Clamp(Weight, 0, 1)) * MathF.Pow(high, Math.Clamp(Weight, 0, 1)),
        };
    }
}
