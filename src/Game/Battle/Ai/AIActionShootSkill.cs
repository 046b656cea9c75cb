/*
 * Picks a fighting skill for a character and presses its button through SkillButtons. Cast runs
 * once on entering the state and then on fixed steps while the brain is in State, which is why
 * PerformAction is empty. Leaving the state or disabling the action turns the buttons off.
 * AiFacing holds the turning that other shooting actions use as well.
 */
namespace Orvantis.Game;

/// <summary>Chooses skills and presses their buttons while the mind is in the state "Attacking".</summary>
public sealed class AIActionShootSkill : BrainAction, IAutoPart
{
    public const string State = "Attacking";

    Character? _character;
    SkillButtons? skills;

    public bool WorksInSemiAuto => true;

    public override void Initialization()
    {
        _character = SceneObject.GetAbove<Character>();
        skills = _character is null ? null : new(_character);
    }

    public override void PerformAction() { }

    public override void OnEnterState()
    {
        skills?.Forget();
        Cast();
    }

    public override void OnExitState() => skills?.TurnOff();
    public override void OnDisable() => skills?.TurnOff();

    public override void OnFixedStep()
    {
        if (Brain.State == State)
            Cast();
    }

    /// <summary>Who is led away looks back only to strike.</summary>
    void Cast()
    {
        // Stops here while a button is busy or there is no character; skills exists only together
        // with _character, so the code below may rely on both.
        if (skills is not { IsBusy: false })
            return;

        CheckStartSkill();
        if (skills.IsPressing || !_character!._characterMovement!.IsSteered)
            FaceTarget();
    }

    public void CheckStartSkill()
    {
        if (_character?._characterHandleWeapon is not { } slots || slots.IsInput())
            return;
        // The array counts from 0 and the buttons from 1: index 2 is pressed as 3.
        if (SkillChoice.Fighting(slots.Skills, _character.isAi) is >= 0 and var slot)
            skills!.Press(slots.Skills[slot]!, slot + 1);
    }

    public void FaceTarget()
    {
        if (skills?.Current is { CanFaceTarget: true } && Brain.Target.Alive() is { } target)
            AiFacing.Turn(_character!, target.Position.X < _character!.Position.X);
    }
}

static class AiFacing
{
    /// <summary>
    /// Sets the controller's direction and the orientation together, so that they agree; either may
    /// be missing.
    /// </summary>
    public static void Turn(Character character, bool left)
    {
        if (character._controller is { } controller)
            controller.CurrentDirection = left ? -Vector3.UnitX : Vector3.UnitX;
        character.Orientation2D?.FaceDirection(left ? -1 : 1);
    }
}
