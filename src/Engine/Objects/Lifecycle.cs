/*
 * Moves scene objects and components into play, out of it and to their end, calling their hooks in
 * a fixed order. Entering first marks the whole subtree and lists its components, then passes over
 * that list to join, to create and to enable; leaving unmarks, then lets components leave, then
 * disables. Destroying leaves play first, ends what was created, and only then marks things as
 * destroyed. The state lives in flags on the objects, and each step sets its flag before calling
 * the hook, so a hook that calls back in here does not repeat the step.
 */
namespace Orvantis.Engine;

/// <summary>Calls the hooks of life: each may change everything, so every step looks again whether it still holds.</summary>
internal static class Lifecycle
{
    /// <summary>
    /// A stack of lists and not one shared list, because a hook may start another entry or exit
    /// while the outer loop still reads its own.
    /// </summary>
    static readonly Stack<List<Component>> spare = [];

    /// <summary>Brings an object into play or out of it, as its place and switches ask.</summary>
    public static void Update(SceneObject top)
    {
        // A child follows its parent and a root follows its scene; a loose object has neither, so
        // it stays out of play.
        var belongs = top.Active && (top.Parent?.InPlay ?? top.Scene is { IsLive: true });
        if (belongs == top.InPlay)
            return;

        if (belongs)
            Enter(top);
        else
            LeavePlay(top);
        Layout.ChildrenChanged(top.Parent);
    }

    /// <summary>Brings a component that was switched into play or out of it.</summary>
    public static void Update(Component component)
    {
        UpdateJoined(component);
        // A component switched on before its OnCreate is not enabled here: the pass that creates
        // it enables it afterwards. Enable and Disable ask opposite things of InPlay, so both can
        // be tried.
        if (component.IsCreated)
            Enable(component);
        Disable(component);
    }

    public static void Enter(SceneObject top)
    {
        var entering = Rent();
        Mark(top, entering);
        Begin(entering);
    }

    /// <summary>All roots of a scene at once: every OnCreate comes before the first OnEnable.</summary>
    public static void Enter(Scene scene)
    {
        var entering = Rent();
        foreach (var root in scene.RootParts)
            Mark(root, entering);
        Begin(entering);
    }

    /// <summary>A component that was added to an object in play.</summary>
    public static void Enter(Component component)
    {
        UpdateJoined(component);
        // Before Create, so that a manager field is already filled when OnCreate reads it.
        Managers.Enter(component);
        Create(component);
        Enable(component);
    }

    static void Begin(List<Component> entering)
    {
        MainThread.Enter();
        for (var i = 0; i < entering.Count; i++)
        {
            UpdateJoined(entering[i]);
            Managers.Enter(entering[i]);
        }
        // Create does not ask for InPlay, but Enable does: if one OnCreate takes a later component
        // out of play, that one still hears OnCreate but no OnEnable.
        for (var i = 0; i < entering.Count; i++)
            Create(entering[i]);
        for (var i = 0; i < entering.Count; i++)
            Enable(entering[i]);
        Return(entering);
    }

    public static void LeavePlay(SceneObject top)
    {
        var leaving = Rent();
        // The whole subtree is out of play before the first OnDisable, so no hook sees it half
        // gone.
        Unmark(top, leaving);
        for (var i = 0; i < leaving.Count; i++)
        {
            UpdateJoined(leaving[i]);
            leaving[i].StopRoutines();
        }
        for (var i = 0; i < leaving.Count; i++)
            Disable(leaving[i]);
        Return(leaving);
    }

    public static void Destroy(SceneObject top)
    {
        if (top.IsDestroyed || top.IsEnding)
            return;

        // Set before any hook runs: a hook that destroys the same object again returns at once,
        // and Mark refuses to bring it back into play.
        top.IsEnding = true;
        if (top.InPlay)
        {
            LeavePlay(top);
            Layout.ChildrenChanged(top.Parent);
        }

        var ending = Rent();
        // Collected after LeavePlay, so what an OnDisable added is included. Inactive objects
        // count too, since they may hold components created earlier; End skips those that never
        // were.
        top.Collect(ending, activeOnly: false);
        for (var i = 0; i < ending.Count; i++)
            End(ending[i]);
        Return(ending);

        // Only now, so that every OnDestroy above still finds its object in the tree and not yet
        // marked as destroyed.
        top.LeaveParent();
        Bury(top);
    }

