namespace Orvantis.Game;

public partial class Character
{
    public enum CharacterTypes { Player, AI }

    public CharacterTypes CharacterType;

    /// <summary>Driven by the game: a stranger's hero or a drone.</summary>
    public bool isAi;
    public AttributeContainer? attributeContainer;
    public CharacterHandleWeapon? handleDroneSkill;
    public static readonly List<Character> allDrones = [];
}
