/*
 * Holds current and maximum life and the simple rules on them; an infinite maximum is allowed and
 * needs care wherever the two are divided.
 */
namespace Orvantis.Game;

/// <summary>Life of one who fights.</summary>
public partial class Health : Component
{
    public double MaximumHealth, CurrentHealth;

    public virtual bool IsDead() => CurrentHealth <= 0;
    /// <summary>
    /// Infinity divided by infinity would be NaN, so endless life counts as full.
    /// </summary>
    public virtual float GetHealthRatio() => double.IsInfinity(MaximumHealth) ? 1 : (float)(CurrentHealth / MaximumHealth);

    /// <summary>Keeps the ratio of life.</summary>
    public virtual void SetMaxHealth(double health)
    {
        // 50 of 200 becomes 100 of 400. From a maximum of zero or infinity no ratio can be had, so
        // life is filled.
        var ratio = MaximumHealth > 0 && !double.IsInfinity(MaximumHealth) ? CurrentHealth / MaximumHealth : 1;
        MaximumHealth = health;
        CurrentHealth = health * ratio;
    }

    public virtual void SetCurrentHealth(double health, bool bump) => CurrentHealth = health;
    public virtual void AddHealth(double addValue, bool showText = false) => throw null!;
    public virtual void ApplyHeal(SceneObject sender, double value, bool isCritical, bool bySurvive, bool ignoreHealBan) => throw null!;
    public virtual void Revive() => throw null!;
    public virtual void DamageDisabled() => throw null!;
    public virtual void DamageEnabled() => throw null!;
}
