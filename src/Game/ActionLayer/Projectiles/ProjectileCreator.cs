namespace Orvantis.Game.ActionLayer;

/// <summary>Fires a shot at each target, or one at nobody.</summary>
public sealed class ProjectileCreator : TargetTypeCreator
{
    public enum StartType { Creator, Target }

    public StartType startType;
    public Projectile? projectileTemplate;

    /// <summary>Where shots start; without one, where the first shot finds its body, until this is switched off.</summary>
    public SceneObject? shootTransform;
    public Vector3 shootOffSet;

    /// <summary>How far from there, to either side.</summary>
    public Vector3 shootAddRandomRange;
    public bool shotZeroRotation;

    /// <summary>How steeply the shots of one use rise, by their order.</summary>
    public float[] shotAngles = [];

    protected override bool CreatesWithoutTarget => true;

    public override void OnDisable()
    {
        base.OnDisable();
        shootTransform = null;
    }

    public override CreatedStuff? Create(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition, CreateInfo? createInfo)
    {
        var body = startType == StartType.Creator ? creator : target;
        shootTransform = shootTransform.Alive() ?? body.Alive();
        if (projectileTemplate is not { } template || shootTransform is null)
            return null;

        var place = shootTransform.Position + shootOffSet;
        if (shootAddRandomRange != default)
            place += new Vector3(Spread(shootAddRandomRange.X), Spread(shootAddRandomRange.Y), Spread(shootAddRandomRange.Z));
        var rotation = shotZeroRotation || body == null ? Quaternion.Identity : Geometry.LookAlong(body!.Forward);
        var use = createInfo as SkillUseInfo ?? new();
        if (shotAngles.Length > 0)
            use.shotAngle = shotAngles[Math.Min(use.createIdx, shotAngles.Length - 1)];

        var shot = Projectile.Spawn(template, place, rotation, null);
        shot.Init(creator, target, use);
        return shot.InPlay ? shot.Get<CreatedStuff>() : null;

        static float Spread(float half) => RandomMT.Range(-half, half);
    }
}
