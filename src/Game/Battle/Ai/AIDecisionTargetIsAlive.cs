namespace Orvantis.Game;

/// <summary>The target can still be fought.</summary>
public class AIDecisionTargetIsAlive : BrainDecision
{
    public override bool Decide() => Brain.Target.Alive()?.Get<Health>() is { } health && !health.IsDead();
}

/// <summary>A monster lets go of one who has died or run too far.</summary>
public sealed class AIDecisionTargetIsNear : AIDecisionTargetIsAlive
{
    public float Distance = 12;

    public override bool Decide()
    {
        if (base.Decide() && Vector2.DistanceSquared(Brain.Target!.Position.XY(), Position.XY()) < Distance * Distance)
            return true;

        Brain.Target = null;
        return false;
    }
}

/// <summary>
/// The hero goes on fighting: he stays with a target in reach, takes a nearer one on his way to a far one, and the next one when his has
/// fallen. A skill that runs is never broken off.
/// </summary>
public sealed class AIDecisionFightsOn : AIDecisionTargetIsAlive
{
    public float Reach = 2;

    /// <summary>Looks for the next one.</summary>
    public AIDecisionDetectTargetRadius2D? Sight;
    CharacterHandleWeapon? slots;

    public override void Initialization() => slots = SceneObject.GetAbove<CharacterHandleWeapon>();

    public override bool Decide()
    {
        var isAlive = base.Decide();
        if (isAlive && Vector2.DistanceSquared(Brain.Target!.Position.XY(), Position.XY()) < Reach * Reach)
            return true;

        var far = Brain.Target;
        if (Sight is { Enabled: true } && Sight.Decide())
            return true;

        // Hidden for a moment behind a corner that he is walking around.
        Brain.Target = isAlive ? far : null;
        return isAlive || slots?.CurrentSkill.Alive() is not null;
    }
}
