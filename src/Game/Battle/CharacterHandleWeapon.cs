namespace Orvantis.Game;

/// <summary>The skill slots of a character.</summary>
public partial class CharacterHandleWeapon : Component
{
    public Weapon?[] Skills = new Weapon?[7];
}
