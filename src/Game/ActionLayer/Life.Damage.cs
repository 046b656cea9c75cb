/*
 * Takes a blow from raw damage to its consequences: ApplyDamage works out the number, AddLife
 * takes it off, and CalcAfterDamage shows it, tells the skills of both sides and, at 0 life, tells
 * of the kill. Healing takes a shorter path through ApplyHeal. Both change life through AddLife,
 * which keeps it between 0 and maxLife. Listeners may change the damage along the way, so moving a
 * factor past one of them changes the result.
 */
namespace Orvantis.Game;

// Damage and healing: the order decides every number.
public sealed partial class Life
{
    /// <summary>May change the damage; the last one's answer counts.</summary>
    public delegate double ApplyDamageDelegate(SceneObject sender, Life life, ref double damage, SkillUseInfo skillUseInfo);

    /// <summary>In the order of their calls: the first before armour, the others when all factors are in.</summary>
    public event ApplyDamageDelegate? eventBeforeApplyDamageReduce, eventBeforeApplyDamagePre, eventBeforeApplyDamage, eventBeforeApplyDamageNext;

    /// <summary>Answers the damage dealt.</summary>
    public double ApplyDamage(SceneObject sender, double damage, SkillUseInfo skillUseInfo, ref bool killCheck, bool isAdvantage, bool isDisadvantage)
    {
        // A blow on one without life ends here: no listener is asked, and killCheck keeps what the
        // caller put in.
        if (life <= 0)
            return 0;

        var attacker = sender.Get<AttributeContainer>();
        var battle = BattleSystem.Going;
        Ask(eventBeforeApplyDamageReduce);
        damage *= battle?.Pressure ?? 1;
        // Raw damage of 0 or less enters the factors as 1 instead of going through armour. A blow
        // that ignores armour keeps its number, even 0, until the floor of 1 below.
        if (!skillUseInfo.ignoreArmor)
            damage = damage > 0 ? Health.Through(attr?.GetStatValue(AttributeType.armor) ?? 0, damage) : 1;
        // With valueRate 1.5, damage 1.2, a plain melee bonus of 1.1 and the rest at 1, 100
        // becomes 100 * 1.5 * 1.2 * 1.21 = 217.8.
        damage *= skillUseInfo.valueRate * Factor(attacker, AttributeType.damage) * Factor(attr, AttributeType.receivedDamage)
            * RangeFactor(skillUseInfo.rangeType, attacker) * ElementFactor(skillUseInfo.element, attacker);
        if (skillUseInfo.isPeriodic)
            damage *= 1 + (attacker?.GetStatValue(AttributeType.dotBonus) ?? 0);
        // The factors can't bring a blow below 1, but the three listeners after this floor can
        // still bring it to 0. The battle notes the number as it was before them.
        damage = Math.Max(1, damage);
        battle?.Note(sender, attacker, damage);

        Ask(eventBeforeApplyDamagePre);
        Ask(eventBeforeApplyDamage);
        Ask(eventBeforeApplyDamageNext);
        if (damage <= 0)
            return 0;

        // Must run before CalcAfterDamage, which reads the life that is left. The answer is true
        // when life reached 0, even if a listener then saved him.
        killCheck = AddLife(-damage, isAdvantage);
        CalcAfterDamage(sender, damage, skillUseInfo);
        return damage;

        // Each listener sees what the one before wrote through the ref, then the last one's return
        // value replaces it; with no listeners the damage stays.
        void Ask(ApplyDamageDelegate? listeners) => damage = listeners?.Invoke(sender, this, ref damage, skillUseInfo) ?? damage;
    }

    static double Factor(AttributeContainer? of, AttributeType stat) => of?.GetStatValue(stat) ?? 1;

    /// <summary>A plain blow or shot carries its attacker's bonus twice, one that is both carries each once.</summary>
    double RangeFactor(RangeType range, AttributeContainer? attacker)
    {
        // A bonus of 1.2 gives a plain blow 1.44; one that is both, with 1.2 and 1.5, gets 1.8 and
        // no received factor.
        var (melee, shot) = (Factor(attacker, AttributeType.meleeDamage), Factor(attacker, AttributeType.rangeDamage));
        return range switch
        {
            RangeType.Melee => melee * melee * Factor(attr, AttributeType.receivedMeleeDamage),
            RangeType.Range => shot * shot * Factor(attr, AttributeType.receivedRangeDamage),
            _ => (range.HasFlag(RangeType.Melee) ? melee : 1) * (range.HasFlag(RangeType.Range) ? shot : 1),
        };
    }

