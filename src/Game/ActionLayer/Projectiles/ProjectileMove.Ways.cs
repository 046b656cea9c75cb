/*
 * Turns the type of a stage into destinations for the mover. Aim fixes the place or direction for
 * the types that don't follow anyone; UpdateTargetPosition then hands the mover a destination at
 * each call, reading the target's current place for ToTarget and ToCreator. Aim must come first,
 * as it also sets the collider that can end a flight.
 */
namespace Orvantis.Game.ActionLayer;

// Where it leads.
public sealed partial class ProjectileMove
{
    public enum Type { ToTarget, ToPosition, ToDirection, ToDirectionFromCreator, ToCreator, Wait, ToPositionFromCreatorRate, ToLookDirectionFromCreator }

    public Type type;

    /// <summary>Follows whom it flies to; others aim once.</summary>
    public bool isHoming = true;

    /// <summary>How much of the way to its target it flies.</summary>
    public float toPositionRate = 1;

    /// <summary>How far beside the target it may aim; to either side, and up or down if the last is set.</summary>
    public Vector3 targetPositionOffsetMin, targetPositionOffsetMax;
    public bool useSignY = true;

    Vector3 targetPositionOffSet, targetPosition, targetDirection;

    bool NeedsTarget => type is not (Type.Wait or Type.ToLookDirectionFromCreator);
    Vector3 AimPoint => target!.Position + targetPositionOffSet;

    // The order of the draws is the same on every client.
    Vector3 DrawOffset()
    {
        var (min, max) = (targetPositionOffsetMin, targetPositionOffsetMax);
        var x = RandomMT.Range(min.X, max.X) * (isHoming ? 1 : Side());
        var y = RandomMT.Range(min.Y, max.Y);
        var z = RandomMT.Range(min.Z, max.Z) * (isHoming ? 1 : Side());
        // The side of y is drawn last, after z. Each sign is a draw of its own, so isHoming and
        // useSignY change how many numbers are used: from three to six.
        return new(x, useSignY ? y * Side() : y, z);

        static int Side() => RandomMT.Range(-1f, 1f) >= 0 ? 1 : -1;
    }

    void Aim()
    {
        // Cleared for the other types, so that a collider left from an earlier aim can't end the
        // flight.
        mover.targetCollider = type is Type.ToTarget or Type.ToCreator ? target!.Get<Solid>() : null;
        switch (type)
        {
            case Type.ToPosition:
                targetPosition = AimPoint;
                break;
            case Type.ToPositionFromCreatorRate:
                // From x 2 to x 10, a rate of 0.5 aims at 6.
                targetPosition = Vector3.Lerp(Position, AimPoint, toPositionRate);
                break;
            case Type.ToDirection:
                targetDirection = ZvVectorUtil.Unit(AimPoint - Position);
                break;
            case Type.ToDirectionFromCreator:
                // Measured from the creator at the shot's own height, so a start beside him
                // doesn't turn the flight.
                targetDirection = ZvVectorUtil.Unit(AimPoint - creator!.Position with { Y = Position.Y });
                break;
            case Type.ToLookDirectionFromCreator:
                targetDirection = creator!.GetBelow<SkeletonAniTrigger>(activeOnly: true) is { LooksLeft: true } ? -Vector3.UnitX : Vector3.UnitX;
                break;
        }
    }

    void UpdateTargetPosition(Mover mover)
    {
        if (isArriveGround && Position.Y <= 0)
        {
            mover.SetPosition(Position with { Y = 0 });
            Arrive();
            return;
        }
        switch (type)
        {
            // Has to stand before the next case, as AimPoint needs a target.
            case Type.ToTarget or Type.ToCreator when target == null:
                projectile.End();
                return;
            case Type.ToTarget or Type.ToCreator:
                mover.SetDestination(AimPoint);
                break;
            case Type.ToPosition or Type.ToPositionFromCreatorRate:
                mover.SetDestination(targetPosition);
                break;
            // The goal is set ahead of the shot again at each call, so it moves along with it.
            case not Type.Wait:
                mover.SetDestination(Position + targetDirection);
                break;
        }
        Create(moveCreators);
    }
}
