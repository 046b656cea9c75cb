namespace Orvantis.Game;

/// <summary>Who hits, with which numbers, and what else his hits do.</summary>
public abstract class DamageCalc : Component
{
    /// <summary>The attacker; its own object when unset.</summary>
    public SceneObject? Owner;

    /// <summary>Numbers of the running use of the skill.</summary>
    public SkillUseInfo skillUseInfo { get; private set; } = new();

    public void CreateSkillEffect(SceneObject target, CreatedStuff template, int rank) => throw null!;
}
