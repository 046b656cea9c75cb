namespace Orvantis.Game;

/// <summary>Root of everything that a skill creates, and of every effect's template.</summary>
public partial class CreatedStuff : Component;
