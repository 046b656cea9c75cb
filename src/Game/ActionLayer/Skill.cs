namespace Orvantis.Game;

/// <summary>One ability of a character of the side view; lives on a child of his.</summary>
public sealed partial class Skill : Component
{
    public bool useByInput, isEquipped;
    public int cost = 1, level = 1, skillNum;
    public SkillType type;

    /// <summary>Seconds between two uses.</summary>
    public float coolTime;

    /// <summary>Seconds to the first use after a reset.</summary>
    public float startCoolTime;
    public float remainCoolTime;
    public SceneObjectCreators sceneObjectCreators = new();

    bool selected;

    public event Action<Skill>? eventStartSkill, eventEndRecover, eventEndSkill;
    public event Action<Skill, string, bool>? eventChangeSkillAni;
    public event Action<Skill, bool>? eventCancelSkill;

    /// <summary>0 not now, 1 usable, 2 usable and near enough.</summary>
    public int CanSelectSkill(List<SceneObject> entities, bool checkDistanceToTargetForStart) =>
        type == SkillType.Passive || remainCoolTime > 0 || entities.Count == 0 ? 0 : 1;

    public void SelectSkill(bool _useByInput) => (selected, useByInput) = (true, _useByInput);

    public void EndRecover() => eventEndRecover?.Invoke(this);
    public void ChangeSkillAni(string aniName, bool loop) => eventChangeSkillAni?.Invoke(this, aniName, loop);

    public void EndSkill()
    {
        Reset(false);
        eventEndSkill?.Invoke(this);
        useByInput = false;
    }

    public void CancelSkill(bool resetCool)
    {
        Reset(resetCool);
        eventCancelSkill?.Invoke(this, resetCool);
        useByInput = false;
    }

    void Reset(bool resetCool)
    {
        selected = false;
        if (resetCool)
            remainCoolTime = MathF.Max(0, startCoolTime);
    }

    void StartSkill() => eventStartSkill?.Invoke(this);

    public void ResetCool(float needOrUnderCooltime)
    {
        if (needOrUnderCooltime >= coolTime)
            remainCoolTime = 0;
    }

    public void AddCool(float time) => remainCoolTime = MathF.Max(0, remainCoolTime + time);

    public void ApplyPassive() { }

    public void DeapplyPassive() => sceneObjectCreators.EndStuffs();
}
