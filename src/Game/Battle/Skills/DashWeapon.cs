namespace Orvantis.Game;

/// <summary>Throws its owner forward and strikes where he lands.</summary>
public partial class DashWeapon : Weapon;
