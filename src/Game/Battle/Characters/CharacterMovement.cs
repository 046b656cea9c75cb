/*
 * Turns a wish to go, from the player or from other code, into movement for the controller, and
 * keeps the walking, idle and falling states with their sounds. EarlyProcessAbility decides who
 * steers, the SetMovement overloads with a value store the wish in horizontal and vertical, and
 * ProcessAbility limits its directions, updates the state and hands the smoothed result on. In a
 * room the owner alone sends movement; other sides judge walking by the speed they see.
 * FreezeForTelport and UnFreezeForTeleport belong together around a change of maps.
 */
namespace Orvantis.Game;

/// <summary>Walking: a wish to go becomes speed, softly at both ends.</summary>
public partial class CharacterMovement : CharacterAbility
{
    public enum Movements { Free, Strict2DirectionsHorizontal, Strict2DirectionsVertical, Strict4Directions, Strict8Directions }

    /// <summary>Nobody pushes a hero who stands.</summary>
    const float MassOfStanding = 10000;

    /// <summary>Slower than this nobody is seen to walk.</summary>
    const float VisibleSpeed = 0.4f;

    /// <summary>Seconds for which he still goes where his player has sent him.</summary>
    const float Led = 1.5f;

    public float MovementSpeed, WalkSpeed = 6, MovementSpeedMultiplier = 1;
    public bool MovementForbidden, InputAuthorized = true, AnalogInput, ShouldSetMovement = true, InterpolateMovementSpeed;
    public Movements Movement;
    public float IdleThreshold = 0.05f, Acceleration = 10, Deceleration = 10;

    /// <summary>
    /// The pair horizontal and vertical is the raw wish. The value acceleration is no rate but a
    /// share of full speed, which Smooth moves between 0 and 1.
    /// </summary>
    float horizontal, vertical, acceleration, speed;
    Vector2 smoothed, lastWay;
    /// <summary>
    /// Minus infinity makes the time since then endless, so IsLedTo finds no recent steering before
    /// the first one.
    /// </summary>
    double lastSteered = double.NegativeInfinity;
    Body? body;
    float usualMass;
    Walker? walker;
    bool isWalkerFrozen;

    protected override void Initialization()
    {
        base.Initialization();
        walker = Get<Walker>();
        // The mass is read only when the body is first found: HandleMovement overwrites it later,
        // and a second Initialization could otherwise take MassOfStanding for the usual one.
        if (body is null && (body = Get<Body>()) is not null)
            usualMass = body.Mass;
        MovementSpeed = WalkSpeed;
        (MovementForbidden, MovementSpeedMultiplier) = (false, 1);
        _movement.ChangeState(MovementStates.Idle);
    }

    public bool IsMoving() => IsHorizontalMoving() || IsVerticalMoving();
    public bool IsHorizontalMoving() => horizontal != 0;
    public bool IsVerticalMoving() => vertical != 0;

    public virtual void SetMovement(Vector2 value) => (horizontal, vertical) = (value.X, value.Y);
    public virtual void SetHorizontalMovement(float value) => horizontal = value;
    public virtual void SetVerticalMovement(float value) => vertical = value;
    public virtual void ResetSpeed() => MovementSpeed = WalkSpeed;

    /// <summary>The player leads a hero who else plays by himself.</summary>
    public bool IsSteered => _character.autoType != 0 && _inputManager is not null;

    /// <summary>He is led there, or was until a moment ago: a tap on the other way does not count.</summary>
    public bool IsLedTo(Vector3 place) => IsSteered || Clock.Now - lastSteered <= Led && Vector2.Dot(lastWay, (place - Position).XY()) > 0;

    public override void EarlyProcessAbility()
    {
        // A hero who plays by himself gets the input manager while there is move input and loses
        // it when that ends. The comparison limits SetInputManager to real changes, as each call
        // with null also wipes the wish that his own play has set.
        if (_character is { autoType: not 0, isAi: false }
            && (IsMoveInput() ? InputManager.Instance : null) is var hand && !ReferenceEquals(hand, _inputManager))
            SetInputManager(hand);
        // Remembered on each pass while he is steered, so the time allowed by IsLedTo runs from
        // the last one. After a way of (1, 0), a place at offset (2, 5) still counts as led to,
        // one at (-2, 1) does not.
        if (IsSteered)
            (lastSteered, lastWay) = (Clock.Now, _inputManager!.PrimaryMovement);
        base.EarlyProcessAbility();
    }

