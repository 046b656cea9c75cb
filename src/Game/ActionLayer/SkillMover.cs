namespace Orvantis.Game;

/// <summary>One movement of a skill's owner; runs while it is enabled.</summary>
public sealed partial class SkillMover : Component;
