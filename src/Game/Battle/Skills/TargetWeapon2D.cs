namespace Orvantis.Game;

/// <summary>Looks for targets in an area and strikes each of them.</summary>
public partial class TargetWeapon2D : Weapon;
