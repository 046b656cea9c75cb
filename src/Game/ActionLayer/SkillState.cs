namespace Orvantis.Game;

/// <summary>Times the uses of a skill.</summary>
public interface ISkillState
{
    bool CanCancel();
    bool CanStart();

    /// <summary>Seconds of a whole use, and those before its first creation.</summary>
    float GetTotalStateTime();
    float GetPreStateTime();
}

/// <summary>Stands beside its skill and hears of its uses.</summary>
public abstract class SkillState : Component, ISkillState
{
    const float LeastHaste = 0.01f;

    protected Skill skill;

    /// <summary>Of the current phase; what it runs over, the next may lose.</summary>
    protected float remainStateTime;

    /// <summary>All phases are that much shorter.</summary>
    protected float haste = 1;

    /// <summary>Neither over nor cancelled.</summary>
    protected bool usingSkill;

    public abstract bool CanCancel();
    public abstract bool CanStart();
    public abstract float GetTotalStateTime();
    public abstract float GetPreStateTime();

    protected abstract void OnUse();
    protected abstract void OnCancel(bool resetCool);

    public override void OnCreate()
    {
        skill = Need<Skill>();
        skill.eventStartSkill += OnStartSkill;
        skill.eventCancelSkill += OnCancelSkill;
    }

    public override void OnDestroy()
    {
        skill.eventStartSkill -= OnStartSkill;
        skill.eventCancelSkill -= OnCancelSkill;
    }

    void OnStartSkill(Skill skill)
    {
        haste = MathF.Max(LeastHaste, skill.skillUseInfo.haste);
        usingSkill = true;
        OnUse();
    }

    void OnCancelSkill(Skill skill, bool resetCool)
    {
        usingSkill = false;
        OnCancel(resetCool);
    }
}
