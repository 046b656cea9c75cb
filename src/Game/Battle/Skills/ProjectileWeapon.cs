namespace Orvantis.Game;

/// <summary>Fires one shot or a volley.</summary>
public partial class ProjectileWeapon : Weapon
{
    const float Sight = 12;
    static readonly Vector3 hand = new(0, 0.6f, 0);

    public int ProjectilesPerShot = 1;

    /// <summary>Turns to the nearest enemy before it fires.</summary>
    public bool AimsAtTarget;
    public ShotSpread Spread = new();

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
        shots ??= ShotSource.Of(this, ShotTemplate, Spread);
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
        var (nearest, best) = ((Collider?)null, float.MaxValue);
        GetTargetCount();
        foreach (var other in found)
            if (Vector2.DistanceSquared(other.Bounds.Center, SpawnPosition.XY()) is var distance && distance < best)
                (nearest, best) = (other, distance);

        var way = nearest is null ? default : nearest.Bounds.Center - SpawnPosition.XY();
        if (Flipped)
            way = -way;
        SceneObject.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
    }

    public SceneObject? SpawnProjectile(Vector3 spawnPosition, int projectileIndex, int totalProjectiles) =>
        shots?.Spawn(spawnTransform.Alive()?.Position ?? spawnPosition, projectileIndex, totalProjectiles);

    /// <summary>The first that it sees, which need not be the nearest.</summary>
    public override SceneObject? GetNearestTarget() => GetTargetCount() > 0 ? found[0].SceneObject : null;
    public override int GetTargetCount() => Physics.OverlapCircle(Position.XY(), Sight, TargetLayerForCheckTarget, found);
}
