namespace Orvantis.Engine;

/// <summary>Changes the finished picture of the world while in play; 0 is no effect.</summary>
public sealed class ScreenEffect : Component
{
    public float Vignette { get; set; }

    /// <summary>Colours part towards the edges.</summary>
    public float Fringe { get; set; }
    public float BloomThreshold { get; set; } = 1;
    public float BloomIntensity { get; set; }
    public float Saturation { get; set; }
    public float Contrast { get; set; }
}
