namespace Orvantis.Game;

/// <summary>Moves a character over the ground and measures how fast he is.</summary>
public partial class TopDownController : Component
{
    /// <summary>Share of a push that is left after a second of sliding, as a power.</summary>
    const float Sliding = 5;

    public float ReduceKnockback, Gravity = -30, Friction;
    public bool GravityActive = true, Grounded = true, JustGotGrounded;

    /// <summary>False while something else moves the body, such as a dash.</summary>
    public bool FreeMovement = true;

    /// <summary>Measured, and already with the speed factor in it.</summary>
    public Vector3 Speed;

    /// <summary>Factor that stats and effects change, and how much of it counts.</summary>
    public float modifySpeed = 1, maxModifySpeed = 2;
    public Vector3 Velocity, VelocityLastFrame, Acceleration, CurrentMovement, CurrentDirection, AddedForce;

    Body? body;
    Collider? bodyCollider;
    Vector3 lastPosition, impact;

    public float GetModifySpeed() => MathF.Min(maxModifySpeed, modifySpeed);
    public void AddSpeed(float value) => modifySpeed += value;
    public void MultiplySpeed(float value) => modifySpeed *= value;
    public void DivideSpeed(float value) => modifySpeed /= value;

    public override void OnCreate()
    {
        body = Get<Body>();
        bodyCollider = SceneObject.Find("Collider")?.Get<Collider>();
        CurrentDirection = SceneObject.Forward;
        lastPosition = Position;
    }

    public override void OnEnable() => lastPosition = Position;

    /// <summary>The ground plane of the rules: x to the right, z up the screen.</summary>
    public virtual void SetMovement(Vector3 movement) => CurrentMovement = new(movement.X, movement.Z, 0);

    public virtual void MovePosition(Vector3 newPosition)
    {
        if (body is null)
            Position = newPosition;
        else
            body.MoveTo(newPosition.XY());
    }

    /// <summary>Pushes it away; the push fades.</summary>
    public virtual void Impact(Vector3 direction, float force)
    {
        if (direction != default)
            impact += Vector3.Normalize(direction) * force * (1 - ReduceKnockback);
    }

    public virtual void AddForce(Vector3 movement)
    {
        AddedForce = movement;
        Impact(movement, movement.Length());
    }

    public virtual void SetGravityActive(bool status) => GravityActive = status;

    public virtual void CollisionsOn() => SetCollisions(true);
    public virtual void CollisionsOff() => SetCollisions(false);

    void SetCollisions(bool on)
    {
        if (bodyCollider != null)
            bodyCollider.Enabled = on;
    }

    public virtual void Reset()
    {
        impact = Speed = Velocity = VelocityLastFrame = Acceleration = CurrentMovement = CurrentDirection = AddedForce = default;
        (GravityActive, Grounded, JustGotGrounded) = (true, true, false);
        body?.Halt();
    }

    public override void OnFixedStep()
    {
        if (body is null)
            return;

        Velocity = FreeMovement ? CurrentMovement * GetModifySpeed() + impact : impact;
        body.Velocity = Velocity.XY();
        impact = impact.LengthSquared() < 0.01f ? default : Vector3.Lerp(impact, default, Sliding * Clock.Step);
    }

    public override void OnFrame()
    {
        if (CurrentMovement != default)
            CurrentDirection = Vector3.Normalize(CurrentMovement);
    }

    public override void OnLateFrame()
    {
        if (Clock.Delta != 0)
        {
            var speed = (Position - lastPosition) / Clock.Delta;
            var factor = GetModifySpeed();
            Speed = new(factor * MathF.Round(speed.X * 100) / 100, factor * MathF.Round(speed.Y * 100) / 100, factor * MathF.Round(speed.Z * 100) / 100);
            lastPosition = Position;
        }
        VelocityLastFrame = Velocity;
    }

    /// <summary>Stands still at once, where it was switched off.</summary>
    public override void OnDisable()
    {
        if (body is not null)
            body.Velocity = default;
    }
}
