/*
 * Carries out one hit on a target. OnCollideWithDamageable checks both sides, asks DecidesHere
 * whether this machine may settle it, then applies push, effects, luck and damage in that order.
 * The luck steps write into the shared skillUseInfo and add to the damage, so they must come
 * before Health.Damage reads both. OnCollideWithSkillEffect is the short way, with push and
 * effects but no damage.
 */
namespace Orvantis.Game;

// One hit: who decides it, what it does to the body, which luck it brings.
public partial class DamageOnTouch
{
    /// <summary>The full hit; life itself is the target's business.</summary>
    public virtual void OnCollideWithDamageable(Health health, bool onlySkillEffect)
    {
        var (attacker, target) = (Attacker.Get<AttributeContainer>(), health.Get<AttributeContainer>());
        // A frozen attacker body hits nobody, and a target without character info cannot be hit.
        if (attacker is null || target is not { characterInfo: not null } || body is { ConditionState.CurrentState: ConditionStates.Frozen })
            return;

        // A side that does not decide shows the impact and ends the shot, but leaves the target's
        // life and effects alone.
        if (!DecidesHere(target))
        {
            BattleFx.Play(HitDamageableFeedback, health.Position);
            EndOnHit();
            return;
        }

        TouchBody(health, attacker, target);
        if (health.Get<TopDownController>() is not null)
            LeaveEffects(health);
        BattleFx.Play(HitDamageableFeedback, health.Position);
        isHit = true;
        // From here on come luck and damage, which a pure effect hit must not bring.
        if (onlySkillEffect)
            return;

        // A monster's DamageCaused is a percentage: 150 with an attack of 200 gives 300. For
        // others it is the damage itself.
        var damage = attacker.isMonster ? DamageCaused * 0.01 * attacker.GetStatValue(AttributeType.attack) : DamageCaused;
        // This must come before HelpAttacker, which gives energy for a critical hit.
        RollCritical(attacker, target, health);
        HelpTarget(target, health);
        damage = HelpAttacker(attacker, damage);
        health.Damage(damage, Attacker, InvincibilityDuration, InvincibilityDuration, damageDirection, skillUseInfo);
        EndOnHit();
    }

    /// <summary>A shot's life is its own on every side, so it ends at the body also where nobody decides.</summary>
    void EndOnHit()
    {
        if (DamageTakenEveryTime + DamageTakenDamageable > 0)
            SelfDamage(DamageTakenEveryTime + DamageTakenDamageable);
    }

    /// <summary>Push and effects without damage.</summary>
    public virtual void OnCollideWithSkillEffect(Health health)
    {
        if (Attacker.Get<AttributeContainer>() is null || body is { ConditionState.CurrentState: ConditionStates.Frozen })
            return;

        if (!User.IsMulti || RoomService.IsMasterClient)
        {
            if (DamageCausedKnockbackType == KnockbackStyles.AddForce)
                Push(health);
            LeaveEffects(health);
        }
        BattleFx.Play(HitDamageableFeedback, health.Position);
    }

    /// <summary>In a room the master decides; on bosses everybody decides his own hero's hits.</summary>
    bool DecidesHere(AttributeContainer target)
    {
        if (!User.IsMulti)
            return true;

        // On a boss only the machine whose current player is the attacker goes on, so each hero's
        // hits are settled once.
        return target.csvData?.rank == Rank.legend
            ? ReferenceEquals(LevelManager.Instance?.curPlayer?.SceneObject, Attacker)
            : RoomService.IsMasterClient;
    }

    void LeaveEffects(Health health)
    {
        foreach (var effect in DamageCausedSkillEffects)
            CreateSkillEffect(health.SceneObject, effect, skillUseInfo.rank);
    }

