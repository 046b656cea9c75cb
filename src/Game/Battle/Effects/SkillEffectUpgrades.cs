namespace Orvantis.Game;

/// <summary>How the summons of a skill grow with its level; read from the template, never at work itself.</summary>
public sealed class SkillEffectUpgradeCharacterCreator : SkillEffect
{
    public UpgradeType lifeTimeUpgrade, attackUpgrade;

    public double GetUpgradeAttack(int level) => Grown(attackUpgrade, level);
}

/// <summary>How the chance of a creator grows with the level of its skill; read from the template.</summary>
public sealed class SkillEffectUpgradeSkillEffectCreator : SkillEffect
{
    public SkillEffectCreator? skillEffectCreator;
    public UpgradeType createRateUpgrade;
}
