namespace Orvantis.Game;

/// <summary>Fires one shot or a volley.</summary>
public partial class ProjectileWeapon : Weapon
{
    const float Sight = 12;
    static readonly Vector3 hand = new(0, 0.6f, 0);

    public int ProjectilesPerShot = 1;

    /// <summary>Turns to its caster's target before it fires, or to the nearest enemy.</summary>
    public bool AimsAtTarget;

    /// <summary>From farther away nobody fires by himself.</summary>
    public float Range = 6;

    /// <summary>Degrees around each axis by which the shots of one use part: by luck, or as a fan.</summary>
    public Vector3 Spread;
    public bool RandomSpread = true;

    /// <summary>The skill itself turns along.</summary>
    public bool RotateWeaponOnSpread;

    /// <summary>Carries a Projectile; never placed itself.</summary>
    public SceneObject? ShotTemplate;

    readonly List<Collider> found = [];
    ShotSource? shots;
    SceneObject? spawnTransform;

    public Vector3 SpawnPosition { get; private set; }
    public int TargetLayerForCheckTarget { get; private set; }

    public override void Initialization()
    {
        base.Initialization();
        TargetLayerForCheckTarget = BattleLayers.EnemiesMask;
        shots ??= ShotSource.Of(this, ShotTemplate, Spread, RandomSpread, RotateWeaponOnSpread);
        if (shots is null)
            Log.Warn($"{SceneObject.Name} : no object pooler (simple or multiple) is attached to this Projectile Weapon, it won't be able to shoot anything.");
    }

    public virtual void SetProjectileSpawnTransform(SceneObject? newSpawnTransform) => spawnTransform = newSpawnTransform;

    public virtual void DetermineSpawnPosition() => SpawnPosition = WeaponUseTransform.Alive()?.Position ?? Position + hand;

    protected override void WeaponUse()
    {
        base.WeaponUse();
        DetermineSpawnPosition();
        if (AimsAtTarget)
            Aim();
        RandomMT.seed = SeedForRandomShot++;
        for (var i = 0; i < ProjectilesPerShot; i++)
            SpawnProjectile(SpawnPosition, i, ProjectilesPerShot);
    }

    void Aim()
    {
        var way = FindAim() is { } target ? target.Bounds.Center - SpawnPosition.XY() : default;
        if (Flipped)
            way = -way;
        SceneObject.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
    }

    Collider? FindAim()
    {
        if (Owner?.CharacterBrain.Alive()?.Target.Alive() is { } chosen
            && chosen.Get<Health>() is { } life && !life.IsDead() && chosen.Get<Collider>() is { } form)
            return form;

        var (nearest, best) = ((Collider?)null, float.MaxValue);
        GetTargetCount();
        foreach (var other in found)
            if (Vector2.DistanceSquared(other.Bounds.Center, SpawnPosition.XY()) is var distance && distance < best)
                (nearest, best) = (other, distance);
        return nearest;
    }

    /// <summary>Near enough, and no wall between.</summary>
    public override bool CheckRangeForAuto()
    {
        if (!CheckWeaponRangeForAuto)
            return true;

        return FindAim() is { } target && Vector2.Distance(target.Bounds.Center, (Position + hand).XY()) <= Range
            && (Owner is null || AiGround.Sees(Owner.SceneObject, target.SceneObject));
    }

    /// <param name="triggerObjectActivation">Nobody waits for this news of a shot.</param>
    public SceneObject? SpawnProjectile(Vector3 spawnPosition, int projectileIndex, int totalProjectiles, bool triggerObjectActivation = true) =>
        shots?.Spawn(spawnTransform.Alive()?.Position ?? spawnPosition, projectileIndex, totalProjectiles);

    /// <summary>The first that it sees, which need not be the nearest.</summary>
    public override SceneObject? GetNearestTarget() => GetTargetCount() > 0 ? found[0].SceneObject : null;
    public override int GetTargetCount() => Physics.OverlapCircle(Position.XY(), Sight, TargetLayerForCheckTarget, found);
}
