namespace Orvantis.Game;

/// <summary>Finds the nearest thing that lies about.</summary>
public sealed class AIDecisionDetectLoot : BrainDecision, IAutoPart
{
    static readonly List<Collider> found = [];

    public float Radius = 4;

    /// <summary>0 for whatever fallen monsters leave.</summary>
    public int TargetLayer;
    public bool ObstacleDetection;

    /// <summary>0 for the walls of the map.</summary>
    public int ObstacleMask;

    Character? _character;
    AIDecisionLeavesLoot? patience;
    Collider? _collider;

    public bool WorksInSemiAuto => false;

    public override void Initialization()
    {
        patience = Get<AIDecisionLeavesLoot>();
        _character = SceneObject.GetAbove<Character>();
        _collider = SceneObject.GetAbove<Collider>();
        TargetLayer = TargetLayer == 0 ? Layers.Mask(BattleLayers.Loot) : TargetLayer;
        ObstacleMask = ObstacleMask == 0 ? BattleLayers.ObstaclesMask : ObstacleMask;
    }

    public override bool Decide() => DetectLoot();

    public bool DetectLoot()
    {
        // Strangers' heroes and drones leave the loot alone, and so does a hero who may not walk.
        if (_character is null or { isAi: true } || _character.IsHuman && !AiGround.MayWalk)
            return false;

        Physics.OverlapCircle(Position.XY(), Radius, TargetLayer, found);
        Collider? nearest = null;
        var shortest = float.MaxValue;
        foreach (var candidate in found)
            if (Vector3.DistanceSquared(candidate.Position, Position) is var distance && distance < shortest && !IsHopeless(candidate.SceneObject))
                (nearest, shortest) = (candidate, distance);

        if (nearest is null || ObstacleDetection && IsHidden(nearest))
            return false;

        Brain.LootTarget = nearest.SceneObject;
        return true;
    }

    bool IsHopeless(SceneObject loot) => patience is not null && ReferenceEquals(patience.Hopeless, loot) && patience.HopelessAt == loot.Position;

    bool IsHidden(Collider loot)
    {
        if (_collider is null)
            return false;

        var eye = _collider.Bounds.Center;
        var way = loot.Bounds.Center - eye;
        return Physics.Ray(eye, way, way.Length(), ObstacleMask, out _);
    }
}

/// <summary>The loot is collected, or gone.</summary>
public class AIDecisionGetLoot : BrainDecision
{
    public override bool Decide() => CheckGetLoot();

    public bool CheckGetLoot()
    {
        if (Brain.LootTarget.Alive() is { InPlay: true })
            return false;

        Brain.LootTarget = null;
        return true;
    }
}

/// <summary>A hero does not stand before loot that he can't get.</summary>
public sealed class AIDecisionLeavesLoot : AIDecisionGetLoot
{
    const float Patience = 2;

    double since;

    /// <summary>What he gave up, and where it lay.</summary>
    internal SceneObject? Hopeless { get; private set; }
    internal Vector3 HopelessAt { get; private set; }

    public override void OnEnterState() => since = Clock.Now;

    public override bool Decide()
    {
        if (base.Decide())
            return true;
        if (Clock.Now - since < Patience)
            return false;

        (Hopeless, HopelessAt) = (Brain.LootTarget, Brain.LootTarget!.Position);
        Brain.LootTarget = null;
        return true;
    }
}
