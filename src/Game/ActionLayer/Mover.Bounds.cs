/*
 * Keeps places inside the field: sideways by the stage's limits, in depth by two constants, while
 * height passes through.
 */
namespace Orvantis.Game;

public sealed partial class Mover
{
    const float MinPosZ = -4.81f, MaxPosZ = 5.34f;

    /// <summary>Without a stage, left and right have no end.</summary>
    static (float Min, float Max) BoundsX => StageSystem.instance is { } stage
        ? (stage.minPosX, MathF.Max(stage.minPosX, stage.maxPosX))
        : (float.NegativeInfinity, float.PositiveInfinity);

    public static Vector3 ClampWorldPos(Vector3 position)
    {
        var (min, max) = BoundsX;
        return new(Math.Clamp(position.X, min, max), position.Y, Math.Clamp(position.Z, MinPosZ, MaxPosZ));
    }

    /// <summary>
    /// Clamping leaves a place within the limits as it is, so equality means inside, edges
    /// included.
    /// </summary>
    public static bool IsInClampedWorldPos(Vector3 position) => ClampWorldPos(position) == position;
}
