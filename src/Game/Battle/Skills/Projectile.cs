namespace Orvantis.Game;

/// <summary>A shot of a skill.</summary>
public partial class Projectile : Component
{
    public virtual void SetWeapon(Weapon newWeapon) => throw null!;
    public virtual void SetOwner(SceneObject newOwner) => throw null!;
    public virtual void SetDamage(double damage, double valueRate, SkillCsvData? skillCsvData) => throw null!;
    public virtual void SetDirection(Vector3 newDirection, Quaternion newRotation, bool spawnerIsFacingRight) => throw null!;
}