    /// <summary>Whoever is let go stands, until he is told more.</summary>
    public override void SetInputManager(InputManager? inputManager)
    {
        base.SetInputManager(inputManager);
        // The last wish of the player would otherwise remain and keep him walking.
        if (inputManager is null)
            SetMovement(default);
    }

    protected override void HandleInput() => SetMovement(InputAuthorized ? new(_horizontalInput, _verticalInput) : default);

    public override void ProcessAbility()
    {
        HandleDirection();
        if (_condition.CurrentState == ConditionStates.Frozen)
        {
            // HandleMovement returns early in any condition but Normal and sends nothing, so the
            // zero wish has to reach the controller from here.
            SetMovement(default);
            SetMovement();
        }
        HandleMovement();
    }

    protected virtual void HandleDirection()
    {
        // Strict4Directions keeps the longer axis, and the vertical one when both are equal: (0.7,
        // 0.3) becomes (0.7, 0). Strict8Directions rounds each axis, so the same wish becomes (1,
        // 0); exactly 0.5 rounds to 0.
        switch (Movement)
        {
            case Movements.Strict2DirectionsHorizontal: vertical = 0; break;
            case Movements.Strict2DirectionsVertical: horizontal = 0; break;
            case Movements.Strict4Directions when MathF.Abs(horizontal) > MathF.Abs(vertical): vertical = 0; break;
            case Movements.Strict4Directions: horizontal = 0; break;
            case Movements.Strict8Directions: (horizontal, vertical) = (MathF.Round(horizontal), MathF.Round(vertical)); break;
        }
    }

    protected virtual void HandleMovement()
    {
        var isWalking = _movement.CurrentState == MovementStates.Walking;
        if (!isWalking && IsStartFeedbackPlaying)
            StopStartFeedbacks();
        if (isWalking)
            PlayAbilityUsedSfx();
        else
            StopAbilityUsedSfx();

        // From here on nothing is sent to the controller; a walker is set to Idle so that the
        // state does not outlast the permission.
        if (!AbilityAuthorized || _condition.CurrentState != ConditionStates.Normal)
        {
            if (isWalking)
                _movement.ChangeState(MovementStates.Idle);
            return;
        }

        if (MovementForbidden)
            SetMovement(default);
        // Runs before SetMovement, so the state follows the movement that the controller already
        // has and not the wish of this pass.
        ChangeMovementState();
        if (ShouldSetMovement)
            SetMovement();
        // IsMoving asks for the wish and not the speed, so he has his usual mass again as soon as
        // he wants to go.
        if (body is not null && _character.CharacterType == Character.CharacterTypes.Player)
            body.Mass = IsMoving() ? usualMass : MassOfStanding;
    }

    /// <summary>On other sides of a room only his place is known: he walks when it changes.</summary>
    float Pace => (IsMine ? _controller?.CurrentMovement : _controller?.Speed)?.Length() ?? 0;

    void ChangeMovementState()
    {
        // Other sides get the higher limit, 0.4 against 0.05, because their pace comes from
        // observed changes of place.
        var isMoving = Pace > (IsMine ? IdleThreshold : VisibleSpeed);
        var state = _movement.CurrentState;
        // Only walking or standing turns into falling; a jump or a dash keeps its state while off
        // the ground. The chain makes at most one change in a pass.
        if (!_controller!.Grounded && state is MovementStates.Walking or MovementStates.Idle && !_controller.Grounded)
            _movement.ChangeState(MovementStates.Falling);
        else if (_controller.Grounded && state == MovementStates.Falling)
            _movement.ChangeState(MovementStates.Idle);
        else if (isMoving && state == MovementStates.Idle)
        {
            _movement.ChangeState(MovementStates.Walking);
            PlayAbilityStartSfx();
            PlayAbilityUsedSfx();
            PlayAbilityStartFeedbacks();
        }
        else if (!isMoving && state == MovementStates.Walking)
        {
            _movement.ChangeState(MovementStates.Idle);
            PlayAbilityStopSfx();
            PlayAbilityStopFeedbacks();
        }
    }

