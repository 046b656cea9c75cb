/*
 * Works out where a movement leads and keeps it going. StartMove calls Go, which asks Goal for a
 * place and switches the Mover on, or off where there is none. Each later step runs GoOn, which
 * calls Go again to follow a target or, in dashes to front and back, strikes on the way. TurnBack
 * has to fix its goal before the first Go, so it runs when the mover is enabled.
 */
namespace Orvantis.Game;

// Where he goes.
public sealed partial class SkillMover
{
    public enum Type { ToFront, ToBack, ToTarget, ToTargetTime, ToTargetPosition, ToTargetDirection, ToTargetBackTime, RotateToTarget }

    const float Far = 1000, Ahead = 100, ArmLength = 0.9f, Tolerance = 1.005f, NearSquared = 0.005f;

    public Type type;

    Vector3 backPosition;

    bool NeedsTarget => type is not (Type.ToFront or Type.ToBack or Type.RotateToTarget);

    /// <summary>From the middle of the target.</summary>
    float Reach => (target!.Get<Solid>()?.Radius ?? 0) + ArmLength;
    /// <summary>
    /// Goal puts him just Reach away, so a little slack keeps rounding from leaving him outside: a
    /// Reach of 1.4 counts as close up to 1.407.
    /// </summary>
    bool IsClose => Vector3.Distance(owner.Position, target!.Position) <= Reach * Tolerance;
    bool IsBehind => Vector3.DistanceSquared(owner.Position, BehindTarget) < NearSquared;
    Vector3 BehindTarget => target!.Position - Reach * Front(target);

    static Vector3 Front(SceneObject body) => body.Angles.Y < 180 ? Vector3.UnitX : -Vector3.UnitX;

    /// <summary>Null where he is there already.</summary>
    Vector3? Goal() => type switch
    {
        Type.ToFront => owner.Position + Far * Front(owner),
        Type.ToBack => backPosition,
        Type.ToTarget when IsClose => owner.Position,
        Type.ToTargetTime when IsClose => null,
        Type.ToTarget or Type.ToTargetTime => target!.Position + Reach * ZvVectorUtil.Unit(owner.Position - target.Position),
        Type.ToTargetPosition => target!.Position,
        Type.ToTargetDirection => owner.Position + Ahead * ZvVectorUtil.Unit(target!.Position - owner.Position),
        Type.ToTargetBackTime when !IsBehind => BehindTarget,
        _ => null,
    };

    void TurnBack()
    {
        var front = Front(owner);
        // Uses the front from before the turn: at x = 5 facing +X the goal is x = -995, and
        // turning to 270 makes him face it.
        backPosition = owner.Position - Far * front;
        owner.Angles = new(0, front.X > 0 ? 270 : 90, 0);
    }

    void Face()
    {
        // Equal positions would give no direction to look along.
        if (type == Type.RotateToTarget && target != null && target!.Position != owner.Position)
            owner.Rotation = Geometry.LookAlong(target.Position - owner.Position);
    }

    void Go()
    {
        var goal = Goal();
        if (goal is { } place)
            mover.SetDestination(place);
        // A null goal stops the Mover but leaves isMoving set, so GoOn can follow a target that
        // moves off again.
        mover.SetEnable(goal is not null, useCustomAnimation: skill.animationName.Length + animationName.Length > 0);
    }

    void GoOn()
    {
        if (type is Type.ToFront or Type.ToBack)
            StrikeOnTheWay();

        // Who loses his target goes to where it was.
        else if (type is Type.ToTarget or Type.ToTargetTime or Type.ToTargetBackTime && target != null)
            Go();
    }

    void StrikeOnTheWay()
    {
        if (remainDuringTick > 0 && createType == CreateType.During && (remainDuringTick -= Clock.Step) <= 0)
        {
            // Added, not set, so an overrun carries over: -0.01 and a tick of 0.5 leave 0.49. It
            // precedes Create, which may end the movement.
            remainDuringTick += duringTick;
            Create();
        }
        if (createType != CreateType.Collision || !isMoving)
            return;

        // Infinity less a step stays infinity, so by default the list is not cleared here.
        if (remainTargetResetTime > 0 && (remainTargetResetTime -= Clock.Step) <= 0)
        {
            applyedTargets!.Clear();
            remainTargetResetTime += targetResetPeriod;
        }
        Create();
    }
}
