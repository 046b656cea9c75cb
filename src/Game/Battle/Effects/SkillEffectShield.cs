/*
 * Puts a pool of points, remainAmount, between a Health and the hits on it. StartDuration finds
 * the Health, fills the pool through Capacity and subscribes to the event raised after armor. Each
 * hit then passes OnBeforeApplyDamageAfterArmor and, outside the inner cooldown,
 * ApplyShiledEffect, which asks AmountOfHit how much this hit may lose and charges the pool. A
 * spent pool or count is passed on to UseUp, and EndDuration unsubscribes from the same Health.
 */
namespace Orvantis.Game;

/// <summary>Takes damage in place of its bearer until it is used up.</summary>
public sealed partial class SkillEffectShield : SkillEffectEvent
{
    /// <summary>How much of one hit it takes: its amount, or all above it.</summary>
    public enum Type { Normal, Critical, ReverseCritical }
    /// <summary>
    /// Read in two places: Capacity sizes the whole pool by it, AmountOfHit the part taken from a
    /// single hit.
    /// </summary>
    public enum SubType { Value, DamageRate, MaxLifeRate, LifeRate, DamageMaxLifeRate, DamageRateValue1 }

    public Type type;
    public SubType subType;
    /// <summary>
    /// Points for SubType.Value but a factor for the rates: 0.3 with MaxLifeRate on 2000 health
    /// makes a pool of 600.
    /// </summary>
    public float totalAmount = 100, totalAmount2;

    /// <summary>Its amount is the percentage of the skill's row at its level.</summary>
    public bool usesSkillValue;

    /// <summary>For each hit.</summary>
    public double absorbAmount = double.PositiveInfinity;
    public FeedbackPlayer? AbsorbFeedback, ShieldEndFeedback;

    /// <summary>What it can still take.</summary>
    public double remainAmount;
    Health? bearer;

    public override void Init(SceneObject creator, SceneObject target, SceneObject sender, CreateInfo createInfo)
    {
        base.Init(creator, target, sender, createInfo);
        PrepareFeedbacks();
    }

    public override void Init(SceneObject creator, SceneObject target, SceneObject sender, int rank, float remainTime)
    {
        base.Init(creator, target, sender, rank, remainTime);
        PrepareFeedbacks();
    }

    void PrepareFeedbacks()
    {
        AbsorbFeedback?.Initialization(SceneObject);
        ShieldEndFeedback?.Initialization(SceneObject);
    }

    public override bool StartDuration()
    {
        if (!base.StartDuration())
            return false;

        bearer = target!.Get<Health>();
        if (bearer is null)
        {
            // Marked as finished so that EndDuration skips its own part, as nothing has been
            // subscribed.
            isFinished = true;
            return false;
        }
        applyedSkillLevel = SkillRow is { } row && creatorAttr != null ? creatorAttr.GetSkillLevel(row.uniqueIdStr) : 1;
        remainAmount = Capacity(bearer);
        bearer.eventBeforeApplyDamageAfterArmor += OnBeforeApplyDamageAfterArmor;
        if (BattleFx.IsTextShown)
            TextMeshValue.Spawn(TextMeshValue.Type.Shield, target!).SetValueForPro(remainAmount, skillUseInfo.isCritical);
        return true;
    }

    /// <summary>Cast again while it lasts, it is whole again.</summary>
    public override void SetDuplicateCount(int count)
    {
        base.SetDuplicateCount(count);
        // There is no bearer until StartDuration has found one, and it fills the pool itself.
        // LifeRate reads the current health anew here, so the refilled pool can differ from the
        // first.
        if (bearer != null)
            remainAmount = Capacity(bearer!);
    }

    double Capacity(Health health)
    {
        // Falls back to totalAmount without a row or creator attributes. DamageRateValue1 ignores
        // this total and reads the row itself, with 0 when either is missing.
        var total = usesSkillValue && SkillRow is { } skill && creatorAttr != null ? creatorAttr.GetSkillValue1(skill, 0.01) : totalAmount;
        var attack = SkillEffectAttribute.GetStatValue(AttributeType.attack, creatorAttr);
        // StartDuration reads this flag for its text after Capacity has run, so a DamageRate
        // shield is not shown as critical.
        if (subType == SubType.DamageRate)
            skillUseInfo.isCritical = false;
        return subType switch
        {
            SubType.DamageRate => attack * total,
            SubType.MaxLifeRate => health.MaximumHealth * total,
            SubType.LifeRate => health.CurrentHealth * total,
            SubType.DamageMaxLifeRate => attack * total + health.MaximumHealth * totalAmount2,
            SubType.DamageRateValue1 => SkillRow is { } row && creatorAttr != null ? attack * creatorAttr.GetSkillValue1(row, 0.01) : 0,
            _ => total,
        };
    }

    public override void EndDuration()
    {
        if (isStarted && !isFinished)
        {
            if (bearer != null)
                bearer.eventBeforeApplyDamageAfterArmor -= OnBeforeApplyDamageAfterArmor;
            BattleFx.Play(ShieldEndFeedback, Position);
        }
        base.EndDuration();
    }

    double OnBeforeApplyDamageAfterArmor(SceneObject? sender, Health life, ref double damage, bool isCritical)
    {
        // A hit of 0 must neither start the cooldown nor use up a count; in AmountOfHit it could
        // also make 0 * infinity, which is NaN.
        if (damage != 0 && remainInnerCoolTime == 0)
            ApplyShiledEffect(life, ref damage);
        return damage;
    }

    void ApplyShiledEffect(Health life, ref double damage)
    {
        remainInnerCoolTime = innerCoolTime;
        // Capped by the hit, so an infinite absorbAmount means all of it. A hit of 80 on a pool of
        // 50 loses 50, and 30 go on to the bearer.
        var absorbed = Math.Min(AmountOfHit(life, damage), damage);
        if (remainAmount < double.PositiveInfinity)
        {
            absorbed = Math.Min(absorbed, remainAmount);
            remainAmount -= absorbed;
        }
        damage -= absorbed;
        if (remainCount > 0)
            remainCount--;
        if (damage <= 0)
        {
            if (BattleFx.IsTextShown)
                TextMeshValue.Spawn(TextMeshValue.Type.Absorb, target!);
            BattleFx.Play(AbsorbFeedback, Position);
        }

        // A count of 0 is used up by the first hit; a shield without a count has -1.
        if (remainCount == 0 || remainAmount <= 0)
            targetAttr!.UseUp(SceneObject);
    }

    double AmountOfHit(Health life, double damage)
    {
        // NaN marks the subtypes that have no fixed share; the two critical types then take 0.
        var share = subType switch
        {
            SubType.Value => absorbAmount,
            SubType.LifeRate => life.CurrentHealth * absorbAmount,
            SubType.MaxLifeRate => life.MaximumHealth * absorbAmount,
            _ => double.NaN,
        };
        // With SubType.Value, an absorbAmount of 50 and a hit of 80, Normal and Critical give 50
        // and ReverseCritical gives 30. Normal with any other subtype takes a fraction of the hit:
        // 0.4 of 80 is 32.
        return type switch
        {
            Type.Normal => subType == SubType.Value ? absorbAmount : damage * absorbAmount,
            Type.Critical when !double.IsNaN(share) => share,
            Type.ReverseCritical when !double.IsNaN(share) => Math.Max(0, damage - share),
            _ => 0,
        };
    }
}
