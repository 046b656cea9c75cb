/*
 * Works out one hit and deals it. ApplyInstantEffect takes a base amount, changes it by the
 * elements, draws the critical, hands the damage to the target's Life, heals the creator by the
 * drain and then raises the events. The strength travels beside the amount, in
 * skillUseInfo.valueRate. In fever KnockBack throws one of the two fighters, and eventKill comes
 * last.
 */
namespace Orvantis.Game;

/// <summary>One hit on a fighter of the side view.</summary>
public sealed class SkillEffectDamage : SkillEffectCharacterInstant
{
    /// <summary>
    /// Cast to Element by number, so the members after ByCharacter have to keep the numbers of
    /// their namesakes there.
    /// </summary>
    public enum ApplyElement { ByCharacter, Fire, Water, Nature, Dark, Light }
    /// <summary>
    /// LifeRate and LifeRateByMissingLife take their share from value and from the target's life;
    /// drainValue counts for the others.
    /// </summary>
    public enum DrainType { None, DamageRate, Value, LifeRate, LifeRateByMissingLife }

    const float MatchCritical = 0.15f;

    public ApplyElement applyElement;
    public DrainType drainType;
    public float drainValue;

    /// <summary>After each hit; then, when the target has no life left.</summary>
    public event Action<SkillEffectDamage>? eventDamage, eventKill;

    public override bool CanApply(SceneObject target) => target.Get<Life>() is { died: false };

    public override void ApplyInstantEffect()
    {
        if (creator == null || target == null || creatorAttr == null || targetAttr?.life is not { } life)
            return;

        // Grows the field itself, so the drains by life below and the handlers of eventDamage read
        // the grown value.
        value *= Grown(valueUpgrade, skillUseInfo.level);
        var missing = life.maxLife - life.life;
        var amount = applyType switch
        {
            InstantApplyType.AttackRate => creatorAttr!.GetStatValue(AttributeType.attack),
            InstantApplyType.LifeRate => life.maxLife,
            InstantApplyType.LifeRateByMissingLife => missing,
            InstantApplyType.DamagedValue => skillUseInfo.damagedValue,
            _ => 0,
        };
        skillUseInfo.valueRate *= value;
        skillUseInfo.element = applyElement == ApplyElement.ByCharacter ? creatorAttr!.currentElement : (Element)applyElement;
        var isAdvantage = Beats(skillUseInfo.element, targetAttr.currentElement);
        var isDisadvantage = IsBeatenBy(skillUseInfo.element, targetAttr.currentElement);
        var dungeon = StageSystem.instance is { currentDungeonNum: >= 1 } ? 2 : 1;
        // With a bonus rate of 1, an amount of 100 becomes 200, in a dungeon 400; at a
        // disadvantage it becomes 50, in a dungeon 25.
        if (isAdvantage)
            amount *= 2 * creatorAttr!.GetRate(AttributeType.elementBonusAttack) * dungeon;
        else if (isDisadvantage)
            amount *= 0.5 / dungeon;
        // A DamagedValue hit draws nothing and keeps the isCritical that came with the use. For
        // others a chance of 0.2 becomes 0.35 with the advantage and 0.05 against it.
        if (applyType != InstantApplyType.DamagedValue)
            skillUseInfo.isCritical = Chance.Unit < CriticalChance(life) + (isAdvantage ? MatchCritical : isDisadvantage ? -MatchCritical : 0);

        var drain = drainType switch
        {
            DrainType.Value => drainValue,
            DrainType.LifeRate => life.maxLife * value,
            DrainType.LifeRateByMissingLife => missing * value,
            _ => 0,
        };
        var killCheck = false;
        var applied = life.ApplyDamage(creator!, amount, skillUseInfo, ref killCheck, isAdvantage, isDisadvantage);
        // Needs the damage really dealt, so it comes after the hit. Even with None the drainLife
        // stat heals: 200 dealt at 0.05 + 0.1 gives 30.
        if (drainType is DrainType.None or DrainType.DamageRate)
            drain = applied * (creatorAttr!.GetRate(AttributeType.drainLife) + drainValue);
        if (drain >= 1)
        {
            var use = skillUseInfo with { skillName = "drain", isCritical = false, isDrain = true };
            creatorAttr!.life?.ApplyHeal(creator!, drain, use, bySurvive: false, ignoreHealBan: false);
        }

        EventApplyInstantEffect();
        eventDamage?.Invoke(this);
        if (skillUseInfo.isFever)
            KnockBack(killCheck);
        if (life.life == 0)
            eventKill?.Invoke(this);
    }

    double CriticalChance(Life life) => creatorAttr!.GetRate(AttributeType.criticalRatePoint)
        + (life.lifeRate <= 0.5f ? creatorAttr.GetRate(AttributeType.criticalRatePointLife50) : 0)
        + skillUseInfo.additionalCriticalRate - targetAttr!.GetRate(AttributeType.criticalResist);

    static bool Beats(Element one, Element other) => (one, other) is (Element.fire, Element.nature) or (Element.water, Element.fire)
        or (Element.nature, Element.water) or (Element.dark, Element.light) or (Element.light, Element.dark);

    /// <summary>Dark and light only ever win.</summary>
    static bool IsBeatenBy(Element one, Element other) => one is Element.fire or Element.water or Element.nature && Beats(other, one);

    /// <summary>Whom a blow in fever kills flies off; who survives it throws back the attacker.</summary>
    void KnockBack(bool killed)
    {
        if (Templates.Get(killed ? "SkillEffect/SkillEffectFeverKnockBack2" : "SkillEffect/SkillEffectFeverKnockBack") is not { } template)
            return;

        var (by, on) = killed ? (creator!, target!) : (target!, creator!);
        // For the killed CanApply is not asked, since that of a timed effect refuses the dead
        // unless applyDeadBody is set.
        AttributeContainer.Bind(template, effect => killed || effect.CanApply(on), effect => effect.Init(by, on, by, skillUseInfo));
    }
}
