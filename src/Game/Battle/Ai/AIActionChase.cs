/*
 * Steers toward a target, in a straight line as long as _currentNavPathIndex is 0 and along the
 * corners of _path otherwise. Subclasses call Chase repeatedly. It sets the goal, looks for
 * obstacles, and lets CalcPath switch to a path when something is in the way. The path is dropped
 * once the target has moved away from the goal it was made for.
 */
namespace Orvantis.Game;

/// <summary>Runs after the mind's target: straight, and around what stands between.</summary>
public abstract class AIActionChase : AIActionMove
{
    public enum StopMoveType { MinimumDistance, DamageOnTouch }

    /// <summary>
    /// TargetMoved and Corner are squared: 4 means 2 units and 0.01 means 0.1. LookAhead is a plain
    /// length.
    /// </summary>
    const float LookAhead = 5, TargetMoved = 4, Corner = 0.01f;

    public StopMoveType stopMoveType;

    /// <summary>On each axis.</summary>
    public float MinimumDistance = 1;

    protected Vector3 _targetPosition, calcPathTargetPosition;

    public bool CheckIfTargetIsAlive() => Brain.Target.Alive()?.Get<Character>() is { } target && target.ConditionState.CurrentState != ConditionStates.Dead;

    public override void OnEnable() => ForgetPath();

    public override void OnExitState() => SetStop();

    protected void Chase(SceneObject target)
    {
        _targetPosition = target.Position + Beside(target) * _character.spawnOffSet;
        if (CheckForObstacles(LookAhead))
            CalcPath();

        if (_currentNavPathIndex >= _path.Count)
            _currentNavPathIndex = 0;
        // The call that drops an outdated path does not steer; the next one walks straight.
        if (_currentNavPathIndex == 0)
            WalkStraight();
        else if (Vector3.DistanceSquared(calcPathTargetPosition, target.Position) > TargetMoved)
            _currentNavPathIndex = 0;
        else
            FollowPath();
    }

    /// <summary>A crowd comes from many sides and closes in at the end.</summary>
    float Beside(SceneObject target) => Vector3.DistanceSquared(target.Position, Position) switch { > 4 => 1, > 2 => 0.5f, _ => 0 };

    void FollowPath()
    {
        if (_remainRePathTime > 0 && (_remainRePathTime -= Clock.Delta) <= 0)
            CalcPath();
        // Asked again because CalcPath may just have found no way and set the index to 0.
        if (_currentNavPathIndex > 0)
            WalkToCorner(Corner);
    }

    void WalkStraight()
    {
        var way = (_targetPosition - Position).XY();
        // Each axis gives -1, 0 or 1. With a minimum of 1, a way of (3, 0.5) becomes (1, 0), and
        // (3, -2) becomes (1, -1). The normalized copy in _direction serves the next look for
        // obstacles.
        var input = new Vector2(
            MathF.Abs(way.X) < MinimumDistance ? 0 : MathF.Sign(way.X),
            MathF.Abs(way.Y) < MinimumDistance ? 0 : MathF.Sign(way.Y));
        if (stopMoveType == StopMoveType.DamageOnTouch && _damageOnTouch is { remainTargetResetTime: > 0 })
            input = default;

        _direction = input == default ? default : Vector2.Normalize(input);
        Steer(input);
    }

    public void CalcPath()
    {
        if (!FindWay(_targetPosition))
            return;
        // No way to the goal itself, so one more try at a random point up to 2 units off on each
        // axis. calcPathTargetPosition still keeps the true goal.
        if (_currentNavPathIndex == 0)
            FindWay(_targetPosition + new Vector3(Chance.Range(-2f, 2f), Chance.Range(-2f, 2f), 0));

        _remainRePathTime = _currentNavPathIndex > 0 ? Chance.Range(3f, 5f) : 0;
        if (_currentNavPathIndex > 0)
            calcPathTargetPosition = _targetPosition;
    }
}
