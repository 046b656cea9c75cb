namespace Orvantis.Game;

/// <summary>The lobby of one battle mode.</summary>
public partial class BattlePanel : Component
{
    /// <summary>Chooses a level, as far as the player has come.</summary>
    public virtual void GotoNum(int battleNum) { }
}
