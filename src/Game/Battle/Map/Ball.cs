namespace Orvantis.Game;

/// <summary>The ball of the village.</summary>
public sealed partial class Ball : Component
{
    /// <summary>Seconds until a lost ball is put back.</summary>
    public static float resetBallPositionTime = 180;
}
