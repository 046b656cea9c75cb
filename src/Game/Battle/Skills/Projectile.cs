/*
 * Moves a pooled shot and ends its flight. The spawner calls SetWeapon, SetOwner and SetDamage
 * while the shot is inactive, then activates it, which runs OnEnable and restores the starting
 * state, and gives SetDirection last. From then on OnFixedStep ages the shot, moves it and looks
 * for walls. When its Health dies, StopAt halts it where it is.
 */
namespace Orvantis.Game;

/// <summary>A shot of a skill; lives in a pool and is as new each time.</summary>
public partial class Projectile : ZvPooledObject
{
    public enum MoveType { Direction, Satellite }

    /// <summary>Where the hand that sends it off is, seen from the feet.</summary>
    static readonly Vector2 hand = new(0.4f, 0.75f);

    public MoveType moveType;

    /// <summary>Turned like the skill that fired it.</summary>
    public bool FaceDirection = true;

    /// <summary>Tenths of a world unit a second, and what each second adds.</summary>
    public float Speed = 100, Acceleration;
    public Vector3 Direction = new(-1, 0, 0);
    public bool DirectionCanBeChangedBySpawner = true;
    public Vector3 FlipValue = new(-1, 1, 1);
    public bool ProjectileIsFacingRight = true;

    /// <summary>Seconds in which its owner is safe from it.</summary>
    public float InitialInvulnerabilityDuration;
    public bool DamageOwner;

    /// <summary>0 for the walls of the map.</summary>
    public int ObstaclesLayerMask;
    public bool usePreventPassingObstacle = true;

    /// <summary>Seconds of flight until it goes by itself.</summary>
    public float LifeTime = 2;

    protected Weapon? weapon;
    protected bool isSpawnerFacingRight = true;
    protected float elapsedTime;
    protected Health? health;
    protected Collider? hitArea;
    SceneObject? owner;
    Body? body;
    SpriteView? picture;
    Vector3 step, initialScale;
    float initialSpeed;
    bool initialFacing, initialFlip, shouldMove;

    public DamageOnTouch? TargetDamageOnTouch { get; private set; }

    /// <summary>
    /// Initialization puts these starting values back on each activation, since flight changes
    /// Speed and turning changes the picture or the scale.
    /// </summary>
    public override void OnCreate()
    {
        (initialSpeed, initialFacing, initialScale) = (Speed, ProjectileIsFacingRight, SceneObject.LocalScale);
        // Must come before FlipX is read, because it finds the picture.
        FindParts();
        initialFlip = picture?.FlipX ?? false;
    }

    // The spawner hands it its numbers before it ever comes into play.
    void FindParts()
    {
        TargetDamageOnTouch ??= Get<DamageOnTouch>();
        health ??= Get<Health>();
        hitArea ??= Get<Collider>();
        body ??= Get<Body>();
        picture ??= SceneObject.GetBelow<SpriteView>();
    }

    public override void OnEnable()
    {
        elapsedTime = 0;
        Initialization();
        if (InitialInvulnerabilityDuration > 0)
            Run(InitialInvulnerability());
        // Paired with OnDisable, so that a reused shot does not gather one more handler with each
        // flight.
        if (health is not null)
            health.OnDeath += OnDeath;
    }

    public override void OnDisable()
    {
        base.OnDisable();
        if (health is not null)
            health.OnDeath -= OnDeath;
    }

    protected virtual void Initialization()
    {
        (Speed, ProjectileIsFacingRight, shouldMove) = (initialSpeed, initialFacing, true);
        SceneObject.LocalScale = initialScale;
        if (picture is not null)
            picture.FlipX = initialFlip;
        if (hitArea is not null)
            hitArea.Enabled = true;
    }

    IEnumerator<Wait> InitialInvulnerability()
    {
        // Works only if SetWeapon came before the activation; without a caster the routine ends
        // and changes nothing.
        if (TargetDamageOnTouch is not { } resolver || weapon?.Owner is not { } caster)
            yield break;

        resolver.ClearIgnoreList();
        resolver.IgnoreSceneObject(caster.SceneObject);
        yield return Wait.Seconds(InitialInvulnerabilityDuration);
        // With a duration of 0.5 and DamageOwner set, the caster can be hit after half a second;
        // without DamageOwner he stays ignored.
        if (DamageOwner)
            resolver.StopIgnoringObject(caster.SceneObject);
    }