    /// <summary>Dark and light burn like fire.</summary>
    double ElementFactor(Element element, AttributeContainer? attacker) => element switch
    {
        Element.none => 1,
        Element.water => Factor(attacker, AttributeType.waterDamage) * Factor(attr, AttributeType.receivedWaterDamage),
        Element.nature => Factor(attacker, AttributeType.natureDamage) * Factor(attr, AttributeType.receivedNatureDamage),
        _ => Factor(attacker, AttributeType.fireDamage) * Factor(attr, AttributeType.receivedFireDamage),
    };

    public void CalcAfterDamage(SceneObject sender, double damage, SkillUseInfo skillUseInfo)
    {
        ShowNumber(TextMeshValue.Type.Damage, damage, skillUseInfo.isCritical);
        if (skillUseInfo.isCritical && BattleFx.IsTextShown)
            TextMeshValue.Spawn(TextMeshValue.Type.Critical, SceneObject);
        if (skillUseInfo.canEvent)
        {
            // Stored before the telling, so that listeners can read the dealt damage from the same
            // object.
            skillUseInfo.damagedValue = damage;
            TellDamage(sender, skillUseInfo);
        }
        // Life is clamped, so a test for exactly 0 is enough. It is read after the listeners
        // above, so one whose life was raised again by then is not reported as killed.
        if (life != 0)
            return;

        sender.Get<Life>()?.EventKill(this);
        SceneObject.Layer = BodyLayer;
        SkillEffectSystem.instance?.RemoveTargetSkilllEffectsExceptPassives(SceneObject);
        eventKilled?.Invoke(this, sender);
    }

    public void EventKill(Life life) => eventKill?.Invoke(life);

    /// <summary>
    /// Each event goes to the attacker's skills first, then to the victim's with the two objects
    /// swapped, so the owner comes first. A side without a SkillUser is passed over.
    /// </summary>
    void TellDamage(SceneObject sender, SkillUseInfo use)
    {
        var attacker = sender.Get<SkillUser>();
        TellUse(attacker?.eventDamageSkill, skillUser?.eventDamagedSkill);
        if (Get<Forcer>()?.IsAppliedForce(Forcer.Type.Stun) == true)
            TellUse(attacker?.eventDamageWithStunSkill, skillUser?.eventDamagedWithStunSkill);
        if (use.isPeriodic)
            Tell(attacker?.eventPeriodicDamageSkill, skillUser?.eventPeriodicDamagedSkill);
        if (use.isCritical)
            Tell(attacker?.eventCriticalHitSkill, skillUser?.eventCriticalHittedSkill);
        Tell(attacker?.eventPhysicalDamageSkill, skillUser?.eventPhysicalDamagedSkill);
        // Compared whole, not by flag: a blow that is both melee and range raises neither.
        if (use.rangeType == RangeType.Range)
            Tell(attacker?.eventRangeDamageSkill, skillUser?.eventRangeDamagedSkill);
        else if (use.rangeType == RangeType.Melee)
            Tell(attacker?.eventMeleeDamageSkill, skillUser?.eventMeleeDamagedSkill);

        void Tell(EngineEvent<SceneObject, SceneObject>? his, EngineEvent<SceneObject, SceneObject>? mine)
        {
            his?.Raise(sender, SceneObject);
            mine?.Raise(SceneObject, sender);
        }

        void TellUse(EngineEvent<SceneObject, SceneObject, SkillUseInfo>? his, EngineEvent<SceneObject, SceneObject, SkillUseInfo>? mine)
        {
            his?.Raise(sender, SceneObject, use);
            mine?.Raise(SceneObject, sender, use);
        }
    }

    /// <param name="bySurvive">Helps even at 0.</param>
    public void ApplyHeal(SceneObject sender, double value, SkillUseInfo skillUseInfo, bool bySurvive, bool ignoreHealBan)
    {
        if (life <= 0 && !bySurvive)
            return;

        // The ban is a share: 0.3 turns 100 into 70, and 1 leaves 0, which AddLife ignores but the
        // number still shows.
        if (!ignoreHealBan)
            value -= (attr?.GetStatValue(AttributeType.healBan) ?? 0) * value;
        AddLife(value, isAdvantage: false);
        ShowNumber(TextMeshValue.Type.Heal, value, skillUseInfo.isCritical);
        if (skillUseInfo.isDrain || !skillUseInfo.canEvent)
            return;

        sender.Get<SkillUser>()?.eventHealSkill.Raise(sender, SceneObject, skillUseInfo);
        skillUser?.eventHealedSkill.Raise(SceneObject, sender, skillUseInfo);
    }

    internal void ShowNumber(TextMeshValue.Type type, double value, bool isCritical)
    {
        if (!BattleFx.IsTextShown)
            return;

        var text = TextMeshValue.Spawn(type, SceneObject);
        if (type == TextMeshValue.Type.Damage)
            text.SetDamageForPro(value, isCritical);
        else
            text.SetHealForPro(value, isCritical);
    }
}
