namespace Orvantis.Game;

/// <summary>Without a target the hero walks along the patrol points of his map; a stranger's hero walks as he was recorded.</summary>
public sealed partial class AIActionMovePatrol2D : AIActionMove, IAutoPart, IPatrol
{
    const float LookAhead = 1, Corner = 0.01f, CloseToPoint = 4;

    public bool ChangeDirectionOnObstacle = true;

    readonly AiRoute route = new();
    int _currentIndex, _indexLastFrame = -1;
    SkillButtons? skills;
    bool isMoveInput;

    /// <summary>A stranger's hero who does not roam still walks as he was recorded.</summary>
    public bool WorksInSemiAuto => Get<Character>() is { isAi: true };

    /// <summary>The point that he heads for, beside it by his own offset.</summary>
    public Vector3 LastReachedPatrolPoint { get; private set; }

    public int GetCurrentPathIdx() => _currentIndex;
    public Vector3 GetCurrentPath() => _currentNavPathIndex < _path.Count ? _path[_currentNavPathIndex] : LastReachedPatrolPoint;

    public override void OnCreate()
    {
        if (LevelManager.Instance is { } level)
            level.eventBuildNavMesh += OnBuildNavMesh;
    }

    public override void Initialization()
    {
        base.Initialization();
        skills = new(_character);
        InitializePatrol();
        if (_character._health is { } health)
            health.OnRevive += InitializePatrol;
        CalcNearestPathIndex();
    }

    public void InitializePatrol()
    {
        _direction = _character.Orientation2D is { IsFacingRight: false } ? -Vector2.UnitX : Vector2.UnitX;
        (_currentIndex, _indexLastFrame) = (0, -1);
    }

    public override void OnEnable()
    {
        (_indexLastFrame, _currentMoveIdx) = (-1, -1);
        CalcNearestPathIndex();
    }

    /// <summary>A journey or the player ends his thoughts at any moment.</summary>
    public override void OnDisable() => skills?.TurnOff();

    void OnBuildNavMesh()
    {
        (_currentIndex, _indexLastFrame, _currentNavPathIndex) = (0, -1, 0);
        CalcNearestPathIndex();
    }

    public override void OnEnterState() => skills?.Forget();

    public override void OnExitState()
    {
        Steer(default);
        skills?.TurnOff();
    }

    public override void PerformAction()
    {
        if (AiGround.IsTeleporting)
            return;

        Patrol();
        Cast();
    }

    bool MayWalk => _character.isAi || AiGround.MayWalk;

    void Patrol()
    {
        if (_character.isAi && _character.autoType != 1)
        {
            Replay();
            return;
        }

        var steered = isMoveInput;
        isMoveInput = _characterMovement.IsSteered;
        if (isMoveInput)
            return;
        if (steered && AiGround.MayWalk)
            ResetByDash2D();
        if (!MayWalk)
        {
            SetStop();
            return;
        }
        if (IsDeadOrFrozen || !route.Look("Paths"))
            return;

        _currentIndex = Math.Min(_currentIndex, route.Points.Count - 1);
        if (_currentIndex != _indexLastFrame)
        {
            LastReachedPatrolPoint = route.Points[_currentIndex].Position + _character.spawnOffSet;
            FindWay(LastReachedPatrolPoint);
            _indexLastFrame = _currentIndex;
        }
        else if (ChangeDirectionOnObstacle && CheckForObstacles(LookAhead))
            FindWay(LastReachedPatrolPoint);

        SteerTo(_currentNavPathIndex > 0 ? _path[_currentNavPathIndex] : LastReachedPatrolPoint);
        ComputePath();
    }

    /// <summary>A point that lies off the ground counts as reached where the way to it ends.</summary>
    public void ComputePath()
    {
        var near = _characterMovement.MovementSpeed * Clock.Delta * 3;
        if (HasReached(LastReachedPatrolPoint, near * near))
            GoOn();
        else if (_currentNavPathIndex > 0 && HasReached(_path[_currentNavPathIndex], Corner) && ++_currentNavPathIndex >= _path.Count)
            GoOn();
    }

    void GoOn()
    {
        _currentNavPathIndex = 0;
        _currentIndex = _currentIndex + 1 < route.Points.Count ? _currentIndex + 1 : 0;
        if (route.Points.Count == 1)
            _indexLastFrame = -1;
    }

    public void CalcSubPath() => FindWay(LastReachedPatrolPoint);

    /// <summary>Close to his point he dashes on to the next one, not past it.</summary>
    public Vector3? DashGoal()
    {
        if (!Enabled || !MayWalk || route.Points.Count == 0)
            return null;
        return Vector2.DistanceSquared(LastReachedPatrolPoint.XY(), Position.XY()) < CloseToPoint * CloseToPoint
            ? route.Points[(_currentIndex + 1) % route.Points.Count].Position
            : GetCurrentPath();
    }

    /// <summary>From where a dash or the player has brought him.</summary>
    public void ResetByDash2D()
    {
        CalcNearestPathIndex();
        CalcSubPath();
    }

    /// <summary>The nearest point, but the one after it when he stands between the two: he goes on, not back.</summary>
    public void CalcNearestPathIndex()
    {
        if (_character is null || !route.Look("Paths"))
            return;

        var (first, second) = (-1, -1);
        for (var i = 0; i < route.Points.Count; i++)
        {
            if (first < 0 || Squared(i) < Squared(first))
                (first, second) = (i, first);
            else if (second < 0 || Squared(i) < Squared(second))
                second = i;
        }
        var following = (first + 1) % route.Points.Count;
        _currentIndex = _indexLastFrame >= 0 && second == following ? following : first;
    }

    float Squared(int point) => Vector3.DistanceSquared(route.Points[point].Position, Position);

    /// <summary>Skills that keep him alive need no enemy.</summary>
    void Cast()
    {
        if (skills is not { IsBusy: false } || _character._characterHandleWeapon is not { } slots || slots.IsInput())
            return;
        if (SkillChoice.Patrolling(slots.Skills) is >= 0 and var slot)
            skills.Press(slots.Skills[slot]!, slot + 1);
    }
}
