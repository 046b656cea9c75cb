/*
 * Base of what a character can do, with input, health events, sounds and feedbacks shared by all
 * abilities. OnCreate first makes the character ready and then runs PreInitialization and
 * Initialization, as the latter reads from him. While enabled, an ability listens to health and to
 * the effects switch. EarlyProcessAbility takes in input, and the processing and animator methods
 * are empty until a subclass fills them. Death or switched-off effects stop the running sound and
 * the start feedback.
 */
namespace Orvantis.Game;

/// <summary>One thing that a character can do; the character drives it every frame.</summary>
public abstract partial class CharacterAbility : Component
{
    public SoundClip? AbilityStartSfx, AbilityInProgressSfx, AbilityStopSfx;
    public FeedbackPlayer? AbilityStartFeedbacks, AbilityStopFeedbacks;
    public bool AbilityPermitted = true;
    public MovementStates[] BlockingMovementStates = [];
    public ConditionStates[] BlockingConditionStates = [];

    protected Character _character = null!;
    protected TopDownController? _controller;
    protected Health? _health;
    protected InputManager? _inputManager;
    protected float _horizontalInput, _verticalInput;
    SoundSource? inProgress;
    bool isStartPlaying;

    /// <summary>
    /// True from Initialization or OnEnable until OnDisable; the character skips the ability's
    /// animator update while it is false.
    /// </summary>
    public bool AbilityInitialized { get; private set; }
    protected StateMachine<MovementStates> _movement => _character.MovementState;
    protected StateMachine<ConditionStates> _condition => _character.ConditionState;

    /// <summary>This side decides about the character.</summary>
    protected bool IsMine => _character.IsMine;

    /// <summary>
    /// Refused when the current movement or condition is in its blocking list; an empty list blocks
    /// nothing. Before OnCreate there is no character, and AbilityPermitted alone decides.
    /// </summary>
    public virtual bool AbilityAuthorized =>
        AbilityPermitted && (_character is null
            || Array.IndexOf(BlockingMovementStates, _movement.CurrentState) < 0 && Array.IndexOf(BlockingConditionStates, _condition.CurrentState) < 0);

    /// <summary>The player steers, by thumb or by keys.</summary>
    public static bool IsMoveInput() =>
        PadComponent.instance is { isPointerDown: true } || InputManager.Instance is { } input && input.PrimaryMovement != default;

    public override void OnCreate()
    {
        _character = SceneObject.GetAbove<Character>()!;
        // Needed before Initialization below, which copies LinkedInputManager from the character.
        // There must be a Character on this object or above it.
        _character.Initialization();
        PreInitialization();
        Initialization();
    }

    /// <summary>
    /// Runs when _character is known but _controller and _health are not yet looked up.
    /// </summary>
    protected virtual void PreInitialization() { }

    /// <summary>
    /// An override has to call this one, or _health stays null and OnEnable hooks up nothing.
    /// </summary>
    protected virtual void Initialization()
    {
        _controller = SceneObject.GetAbove<TopDownController>();
        _health = SceneObject.GetAbove<Health>();
        _inputManager = _character.LinkedInputManager;
        AbilityInitialized = true;
    }

    public override void OnEnable()
    {
        // OnDisable of the character clears his set-up, and this renews it before the ability
        // works with him again.
        _character.InitializationAtAbility();
        AbilityInitialized = true;
        // An ability without health also goes without the effects switch, though it counts as
        // initialized.
        if (_health is null)
            return;

        _health.OnRevive += OnRespawn;
        _health.OnDeath += OnDeath;
        _health.OnHit += OnHit;
        // The event is static and would keep a disabled ability alive and called, so OnDisable
        // must take it off.
        SettingFrame.eventToggleShowFx += OnToggleFx;
    }

    public override void OnDisable()
    {
        AbilityInitialized = false;
        if (_health is null)
            return;

        _health.OnRevive -= OnRespawn;
        _health.OnDeath -= OnDeath;
        _health.OnHit -= OnHit;
        SettingFrame.eventToggleShowFx -= OnToggleFx;
    }

    protected internal virtual void InternalHandleInput()
    {
        // Heroes of the game, copies of other members' characters and abilities without a manager
        // take no input. The last axis values then remain until ResetInput.
        if (_character.isAi || !IsMine || _inputManager is null)
            return;

        (_horizontalInput, _verticalInput) = (_inputManager.PrimaryMovement.X, _inputManager.PrimaryMovement.Y);
        HandleInput();
    }

    protected virtual void HandleInput() { }
    public virtual void ResetInput() => _horizontalInput = _verticalInput = 0;
    /// <summary>
    /// An override that leaves out the base call no longer gets input.
    /// </summary>
    public virtual void EarlyProcessAbility() => InternalHandleInput();
    public virtual void ProcessAbility() { }
    public virtual void LateProcessAbility() { }
    public virtual void UpdateAnimator() { }
    public virtual void PermitAbility(bool abilityPermitted) => AbilityPermitted = abilityPermitted;
    public virtual void Flip() { }
    public virtual void ResetAbility() { }
    /// <summary>
    /// Null cuts the input off, because InternalHandleInput then returns early.
    /// </summary>
    public virtual void SetInputManager(InputManager? inputManager) => _inputManager = inputManager;
    protected virtual void OnRespawn() { }

    protected virtual void OnDeath()
    {
        StopAbilityUsedSfx();
        StopStartFeedbacks();
    }

    protected virtual void OnHit(double damage, bool isCritical, Vector3 direction) { }

    void OnToggleFx(bool shown)
    {
        // Switching effects on starts nothing here; sounds and feedbacks return with their next
        // use.
        if (!shown)
            StopFxForTeleport();
    }

    public void StopFxForTeleport()
    {
        StopAbilityUsedSfx();
        StopStartFeedbacks();
    }

    protected void PlayAbilityStartSfx() => BattleFx.Sound(AbilityStartSfx, Position);
    protected void PlayAbilityStopSfx() => BattleFx.Sound(AbilityStopSfx, Position);

    protected void PlayAbilityUsedSfx()
    {
        // The kept source allows one loop at a time, so this may be called repeatedly. If no
        // source came back, the next call tries again.
        if (inProgress is null)
            inProgress = BattleFx.Sound(AbilityInProgressSfx, Position, loop: true);
    }

    protected void StopAbilityUsedSfx()
    {
        inProgress?.Stop();
        // Forgotten after stopping, or PlayAbilityUsedSfx would never start the loop again.
        inProgress = null;
    }

    protected bool IsStartFeedbackPlaying => isStartPlaying;

    protected void PlayAbilityStartFeedbacks()
    {
        BattleFx.Play(AbilityStartFeedbacks, Position);
        isStartPlaying = true;
    }

    protected void StopStartFeedbacks()
    {
        // Stops just what was started here, so calling this at death or repeatedly does no harm.
        if (isStartPlaying)
            AbilityStartFeedbacks?.Stop();
        isStartPlaying = false;
    }

    /// <summary>
    /// Not tracked, so StopStartFeedbacks does not cut it short.
    /// </summary>
    protected void PlayAbilityStopFeedbacks() => BattleFx.Play(AbilityStopFeedbacks, Position);
}
