namespace Orvantis.Game;

/// <summary>Asks how to enter a battle.</summary>
public sealed class PopupBattleStart : Component
{
    public enum Type { Challenge, Normal, WithRanker, Guild }
}