    /// <summary>Hands the wish to the controller; on other sides of a room the place comes from the owner.</summary>
    protected virtual void SetMovement()
    {
        if (!IsMine || _controller is null)
            return;

        var wish = new Vector2(horizontal, vertical);
        Smooth(wish);
        var wanted = MovementSpeed * MovementSpeedMultiplier;
        // The share from Smooth sets how fast speed nears the wanted value, so one who has just
        // set out also gains speed more slowly.
        speed = InterpolateMovementSpeed ? float.Lerp(speed, wanted, acceleration * Clock.Delta) : wanted;
        var way = smoothed * speed;
        // MovementSpeed is the upper limit even when the multiplier is above 1: with 6, a way of
        // (6, 8) has length 10 and is cut to (3.6, 4.8). A multiplier below 1 slows him as usual.
        if (way.Length() is var length && length > MovementSpeed)
            way *= MovementSpeed / length;
        // Smooth only comes nearer and nearer to zero, so the small rest is cut off here and he
        // really stands.
        if (wish.Length() <= IdleThreshold && _controller.CurrentMovement.Length() < IdleThreshold)
            way = default;
        // The second axis of the wish goes into Z, with Y left at zero.
        _controller.SetMovement(new(way.X, 0, way.Y));
    }

    /// <summary>
    /// A zero in either rate turns smoothing off for both starting and stopping. The clamps keep a
    /// long frame from overshooting: with a rate of 10 and frames of 0.02 seconds, the share grows
    /// from 0 to 0.2, 0.36, 0.488.
    /// </summary>
    void Smooth(Vector2 wish)
    {
        if (Acceleration == 0 || Deceleration == 0)
            smoothed = wish;
        else if (wish == default)
        {
            acceleration = float.Lerp(acceleration, 0, Math.Clamp(Deceleration * Clock.Delta, 0, 1));
            smoothed = Vector2.Lerp(smoothed, smoothed * acceleration, Math.Clamp(Deceleration * Clock.Delta, 0, 1));
        }
        else
        {
            acceleration = float.Lerp(acceleration, 1, Math.Clamp(Acceleration * Clock.Delta, 0, 1));
            // Analog input keeps its length, so a half-pushed stick gives half speed; otherwise
            // only the direction counts. The wish is not zero in this branch, so normalizing
            // works.
            smoothed = AnalogInput ? wish : Vector2.Normalize(wish);
            if (smoothed.Length() > acceleration)
                smoothed = Vector2.Normalize(smoothed) * acceleration;
        }
    }

    public override void UpdateAnimator()
    {
        var (isWalking, isIdle) = (_movement.CurrentState == MovementStates.Walking, _movement.CurrentState == MovementStates.Idle);
        var speed = Pace;
        // While a skill runs the upper body is told that he does not walk, but the legs below
        // still are.
        Tell(_character.CharacterAnimator, speed, isWalking && _character._characterHandleWeapon?.CurrentSkill is null, isIdle);
        Tell(_character.CharacterAnimatorLower, speed, isWalking, isIdle);
    }

    static void Tell(Animator? animator, float speed, bool isWalking, bool isIdle)
    {
        animator?.Set("Speed", speed);
        animator?.Set("Walking", isWalking);
        animator?.Set("Idle", isIdle);
    }

    protected override void OnDeath()
    {
        base.OnDeath();
        SetMovement(default);
        // Clearing the wish does not stop a body that is already moving, so its velocity is
        // cleared as well.
        if (body is not null)
            body.Velocity = default;
    }

    protected override void OnRespawn()
    {
        ResetSpeed();
        MovementForbidden = false;
    }

    /// <summary>For a change of maps; ends with UnFreezeForTeleport.</summary>
    public void FreezeForTelport()
    {
        // The dash ends first: DashStop gives back free movement and sets a state, which must not
        // happen after the freeze.
        _character.FindAbility<CharacterDash2D>()?.Interrupt();
        _character.Freeze();
        _movement.ChangeState(MovementStates.Idle);
        // The flag is set only for a walker that was on, so one that was off before stays off
        // afterwards. A second freeze returns here and keeps the flag.
        if (walker is not { Enabled: true })
            return;

        walker.Enabled = false;
        isWalkerFrozen = true;
    }

    public void UnFreezeForTeleport(Vector3 dest)
    {
        _character.UnFreeze();
        if (walker is not null && isWalkerFrozen)
            walker.Enabled = true;
        isWalkerFrozen = false;
        // The controller is reset before the new place is set, so that the place is the last word.
        _controller?.Reset();
        Position = dest;
    }
}
