namespace Orvantis.Game;

/// <summary>A monster stands, faces its target and starts its first skill; the next ones follow by themselves.</summary>
public class AIActionShootAISkill : BrainAction
{
    public bool CanFaceTarget = true;
    AIHandleSkill? HandleSkill;
    Character? _character;
    bool turnOn;

    public override void Initialization()
    {
        _character = SceneObject.GetAbove<Character>();
        HandleSkill = Get<AIHandleSkill>();
    }

    public override void OnEnterState() => turnOn = false;
    public override void OnExitState() => HandleSkill?.ForceStop();
    public override void OnDisable() => HandleSkill?.ForceStop();

    public override void PerformAction()
    {
        if (_character is null || HandleSkill is null)
            return;

        if (_character.ConditionState.CurrentState is ConditionStates.Dead or ConditionStates.Frozen)
        {
            if (turnOn)
                HandleSkill.ForceStop();
            turnOn = false;
            return;
        }
        // A skill that found nobody to follow it up leaves the next start to him.
        if (_character.MovementState.CurrentState == MovementStates.Idle
            && HandleSkill.CurrentSkill is { SkillState.CurrentState: SkillStates.SkillIdle })
        {
            turnOn = true;
            HandleSkill.TurnSkillOn();
        }
        FaceTarget();
    }

    protected virtual void FaceTarget()
    {
        if (CanFaceTarget)
            AiFacing.Turn(_character!, Brain.Target.Alive() is { } target && target.Position.X < Position.X);
    }
}

/// <summary>A skill of the monster would find somebody.</summary>
public class AIDecisionDetectAISkillRange2D : BrainDecision
{
    AIHandleSkill? HandleSkill;

    public override void Initialization() => HandleSkill = Get<AIHandleSkill>();
    public override bool Decide() => DetectTarget();
    public virtual bool DetectTarget() => HandleSkill is not null && HandleSkill.DetectTarget();
}

/// <summary>The monster is in the middle of a skill, or would find somebody for the next.</summary>
public class AIDecisionCurrentAISkillUseAvailable : BrainDecision
{
    AIHandleSkill? HandleSkill;

    public override void Initialization() => HandleSkill = Get<AIHandleSkill>();

    public override bool Decide() => CheckAvailable();

    public virtual bool CheckAvailable()
    {
        if (HandleSkill is not null && (HandleSkill.CurrentSkill is { } skill && skill.IsUsing() || HandleSkill.DetectTarget()))
            return true;

        Brain.Target = null;
        return false;
    }
}
