namespace Orvantis.VisualFx;

/// <summary>Which way a sparkle stretches: both, or one at the cost of the other.</summary>
public enum SquashOption { None, H, V }

/// <summary>Through the flash of the material where it has one, or through the colour of a drawable whose material adds that.</summary>
public enum SparkleMode { FlashShader, ColorAddShader }
