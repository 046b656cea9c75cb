/*
 * Stands in for the usual preparation and casting of a basic skill while fever lasts. OnFixedStep
 * calls StrikeInFever, which gives up a lost target, walks towards one out of reach, or hits it at
 * once through CreateFever.
 */
namespace Orvantis.Game;

// In fever the plain attack strikes with every step.
public sealed partial class Skill
{
    const float FeverReach = 0.9f;

    static readonly Vector3 feverHitEffectPos = new(0, 0.5f, 0);

    void StrikeInFever()
    {
        // Other kinds of target check go on without a valid target; with fixedHaste the skill is
        // kept but nothing is struck.
        if (targetCheckType == TargetCheckType.Normal && !HasTarget)
        {
            if (!fixedHaste)
                CancelIfAllowed();
            return;
        }
        if (!CheckFeverDistanceToTarget())
        {
            Approach();
            return;
        }
        // Made anew for each strike and before CreateFever, which hands it to the damage effect.
        skillUseInfo = CreateSkillUseInfo() with { isFever = true, canEvent = true };
        CreateFever(target!);
        Face();
    }

    public bool CheckFeverDistanceToTarget() => Gap(toSurface: true) <= FeverReach;

    void CreateFever(SceneObject victim)
    {
        if (Templates.Get("SkillEffect/SkillEffectDamage") is { } template)
            AttributeContainer.Bind(template, effect => effect.CanApply(victim), effect =>
            {
                // Both sides hear of the hit before Init gives the effect its data.
                ownerAttr?.skillUser?.eventHarmfulHitSkill.Raise(owner!, victim);
                victim.Get<SkillUser>()?.eventHarmfulHittedSkill.Raise(victim, owner!);
                effect.Init(owner!, victim, owner!, skillUseInfo);
            });
        // The damage is already bound here, so power saving or a missing attack type costs only
        // sight and sound.
        if (PowerSaving.isPowerSaving || ownerAttr?.csvData is not { attackType: not AttackType.none and var kind })
            return;

        var (isMagical, stage) = (kind == AttackType.magical, StageSystem.instance);
        if ((isMagical ? stage?.fxHitBlueTemplate : stage?.fxHitYellowTemplate) is { } sight)
            Effect.Spawn(sight, victim.Position + feverHitEffectPos, sight.SceneObject.Rotation, victim.Find(SceneObjectCreator.Figure));
        var sound = isMagical ? $"Shadow Attack ({RandomMT.Range(2, 6)})" : $"Hit ({RandomMT.Range(1, 5)})";
        SoundManager.Instance?.PlaySound(sound, randomPitch: true);
    }
}
