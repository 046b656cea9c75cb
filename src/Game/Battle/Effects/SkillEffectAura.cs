/*
 * Pulses at a fixed interval: each pulse ends what the last one created, then creates anew at the
 * creator's position.
 */
namespace Orvantis.Game;

/// <summary>Works around its creator again and again.</summary>
public sealed class SkillEffectAura : SkillEffectDuration
{
    /// <summary>Seconds between two pulses.</summary>
    public float auraCheckTime = 0.5f;
    public float radius;
    public SceneObjectCreators auraEffects = new();
    public float remainAuraCheckTime;

    public override void Init(SceneObject creator, SceneObject target, SceneObject sender, CreateInfo createInfo)
    {
        base.Init(creator, target, sender, createInfo);
        // The first pulse waits a full interval.
        remainAuraCheckTime = auraCheckTime;
    }

    public override void Init(SceneObject creator, SceneObject target, SceneObject sender, int rank, float remainTime)
    {
        base.Init(creator, target, sender, rank, remainTime);
        remainAuraCheckTime = auraCheckTime;
    }

    public override void OnFixedStep()
    {
        // An interval of 0 never pulses, and neither does an aura whose creator is gone.
        if (remainAuraCheckTime <= 0 || (remainAuraCheckTime -= Clock.Step) > 0 || creator == null)
            return;

        // Adding keeps the overshoot: at -0.01 the next wait is 0.49, not 0.5.
        remainAuraCheckTime += auraCheckTime;
        auraEffects.EndStuffs();
        auraEffects.Create(creator, target, creator, creator.Position, null, skillUseInfo with { });
    }
}
