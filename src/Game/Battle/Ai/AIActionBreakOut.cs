namespace Orvantis.Game;

/// <summary>A hero who gets nothing done for some seconds dashes on along his way: out of a crowd, or away from a target that he can't hit.</summary>
public sealed class AIActionBreakOut : BrainAction, IAutoPart
{
    const float Patience = 3, Step = 1, Pace = 0.3f;

    Character character = null!;
    Vector3 place;
    Health? target;
    double life, since;
    bool hasHit;

    public bool WorksInSemiAuto => false;

    public override void Initialization() => character = SceneObject.GetAbove<Character>()!;

    public override void OnEnable() => Bus<DamageTakenEvent>.Raised += OnHit;
    public override void OnDisable() => Bus<DamageTakenEvent>.Raised -= OnHit;

    void OnHit(DamageTakenEvent hit) => hasHit |= ReferenceEquals(hit.Instigator, SceneObject);

    public override void PerformAction()
    {
        if (GetsOn())
            (place, since) = (Position, Clock.Now);
        else if (Clock.Now - since > Patience)
        {
            since = Clock.Now;
            character.FindAbility<CharacterDash2D>()?.DashStart();
        }
    }

    /// <summary>In a room another side may count his hits; then the life of his target tells.</summary>
    bool GetsOn()
    {
        var hurt = hasHit || target is not null && (target.Alive() is null || target.IsDead() || target.CurrentHealth < life);
        hasHit = false;
        target = Brain.Target.Alive()?.Get<Health>();
        life = target?.CurrentHealth ?? 0;
        var wantsNothing = target is null && character._controller!.CurrentMovement.Length() < Pace;
        return hurt || wantsNothing || character.isAi || !AiGround.MayWalk || character._characterMovement!.IsSteered
            || character.ConditionState.CurrentState != ConditionStates.Normal || Vector2.DistanceSquared(Position.XY(), place.XY()) > Step * Step;
    }
}
