namespace Orvantis.Game;

/// <summary>A part of every hit on its bearer strikes its creator as well.</summary>
public sealed class SkillEffectReflex : SkillEffectOfLife
{
    public enum SubType { Value, ValueNotOver, DamageRate, MaxLifeRate, LifeRate }

    /// <summary>Hits that it answers.</summary>
    public RangeType rangeType = RangeType.Any;
    public SubType subType;

    /// <summary>All that it gives back before it ends; infinity has no end.</summary>
    public float totalAmount = 100;

    /// <summary>For each hit, and never more than the hit.</summary>
    public double reflexAmount = double.PositiveInfinity;
    public double remainAmount;

    protected override void Listen(Life life)
    {
        remainAmount = totalAmount;
        life.eventBeforeApplyDamageReduce += OnBeforeApplyDamageReduce;
    }

    protected override void Leave(Life life) => life.eventBeforeApplyDamageReduce -= OnBeforeApplyDamageReduce;

    double OnBeforeApplyDamageReduce(SceneObject sender, Life life, ref double damage, SkillUseInfo skillUseInfo)
    {
        if (skillUseInfo.canReflex && (skillUseInfo.rangeType & rangeType) != 0 && remainInnerCoolTime == 0 && !isFinished)
            ApplyReflexEffect(life, damage, skillUseInfo);
        return damage;
    }

    void ApplyReflexEffect(Life life, double damage, SkillUseInfo use)
    {
        remainInnerCoolTime = innerCoolTime;
        var amount = Math.Min(damage, subType switch
        {
            SubType.DamageRate => damage * reflexAmount,
            SubType.MaxLifeRate => life.maxLife * reflexAmount,
            SubType.LifeRate => life.life * reflexAmount,
            _ => reflexAmount,
        });
        if (remainAmount < double.PositiveInfinity)
        {
            amount = Math.Min(amount, remainAmount);
            remainAmount -= amount;
        }
        var killCheck = false;
        creator.Alive()?.Get<Life>()?.ApplyDamage(life.SceneObject, amount, use with { skillName = "reflexEffect", canReflex = false }, ref killCheck,
            isAdvantage: false, isDisadvantage: false);
        if (remainCount > 0)
            remainCount--;

        // A count of 0 is used up by the first hit; without a count it has -1.
        if (remainCount == 0 || remainAmount <= 0)
            End();
    }
}
