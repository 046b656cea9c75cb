/*
 * Carries a character along a straight line for a short time and tells his animators the
 * direction. HandleInput calls DashStart, which fixes origin and destination once; ProcessAbility
 * then places him between the two by elapsed time and calls DashStop when the time is up. The
 * isDashing flag joins these steps: while it is false, ProcessAbility only advances the cooldown.
 * Interrupt ends a running dash in the full way, ResetAbility in a shorter one.
 */
namespace Orvantis.Game;

/// <summary>A short dash in a straight line, through whoever stands there.</summary>
public partial class CharacterDash2D : CharacterAbility
{
    public enum DashModes { Fixed, MainMovement, SecondaryMovement, MousePosition }

    public DashModes DashMode = DashModes.MainMovement;
    public Vector3 DashDirection = Vector3.UnitX;
    public float DashDistance = 6, DashDuration = 0.2f;
    public Curve? DashCurve;
    public Cooldown Cooldown = new() { ConsumptionDuration = 0.5f };
    public FeedbackPlayer? DashFeedback;

    /// <summary>Nothing hurts him on the way.</summary>
    public bool invincible;

    /// <summary>After every dash, whoever began it.</summary>
    public event Action? eventDashStop;

    bool isDashing;
    float dashTimer;
    /// <summary>
    /// Fixed at the start of a dash and kept after it. The length of way is 1, or 0 for a dash on
    /// the spot.
    /// </summary>
    Vector3 origin, destination, way;

    protected override void Initialization()
    {
        base.Initialization();
        DashFeedback?.Initialization(SceneObject);
    }

    protected override void HandleInput()
    {
        if (AbilityAuthorized && _condition.CurrentState == ConditionStates.Normal && _inputManager!.DashButton.IsDown)
            DashStart();
    }

    public virtual void DashStart()
    {
        // Nothing has been changed yet at this point, so a refused call costs no cooldown and
        // leaves a running dash alone.
        if (_movement.CurrentState is MovementStates.Jumping or MovementStates.Dashing || !Cooldown.IsReady)
            return;

        Cooldown.Start();
        _movement.ChangeState(MovementStates.Dashing);
        (dashTimer, isDashing, origin) = (0, true, _character.Position);
        _controller!.FreeMovement = false;
        BattleFx.Play(DashFeedback, Position);
        PlayAbilityStartFeedbacks();
        // Aim and MainDirection measure from origin, so it must already hold the start of this
        // dash.
        destination = Aim();
        // Normalizing a zero vector would give NaN, which Tell would hand to the animators.
        way = destination == origin ? default : Vector3.Normalize(destination - origin);
        if (invincible)
            _health?.DamageDisabled();
        _character.SetLayers(BattleLayers.Dashing);
    }

    Vector3 Aim()
    {
        // Without an input manager or a camera these cases give zero, and the dash then runs its
        // time on the spot.
        var aim = DashMode switch
        {
            DashModes.Fixed => DashDirection,
            DashModes.SecondaryMovement => (_inputManager?.SecondaryMovement ?? default).AtZ(),
            DashModes.MousePosition => (Camera.Main?.ToWorld(Input.Pointer.AtZ()).XY() - origin.XY() ?? default).AtZ(),
            _ => MainDirection(),
        };
        // Flattened before normalizing, so that the whole distance lies in the plane: from (2, 1,
        // 0) with aim (3, 4, 0) and distance 6 he ends at (5.6, 5.8, 0).
        aim.Z = 0;
        return aim == default ? origin : origin + Vector3.Normalize(aim) * DashDistance;
    }

    /// <summary>A hero who plays by himself dashes along his way over the map.</summary>
    Vector3 MainDirection()
    {
        // The goal is written into the controller and not just returned, so whoever reads
        // CurrentDirection, such as CharacterOrientation2D, sees it too.
        if (_character.autoType == 1 && !IsMoveInput() && Get<IPatrol>() is { } patrol && patrol.DashGoal() is { } goal)
            _controller!.CurrentDirection = goal - origin;
        var way = _controller!.CurrentDirection;
        // One who has no direction dashes to the side he faces, and to the right if he has no
        // orientation.
        return way.XY() == default ? new(_character.Orientation2D?.IsFacingRight == false ? -1 : 1, 0, 0) : way;
    }

    public override void ProcessAbility()
    {
        Cooldown.Advance(Clock.Delta);
        if (!isDashing)
            return;

        // Tested before the division below, so a DashDuration of zero ends the dash and never
        // divides.
        if (dashTimer >= DashDuration)
        {
            DashStop();
            return;
        }
        // On other sides of a room his place comes from his own.
        var done = dashTimer / DashDuration;
        if (IsMine)
            _controller!.MovePosition(Vector3.Lerp(origin, destination, Math.Clamp(DashCurve?.At(done) ?? done, 0, 1)));
        dashTimer += Clock.Delta;
    }

    public virtual void DashStop()
    {
        DashFeedback?.Stop();
        StopStartFeedbacks();
        PlayAbilityStopFeedbacks();
        _movement.ChangeState(MovementStates.Idle);
        isDashing = false;
        _controller!.FreeMovement = true;
        Get<IPatrol>()?.ResetByDash2D();
        if (invincible)
            _health?.DamageEnabled();
        _character.SetIgnorePhysics(false);
        // Comes last, so that listeners find him idle, free to move and no longer dashing.
        eventDashStop?.Invoke();
    }

    /// <summary>On another map it would lead him astray.</summary>
    public void Interrupt()
    {
        // DashStop does not ask whether a dash is running; without this test it would force Idle
        // on anyone.
        if (isDashing)
            DashStop();
    }

    /// <summary>Death ends it where he is.</summary>
    public override void ResetAbility()
    {
        // No stop feedback, state change or event here: only the flag, free movement and physics
        // are put back.
        if (!isDashing)
            return;

        (isDashing, _controller!.FreeMovement) = (false, true);
        _character.SetIgnorePhysics(false);
    }

    public override void UpdateAnimator()
    {
        Tell(_character.CharacterAnimator);
        Tell(_character.CharacterAnimatorLower);
    }

    void Tell(Animator? animator)
    {
        animator?.Set("Dashing", _movement.CurrentState == MovementStates.Dashing);
        animator?.Set("DashingDirectionX", way.X);
        animator?.Set("DashingDirectionY", way.Y);
    }
}

/// <summary>Knows the way that a hero walks by himself.</summary>
public interface IPatrol
{
    /// <summary>Where a dash should take him, or null.</summary>
    Vector3? DashGoal();
    void ResetByDash2D();
}
