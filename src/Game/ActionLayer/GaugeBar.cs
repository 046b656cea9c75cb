namespace Orvantis.Game;

/// <summary>The bar over a character of the side view.</summary>
public sealed partial class GaugeBar : Component;
