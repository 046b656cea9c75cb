namespace Orvantis.Game;

// What a force does to the skills and steps of a fighter of the side view.
public sealed partial class Forcer
{
    SkillUser? skillUser;
    Mover? mover;

    /// <summary>Who drew his anger; others may hold it up when that one's effect is over.</summary>
    SceneObject? provocateur;

    void HoldFighter()
    {
        Stand();
        if (skillUser is null)
            return;

        skillUser.Enabled = false;
        skillUser.CancelSkillByForcer();
    }

    void FreeFighter()
    {
        Stand();
        if (skillUser is { life: not { died: true } })
            skillUser.Enabled = true;
    }

    void Stand()
    {
        if (mover is not null)
            (mover.force, mover.Enabled) = (default, false);
    }

    /// <summary>Thrown or pulled, he goes where he must, in no gait of his own.</summary>
    void Carry()
    {
        if (mover is null || force == default || !IsMoved(null))
            return;

        mover.force = force;
        mover.SetEnable(true, useCustomAnimation: true);
    }

    void Provoke(bool starts)
    {
        if (starts)
            provocateur = applyTypes[(int)Type.Provocation][0].Get<SkillEffectDuration>()?.creator;
        if (skillUser is null || provocateur is null)
            return;

        if (starts)
            skillUser.provocateurs.Add(provocateur);
        else
            skillUser.provocateurs.Remove(provocateur);
    }

    void Silence(bool starts)
    {
        if (skillUser is null)
            return;

        if (starts)
            skillUser.CancelCurrentSpecialSkill();
        skillUser.isSilenced = starts;
        if (starts)
            skillUser.CancelSkillByForcer();
    }
}
