/*
 * Works out the bodily side of a hit. TouchBody picks one reaction by the knockback style: a
 * stiffening, a stun scaled by ShareOfStun, or a Push. SelfDamage goes the other way and charges
 * the hitting thing itself, using the velocity and the collision point that the touch code keeps.
 */
namespace Orvantis.Game;

// What a hit does to bodies: pushes, stuns, and what it costs the one who hits.
public partial class DamageOnTouch
{
    public enum KnockbackStyles { NoKnockback, AddForce, Stun, Stiffen }
    public enum KnockbackDirections { BasedOnOwnerPosition, BasedOnSpeed }

    public KnockbackStyles DamageCausedKnockbackType = KnockbackStyles.AddForce, DamageTakenKnockbackType;
    public KnockbackDirections DamageCausedKnockbackDirection;
    public Vector3 DamageCausedKnockbackForce = new(10, 10, 0), DamageTakenKnockbackForce;

    /// <summary>Of a stun or a stiffening.</summary>
    public float StunDuration;

    /// <summary>What each hit costs the thing that hits, by what it met.</summary>
    public int DamageTakenEveryTime, DamageTakenDamageable, DamageTakenNonDamageable;
    public float DamageTakenInvincibilityDuration;

    /// <summary>A shot that ends by its hit ends where it hit.</summary>
    public bool PerfectImpact;

    void TouchBody(Health health, AttributeContainer attacker, AttributeContainer target)
    {
        switch (DamageCausedKnockbackType)
        {
            // Anyone but a common or uncommon monster matches no case here and is left alone.
            case KnockbackStyles.Stiffen when target is { isMonster: true, csvData.rank: Rank.common or Rank.uncommon }:
                health.Get<Character>()?.Stiff(StunDuration);
                break;
            case KnockbackStyles.Stun:
                // A share of 0 starts no stun at all, rather than one of no length.
                if (ShareOfStun(health, attacker, target) is > 0 and var share)
                    health.Get<Character>()?.Stun(share * StunDuration);
                break;
            case KnockbackStyles.AddForce:
                Push(health);
                break;
        }
    }

    /// <summary>Monsters stun by how much their hit hurts: from 1 % of a life on, fully at 20 %.</summary>
    static float ShareOfStun(Health health, AttributeContainer attacker, AttributeContainer target)
    {
        // Hits of those who are not monsters stun for the full duration.
        if (!attacker.isMonster)
            return 1;

        var blow = attacker.GetStatValue(AttributeType.attack) - target.GetStatValue(AttributeType.armor);
        // This is an estimate from attack and armour, apart from the damage that Health works out
        // later.
        var damage = Math.Max(1, blow * target.GetStatValue(AttributeType.receivedDamage));
        var share = health.MaximumHealth > 0 ? (float)(damage / health.MaximumHealth) : 0;
        // Attack 150 against armour 50 and a life of 1000 gives a share of 0.1, and 0.09 / 0.19
        // stuns for about 47 % of the duration.
        return Math.Clamp((share - 0.01f) / 0.19f, 0, 1);
    }

    void Push(Health health)
    {
        if (health.Get<TopDownController>() is not { } controller || DamageCausedKnockbackForce == default || health.Invulnerable || health.ImmuneToKnockback)
            return;

        // By position the body is driven away from the attacker when the force's X is positive,
        // and otherwise towards him. The force gives its length as strength, not its direction.
        var way = DamageCausedKnockbackDirection == KnockbackDirections.BasedOnSpeed
            ? controller.Speed + velocity
            : (health.Position - Attacker.Position) * (DamageCausedKnockbackForce.X > 0 ? 1 : -1);
        way.Z = 0;
        controller.Impact(way, DamageCausedKnockbackForce.Length());
    }

    public virtual void SelfDamage(int damage)
    {
        if (life is not null)
        {
            damageDirection = Vector3.UnitY;
            // No skill numbers are passed, so armour does not lessen what the hit costs.
            life.Damage(damage, SceneObject, 0, DamageTakenInvincibilityDuration, damageDirection, null);
            // The thing may have moved on since the touch; dying, it is set back to the recorded
            // point.
            if (life.IsDead() && PerfectImpact)
                Position = collisionPoint;
        }
        // The velocity kept here points from the new place to the last one, so this force drives
        // the thing back the way it came.
        if (DamageTakenKnockbackType == KnockbackStyles.AddForce && Get<TopDownController>() is { } controller && velocity != default)
            controller.AddForce(Vector3.Normalize(new(velocity.X, velocity.Y, 0)) * DamageTakenKnockbackForce.Length());
    }
}
