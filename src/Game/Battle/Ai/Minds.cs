namespace Orvantis.Game;

/// <summary>What goes on in the heads of those who fight: their states, and what leads from one to the next.</summary>
public static class Minds
{
    const string Patrolling = "Patrolling", Looting = "Looting", Attacking = AIActionShootSkill.State,
        Resting = "Resting", Chasing = "Chasing", Following = "Following";

    /// <summary>Rests until the player's choice of auto wakes it; other players' heroes think elsewhere.</summary>
    public static Brain OfHero()
    {
        var sees = new AIDecisionDetectTargetBySkillRange2D { Radius = 7, TargetLayer = BattleLayers.EnemiesMask };
        var breaksOut = new AIActionBreakOut();
        return new()
        {
            Enabled = false,
            States =
            [
                new(Patrolling) { Actions = [new AIActionMovePatrol2D(), breaksOut], Ways = [new(sees, Attacking)] },
                new(Attacking)
                {
                    Actions = [new AIActionMoveTowardsTargetForPlayer { MinimumDistance = 0.3f, StopsInReachAt = 2.2f }, new AIActionShootSkill(), breaksOut],
                    Ways = [new(new AIDecisionFightsOn { Sight = sees }, "", Patrolling)],
                },
            ],
        };
    }

    /// <summary>Set-up for defended places takes the first two ways and the last state away and gives the first state another action.</summary>
    public static Brain OfMonster(float sight = 6)
    {
        var sees = new AIDecisionDetectTargetRadius2D { Radius = sight, TargetLayer = BattleLayers.PlayerMask };
        var reaches = new AIDecisionDetectAISkillRange2D();
        return new()
        {
            DecisionPause = 0.2f,
            States =
            [
                new(Resting)
                {
                    Actions = [new AIActionMoveToSpawnPosition()],
                    Ways = [new(sees, Chasing), new(new AIDecisionHit(), Chasing), new(reaches, Attacking)],
                },
                new(Attacking) { Actions = [new AIActionShootAISkill()], Ways = [new(new AIDecisionCurrentAISkillUseAvailable(), "", Resting)] },
                new(Chasing)
                {
                    Actions = [new AIActionMoveTowardsTarget2D { MinimumDistance = 0.4f }],
                    Ways = [new(reaches, Attacking), new(new AIDecisionTargetIsNear { Distance = sight * 2.5f }, "", Resting)],
                },
            ],
        };
    }

    public static Brain OfDrone() => new()
    {
        DecisionPause = 0.1f,
        States =
        [
            new(Following) { Actions = [new AIActionFollowObject()], Ways = [new(new AIDecisionDetectLoot(), Looting)] },
            new(Looting) { Actions = [new AIActionMoveTowardsLoot()], Ways = [new(new AIDecisionGetLoot(), Following)] },
        ],
    };
}