    void RollCritical(AttributeContainer attacker, AttributeContainer target, Health health)
    {
        var rate = (float)attacker.GetRate(AttributeType.criticalRatePoint);
        // Below a quarter of life the finisher's percent is added to the rate: 0.3 and a finisher
        // of 20 make 0.5.
        if (attacker.GetStatValue(AttributeType.life25Critical) is > 0 and var finisher && health.GetHealthRatio() < 0.25f)
            rate += (float)finisher * 0.01f;
        // Rolled anew for each hit, as the record is shared between targets. A rate of 0.5 against
        // a resistance of 0.1 leaves 0.4; at 0 the roll cannot succeed.
        skillUseInfo.isCritical = Chance.Range(0f, 1f) < MathF.Max(0, rate - (float)target.GetRate(AttributeType.criticalResist));
    }

    /// <summary>
    /// The chance is in percent, and at zero or below no number is drawn.
    /// </summary>
    static bool Luck(double chance) => chance > 0 && Chance.Range(0f, 100f) < chance;

    void HelpTarget(AttributeContainer target, Health health)
    {
        // The bonus is turned into a rank by the table's step: 25 with a step of 10 gives rank 2.
        // A missing row or a step of zero skips it, since the step is a divisor.
        if (target.GetStatValue(AttributeType.hittedEpBonus) is > 0 and var stronger && LevelManager.Instance?.hittedEpBonusSkillEffect is { } effect
            && CharacterUpgradeCsvData.dict.TryGetValue("special_hittedEpBonus", out var row) && row.value != 0)
            Strengthen(health.SceneObject, effect, (int)(stronger / row.value), "공격력 증가", stronger);
        if (Luck(target.GetStatValue(AttributeType.hittedCoolBonus)))
        {
            target.ReduceCoolRate(0.1f);
            if (BattleFx.IsTextShown)
                Say(health.SceneObject, string.Format("쿨타임 감소 {0}%".LC(), 10));
        }
    }

    double HelpAttacker(AttributeContainer attacker, double damage)
    {
        var kind = skill?.type;
        // This roll and the next are separate, so one critical basic hit can bring energy twice.
        if (kind == SkillCsvData.Type.basic && Luck(attacker.GetStatValue(AttributeType.basicHitEpRegen)))
            GainEnergy(attacker);
        if (skillUseInfo.isCritical && Luck(attacker.GetStatValue(AttributeType.criticalEp)))
            GainEnergy(attacker);
        // A share of 20 with an epDamage of 300 adds 60, and the sum still has to pass the
        // target's armour.
        if (kind == SkillCsvData.Type.basic && attacker.GetStatValue(AttributeType.basicEpDamage) is > 0 and var share)
            damage += share * 0.01 * skillUseInfo.epDamage;
        if (kind == SkillCsvData.Type.basic && attacker.basicBonus > 0)
        {
            skillUseInfo.valueRate *= 1 + attacker.basicBonus;
            attacker.basicBonus = 0;
        }
        // Here the percent comes on top of the whole: 50 with an epDamage of 300 adds 450.
        if (kind == SkillCsvData.Type.survive && attacker.GetStatValue(AttributeType.surviveEpDamage) is > 0 and var more)
            damage += (1 + more * 0.01) * skillUseInfo.epDamage;
        if (Luck(attacker.GetStatValue(AttributeType.epLucky)) && LevelManager.Instance?.epLuckySkillEffect is { } effect)
            Strengthen(attacker.SceneObject, effect, 0, "치명타 효과 증가", 100);
        return damage;
    }

    /// <summary>Each further hit only prolongs it, so its beginning alone is told.</summary>
    void Strengthen(SceneObject who, SceneObject effect, int rank, string text, double percent)
    {
        // Must be asked before the effect is created, or the new one itself could be found.
        var isNews = who.Find(effect.Name) is null;
        CreateSkillEffect(who, effect, rank);
        if (isNews && BattleFx.IsTextShown)
            Say(who, $"{text.LC()} {percent}%");
    }

    static void GainEnergy(AttributeContainer attacker)
    {
        attacker.SetCurrentEp(attacker.currentEp + attacker.maxEp * 0.01);
        if (BattleFx.IsTextShown)
            Say(attacker.SceneObject, "EP+1%");
    }

    static void Say(SceneObject over, string text) => TextMeshValue.Spawn(TextMeshValue.Type.Shield, over).SetStrForPro(text, isCritical: false);
}
