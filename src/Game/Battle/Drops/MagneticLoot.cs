/*
 * Draws a pickup to its collector. The enabler's trigger notices a MagneticLoot, may replace its
 * top speed and acceleration, sets the target and starts the flight; from then on the loot moves
 * itself in each late frame. FollowPosition starts out true, so it is the missing target that
 * keeps fresh loot in place.
 */
namespace Orvantis.Game;

/// <summary>Flies to whoever pulls it, faster and faster.</summary>
public sealed class MagneticLoot : Component
{
    public bool FollowPosition = true;
    public SceneObject? Target;
    public Vector3 Offset;
    public float FollowPositionSpeed = 1, FollowAcceleration = 0.05f;

    float speed;

    public void SetTarget(SceneObject target) => Target = target;

    public void StartFollowing()
    {
        FollowPosition = true;
        Get<QelItemPicker>()?.SetEnableAnimator(false);
    }

    public void StopFollowing() => FollowPosition = false;

    public override void OnLateFrame() => FollowTargetPosition();

    public void FollowTargetPosition()
    {
        if (!FollowPosition || Clock.Delta == 0 || Target.Alive() is not { } target)
            return;

        speed = speed < FollowPositionSpeed ? speed + FollowAcceleration * Clock.Delta : FollowPositionSpeed;
        // Speed is the share of the remaining way covered in a sixtieth of a second, whatever the
        // frame rate: at 0.5 a frame at 60 per second covers 0.5, one at 30 covers 0.75. From 1 on
        // the loot is on its target at once.
        Position += (target.Position + Offset - Position) * (1 - MathF.Pow(1 - Math.Clamp(speed, 0, 1), 60 * Clock.Delta));
    }

    /// <summary>
    /// Back to waiting, since a pooled pickup comes into use again.
    /// </summary>
    public override void OnDisable()
    {
        (FollowPosition, Target, speed) = (true, null, 0);
    }
}

/// <summary>Pulls loot to its owner.</summary>
public sealed class MagneticLootEnabler : Component
{
    public bool OverrideFollowPositionSpeed, OverrideFollowAcceleration;
    public float FollowPositionSpeed = 5, FollowAcceleration = 0.75f;

    public override void OnContactStart(Collider other)
    {
        if (other.SceneObject.Get<MagneticLoot>() is not { } loot)
            return;

        if (OverrideFollowAcceleration)
            loot.FollowAcceleration = FollowAcceleration;
        if (OverrideFollowPositionSpeed)
            loot.FollowPositionSpeed = FollowPositionSpeed;
        loot.SetTarget(SceneObject);
        loot.StartFollowing();
    }
}
