namespace Orvantis.Game;

/// <summary>What must hold of the targets found before a skill is worth its use.</summary>
public sealed record SkillSelectCondition
{
    public enum Type { TargetCount }

    public Type type;
    public ValueChecker.CheckType checkType;
    public float needAmount = 1;

    public bool Check(List<SceneObject> targets) => ValueChecker.Check(checkType, type == Type.TargetCount ? targets.Count : 0, needAmount);
}
