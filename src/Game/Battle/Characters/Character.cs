/*
 * Holds the state of a fighter and ties together the components that make him up. Initialization
 * looks them up once and caches abilities, animator and pictures; it is reached from OnCreate or
 * from whichever ability wakes first. OnEnable hooks him to his health and enters him in the
 * shared lists, and OnDisable undoes both and clears isInited. When he is enabled again, his
 * abilities renew the set-up through InitializationAtAbility. The other parts of the class rely on
 * the fields filled here, many of which may be null.
 */
namespace Orvantis.Game;

/// <summary>Whoever fights: heroes of players and of the game, drones, monsters.</summary>
public partial class Character : Component, IRoomEntryListener
{
    public enum CharacterTypes { Player, AI }
    public enum FacingDirections { West, East, North, South }

    /// <summary>
    /// Entered in OnEnable by name, heroes also in BecomeHuman, and left in OnDisable. Whoever
    /// loops over them sees enabled characters.
    /// </summary>
    public static readonly List<Character> allHumans = [], allDrones = [];

    /// <summary>A newcomer waits for what owners have queued for him.</summary>
    public static bool needEnteredRoomSync;

    public CharacterTypes CharacterType = CharacterTypes.AI;

    /// <summary>The input manager with this id steers him.</summary>
    public string PlayerID = "";

    /// <summary>A stranger's hero that the game plays, or that hero's drone.</summary>
    public bool isAi;
    public SceneObject? CharacterModel;
    public Animator? CharacterAnimator, CharacterAnimatorLower;
    public SceneObject[] AdditionalAbilityNodes = [];
    public Brain? CharacterBrain;

    /// <summary>All may hear how he moves and how he is.</summary>
    public bool SendStateChangeEvents = true;

    public StateMachine<MovementStates> MovementState { get; private set; } = new();
    public StateMachine<ConditionStates> ConditionState { get; private set; } = new();
    public InputManager? LinkedInputManager { get; private set; }

    public AttributeContainer? attributeContainer { get; private set; }
    public Health? _health { get; private set; }
    public TopDownController? _controller { get; private set; }
    public CharacterMovement? _characterMovement { get; private set; }
    public CharacterHandleWeapon? _characterHandleWeapon { get; private set; }
    public AIHandleDroneSkill? handleDroneSkill { get; private set; }
    public CharacterOrientation2D? Orientation2D { get; private set; }
    public Health? health => _health;

    public SceneObject? CameraTarget { get; private set; }

    /// <summary>A hero's set-up ran on this side.</summary>
    public bool _initedHuman;

    /// <summary>The point that a monster comes from, and how far beside it he stands.</summary>
    public MonsterSpawn? monsterSpawn;
    public Vector3 spawnPosition, spawnOffSet;

    CharacterAbility[] abilities = [];
    /// <summary>
    /// OnDisable clears isInited but not areAbilitiesKnown, so a renewed set-up keeps the abilities
    /// found before.
    /// </summary>
    bool areAbilitiesKnown, isInited;
    SortGroup? sortGroup;
    Collider[] colliders = [];
    /// <summary>
    /// Runs parallel to colliders: the same index gives the layer that the collider had when it was
    /// recorded.
    /// </summary>
    int[] collidersLayers = [];

    /// <summary>
    /// Tag and type are read together in these three: a hero and a drone share the tag Player, a
    /// drone and a monster the type AI.
    /// </summary>
    public bool IsHuman => SceneObject.Tag == "Player" && CharacterType == CharacterTypes.Player;
    public bool IsDrone => SceneObject.Tag == "Player" && CharacterType == CharacterTypes.AI;
    public bool IsMonster => SceneObject.Tag == "Enemies" && CharacterType == CharacterTypes.AI;
    /// <summary>
    /// In a room the kind of view decides, and it must belong to the room itself; without a View
    /// the answer is no. Outside a room isAi decides.
    /// </summary>
    public bool IsAiCharacter => User.IsMulti ? SceneObject.Tag == "Player" && View is { IsRoomView: true } : isAi;

    /// <summary>All colliders of his body and what hangs on it.</summary>
    public IReadOnlyList<Collider> allCollider2Ds => colliders;

    /// <summary>A drone can be changed only while its skill is ready.</summary>
    public bool IsSkillReady => handleDroneSkill.Alive()?.Skills[0].Alive()?.Cooldown.IsReady != false;

    [AtLoad]
    static void StaticInit()
    {
        // Statics do not go away with the characters, so they are emptied at load.
        allHumans.Clear();
        allDrones.Clear();
        needEnteredRoomSync = false;
    }

