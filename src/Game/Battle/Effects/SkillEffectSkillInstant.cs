namespace Orvantis.Game;

/// <summary>Shortens or ends the cooldown of one skill of its target, or of all.</summary>
public sealed class SkillEffectSkillInstant : SkillEffect
{
    public enum Type { ResetCool, AddCool }

    /// <summary>Longer cooldowns are never reset.</summary>
    const float LongestReset = 99999;

    public Type type;

    /// <summary>Seconds that are added.</summary>
    public float value = 1;

    /// <summary>Empty for the skill that was just used.</summary>
    public string skillName = "";

    public event Action<SkillEffectSkillInstant>? eventEndSkillEffect;

    public override bool FixedUpdateBySystem()
    {
        ApplyInstantEffect();
        return false;
    }

    public void ApplyInstantEffect()
    {
        if (target.Alive()?.Get<SkillUser>() is not { } user)
            return;

        var skill = user.GetSkill(skillName == "" ? skillUseInfo.eventSkillName ?? "" : skillName);
        switch (type, skill)
        {
            case (Type.AddCool, null):
                user.AddCool(value);
                break;
            case (Type.AddCool, _):
                skill.AddCool(value);
                break;
            case (_, null):
                user.ResetCool(LongestReset);
                break;
            default:
                skill.ResetCool(LongestReset);
                break;
        }
    }

    public override void OnDestroy() => eventEndSkillEffect?.Invoke(this);
}
