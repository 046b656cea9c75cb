/*
 * Spawns the beam at the owner's eyes and turns and stretches it to end 0.4 above the given
 * position.
 */
namespace Orvantis.Game;

/// <summary>Light from the eyes of its owner to what it strikes.</summary>
public sealed class BeamFeedback : Feedback
{
    const float LengthOfPicture = 4;
    static readonly Vector3 eyes = new(0.08f, 0.7f, 0), chest = new(0, 0.4f, 0);

    public Effect Beam = Sights.Of("Beam");

    public override void CustomPlayFeedback(Vector3 position, float feedbacksIntensity = 1)
    {
        if (Owner is null)
            return;

        var isLeft = position.X < Owner.Position.X;
        var from = Owner.Position + eyes * new Vector3(isLeft ? -1 : 1, 1, 1);
        // With the owner at (0, 0) and position at (4.08, 0.3), way is (4, 0): no turn, and scale
        // 1.
        var way = position + chest - from;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
        Effect.Spawn(Beam, from, turn, null).SceneObject.LocalScale = new(way.Length() / LengthOfPicture, 1, 1);
    }
}
