/*
 * Changes a projectile's course at each hit while it has bounces left. OnContactStart filters the
 * hits and Bounce2D handles them: FindNext picks targets nearby, then the shot either turns to the
 * nearest or, in Fission, Split also spawns a twin from the same weapon. Every bounce uses up one
 * of bouncesLeft and multiplies the speed.
 */
namespace Orvantis.Game;

/// <summary>A shot that turns to the next target at each hit, or splits there.</summary>
public partial class ChainProjectile : Projectile
{
    public enum ChainType { Chain, Fission }

    const float Turn = MathF.PI / 12;
    const int LifeOfWall = 100;

    public float BounceRaycastLength = 1, ChainRadius = 3;

    /// <summary>Layers at which it turns, and those on which it looks for the next target.</summary>
    public int BounceLayers, TargetsMask;
    public FeedbackPlayer? BounceFeedback;

    /// <summary>Least and most turns, the most excluded unless equal; and what each makes of its speed.</summary>
    public (int Least, int Most) AmountOfBounces = (10, 10);
    public Vector2 SpeedModifier = Vector2.One;
    public ChainType chainType;

    readonly List<Collider> near = [];
    int bouncesLeft;
    float speedFactor;
    Collider? ignoreObject;

    protected override void Initialization()
    {
        base.Initialization();
        // With (2, 5) the draw gives 2, 3 or 4.
        bouncesLeft = AmountOfBounces.Most > AmountOfBounces.Least ? Chance.Range(AmountOfBounces.Least, AmountOfBounces.Most) : AmountOfBounces.Least;
        // Drawn once per shot and applied at every bounce: 0.9 leaves 0.729 of the speed after
        // three.
        speedFactor = Chance.Range(SpeedModifier.X, SpeedModifier.Y);
        ignoreObject = null;
        if (hitArea is null)
            return;

        hitArea.Enabled = false;
        hitArea.Enabled = true;
    }

    public virtual void SetBouncesLeft(int b) => bouncesLeft = b;

    public override void OnContactStart(Collider other)
    {
        // BounceLayers is a bit mask: layer 9 is asked for as 512.
        if ((BounceLayers & 1 << other.SceneObject.Layer) != 0 && bouncesLeft > 0 && other.SceneObject.Name != "Collider")
            Bounce2D(other);
    }

    protected virtual void Bounce2D(Collider hit)
    {
        BattleFx.Play(BounceFeedback, Position);
        // A twin starts on the very thing that split it and must not split there again. The
        // feedback above plays even so.
        if (ReferenceEquals(hit, ignoreObject))
            return;

        // A splitting shot ends at a wall: no bounces are left and its health drops by 100, with
        // no twin.
        if (chainType == ChainType.Fission && hit.SceneObject.Name is "Walls" or "OutWallCollider")
        {
            bouncesLeft = 0;
            health?.AddHealth(-LifeOfWall);
            return;
        }

        var (next, second) = FindNext(hit);
        if (chainType == ChainType.Fission)
            Split(hit, next, second);
        else if (next is not null)
            Direction = WayTo(next);
        bouncesLeft--;
        Speed *= speedFactor;
        FaceAlong();
    }

    (SceneObject? Next, SceneObject? Second) FindNext(Collider hit)
    {
        Physics.OverlapCircle(Position.XY(), ChainRadius, TargetsMask, near);
        SceneObject? next = null, second = null;
        var best = float.MaxValue;
        foreach (var other in near)
        {
            // Leaves out what was just hit and what this shot has already struck, so the chain
            // moves on to new targets.
            if (ReferenceEquals(other, hit) || other.SceneObject.Name == "Collider" || TargetDamageOnTouch?.applyedTargets.Contains(other.SceneObject) == true)
                continue;

            var distance = Vector3.DistanceSquared(other.Position, Position);
            if (distance < best)
                (second, next, best) = (next, other.SceneObject, distance);
        }
        return (next, second);
    }

    Vector3 WayTo(SceneObject target)
    {
        var way = target.Position - Position;
        // Height is dropped to keep the flight in the plane. A target on the same spot gives no
        // way to normalize, so the old direction stays.
        way.Z = 0;
        return way == default ? Direction : Vector3.Normalize(way);
    }

    void Split(Collider hit, SceneObject? next, SceneObject? second)
    {
        var before = Direction;
        // With no target near, the shot turns by 15 degrees and the twin by as much the other way,
        // which leaves 30 degrees between them.
        Direction = next is null ? Turned(before, Turn) : WayTo(next);
        // Rounding can push the product just past 1, for which Acos would give no number.
        var between = MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(before), Vector3.Normalize(Direction)), -1, 1));
        var other = second is null ? Turned(before, -between) : WayTo(second);
        if ((weapon as ProjectileWeapon)?.SpawnProjectile(Position, 0, 1)?.Get<ChainProjectile>() is not { } twin)
            return;

        twin.SetDirection(other, SceneObject.Rotation, isSpawnerFacingRight);
        (twin.bouncesLeft, twin.ignoreObject) = (bouncesLeft - 1, hit);
        if (health is not null)
            twin.health?.SetCurrentHealth(health.CurrentHealth - 1, bump: false);
    }

    static Vector3 Turned(Vector3 way, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new(way.X * cos - way.Y * sin, way.Y * cos + way.X * sin, way.Z);
    }
}
