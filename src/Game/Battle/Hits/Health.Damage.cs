/*
 * Takes a hit from refusal to death. Damage turns away hits on the invulnerable, lets Reflect send
 * a part back, then runs the amount through a hook, armour, critical, attribute factors and a
 * second hook. Land takes the result off the life, starts the time without damage, raises the
 * event and settles death or a second chance. Armour subtracts while later steps multiply, so
 * moving a step changes the result.
 */
namespace Orvantis.Game;

// A hit from the first look at it to the last drop of life: the order decides every number.
public partial class Health
{
    const double ReflectedAtMost = 0.15, HealOfKill = 0.05;
    const float LowLife = 0.3f, SecondChancePause = 60;

    /// <summary>
    /// One record serves all the hits sent back. Its isReflexed mark is what stops two reflecting
    /// fighters from answering each other without end.
    /// </summary>
    readonly SkillUseInfo reflected = new() { ignoreArmor = true, isReflexed = true };
    float remainReviveCool;

    public virtual void Damage(
        double damage, SceneObject? instigator, float flickerDuration, float invincibilityDuration, Vector3 damageDirection, SkillUseInfo? skillUseInfo)
    {
        if (Invulnerable || IsOver)
            return;

        var (mine, attacker) = (Stats, instigator?.Get<AttributeContainer>());
        var isCritical = skillUseInfo is { isCritical: true };
        // Works on the raw amount, before hooks and armour, so what goes back does not depend on
        // how well this one is protected.
        Reflect(damage, mine, attacker, damageDirection, skillUseInfo);

        // The returned value replaces whatever the hook wrote through the reference. A result of
        // zero or less cancels the hit, though the reflection has already gone out.
        if (eventBeforeApplyDamage is not null)
            damage = eventBeforeApplyDamage(instigator, this, ref damage, isCritical);
        if (damage <= 0)
            return;

        // Taken after the reflection and the hook, so changes of life that they cause are not
        // counted to this hit.
        var previous = CurrentHealth;
        if (skillUseInfo is not null)
            damage = Penetrate(damage, skillUseInfo, mine, attacker);
        if (isCritical && attacker is not null)
        {
            // Resistance takes ten times its rate off the critical factor, but the factor does not
            // fall below the base value.
            var critical = attacker.GetRate(AttributeType.criticalValue) - 10 * (mine?.GetRate(AttributeType.criticalResist) ?? 0);
            damage *= Math.Max(GameConst.BaseCriticalValue, critical);
        }
        damage *= attacker?.GetStatValue(AttributeType.damage) ?? 1;
        damage *= mine?.GetStatValue(AttributeType.receivedDamage) ?? 1;
        // Armour and guards cannot bring a hit below 1; after this, the second hook can still
        // cancel it.
        damage = Math.Max(1, damage * LowLifeGuard(mine) * BonusOfKind(skillUseInfo, attacker));

        if (eventBeforeApplyDamageAfterArmor is not null)
            damage = eventBeforeApplyDamageAfterArmor(instigator, this, ref damage, isCritical);
        if (damage < 1)
            return;

        Land(damage, previous, instigator, attacker, invincibilityDuration, damageDirection, isCritical);
    }

    /// <summary>What comes back does not come back again.</summary>
    void Reflect(double damage, AttributeContainer? mine, AttributeContainer? attacker, Vector3 direction, SkillUseInfo? use)
    {
        if (mine is null || attacker?.health is not { } other || use is { isReflexed: true })
            return;

        var rate = mine.GetRate(AttributeType.reflection);
        if (rate <= 0)
            return;

        // With a maximum life of 1000, a damage of 400 and a rate of 0.5, 200 would go back, but
        // the cap of 15 % makes it 150.
        other.Damage(Math.Min(MaximumHealth * ReflectedAtMost, damage * rate), SceneObject, 0, 0, -direction, reflected);
        BattleFx.Play(ReflectFeedbacks, attacker.Position);
    }

    static double Penetrate(double damage, SkillUseInfo use, AttributeContainer? mine, AttributeContainer? attacker)
    {
        var energy = use.epDamage;
        if (!use.ignoreArmor)
        {
            var armor = (mine?.GetStatValue(AttributeType.armor) ?? 0) - (attacker?.GetStatValue(AttributeType.penetration) ?? 0);
            // Armour 60 lets 40 of 100 through by either formula, which is where they meet; armour
            // 20 lets 80 through and armour 120 lets 20. Penetration beyond the armour makes it
            // negative and adds to the damage.
            damage = Through(armor, damage);
            // Through gives at least 1, so without this test a skill with no energy damage would
            // gain some.
            if (energy > 0)
                energy = Through(armor * 0.3, energy);
        }
        // Damage 100 and energy 50 against armour 20, with rates 1.5 and 1, give 80 * 1.5 + 44 =
        // 164.
        return damage * use.valueRate + energy * use.epValueRate;
    }

