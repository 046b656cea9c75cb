/*
 * Moves towards the brain's loot target, then gives the drone's skill a chance to start on the
 * way. Path index 0 means steering straight at the loot; a higher index means walking the corners
 * of a path, renewed by timer or when an obstacle shows ahead.
 */
namespace Orvantis.Game;

/// <summary>Walks to what lies about; touching it collects it.</summary>
public sealed class AIActionMoveTowardsLoot : AIActionMove
{
    const float LookAhead = 5, Corner = 0.1f;

    AIHandleDroneSkill? HandleSkill;

    public override void Initialization()
    {
        base.Initialization();
        HandleSkill = Get<AIHandleDroneSkill>();
    }

    public override void OnEnable() => ForgetPath();
    public override void OnExitState() => SetStop();

    public override void PerformAction()
    {
        Move();
        DroneCasting.CheckStartSkill(HandleSkill, onTheWay: true);
    }

    public void Move()
    {
        if (Brain.LootTarget.Alive() is not { InPlay: true } loot)
            return;

        if (CheckForObstacles(LookAhead))
            CalcPath(loot);
        // A path walked to its end falls back to straight steering for the last stretch.
        if (_currentNavPathIndex >= _path.Count)
            _currentNavPathIndex = 0;
        if (_currentNavPathIndex > 0 && _remainRePathTime > 0 && (_remainRePathTime -= Clock.Delta) <= 0)
            CalcPath(loot);

        if (_currentNavPathIndex == 0)
        {
            SteerTo(loot.Position);
            return;
        }
        WalkToCorner(Corner);
    }

    void CalcPath(SceneObject loot)
    {
        if (!FindWay(loot.Position))
            return;
        // No corner to follow came out, so one second try aims up to 2 units aside on each axis.
        if (_currentNavPathIndex == 0)
            FindWay(loot.Position + new Vector3(RandomMT.Range(-2f, 2f), RandomMT.Range(-2f, 2f), 0));
        _remainRePathTime = _currentNavPathIndex > 0 ? RandomMT.Range(3f, 5f) : 0;
    }
}
