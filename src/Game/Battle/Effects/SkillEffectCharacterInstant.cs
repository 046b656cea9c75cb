/*
 * Applies one immediate change, such as a heal, a revival or a cooldown shift, to its target.
 * FixedUpdateBySystem calls ApplyInstantEffect on its first step and returns false, which ends the
 * effect. There two amounts are worked out from the base values, the use's valueRate and the
 * growth by level, and type decides which of them is used and how. Heals go on through HealBase,
 * which applyType steers, and then through critical and bonus factors.
 */
namespace Orvantis.Game;

/// <summary>What a heal is measured by.</summary>
public enum InstantApplyType { AttackRate, LifeRate, LifeRateByMissingLife, CreatorLifeRate, AttackAndCreatorLifeRate, DamagedValue, SkillValue }

/// <summary>Does one thing once, and is gone.</summary>
public partial class SkillEffectCharacterInstant : SkillEffect
{
    public enum Type { Heal, Resurrect, CureDebuff, RemoveBuff, ResetCool, AddCool, AddLevel, AddEp, ResetAoeCool }

    public Type type;
    public InstantApplyType applyType;
    /// <summary>
    /// valueSecond only counts for ResetCool, ResetAoeCool and heals by AttackAndCreatorLifeRate.
    /// </summary>
    public float value = 1, valueSecond;
    public UpgradeType valueUpgrade, valueSecondUpgrade;

    /// <summary>The first value is the percentage of the skill's row at its level.</summary>
    public bool usesSkillValue;
    public event Action<SkillEffectCharacterInstant>? eventApplyInstantEffect;

    /// <summary>
    /// For a target that never lived IsDead is null, which equals neither true nor false, so it is
    /// refused for every type.
    /// </summary>
    public override bool CanApply(SceneObject target) => IsDead(target) == (type == Type.Resurrect);

    public override bool FixedUpdateBySystem()
    {
        ApplyInstantEffect();
        return false;
    }

    protected void EventApplyInstantEffect() => eventApplyInstantEffect?.Invoke(this);

    public virtual void ApplyInstantEffect()
    {
        if (creatorAttr is not { characterInfo: not null } || targetAttr == null || target == null)
            return;

        var basis = usesSkillValue && SkillRow is { } row ? creatorAttr.GetSkillValue1(row, 0.01) : value;
        // A valueRate of 2, a value of 0.5 and a growth of 1.25 give 1.25; an upgrade of none
        // grows by 1.
        var first = skillUseInfo.valueRate * basis * Grown(valueUpgrade, skillUseInfo.level);
        var second = skillUseInfo.valueRate * valueSecond * Grown(valueSecondUpgrade, skillUseInfo.level);
        switch (type)
        {
            case Type.Heal:
                Heal(first, second);
                break;
            case Type.Resurrect:
                // Health and Life are two kinds of life; whichever the target has is revived, but
                // only Life is given the amount.
                target.Get<Health>()?.Revive();
                targetAttr.life?.Resurrect(creator!, first * targetAttr.life.maxLife);
                break;
            case Type.CureDebuff:
                // The cast cuts fractions, so 2.9 becomes 2.
                SkillEffectDuration.Cleanse(target, harmful: true, (int)first);
                break;
            case Type.RemoveBuff:
                SkillEffectDuration.Cleanse(target, harmful: false, (int)first);
                break;
            case Type.ResetCool:
                targetAttr.ResetCool((float)second);
                TextMeshValue.Spawn(TextMeshValue.Type.Shield, target).SetStrForPro(string.Format("쿨타임 감소 {0}%".LC(), 100), false);
                break;
            case Type.AddCool:
                ShiftCooldowns((float)first);
                break;
            case Type.AddLevel:
                targetAttr.AddLevel((int)first);
                break;
            case Type.AddEp:
                // The new total is passed, not the gain: 0.2 of a maximum of 100 on top of 30
                // gives 50.
                targetAttr.SetCurrentEp(first * targetAttr.maxEp + targetAttr.currentEp);
                if (BattleFx.IsTextShown)
                    TextMeshValue.Spawn(TextMeshValue.Type.Shield, target).SetStrForPro($"EP+{first * 100:0.##}%", false);
                break;
            case Type.ResetAoeCool:
                targetAttr.ResetAoeCool((float)second);
                break;
        }
        EventApplyInstantEffect();
    }

    /// <summary>The effect comes on all sides of a room; life is given by that of the healed one, and reaches the others from there.</summary>
    void Heal(double first, double second)
    {
        if (target!.Get<Character>() is { IsMine: false })
            return;

        var amount = HealBase(first, second);
        skillUseInfo.isCritical = creatorAttr!.GetRate(AttributeType.criticalRatePoint) > Chance.Unit;
        // The floor at 0 keeps a negative critical value from turning the heal into a loss.
        if (skillUseInfo.isCritical)
            amount *= Math.Max(0, creatorAttr.GetRate(AttributeType.criticalValue));
        if (targetAttr!.characterInfo is not null)
            amount *= targetAttr.GetRate(AttributeType.healUp);
        // 100 with a critical value of 1.5, healUp of 1 and a bonus of 0.2 ends at 180.
        amount *= 1 + creatorAttr.GetRate(AttributeType.healBonus);
        target!.Get<Health>()?.ApplyHeal(creator, amount, skillUseInfo.isCritical, bySurvive: false, ignoreHealBan: false);
        targetAttr.life?.ApplyHeal(creator!, amount, skillUseInfo, bySurvive: false, ignoreHealBan: false);
    }

    double HealBase(double first, double second)
    {
        var attack = Math.Max(0, creatorAttr!.GetStatValue(AttributeType.attack));
        var (mine, whole, left) = (MaxLifeOf(creator), MaxLifeOf(target), target!.Get<Health>()?.CurrentHealth ?? targetAttr!.life?.life ?? 0);
        // With 400 of 1000 life left, 0.5 heals 300 by LifeRateByMissingLife and 500 by LifeRate.
        // Types without a case, and SkillValue without its row, heal 0.
        return applyType switch
        {
            InstantApplyType.AttackRate => first * attack,
            InstantApplyType.LifeRate => first * whole,
            InstantApplyType.LifeRateByMissingLife => first * (whole - left),
            InstantApplyType.CreatorLifeRate => first * mine,
            InstantApplyType.AttackAndCreatorLifeRate => second * mine + first * attack,
            InstantApplyType.SkillValue when SkillCsvData.dict.GetValueOrDefault("MultiHeal") is { } row =>
                creatorAttr.GetStatValue(AttributeType.ep) * row.ep * 0.01 * creatorAttr.GetSkillValue2(row, 0.01),
            _ => 0,
        };
    }

    static double MaxLifeOf(SceneObject? character) => character.Alive()?.Get<Health>()?.MaximumHealth ?? character.Alive()?.Get<Life>()?.maxLife ?? 0;

    void ShiftCooldowns(float seconds)
    {
        targetAttr!.skillUser?.AddCool(seconds);
        // Positive seconds lengthen a cooldown, negative ones shorten it down to 0 at most: 3 left
        // and -5 gives 0. Those that aren't consuming are left alone.
        foreach (var skill in target!.Get<CharacterHandleWeapon>()?.Skills ?? [])
            if (skill != null && skill.Cooldown.IsConsuming)
                skill.Cooldown.TimeLeft = MathF.Max(0, skill.Cooldown.TimeLeft + seconds);
    }
}
