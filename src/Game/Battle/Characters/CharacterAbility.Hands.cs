namespace Orvantis.Game;

public abstract partial class CharacterAbility
{
    /// <summary>A hero who walks by himself lets the player's thumb lead; answers whether it does.</summary>
    internal bool YieldToPlayer()
    {
        if (_character.isAi || _character.CharacterType != Character.CharacterTypes.Player)
            return false;

        var hands = IsMoveInput() ? InputManager.Instance : null;
        if (!ReferenceEquals(_inputManager, hands))
            SetInputManager(hands);
        return hands is not null;
    }
}
