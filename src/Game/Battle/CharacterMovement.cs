/*
 * Holds a character's walking speeds, switches and thresholds, with the calls that steer him and
 * freeze him while maps change.
 */
namespace Orvantis.Game;

/// <summary>Walking.</summary>
public partial class CharacterMovement : CharacterAbility
{
    public enum Movements { Free, Strict2DirectionsHorizontal, Strict2DirectionsVertical, Strict4Directions, Strict8Directions }

    public float MovementSpeed, WalkSpeed = 6, MovementSpeedMultiplier = 1;
    public bool MovementForbidden, InputAuthorized = true, AnalogInput, ShouldSetMovement = true, InterpolateMovementSpeed;
    public Movements Movement;
    public float IdleThreshold = 0.05f, Acceleration = 10, Deceleration = 10;

    public bool IsMoving() => throw null!;
    public bool IsHorizontalMoving() => throw null!;
    public bool IsVerticalMoving() => throw null!;
    public virtual void SetMovement(Vector2 value) => throw null!;
    public virtual void SetHorizontalMovement(float value) => throw null!;
    public virtual void SetVerticalMovement(float value) => throw null!;
    /// <summary>
    /// WalkSpeed is only the base: a new value does not reach MovementSpeed until this copies it
    /// over, which is why InitDrone_ calls it right after setting WalkSpeed. The multiplier is left
    /// as it is.
    /// </summary>
    public virtual void ResetSpeed() => MovementSpeed = WalkSpeed;

    /// <summary>For a change of maps; freezes until UnFreezeForTeleport.</summary>
    public void FreezeForTelport() => throw null!;
    public void UnFreezeForTeleport(Vector3 dest) => throw null!;
}
