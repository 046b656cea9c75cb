namespace Orvantis.Game;

/// <summary>Owns the skills of a character of the side view.</summary>
public sealed partial class SkillUser : ActionBehaviour;
