namespace Orvantis.Game;

/// <summary>Bonuses for skills that are owned together.</summary>
public partial class SkillSetBonusPanel : Component;
