namespace Orvantis.Engine;

/// <summary>Changes the finished picture of the world while in play; 0 is no effect.</summary>
public sealed class ScreenEffect : Component
{
    static readonly List<ScreenEffect> all = [];

    /// <summary>The latest that does anything.</summary>
    internal static ScreenEffect? Current => all.FindLast(static effect => effect.DoesAnything);

    bool DoesAnything => Vignette != 0 || Fringe != 0 || BloomIntensity != 0 || Saturation != 0 || Contrast != 0;

    public float Vignette { get; set; }

    /// <summary>Colours part towards the edges.</summary>
    public float Fringe { get; set; }
    public float BloomThreshold { get; set; } = 1;
    public float BloomIntensity { get; set; }
    public float Saturation { get; set; }
    public float Contrast { get; set; }

    internal static void Reset() => all.Clear();
    internal override void Join() => all.Add(this);
    internal override void Leave() => all.Remove(this);
}
