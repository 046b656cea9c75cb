namespace Orvantis.Game;

// The start animation: skills only wish for it, the holder settles it once a frame.
public partial class Weapon
{
    /// <summary>Parameter of the owner's animators, and the trigger of what they play.</summary>
    public string StartAnimationParameter = "";

    bool reserveOnAni, reserveOffAni;

    void ReserveStartAni()
    {
        if (StartAnimationParameter == "" || isDroneSkill)
            return;

        if (WeaponState.CurrentState == WeaponStates.WeaponStart)
            (reserveOnAni, reserveOffAni) = (true, false);
        else if (!reserveOnAni)
            reserveOffAni = true;
    }

    public bool LateUpdateStartAni()
    {
        if (!reserveOnAni)
            return false;

        reserveOnAni = false;
        Tell(Owner?.CharacterAnimator, true);
        if (Owner is { MovementState.CurrentState: not MovementStates.Walking })
            Tell(Owner.CharacterAnimatorLower, true); // legs that walk go on walking
        return true;
    }

    public void LateUpdateEndAni()
    {
        if (!reserveOffAni)
            return;

        reserveOffAni = false;
        Tell(Owner?.CharacterAnimator, false);
        Tell(Owner?.CharacterAnimatorLower, false);
    }

    void Tell(Animator? animator, bool on)
    {
        if (animator == null)
            return;

        animator!.Set(StartAnimationParameter, on);
        if (on)
            animator.Fire(StartAnimationParameter);
    }
}
