namespace Orvantis.Game;

/// <summary>The hero runs to his target, unless the player steers or has told him not to walk.</summary>
public sealed class AIActionMoveTowardsTargetForPlayer : AIActionChase, IAutoPart
{
    /// <summary>He stops where his basic skill reaches a target that is as near as this; 0 runs him up to it.</summary>
    public float StopsInReachAt;

    public bool WorksInSemiAuto => false;

    public override void PerformAction() => Move();

    public void Move()
    {
        // One who has just lost his target runs on: the next one is chosen in a moment.
        if (_characterMovement.IsSteered || Brain.Target.Alive() is not { } target || !CheckIfTargetIsAlive())
            return;

        if (IsTouchingTarget || _character.isAi && _character.autoType != 1 || !_character.isAi && !AiGround.MayWalk || IsInReach(target))
            SetStop();
        else
            Chase(target);
    }

    bool IsInReach(SceneObject target)
    {
        if (Vector2.DistanceSquared(target.Position.XY(), Position.XY()) > StopsInReachAt * StopsInReachAt)
            return false;

        foreach (var skill in _character._characterHandleWeapon?.Skills ?? [])
            if (skill != null && skill.skillCsvData?.type == SkillCsvData.Type.basic && skill.CheckRangeForAuto())
                return true;
        return false;
    }
}
