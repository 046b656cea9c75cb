namespace Orvantis.Game;

/// <summary>Something that a skill does to a character; lives as his child.</summary>
public partial class SkillEffect : Component
{
    public string skillId = "";
    public SkillUseInfo skillUseInfo = new();

    public virtual bool CanApply(SceneObject target) => true;
    public virtual void Init(SceneObject creator, SceneObject target, SceneObject sender, int rank, float remainTime) => throw null!;
}
