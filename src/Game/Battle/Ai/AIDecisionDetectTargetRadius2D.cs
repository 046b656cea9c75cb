namespace Orvantis.Game;

/// <summary>Takes the nearest living one in a circle as target.</summary>
public class AIDecisionDetectTargetRadius2D : BrainDecision
{
    readonly List<Collider> found = [];

    public float Radius = 3;
    public Vector3 DetectionOriginOffset;
    public int TargetLayer;

    /// <summary>Walls hide targets.</summary>
    public bool ObstacleDetection = true;

    /// <summary>0 for the walls of the map.</summary>
    public int ObstacleMask;

    protected Character? _character;
    CharacterOrientation2D? _orientation2D;
    Collider? _collider;

    public override void Initialization()
    {
        _character = SceneObject.GetAbove<Character>();
        _orientation2D = _character?.Orientation2D;
        _collider = SceneObject.GetAbove<Collider>();
        if (ObstacleMask == 0)
            ObstacleMask = BattleLayers.ObstaclesMask;
    }

    bool IsMonster => _character?.attributeContainer is { isMonster: true };

    public override bool Decide() => DetectTarget();

    protected bool DetectTarget()
    {
        // Monsters stay with whom they have.
        if (IsMonster && Brain.Target.Alive() is not null)
            return false;
        if (CanDetect())
            return CheckSkillRange() || SearchTarget();

        Brain.Target = null;
        return false;
    }

    public bool CanDetect() => IsMonster || _character is { isAi: true } || !AiGround.RestsByHand && !AiGround.IsVillage;

    protected virtual bool CheckSkillRange() => false;

    public bool SearchTarget()
    {
        Brain.Target = null;
        var centre = Position.XY() + new Vector2(DetectionOriginOffset.X * Facing, DetectionOriginOffset.Y);
        Physics.OverlapCircle(centre, Radius, TargetLayer, found);
        Collider? nearest = null;
        var shortest = float.MaxValue;
        foreach (var candidate in found)
            if (candidate.Get<Health>() is { } health && !health.IsDead()
                && Vector2.DistanceSquared(candidate.Position.XY(), centre) is var distance && distance < shortest)
                (nearest, shortest) = (candidate, distance);

        if (nearest is null || ObstacleDetection && IsHidden(nearest))
            return false;

        Brain.Target = nearest.SceneObject;
        return true;
    }

    float Facing => _orientation2D is null ? 1 : _orientation2D.IsFacingRight ? 0.5f : -0.5f;

    bool IsHidden(Collider target)
    {
        if (_collider is null)
            return false;

        var eye = _collider.Bounds.Center;
        var way = BodyOf(target).Bounds.Center - eye;
        return Physics.Ray(eye, way, way.Length(), ObstacleMask, out _);
    }

    static Collider BodyOf(Collider target)
    {
        var colliders = target.Get<Character>()?.allCollider2Ds;
        for (var i = 0; i < colliders?.Count; i++)
            if (!colliders[i].IsTrigger)
                return colliders[i];
        return target;
    }
}
