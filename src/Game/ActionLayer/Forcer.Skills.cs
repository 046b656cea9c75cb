namespace Orvantis.Game;

// What a force does to the skills of a fighter of the side view.
public sealed partial class Forcer
{
    SkillUser? skillUser;

    void HoldSkills()
    {
        if (skillUser is null)
            return;

        skillUser.Enabled = false;
        skillUser.CancelSkillByForcer();
    }

    void FreeSkills()
    {
        if (skillUser is { life: not { died: true } })
            skillUser.Enabled = true;
    }

    void Provoke(bool starts)
    {
        if (skillUser is null || applyTypes[(int)Type.Provocation][0].Alive()?.Get<SkillEffectDuration>()?.creator is not { } provocateur)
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
