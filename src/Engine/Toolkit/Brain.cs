namespace Orvantis.Engine;

/// <summary>Named states of mind: one does its actions each tick and leaves by the first decision that holds.</summary>
public sealed class Brain : Component
{
    BrainState? current;
    double nextAction, nextDecision;

    /// <summary>May change at any time; the first is where it starts. Actions and decisions in it join the object as components.</summary>
    public List<BrainState> States { get; init; } = [];
    public string State => current?.Name ?? "";
    public SceneObject? Target { get; set; }
    public SceneObject? LootTarget { get; set; }

    /// <summary>Scaled seconds between ticks; 0 is every frame.</summary>
    public float ActionPause { get; set; }
    public float DecisionPause { get; set; }

    /// <summary>An unknown name changes nothing.</summary>
    public void GoTo(string state)
    {
        if (Find(state) is { } next)
            Enter(next);
    }

    BrainState? Find(string name)
    {
        foreach (var state in States)
            if (name != "" && state.Name == name)
                return state;
        return null;
    }

    /// <summary>No target, first state.</summary>
    public void Reset()
    {
        (Target, LootTarget) = (null, null);
        (nextAction, nextDecision) = (0, 0);
        Enter(States.Count > 0 ? States[0] : null);
    }

    // A copy finds its steps among its components, so they must be there before anybody copies.
    internal override void Joined() => PrepareAll();

    public override void OnCreate() => PrepareAll();

    public override void OnFrame()
    {
        if (States.Count == 0)
            return;
        if (current is null || !States.Contains(current))
            Enter(States[0]);

        var state = current!;
        if (Clock.Now >= nextAction)
        {
            nextAction = Clock.Now + ActionPause;
            Act(state);
        }
        if (ReferenceEquals(state, current) && Clock.Now >= nextDecision)
        {
            nextDecision = Clock.Now + DecisionPause;
            Decide(state);
        }
    }

    static bool IsOn(BrainStep? step) => step is { Enabled: true, IsDestroyed: false };

    void Act(BrainState state)
    {
        for (var i = 0; i < state.Actions.Count && ReferenceEquals(state, current); i++)
        {
            Prepare(state.Actions[i]);
            if (IsOn(state.Actions[i]))
                Guard.Run(state.Actions[i], static action => ((BrainAction)action).PerformAction());
        }
    }

    void Decide(BrainState state)
    {
        for (var i = 0; i < state.Ways.Count && ReferenceEquals(state, current); i++)
        {
            var way = state.Ways[i];
            Prepare(way.Decision);
            if (!IsOn(way.Decision))
                continue;

            var next = Find(Holds(way.Decision) ? way.State : way.Otherwise);
            if (next is null)
                continue;

            Enter(next);
            return;
        }
    }

    static bool Holds(BrainDecision decision)
    {
        try
        {
            return decision.Decide();
        }
        catch (Exception error)
        {
            Log.Error(error, decision);
            return false;
        }
    }

    // Every few seconds for each of a crowd, so nothing is made here.
    void Enter(BrainState? next)
    {
        if (current is not null)
        {
            foreach (var action in current.Actions)
                Leave(action);
            foreach (var way in current.Ways)
                Leave(way.Decision);
        }

        current = next;
        if (next is null)
            return;

        foreach (var action in next.Actions)
            Enter(action);
        foreach (var way in next.Ways)
            Enter(way.Decision);
    }

    static void Leave(BrainStep step)
    {
        if (IsOn(step))
            step.OnExitState();
    }

    void Enter(BrainStep step)
    {
        Prepare(step);
        if (IsOn(step))
            step.OnEnterState();
    }

    void PrepareAll()
    {
        foreach (var state in States)
            for (var i = 0; i < state.StepCount; i++)
                Prepare(state.StepAt(i));
    }

    void Prepare(BrainStep step)
    {
        if (step.SceneObject is null)
            SceneObject.Add(step);
        if (IsCreated)
            step.Begin();
    }
}
