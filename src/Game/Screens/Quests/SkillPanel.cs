namespace Orvantis.Game;

/// <summary>The list of one kind of skills.</summary>
public partial class SkillPanel : Component
{
    public SkillItem[] skillItems = [];
}

/// <summary>Bonuses for skills that are owned together.</summary>
public partial class SkillSetBonusPanel : Component;

/// <summary>A row of the skill list.</summary>
public partial class SkillItem : Component
{
    public SkillCsvData? csvData;

    public virtual void ShowImageFrameSprakleEffect(float delay) { }
}