    public virtual void SetWeapon(Weapon newWeapon)
    {
        // SetOwner and SetDamage do nothing until the resolver is known, so SetWeapon comes first.
        FindParts();
        weapon = newWeapon;
    }

    public virtual void SetOwner(SceneObject newOwner)
    {
        owner = newOwner;
        if (TargetDamageOnTouch is not { } resolver)
            return;

        resolver.Owner = newOwner;
        if (!DamageOwner)
        {
            resolver.ClearIgnoreList();
            resolver.IgnoreSceneObject(newOwner);
        }
    }

    public virtual void SetDamage(double damage, double valueRate, SkillCsvData skillCsvData)
    {
        if (TargetDamageOnTouch is not { } resolver)
            return;

        (resolver.DamageCaused, resolver.skillCsvData) = (damage, skillCsvData);
        if (weapon?.Owner?.attributeContainer is { } stats)
            resolver.skillUseInfo.Load(stats, skillCsvData);
        // Load has just written its own valueRate, so the caller's must be set after it to count.
        resolver.skillUseInfo.valueRate = valueRate;
    }

    public virtual void SetDirection(Vector3 newDirection, Quaternion newRotation, bool spawnerIsFacingRight)
    {
        isSpawnerFacingRight = spawnerIsFacingRight;
        if (DirectionCanBeChangedBySpawner)
            Direction = newDirection;
        // Flip leaves ProjectileIsFacingRight as it was, so this must run once per activation: a
        // second call with the same facing would turn the picture back.
        if (ProjectileIsFacingRight != spawnerIsFacingRight)
            Flip();
        if (FaceDirection)
            SceneObject.Rotation = newRotation;
    }

    /// <summary>Its picture shows where it goes now.</summary>
    protected void FaceAlong()
    {
        if (!FaceDirection)
            return;

        // A shot to the left is already mirrored, so its angle is taken from the opposite
        // direction: (-1, 0) gives 0 degrees and (-1, 1) gives -45.
        var way = isSpawnerFacingRight ? Direction : -Direction;
        SceneObject.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
    }

    protected virtual void Flip()
    {
        if (picture is not null)
            picture.FlipX = !picture.FlipX;
        else
            SceneObject.LocalScale *= FlipValue;
    }

    public override void OnFixedStep()
    {
        // A stopped shot does not age either, so LifeTime no longer ends it.
        if (!shouldMove)
            return;

        elapsedTime += Clock.Step;
        if (elapsedTime >= LifeTime)
        {
            Disable();
            return;
        }
        Movement();
        if (usePreventPassingObstacle)
            FixedCheckObstacle();
    }

    protected virtual void Movement()
    {
        // The satellite path ignores Direction and depends on the time alone: it sets out near
        // (-1, 1), and y swings twice as fast as x.
        var way = moveType == MoveType.Satellite ? new(MathF.Cos(MathF.PI + 4 * elapsedTime), MathF.Cos(8 * elapsedTime), 0) : Direction;
        // Speed 110 is 11 units a second, so a step of 0.02 seconds moves a Direction of length 1
        // by 0.22.
        step = way * (Speed / 10) * Clock.Step;
        if (body is not null)
            body.MoveTo((Position + step).XY());
        Speed += Acceleration * Clock.Step;
    }

    /// <summary>It flies above the ground, and a wall is where it stands. Whoever shoots out of a tree is not stopped by it.</summary>
    void FixedCheckObstacle()
    {
        var mask = ObstaclesLayerMask == 0 ? BattleLayers.ObstaclesMask : ObstaclesLayerMask;
        // Goes back from the hand to the feet: a shot at (5, 2) is tested from (4.6, 1.25) when
        // facing right and from (5.4, 1.25) when facing left.
        var start = Position.XY() - (isSpawnerFacingRight ? hand : hand * new Vector2(-1, 1));
        // No step means no direction for the ray. A distance of 0 means that the ray began inside
        // the obstacle, which therefore does not count.
        if (step != default && Physics.Ray(start, step.XY(), Speed / 10 * Clock.Step, mask, out var hit)
            && hit.Distance > 0 && !hit.Collider.IsTrigger && hit.Collider.SceneObject.Name != "Collider")
            TargetDamageOnTouch?.OnCollideWithNonDamageable();
    }

    /// <summary>Where it ends it stays, and hurts nobody.</summary>
    public void StopAt()
    {
        // Both switches are set again by Initialization at the next activation.
        if (hitArea is not null)
            hitArea.Enabled = false;
        shouldMove = false;
    }

    protected virtual void OnDeath() => StopAt();
}
