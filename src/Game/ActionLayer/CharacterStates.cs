namespace Orvantis.Game;

// A character's state is the one that is enabled.

/// <summary>Looks for somebody to fight.</summary>
public sealed class NormalState : Component
{
    public Mover? mover;
    public ActionState? actionState;

    public override void OnCreate() => (mover, actionState) = (Get<Mover>(), Get<ActionState>());

    public void OnFindTarget(SceneObject? target)
    {
        if (mover != null)
            mover!.Enabled = true;
    }

    public void OnFindTargetInActionRange(SceneObject? target)
    {
        if (actionState != null)
            actionState!.Enabled = true;
        Enabled = false;
    }
}

/// <summary>Fights.</summary>
public sealed class ActionState : Component
{
    public override void OnEnable()
    {
        if (Get<SkillUser>() is { } skillUser)
            skillUser.Enabled = true;
    }
}

public sealed class DeadState : Component
{
    public override void OnEnable() => ActionBehaviour.SwitchOff(SceneObject);
}

/// <summary>Whoever ends it switches on again what he needs.</summary>
public sealed class UnControllableState : Component
{
    public override void OnEnable() => ActionBehaviour.SwitchOff(SceneObject);
}

public sealed record RequireCharacterState
{
    public int state;
}
