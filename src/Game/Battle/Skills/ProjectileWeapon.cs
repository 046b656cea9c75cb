namespace Orvantis.Game;

/// <summary>Fires shots.</summary>
public partial class ProjectileWeapon : Weapon;
