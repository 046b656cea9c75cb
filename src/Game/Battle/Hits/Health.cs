namespace Orvantis.Game;

/// <summary>A subscriber may change the damage; what the last one answers is what goes on.</summary>
public delegate double ApplyDamageDelegate(SceneObject? sender, Health health, ref double damage, bool isCritical);
public delegate void OnHitDelegate(double damage, bool isCritical, Vector3 direction);
public delegate void OnDeathDelegate();
public delegate void OnReviveDelegate();

/// <summary>Every hit that landed, for whoever wants to count.</summary>
public record struct DamageTakenEvent(Character? AffectedCharacter, SceneObject? Instigator, double CurrentHealth, double DamageCaused, double PreviousHealth);

/// <summary>Life of one who fights, and the one place where damage lands.</summary>
public partial class Health : Component
{
    public SceneObject? Model;
    public double InitialHealth = 10, MaximumHealth = 10;
    public FeedbackPlayer? DamageFeedbacks, ReflectFeedbacks, DeathFeedbacks;

    public double CurrentHealth { get; private set; }
    public bool Invulnerable { get; private set; }
    public double LastDamage { get; private set; }
    public Vector3 LastDamageDirection { get; private set; }

    public event ApplyDamageDelegate? eventBeforeApplyDamage;
    public event ApplyDamageDelegate? eventBeforeApplyDamageAfterArmor;
    public event OnHitDelegate? OnHit;
    public event OnDeathDelegate? OnDeath;
    public event OnReviveDelegate? OnRevive;

    /// <summary>Current and greatest life.</summary>
    public event Action<double, double>? eventChangeHealth;

    Character? character;
    TopDownController? controller;
    RoomView? view;
    Vector3 initialPosition;
    bool isInitialized;

    bool IsShared => character is not null && view is not null && User.IsMulti;
    AttributeContainer? Stats => character?.attributeContainer ?? Get<AttributeContainer>();

    /// <summary>Nothing but a revival gives him life again.</summary>
    bool IsFallen => character is { IsFallen: true };

    /// <summary>Dead after having lived; what never had life can't die of a hit.</summary>
    bool IsOver => IsFallen || IsDead() && InitialHealth != 0;

    public bool IsDead() => CurrentHealth <= 0;
    public float GetHealthRatio() => double.IsInfinity(MaximumHealth) ? 1 : (float)(CurrentHealth / MaximumHealth);

    public override void OnCreate() => Initialization();

    protected virtual void Initialization()
    {
        character = Get<Character>();
        view = Get<RoomView>();
        controller = Get<TopDownController>();
        if (Model is not null)
            Model.Active = true;
        if (!isInitialized)
            PrepareOnce();
        InitialHealth = CurrentHealth = MaximumHealth;
        DamageEnabled();
        UpdateHealthBar(false, true);
    }

    void PrepareOnce()
    {
        isInitialized = true;
        initialPosition = Position;
        healthBar = SceneObject.GetBelow<HealthBar>();
        healthBar?.SceneObject.GetBelow<BuffIcons>()?.Initialization(this);
        DamageFeedbacks?.Initialization(SceneObject);
        ReflectFeedbacks?.Initialization(SceneObject);
        DeathFeedbacks?.Initialization(SceneObject);
    }

    public override void OnEnable()
    {
        CurrentHealth = InitialHealth;
        if (Model is not null)
            Model.Active = true;
        DamageEnabled();
        UpdateHealthBar(false, true);
    }

    public override void OnFrame()
    {
        if (remainReviveCool > 0)
            remainReviveCool = MathF.Max(0, remainReviveCool - Clock.Delta);
    }

    /// <summary>Keeps the ratio of life.</summary>
    public void SetMaxHealth(double health)
    {
        var ratio = IsFallen ? 0 : MaximumHealth > 0 && !double.IsInfinity(MaximumHealth) ? CurrentHealth / MaximumHealth : 1;
        MaximumHealth = health;
        InitialHealth = CurrentHealth = double.IsInfinity(health) && ratio == 0 ? 0 : ratio * health;
        UpdateHealthBar(false, true);
    }

    public void ResetHealthToMaxHealth()
    {
        CurrentHealth = MaximumHealth;
        UpdateHealthBar(false, true);
    }

    /// <summary>In a room all sides hear of it, this one at once.</summary>
    public void SetCurrentHealth(double health, bool bump)
    {
        if (IsShared)
            PhotonNetworkManager.instance.RPCForRoom(view!, nameof(SetCurHp_), RoomTarget.All, health, bump);
        else
            SetCurHp_(health, bump);
    }

    /// <summary>Another member may heal or hit one of whose death he has not heard yet.</summary>
    [RoomMessage]
    public void SetCurHp_(double health, bool bump)
    {
        if (IsFallen)
            return;

        CurrentHealth = health;
        UpdateHealthBar(false, bump);
    }

    /// <summary>Heals, or spends the life of a shot.</summary>
    public void AddHealth(double addValue, bool showText = false)
    {
        if (IsOver)
            return;

        var health = Math.Max(0, Math.Min(CurrentHealth + addValue, MaximumHealth));
        if (health == CurrentHealth)
            return;

        SetCurrentHealth(health, bump: false);
        if (CurrentHealth <= 0)
            Kill();
    }

    public void ApplyHeal(SceneObject? sender, double value, bool isCritical, bool bySurvive, bool ignoreHealBan)
    {
        if (IsOver && !bySurvive)
            return;

        var heal = ignoreHealBan ? value : value - (Stats?.GetStatValue(AttributeType.healBan) ?? 0) * value;
        AddHealth(heal);
        ShowHeal_(heal, isCritical);
    }

    public void GetHealth(int health, SceneObject? instigator)
    {
        CurrentHealth = Math.Min(CurrentHealth + health, MaximumHealth);
        UpdateHealthBar(true, true);
    }

    public void DamageDisabled() => Invulnerable = true;
    public void DamageEnabled() => Invulnerable = false;

    /// <summary>To be run by a component: <c>Run(DamageEnabled(2))</c>.</summary>
    public IEnumerator<Wait> DamageEnabled(float delay)
    {
        yield return Wait.Seconds(delay);
        DamageEnabled();
    }

    /// <summary>A newcomer hears how much life is left.</summary>
    public void OnPlayerEnteredRoomByCharacter(RoomPlayer player)
    {
        if (view is not null)
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(SetCurHp_), player, CurrentHealth, false);
    }
}
