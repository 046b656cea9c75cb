namespace Orvantis.Game;

/// <summary>Turns every direct hit on its bearer into wounds that hurt little by little.</summary>
public sealed class SkillEffectMakeDot : SkillEffectOfLife
{
    /// <summary>Carries a periodic effect; its damage is measured by what the hit would have done.</summary>
    public CreatedStuff? skillEffectDotTemplate;

    protected override void Listen(Life life) => life.eventBeforeApplyDamageReduce += OnBeforeApplyDamage;
    protected override void Leave(Life life) => life.eventBeforeApplyDamageReduce -= OnBeforeApplyDamage;

    double OnBeforeApplyDamage(SceneObject sender, Life life, ref double damage, SkillUseInfo skillUseInfo)
    {
        if (damage != 0 && !skillUseInfo.isPeriodic && remainInnerCoolTime == 0 && skillEffectDotTemplate is not null)
            MakeDot(sender, life.SceneObject, ref damage, skillUseInfo);
        return damage;
    }

    void MakeDot(SceneObject sender, SceneObject bearer, ref double damage, SkillUseInfo use)
    {
        var whole = damage;
        AttributeContainer.Bind(
            skillEffectDotTemplate!.SceneObject,
            effect => effect.CanApply(bearer),
            effect => effect.Init(sender, bearer, sender, use with { damagedValue = whole / TicksOf(effect.Get<SkillEffectPeriodic>()), canEvent = false }));
        damage = 0;
    }

    static float TicksOf(SkillEffectPeriodic? dot) => dot is null ? 1 : MathF.Max(1, dot.durationTime / dot.periodicTime + (dot.startApply ? 1 : 0));
}
