/*
 * Walks a monster back to its spawn position, along a path that is searched for only after the
 * wait set on entry.
 */
namespace Orvantis.Game;

/// <summary>A monster that has lost its target waits a little and goes home.</summary>
public sealed class AIActionMoveToSpawnPosition : AIActionMove
{
    const float Home = 0.25f, Corner = 0.01f;

    public override void OnEnterState()
    {
        _currentNavPathIndex = 0;
        // Home is a squared distance: within half a unit the timer is 0 and no search will follow.
        _remainRePathTime = Vector2.DistanceSquared(Position.XY(), _character.spawnPosition.XY()) < Home
            ? 0
            : Chance.Range(2f, 5f) + MathF.Max(0, RemainTouch);
    }

    float RemainTouch => _damageOnTouch is { remainTargetResetTime: > 0 and < float.PositiveInfinity } touch ? touch.remainTargetResetTime : 0;

    public override void OnExitState() => SetStop();

    public override void PerformAction()
    {
        if (IsFrozen)
        {
            SetStop();
            return;
        }
        if (_remainRePathTime > 0 && (_remainRePathTime -= Clock.Delta) <= 0)
            CalcPath();
        if (_currentNavPathIndex == 0 || _currentNavPathIndex >= _path.Count)
            return;

        if (WalkToCorner(Corner))
            SetStop();
    }

    void CalcPath()
    {
        // A failed search leaves the timer at or below 0, so PerformAction does not try again in
        // this state.
        if (FindWay(_character.spawnPosition))
            _remainRePathTime = _currentNavPathIndex > 0 ? Chance.Range(3f, 5f) : 0;
    }
}
