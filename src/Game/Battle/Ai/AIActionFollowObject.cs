/*
 * Keeps a drone near the character it follows and lets it cast on the way. Move finds somebody to
 * follow if there is nobody, then Follow stops, walks around obstacles or heads straight for him,
 * and last comes the skill check. A path is in use while _currentNavPathIndex is above 0.
 * MatchSpeed overwrites the drone's speed, so OnExitState has to reset it.
 */
namespace Orvantis.Game;

/// <summary>A drone stays beside its owner, in his pace when it is near, and uses its skill.</summary>
public sealed class AIActionFollowObject : AIActionMove, IDroneMind
{
    /// <summary>
    /// Near, Far and Corner are compared with squared distances: 2 is about 1.4 units, 6 about 2.4
    /// and 0.1 about 0.3. LookAhead is a plain length.
    /// </summary>
    const float Near = 2, Far = 6, LookAhead = 2, Corner = 0.1f;

    public CharacterMovement? _targetObject { get; private set; }
    TopDownController? _targetObjectController;
    AIHandleDroneSkill? HandleSkill;

    public override void Initialization()
    {
        base.Initialization();
        HandleSkill = Get<AIHandleDroneSkill>();
    }

    public Character? Followed
    {
        get => _targetObject.Alive()?.Get<Character>();
        set
        {
            // Null, or a character without movement, is ignored, and the drone keeps the one it
            // had.
            if (value?._characterMovement is { } movement)
                SetTargetObject(movement);
        }
    }

    /// <summary>How far it sees what lies about.</summary>
    public float LootRadius
    {
        get => Get<AIDecisionDetectLoot>()?.Radius ?? 0;
        set
        {
            if (Get<AIDecisionDetectLoot>() is { } sight)
                sight.Radius = value;
        }
    }

    /// <summary>
    /// Both are replaced together, because MatchSpeed multiplies the speed of the one by the
    /// modifier of the other.
    /// </summary>
    public void SetTargetObject(CharacterMovement targetObject) =>
        (_targetObject, _targetObjectController) = (targetObject, targetObject.Get<TopDownController>());

    public override void OnExitState() => _characterMovement.ResetSpeed();

    public override void PerformAction() => Move();

    public void Move()
    {
        if (AiGround.IsTeleporting)
            return;

        // Only a drone of one's own falls back to the current player, and it skips the skill check
        // while there is none. Another drone without a target does not walk but may still cast.
        if (_targetObject.Alive() is null && _character.IsMine)
        {
            if (LevelManager.Instance?.curPlayer?._characterMovement is not { } hero)
                return;
            SetTargetObject(hero);
        }
        if (_targetObject.Alive() is { } followed)
            Follow(followed);
        DroneCasting.CheckStartSkill(HandleSkill, onTheWay: false);
    }

    void Follow(CharacterMovement followed)
    {
        var distance = Vector3.DistanceSquared(Position, followed.Position);
        if (distance < Near)
        {
            SetStop();
            return;
        }
        if (CheckForObstacles(LookAhead))
            CalcPath();
        // The timer is set only when FindWay could run, so a path is renewed about once a second.
        if (_currentNavPathIndex > 0 && _remainRePathTime > 0 && (_remainRePathTime -= Clock.Delta) <= 0)
            CalcPath();

        if (_currentNavPathIndex > 0 && _currentNavPathIndex < _path.Count)
            WalkToCorner(Corner);
        else
        {
            _currentNavPathIndex = 0;
            // Speed is matched only on the straight walk; along corners the last value stays.
            MatchSpeed(followed, distance);
            SteerTo(followed.Position);
        }
    }

    void MatchSpeed(CharacterMovement followed, float distance)
    {
        var own = _characterMovement.WalkSpeed;
        var pace = MathF.Min(own, followed.MovementSpeed * (_targetObjectController?.GetModifySpeed() ?? 1));
        // Blends from the owner's pace at Near to the drone's own speed at Far. With own speed 6,
        // pace 4 and a squared distance of 4, the result is 4 + 2 / 4 * 2 = 5. Follow returns
        // below Near, so the share stays between 0 and 1.
        _characterMovement.MovementSpeed = pace + (MathF.Min(distance, Far) - Near) / (Far - Near) * (own - pace);
    }

    void CalcPath()
    {
        if (_targetObject.Alive() is { } followed && FindWay(followed.Position))
            _remainRePathTime = 1;
    }
}

/// <summary>When a drone that does something else uses its skill.</summary>
static class DroneCasting
{
    public static void CheckStartSkill(AIHandleDroneSkill? holder, bool onTheWay)
    {
        // An empty first slot rules out casting here, even if later slots are filled.
        if (holder is not { IsFree: true } || AiGround.IsVillage || holder.Skills[0].Alive() is null || holder.IsOwnersOwn)
            return;
        // A negative answer means that no skill fits now.
        if (SkillChoice.Drone(holder.Skills, onTheWay) is >= 0 and var slot)
            holder.Start(holder.Skills[slot]!);
    }
}
