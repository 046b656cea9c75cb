/*
 * Finds loot for the brain and tells when it is gone. The first decision puts the nearest collider
 * on the target layer into Brain.LootTarget; the second answers false as long as that object is
 * alive and in play, then clears it and answers true.
 */
namespace Orvantis.Game;

/// <summary>Finds the nearest thing that lies about.</summary>
public sealed class AIDecisionDetectLoot : BrainDecision
{
    readonly List<Collider> found = [];

    public float Radius = 4;

    /// <summary>0 for whatever fallen monsters leave.</summary>
    public int TargetLayer;
    public bool ObstacleDetection;

    /// <summary>0 for the walls of the map.</summary>
    public int ObstacleMask;

    Character? _character;

    public override void Initialization()
    {
        _character = SceneObject.GetAbove<Character>();
        // The defaults are filled in only here, so a mask set to 0 later stays 0.
        TargetLayer = TargetLayer == 0 ? Layers.Mask(BattleLayers.Loot) : TargetLayer;
        ObstacleMask = ObstacleMask == 0 ? BattleLayers.ObstaclesMask : ObstacleMask;
    }

    public override bool Decide() => DetectLoot();

    public bool DetectLoot()
    {
        // A stranger's drone leaves it alone.
        if (_character is null or { isAi: true })
            return false;

        Physics.OverlapCircle(Position.XY(), Radius, TargetLayer, found);
        Collider? nearest = null;
        var shortest = float.MaxValue;
        foreach (var candidate in found)
            if (Vector3.DistanceSquared(candidate.Position, Position) is var distance && distance < shortest)
                (nearest, shortest) = (candidate, distance);

        // Only the nearest is tested for sight: if it is hidden, a farther one in plain view is
        // not tried, and LootTarget keeps its old value.
        if (nearest is null || ObstacleDetection && !AiGround.Sees(SceneObject, nearest.SceneObject, ObstacleMask))
            return false;

        Brain.LootTarget = nearest.SceneObject;
        return true;
    }
}

/// <summary>The loot is collected, or gone.</summary>
public sealed class AIDecisionGetLoot : BrainDecision
{
    public override bool Decide() => CheckGetLoot();

    public bool CheckGetLoot()
    {
        // No loot target at all also counts as collected.
        if (Brain.LootTarget.Alive() is { InPlay: true })
            return false;

        Brain.LootTarget = null;
        return true;
    }
}
