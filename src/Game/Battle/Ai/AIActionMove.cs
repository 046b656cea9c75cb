namespace Orvantis.Game;

/// <summary>A mind's walk: steers its character, straight or from corner to corner of a way around obstacles.</summary>
public abstract class AIActionMove : BrainAction
{
    /// <summary>Seconds between two looks for obstacles.</summary>
    public float ObstaclesCheckFrequency = 1;

    /// <summary>0 for the walls of the map.</summary>
    public int ObstaclesLayerMask;

    protected Character _character = null!;
    protected CharacterMovement _characterMovement = null!;
    protected TopDownController? _controller;
    protected Walker? _agent;
    protected DamageOnTouch? _damageOnTouch;

    /// <summary>Corners of the way; the first is where it began.</summary>
    protected readonly List<Vector3> _path = [];

    /// <summary>The corner that is walked to; 0 for no way.</summary>
    protected int _currentNavPathIndex;
    protected float _remainRePathTime;
    protected Vector2 _direction;
    double _lastObstacleDetectionTimestamp;

    public override void Initialization()
    {
        _character = SceneObject.GetAbove<Character>()!;
        _characterMovement = _character.FindAbility<CharacterMovement>()!;
        _controller = SceneObject.GetAbove<TopDownController>();
        _agent = Get<Walker>();
        _damageOnTouch = Get<DamageOnTouch>();
        if (ObstaclesLayerMask == 0)
            ObstaclesLayerMask = BattleLayers.ObstaclesMask;
    }

    protected bool IsFrozen => _character.ConditionState.CurrentState == ConditionStates.Frozen;
    protected bool IsDeadOrFrozen => _character.ConditionState.CurrentState is ConditionStates.Dead or ConditionStates.Frozen;

    /// <summary>His body hurts somebody right now, so he stays.</summary>
    protected bool IsTouchingTarget => _damageOnTouch is { applyedTargets.Count: > 0 };

    protected void Steer(Vector2 way)
    {
        _characterMovement.SetHorizontalMovement(way.X);
        _characterMovement.SetVerticalMovement(way.Y);
    }

    protected void SteerTo(Vector3 point)
    {
        var way = (point - Position).XY();
        _direction = way == default ? default : Vector2.Normalize(way);
        Steer(_direction);
    }

    /// <summary>Stands still and forgets its way.</summary>
    protected void SetStop()
    {
        _direction = default;
        Steer(default);
        ForgetPath();
    }

    protected void ForgetPath() => (_currentNavPathIndex, _remainRePathTime) = (0, 0);

    protected bool FindWay(Vector3 goal)
    {
        if (_agent is not { IsOnMap: true })
            return false;

        _agent.FindWay(goal, _path);
        _currentNavPathIndex = _path.Count > 1 ? 1 : 0;
        return true;
    }

    /// <summary>On to the next corner of his way; answers whether that was the last, which ends it.</summary>
    protected bool WalkToCorner(float squaredDistance)
    {
        var corner = _path[_currentNavPathIndex];
        SteerTo(corner);
        if (!HasReached(corner, squaredDistance) || ++_currentNavPathIndex < _path.Count)
            return false;

        _currentNavPathIndex = 0;
        return true;
    }

    /// <summary>Near enough, or nearer than his next step: nobody turns on the spot because he walks fast.</summary>
    protected bool HasReached(Vector3 point, float squaredDistance)
    {
        var step = _characterMovement.MovementSpeed * (_controller?.GetModifySpeed() ?? 1) * Clock.Delta * 1.5f;
        return Vector2.DistanceSquared(point.XY(), Position.XY()) < MathF.Max(squaredDistance, step * step);
    }

    /// <summary>One look along the walk, now and then.</summary>
    protected bool CheckForObstacles(float length)
    {
        if (Clock.Now - _lastObstacleDetectionTimestamp < ObstaclesCheckFrequency || _direction == default)
            return false;

        _lastObstacleDetectionTimestamp = Clock.Now;
        return Physics.Ray(Position.XY(), _direction, length, ObstaclesLayerMask, out _);
    }
}
