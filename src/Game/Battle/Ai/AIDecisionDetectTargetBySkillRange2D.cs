/*
 * Two decisions that ask the skills themselves. The first puts a skill check before the circle
 * search it inherits; the second only answers whether a skill runs or could be used, and leaves
 * the target alone. Both take their slots from a weapon handler above them, and look for a drone's
 * handler only when there is none.
 */
namespace Orvantis.Game;

/// <summary>Prefers the target that a ready skill would strike; else the nearest.</summary>
public sealed class AIDecisionDetectTargetBySkillRange2D : AIDecisionDetectTargetRadius2D, IAutoPart
{
    CharacterHandleWeapon? _characterHandleWeapon;
    AIHandleDroneSkill? _handleDroneSkill;

    public bool WorksInSemiAuto => true;

    public override void Initialization()
    {
        base.Initialization();
        _characterHandleWeapon = SceneObject.GetAbove<CharacterHandleWeapon>();
        _handleDroneSkill = _characterHandleWeapon is null ? Get<AIHandleDroneSkill>() : null;
    }

    /// <summary>
    /// DetectTarget calls this before SearchTarget, and true skips that search. Slots are tried in
    /// order and the first hit wins; with a weapon handler only aoe skills count, with a drone's
    /// the type does not matter.
    /// </summary>
    protected override bool CheckSkillRange()
    {
        foreach (var skill in _characterHandleWeapon?.Skills ?? _handleDroneSkill?.Skills ?? [])
            if (skill != null && (_handleDroneSkill is not null || skill.skillCsvData?.type == SkillCsvData.Type.aoe)
                && skill.CanStart() > 0 && skill.GetNearestTarget() is { } target)
            {
                Brain.Target = target;
                return true;
            }
        return false;
    }
}

/// <summary>A skill runs, or one could be used now.</summary>
public sealed class AIDecisionDetectSkillRange2D : BrainDecision, IAutoPart
{
    CharacterHandleWeapon? _characterHandleWeapon;
    AIHandleDroneSkill? _handleDroneSkill;

    public bool WorksInSemiAuto => true;

    public override void Initialization()
    {
        _characterHandleWeapon = SceneObject.GetAbove<CharacterHandleWeapon>();
        _handleDroneSkill = _characterHandleWeapon is null ? Get<AIHandleDroneSkill>() : null;
    }

    /// <summary>
    /// A running skill is enough by itself, even when no other could start.
    /// </summary>
    public override bool Decide() => _characterHandleWeapon is { } slots
        ? slots.CurrentSkill.Alive() is not null || SkillChoice.Any(slots.Skills)
        : _handleDroneSkill is { } drone && (drone.CurrentSkill.Alive() is not null || SkillChoice.Any(drone.Skills));
}