    public override void OnCreate()
    {
        // An ability may have started Initialization before this, which does not record colliders,
        // so they have their own guard.
        RecordColliders();
        Initialization();
        // Hooked up once at creation and kept while he is disabled, unlike the health events.
        if (CharacterModel?.GetBelow<HandleAnimationEvent>() is { } animation)
            animation.OnAnimationEvent += OnAnimationEvent;
    }

    void OnAnimationEvent(AnimationEventName happening)
    {
        // Once he has fallen he is drawn in the layer Fallen; ShowWhole takes him back to
        // Characters.
        if (happening == AnimationEventName.DeathToFloor && sortGroup is not null)
            sortGroup.SortLayer = BattleLayers.Fallen;
    }

    void RecordColliders()
    {
        // The first recording stays, so a later call cannot take changed layers for the first
        // ones.
        if (colliders.Length > 0)
            return;

        colliders = [.. SceneObject.GetAllBelow<Collider>()];
        collidersLayers = Array.ConvertAll(colliders, static collider => collider.SceneObject.Layer);
    }

    /// <summary>Also asked for by his abilities, whichever of them wakes first.</summary>
    public virtual void Initialization()
    {
        if (isInited)
            return;

        // Set before the work, so that a call that comes back here from one of the steps returns
        // at once.
        isInited = true;
        // With null the two state machines have nobody to announce their changes to.
        MovementState.Announced = ConditionState.Announced = SendStateChangeEvents ? SceneObject : null;
        View = Get<RoomView>();
        attributeContainer = Get<AttributeContainer>();
        // The sort group may sit on the model or one step above it.
        sortGroup = CharacterModel?.Get<SortGroup>() ?? CharacterModel?.Parent?.Get<SortGroup>();
        _controller = Get<TopDownController>();
        _health = Get<Health>();
        _characterMovement = Get<CharacterMovement>();
        _characterHandleWeapon = Get<CharacterHandleWeapon>();
        handleDroneSkill = Get<AIHandleDroneSkill>();
        Orientation2D = Get<CharacterOrientation2D>();
        // A brain assigned beforehand is kept.
        CharacterBrain ??= Get<Brain>();
        SetInputManager();
        CacheAbilitiesAtInit();
        AssignAnimator();
        // The null check leaves a renewed set-up with the one target it already has.
        if (Name.Contains("Human") && CameraTarget is null)
            SceneObject.Children.Add(CameraTarget = new("CameraTarget"));
        CollectPictures();
    }

    public void InitializationAtAbility()
    {
        // After OnDisable the first ability to be enabled does the work here, and the others find
        // it done.
        if (isInited)
            return;

        RecordColliders();
        Initialization();
    }

    protected virtual void CacheAbilitiesAtInit()
    {
        if (!areAbilitiesKnown)
            CacheAbilities();
    }

    public virtual void CacheAbilities()
    {
        // Calling this directly searches again even if abilities are known, which
        // CacheAbilitiesAtInit avoids.
        areAbilitiesKnown = true;
        var found = new List<CharacterAbility>();
        foreach (var component in SceneObject.Components)
            if (component is CharacterAbility ability)
                found.Add(ability);
        // Children are searched below the listed nodes alone; an ability on another child is not
        // found.
        foreach (var node in AdditionalAbilityNodes)
            found.AddRange(node.GetAllBelow<CharacterAbility>());
        abilities = [.. found];
    }

    public T? FindAbility<T>() where T : CharacterAbility
    {
        CacheAbilitiesAtInit();
        // Own components come before those of the extra nodes, and the first match wins, a derived
        // type included.
        foreach (var ability in abilities)
            if (ability is T found)
                return found;
        return null;
    }

    public override void OnEnable()
    {
        // Stays false until BecomeHuman runs, so a reused object does not count as set up.
        _initedHuman = false;
        if (_health is not null)
        {
            _health.OnRevive += OnRevive;
            _health.OnDeath += OnDeath;
            _health.OnHit += OnHit;
        }
        ShowLabels();
        // A reused hero still has the name "Human" from JoinLevel and so enters the list here.
        if (Name.Contains("Human") && !allHumans.Contains(this))
            allHumans.Add(this);
        if (Name.Contains("Drone") && !allDrones.Contains(this))
            allDrones.Add(this);
    }

    public override void OnDisable()
    {
        HideLabels();
        if (_health is not null)
        {
            // Mirrors OnEnable; a handler left on would run twice per event after the next
            // enabling.
            _health.OnRevive -= OnRevive;
            _health.OnDeath -= OnDeath;
            _health.OnHit -= OnHit;
        }
        isInited = false;
        allHumans.Remove(this);
        allDrones.Remove(this);
    }
}