    public static void Destroy(Component component)
    {
        if (component.IsDestroyed || component.IsEnding)
            return;

        component.IsEnding = true;
        component.StopRoutines();
        // Before End, so that an OnDisable that is due comes before OnDestroy.
        Update(component);
        End(component);
        component.SceneObject?.Lose(component);
        component.MarkDestroyed();
    }

    /// <summary>Before its first step of any kind.</summary>
    public static void Start(Component component)
    {
        if (component.IsStarted || !component.InPlay)
            return;

        component.IsStarted = true;
        Guard.Run(component, static c => c.OnStart());
    }

    static void Mark(SceneObject place, List<Component> entering)
    {
        // An inactive object shuts out its whole subtree, even children whose own switch is on.
        // One already in play is skipped, so its components are not listed twice.
        if (!place.Active || place.InPlay || place.IsEnding)
            return;

        place.InPlay = true;
        Layout.CameIntoPlay(place);
        for (var i = 0; i < place.Components.Count; i++)
            entering.Add(place.Components[i]);
        for (var i = 0; i < place.Children.Count; i++)
            Mark(place.Children[i], entering);
    }

    static void Unmark(SceneObject place, List<Component> leaving)
    {
        if (!place.InPlay)
            return;

        place.InPlay = false;
        for (var i = 0; i < place.Components.Count; i++)
            leaving.Add(place.Components[i]);
        for (var i = 0; i < place.Children.Count; i++)
            Unmark(place.Children[i], leaving);
        // After the children, so the deepest objects tell it first, yet before any OnDisable,
        // which waits until the walk is over.
        place.TellLeft();
    }

    static void UpdateJoined(Component component)
    {
        if (component.IsJoined == component.InPlay)
            return;

        component.IsJoined = component.InPlay;
        if (component.IsJoined)
            Guard.Run(component, static c => c.Join());
        else
            Guard.Run(component, static c => c.Leave());
    }

    static void Create(Component component)
    {
        if (component.IsCreated || component.IsDestroyed)
            return;

        component.IsCreated = true;
        if (component.Has(Hook.OnCreate))
            Guard.Run(component, static c => c.OnCreate());
    }

    static void Enable(Component component)
    {
        if (component.HeardEnable || !component.InPlay)
            return;

        component.HeardEnable = true;
        // Enlisted before OnEnable, and also when the class has no such hook.
        Loop.Enlist(component);
        if (component.Has(Hook.OnEnable))
            Guard.Run(component, static c => c.OnEnable());
    }

    static void Disable(Component component)
    {
        if (!component.HeardEnable || component.InPlay)
            return;

        component.HeardEnable = false;
        if (component.Has(Hook.OnDisable))
            Guard.Run(component, static c => c.OnDisable());
    }

    static void End(Component component)
    {
        if (!component.IsCreated || component.IsDestroyed)
            return;

        // OnDestroy thus answers an earlier OnCreate: a component that was never created ends in
        // silence.
        component.IsCreated = false;
        if (component.Has(Hook.OnDestroy))
            Guard.Run(component, static c => c.OnDestroy());
    }

    static void Bury(SceneObject place)
    {
        place.MarkDestroyed();
        foreach (var component in place.Components)
            component.MarkDestroyed();
        foreach (var child in place.Children)
            Bury(child);
    }

    static List<Component> Rent() => spare.TryPop(out var list) ? list : [];

    static void Return(List<Component> list)
    {
        // Cleared before it is kept, or the spare list would hold on to destroyed components.
        list.Clear();
        spare.Push(list);
    }
}
