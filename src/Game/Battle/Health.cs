#pragma warning disable CS0067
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
    public bool ImmuneToKnockback, DestroyOnDeath = true, RespawnAtInitialLocation, DisableControllerOnDeath = true;
    public FeedbackPlayer? DamageFeedbacks, ReflectFeedbacks, DeathFeedbacks;
    public float DelayBeforeDestruction;

    /// <summary>Where the bar hangs, over the feet.</summary>
    public Vector3 HealthBarOffset = new(0, 1.8f, 0);

    public double CurrentHealth { get; protected set; }
    public bool Invulnerable { get; protected set; }
    public double LastDamage { get; protected set; }
    public Vector3 LastDamageDirection { get; protected set; }

    /// <summary>Icons of what works on him.</summary>
    public readonly Dictionary<SkillEffectDuration, Sprite?> buffIcons = [];

    public event ApplyDamageDelegate? eventBeforeApplyDamage;
    public event ApplyDamageDelegate? eventBeforeApplyDamageAfterArmor;
    public event OnHitDelegate? OnHit;
    public event OnDeathDelegate? OnDeath;
    public event OnReviveDelegate? OnRevive;

    /// <summary>Current and greatest life.</summary>
    public event Action<double, double>? eventChangeHealth;
    public event Action? eventStartBuffIcon, eventEndBuffIcon;

    public bool IsDead() => CurrentHealth <= 0;
    public float GetHealthRatio() => double.IsInfinity(MaximumHealth) ? 1 : (float)(CurrentHealth / MaximumHealth);

    public virtual void Damage(double damage, SceneObject? instigator, float flickerDuration, float invincibilityDuration, Vector3 damageDirection, SkillUseInfo? skillUseInfo) => throw null!;
    public void SetMaxHealth(double health) => throw null!;
    public void SetCurrentHealth(double health, bool bump) => throw null!;
    public void ResetHealthToMaxHealth() => throw null!;
    public void AddHealth(double addValue, bool showText = false) => throw null!;
    public void ApplyHeal(SceneObject? sender, double value, bool isCritical, bool bySurvive, bool ignoreHealBan) => throw null!;
    public void Revive() => throw null!;
    public void DamageDisabled() => Invulnerable = true;
    public void DamageEnabled() => Invulnerable = false;
    public void AddBuffIcon(SkillEffectDuration durationEffect, Sprite? icon) => throw null!;
    public void RemoveBuffIcon(SkillEffectDuration durationEffect) => throw null!;
}
