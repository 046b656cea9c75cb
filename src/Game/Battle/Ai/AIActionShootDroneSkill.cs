/*
 * Starts a drone's skill of its own accord and turns the drone towards the brain's target.
 */
namespace Orvantis.Game;

/// <summary>A drone that does nothing but use its skill.</summary>
public class AIActionShootDroneSkill : BrainAction
{
    public bool CanFaceTarget = true;
    AIHandleDroneSkill? HandleSkill;
    Character? _character;
    int shootNum;

    public override void Initialization()
    {
        _character = SceneObject.GetAbove<Character>();
        HandleSkill = Get<AIHandleDroneSkill>();
    }

    public override void OnExitState() => HandleSkill?.ForceStop();
    public override void OnDisable() => HandleSkill?.ForceStop();

    public override void PerformAction()
    {
        // Without a living current skill the choice is open at once; with one, shootNum must still
        // be 0 and the handler free.
        if (HandleSkill is null || HandleSkill.CurrentSkill.Alive() is not null && (shootNum != 0 || !HandleSkill.IsFree))
            return;

        CheckStartSkill();
        FaceTarget();
    }

    public void CheckStartSkill()
    {
        // An index below 0 starts nothing. Slot 0 is passed on as 1, because 0 in shootNum means
        // that nothing was started.
        if (SkillChoice.DroneAtWill(HandleSkill!.Skills, _character is { isAi: true }) is >= 0 and var slot)
            StartSkill(HandleSkill.Skills[slot]!, slot + 1);
    }

    /// <param name="shootNum">Its slot, counted from 1.</param>
    public void StartSkill(Weapon skill, int shootNum)
    {
        this.shootNum = shootNum;
        HandleSkill!.Start(skill);
    }

    protected virtual void FaceTarget()
    {
        // Turns even when no skill was started; without a living target the drone faces right.
        if (CanFaceTarget && _character is not null)
            AiFacing.Turn(_character, Brain.Target.Alive() is { } target && target.Position.X < Position.X);
    }
}
