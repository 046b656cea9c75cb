namespace Orvantis.Game;

// What he does and suffers in a fight. The first object is always himself, the second the other one.
public sealed partial class SkillUser
{
    public readonly EngineEvent<SceneObject, SceneObject>
        eventTryHarmfulSkill = new(), eventTryHarmfuledSkill = new(),
        eventHitSkill = new(), eventHittedSkill = new(),
        eventHarmfulHitSkill = new(), eventHarmfulHittedSkill = new(),
        eventUsefulHitSkill = new(), eventUsefulHittedSkill = new(),

        // Here the one who dodges is the active one.
        eventDodgeSkill = new(), eventDodgedSkill = new(),
        eventPhysicalDamageSkill = new(), eventPhysicalDamagedSkill = new(),
        eventMagicalDamageSkill = new(), eventMagicalDamagedSkill = new(),
        eventMeleeDamageSkill = new(), eventMeleeDamagedSkill = new(),
        eventRangeDamageSkill = new(), eventRangeDamagedSkill = new(),
        eventPeriodicDamageSkill = new(), eventPeriodicDamagedSkill = new(),
        eventCriticalHitSkill = new(), eventCriticalHittedSkill = new();

    public readonly EngineEvent<SceneObject, SceneObject, SkillUseInfo>
        eventHealSkill = new(), eventHealedSkill = new(),
        eventDamageSkill = new(), eventDamagedSkill = new(),
        eventDamageWithStunSkill = new(), eventDamagedWithStunSkill = new();

    // A use may be aimed at nobody.
    public readonly EngineEvent<SceneObject, SceneObject?, Skill> eventUseSkill = new();
    public readonly EngineEvent<SceneObject, SceneObject?> eventUseBasic = new();
}
