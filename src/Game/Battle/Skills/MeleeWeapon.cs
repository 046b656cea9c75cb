namespace Orvantis.Game;

/// <summary>Strikes what stands beside its owner.</summary>
public partial class MeleeWeapon : Weapon;
