namespace Orvantis.Game;

/// <summary>Stats of one character in battle.</summary>
public partial class AttributeContainer : Component
{
    public CharacterInfo characterInfo;

    /// <summary>Combat power.</summary>
    public virtual double GetPower() => 0;

    public virtual double GetStatValue(AttributeType attributeType) => 0;

    /// <summary>Folds all stats anew and tells who shows them.</summary>
    public virtual void RecalcStatWithUpgradeEvent() { }
}