    /// <summary>Thick armour lets little through, thin armour takes off its own worth; the two meet without a step.</summary>
    internal static double Through(double armor, double damage) =>
        Math.Max(1, damage * 0.6 <= armor ? damage * damage * 0.24 / armor : damage - armor);

    /// <summary>
    /// Looks at life before this hit, so the blow that first brings it to 30 % is not softened. A
    /// guard of 25 gives a factor of 0.75.
    /// </summary>
    double LowLifeGuard(AttributeContainer? mine) =>
        mine?.GetStatValue(AttributeType.life30ReceivedDamage) is > 0 and var guard && !double.IsInfinity(MaximumHealth) && GetHealthRatio() <= LowLife
            ? 1 - guard * 0.01
            : 1;

    /// <summary>
    /// The aoe bonus is a percentage, 20 giving 1.2, while the basic one is already a factor. Hits
    /// without skill numbers or attacker stay as they are.
    /// </summary>
    static double BonusOfKind(SkillUseInfo? use, AttributeContainer? attacker) => (use?.skillEPType, attacker) switch
    {
        (null, _) or (_, null) => 1,
        (SkillCsvData.Type.aoe, _) => 1 + Math.Max(0, attacker.GetStatValue(AttributeType.aoeAttackDamage)) * 0.01,
        (SkillCsvData.Type.basic, _) => attacker.GetStatValue(AttributeType.basicMulBonus),
        _ => 1,
    };

    void Land(
        double damage, double previous, SceneObject? instigator, AttributeContainer? attacker, float invincibilityDuration, Vector3 direction, bool isCritical)
    {
        SetCurrentHealth(Math.Max(0, Math.Min(CurrentHealth - damage, MaximumHealth)), bump: true);
        (LastDamage, LastDamageDirection) = (damage, direction);
        if (invincibilityDuration > 0)
        {
            DamageDisabled();
            Run(DamageEnabled(invincibilityDuration));
        }
        // Raised before death is settled, so listeners may see a life of 0 that a second chance
        // then refills.
        Bus<DamageTakenEvent>.Raise(new(character, instigator, CurrentHealth, damage, previous));
        BattleFx.Play(DamageFeedbacks, Position);
        if (character is not null)
            TellDamage(damage, isCritical, instigator, attacker);

        if (CurrentHealth <= 0)
        {
            // One who is saved is not killed, the killer is not healed, and OnHit is not invoked.
            if (TakeSecondChance())
                return;

            Kill();
            HealKiller(attacker);
        }
        OnHit?.Invoke(damage, isCritical, direction);
    }

    void TellDamage(double damage, bool isCritical, SceneObject? instigator, AttributeContainer? attacker)
    {
        var isBoss = Stats?.csvData?.rank == Rank.legend;
        // Outside a room the number is shown here. In a room it is sent to all for ordinary
        // targets, while on a boss each side shows its own hero's hits.
        if (!User.IsMulti || view is null)
            ShowDamage_(damage, isCritical, isBoss, -1);
        else if (!isBoss)
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(ShowDamage_), RoomTarget.All,
                damage, isCritical, false, attacker?.Get<RoomView>()?.ViewID ?? -1);
        else if (instigator is not null && ReferenceEquals(instigator, LevelManager.Instance?.curPlayer?.SceneObject))
            ShowDamage_(damage, isCritical, true, -1);
    }

    bool TakeSecondChance()
    {
        if (character is null || remainReviveCool > 0 || Stats?.GetStatValue(AttributeType.revive50) is not (> 0 and var share))
            return false;

        // The attribute is a percent of the maximum: 50 of a life of 1000 brings back 500. Another
        // rescue is refused while the pause set next is above 0.
        SetCurrentHealth(share * MaximumHealth * 0.01, bump: true);
        remainReviveCool = SecondChancePause;
        return true;
    }

    void HealKiller(AttributeContainer? attacker)
    {
        if (character is null || attacker?.health is not { } killer || attacker.GetStatValue(AttributeType.killLifeBonus) is not (> 0 and var chance))
            return;

        // The bonus is the chance in percent; the heal itself is a fixed 5 % of the killer's own
        // maximum life.
        if (Chance.Range(0f, 100f) < chance)
            killer.ApplyHeal(attacker.SceneObject, killer.MaximumHealth * HealOfKill, isCritical: false, bySurvive: false, ignoreHealBan: false);
    }
}
