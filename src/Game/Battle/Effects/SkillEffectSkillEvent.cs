/*
 * Turns an event of one named skill into whatever CreateByEvent makes. StartDuration finds the
 * skill on the target and Listen subscribes to the single event that type selects. The handlers
 * reduce their different arguments to three objects, and Answer passes these on while the effect
 * is not finished. EndDuration detaches from the skill again.
 */
namespace Orvantis.Game;

/// <summary>Answers to what one skill of its bearer does.</summary>
public sealed class SkillEffectSkillEvent : SkillEffectEvent
{
    public enum Type { Start, End, Cancel, ApplyInstantEffect, Kill, Use }

    public string skillName = "";
    public Type type;

    Skill? skill;

    public override bool StartDuration()
    {
        if (!base.StartDuration())
            return false;

        // A target without this skill still carries the effect, which then has nothing to answer.
        skill = target!.Get<SkillUser>()?.GetSkill(skillName);
        if (skill is not null)
            Listen(skill);
        return true;
    }

    void Listen(Skill skill)
    {
        switch (type)
        {
            case Type.Start:
                skill.eventStartSkill += OnEventSkill;
                break;
            case Type.End:
                skill.eventEndSkill += OnEventSkill;
                break;
            case Type.Cancel:
                skill.eventCancelSkill += OnCancelSkill;
                break;
            case Type.ApplyInstantEffect:
                skill.eventApplyInstantEffect += OnEventSkillWithSkillEffect;
                break;
            case Type.Kill:
                skill.eventKill += OnEventSkillWithSkillEffect;
                break;
            case Type.Use:
                skill.eventUse += OnEventSkill;
                break;
        }
    }

    public override void EndDuration()
    {
        if (isStarted && !isFinished && skill is not null)
        {
            // Taking off a handler that was not added does nothing in C#, so all six events are
            // cleared without asking for type. A new type needs its line here as well as in
            // Listen.
            skill.eventStartSkill -= OnEventSkill;
            skill.eventEndSkill -= OnEventSkill;
            skill.eventCancelSkill -= OnCancelSkill;
            skill.eventApplyInstantEffect -= OnEventSkillWithSkillEffect;
            skill.eventKill -= OnEventSkillWithSkillEffect;
            skill.eventUse -= OnEventSkill;
        }
        base.EndDuration();
    }

    void OnEventSkill(Skill skill) => Answer(skill.owner, skill.target, skill.owner);
    void OnCancelSkill(Skill skill, bool resetCool) => OnEventSkill(skill);
    /// <summary>
    /// Creator, target and sender come from the effect that struck, not from the skill's owner and
    /// target as in OnEventSkill.
    /// </summary>
    void OnEventSkillWithSkillEffect(Skill skill, SkillEffect effect) => Answer(effect.creator, effect.target, effect.sender);

    void Answer(SceneObject? by, SceneObject? aim, SceneObject? from)
    {
        // An event that is already being raised can still reach a handler removed meanwhile, hence
        // the check of isFinished. If the aim is no longer alive, null is passed for it and the
        // position of the first object is used.
        if (by != null && !isFinished)
            CreateByEvent(by, aim.Alive(), from.Alive(), (aim.Alive() ?? by).Position, null, skillUseInfo);
    }

    public override string GetDescription(int rank) => DescribeRate(rank);
}
