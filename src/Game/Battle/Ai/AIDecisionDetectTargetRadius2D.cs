/*
 * Chooses the brain's target among the colliders in a circle. DetectTarget checks whether looking
 * is allowed, asks the CheckSkillRange hook, and runs SearchTarget only if that hook found nobody.
 * SearchTarget goes from the nearest candidate outwards until one is in sight, using the list
 * found as its working store.
 */
namespace Orvantis.Game;

/// <summary>Takes the nearest living one in a circle that it can see as target.</summary>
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

    public override void Initialization()
    {
        _character = SceneObject.GetAbove<Character>();
        _orientation2D = _character?.Orientation2D;
        if (ObstacleMask == 0)
            ObstacleMask = BattleLayers.ObstaclesMask;
    }

    bool IsMonster => _character?.attributeContainer is { isMonster: true };

    public override bool Decide() => DetectTarget();

    /// <summary>
    /// True means that a target was chosen in this call: a monster that keeps a living one gets
    /// false.
    /// </summary>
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

    /// <summary>
    /// Resting and the village hold back only one who is neither a monster nor led by the AI.
    /// </summary>
    public bool CanDetect() => IsMonster || _character is { isAi: true } || !AiGround.RestsByHand && !AiGround.IsVillage;

    protected virtual bool CheckSkillRange() => false;

    public bool SearchTarget()
    {
        // Cleared first, so a search without result leaves no old target; a caller who wants it
        // back must keep it himself.
        Brain.Target = null;
        var centre = Position.XY() + new Vector2(DetectionOriginOffset.X * Facing, DetectionOriginOffset.Y);
        Physics.OverlapCircle(centre, Radius, TargetLayer, found);
        while (Nearest(centre) is { } nearest)
        {
            if (!ObstacleDetection || AiGround.Sees(SceneObject, nearest.SceneObject, ObstacleMask))
            {
                Brain.Target = nearest.SceneObject;
                return true;
            }
            // Dropping the hidden one lets Nearest give the next; without this the loop would not
            // end.
            found.Remove(nearest);
        }
        return false;
    }

    Collider? Nearest(Vector2 centre)
    {
        Collider? nearest = null;
        var shortest = float.MaxValue;
        foreach (var candidate in found)
            if (candidate.Get<Health>() is { } health && !health.IsDead()
                && Vector2.DistanceSquared(candidate.Position.XY(), centre) is var distance && distance < shortest)
                (nearest, shortest) = (candidate, distance);
        return nearest;
    }

    /// <summary>
    /// Scales the sideways offset: an X of 2 puts the centre 1 unit ahead on the side faced, but 2
    /// to the right without an orientation.
    /// </summary>
    float Facing => _orientation2D is null ? 1 : _orientation2D.IsFacingRight ? 0.5f : -0.5f;
}
