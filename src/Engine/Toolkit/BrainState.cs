namespace Orvantis.Engine;

/// <summary>What a brain does in one state, and the ways out of it.</summary>
public sealed class BrainState(string name) : IOwnedState
{
    public string Name { get; } = name;
    public List<BrainAction> Actions { get; init; } = [];
    public List<BrainWay> Ways { get; init; } = [];

    /// <summary>Actions first, then the decisions of its ways.</summary>
    internal int StepCount => Actions.Count + Ways.Count;
    internal BrainStep StepAt(int index) => index < Actions.Count ? Actions[index] : Ways[index - Actions.Count].Decision;
}

/// <summary>When the decision holds, go to that state, else to the other; where none is named or known, the next way is asked.</summary>
public sealed record BrainWay(BrainDecision Decision, string State, string Otherwise = "");

/// <summary>Steps that a brain calls; switched off, it is passed over.</summary>
public abstract class BrainStep : Component
{
    bool hasBegun;

    public Brain Brain => field ??= Need<Brain>();

    /// <summary>Once, before anything else.</summary>
    public virtual void Initialization() { }
    public virtual void OnEnterState() { }
    public virtual void OnExitState() { }

    internal void Begin()
    {
        if (hasBegun)
            return;

        hasBegun = true;
        Guard.Run(this, static step => ((BrainStep)step).Initialization());
    }
}

/// <summary>Something to do on every tick.</summary>
public abstract class BrainAction : BrainStep
{
    public abstract void PerformAction();
}

/// <summary>A question with yes or no.</summary>
public abstract class BrainDecision : BrainStep
{
    public abstract bool Decide();
}
