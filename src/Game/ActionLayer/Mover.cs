namespace Orvantis.Game;

/// <summary>Carries a character or a shot of the side view.</summary>
public sealed partial class Mover : ActionBehaviour;
