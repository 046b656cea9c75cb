namespace Orvantis.Engine;

/// <summary>A soft spot that brightens "Lit" materials around it.</summary>
public sealed class Light : Component
{
    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;
    public float Radius { get; set; } = 3;
}
