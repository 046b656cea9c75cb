using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A burst or stream of small pictures; plays when it comes into play.</summary>
public sealed partial class Particles : Drawable
{
    public Sprite? Sprite { get; set; }

    /// <summary>Born at once when it plays.</summary>
    public int Burst { get; set; }

    /// <summary>Born each second.</summary>
    public float Rate { get; set; }

    /// <summary>Seconds of birth; 0 for a burst alone, -1 without end.</summary>
    public float Duration { get; set; }

    /// <summary>Least and most of each particle.</summary>
    public Vector2 Life { get; set; } = Vector2.One;
    public Vector2 Speed { get; set; } = Vector2.One;
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Degrees around the object's up axis.</summary>
    public float Spread { get; set; } = 360;
    public Vector2 Gravity { get; set; }
    public Color StartColor { get; set; } = Color.White;

    /// <summary>Multiplied with StartColor over the life of a particle.</summary>
    public Color EndColor { get; set; } = Color.White;
    public Curve? SizeOverLife { get; set; }

    /// <summary>Runs on while game time stands still.</summary>
    public bool Real { get; set; }

    /// <summary>Size follows the object's own scale only, not its parents'.</summary>
    public bool LocalScaling { get; set; }

    /// <summary>Mirrors the pictures on the axes that are 1.</summary>
    public Vector3 Flip { get; set; }
}
