/*
 * Readies one pooled shot per call of Spawn, in an order that Projectile depends on: weapon, owner
 * and damage while it is inactive, then activation, then direction. The direction is the skill's
 * own, turned by the share of the spread that Part gives to this shot of the volley.
 */
namespace Orvantis.Game;

/// <summary>Takes the shots of a skill from its pool and sends them off.</summary>
public sealed class ShotSource(Weapon skill, ZvObjectPool pool, Vector3 spread, bool isRandom, bool turnsSkill)
{
    const int Ready = 6;

    /// <summary>All who cast the skill share one pool.</summary>
    public static ShotSource? Of(Weapon skill, SceneObject? shot, Vector3 spread, bool isRandom, bool turnsSkill) =>
        shot is null ? null : new(skill, ZvObjectPool.CreateObjectPool(shot, $"{shot.Name} Pool", Ready, shared: true), spread, isRandom, turnsSkill);

    public SceneObject? Spawn(Vector3 position, int index, int total)
    {
        // Taken inactive, because OnEnable may start the owner's protection, which needs the
        // weapon. When the pool gives nothing, this shot is left out.
        if (!pool.TryGetNextObject(position, Quaternion.Identity, out var shot, active: false))
            return null;
        if (shot.Get<ZvPooledObject>() is null)
            throw new InvalidOperationException($"{skill.SceneObject.Name} is trying to spawn objects that don't have a PoolableObject component.");

        var owner = skill.Owner;
        var projectile = shot.Get<Projectile>();
        projectile?.SetWeapon(skill);
        if (owner is not null)
            projectile?.SetOwner(owner.SceneObject);
        if (owner is { CharacterType: Character.CharacterTypes.Player, attributeContainer: { } stats } && skill.skillCsvData is { } row)
            projectile?.SetDamage(stats.GetStatValue(AttributeType.attack), stats.GetSkillValue1(row, 0.01), row);
        // Must come before SetDirection, since OnEnable resets the facing and the flip that
        // SetDirection sets.
        shot.Active = true;
        if (projectile is null)
            return shot;

        var turn = Part(index, total).ToRotation();
        var ahead = Vector3.Transform(Ahead(owner), turn);
        projectile.SetDirection(ahead, skill.SceneObject.Rotation, owner?.Orientation2D?.IsFacingRight ?? true);
        // The turn stays on the skill, so the next shot of the volley starts from the turned
        // rotation.
        if (turnsSkill)
            skill.SceneObject.Rotation *= turn;
        return shot;
    }

    Vector3 Part(int index, int total)
    {
        if (isRandom)
            return new(RandomMT.Range(-spread.X, spread.X), RandomMT.Range(-spread.Y, spread.Y), RandomMT.Range(-spread.Z, spread.Z));
        // Three shots with a spread of 15 get -15, 0 and 15; a single shot goes straight, which
        // also avoids dividing by zero.
        return total > 1 ? spread * (2f * index / (total - 1) - 1) : default;
    }

    Vector3 Ahead(Character? owner)
    {
        if (owner is null)
            return skill.SceneObject.Forward;

        // A flipped skill points along its negative x axis, so the direction is reversed.
        var right = Vector3.Transform(Vector3.UnitX, skill.SceneObject.Rotation);
        return skill.Flipped ? -right : right;
    }
}
