namespace Orvantis.Runtime;

/// <summary>Holds the life token of its object: cancelled when the object is destroyed and, if asked for, when it leaves play.</summary>
public sealed class DestroyTrigger : Component
{
    bool woken, handled, watched;
    CancellationTokenSource? source;

    /// <summary>One switch for all waits on the object: the latest request decides.</summary>
    public bool useTriggerOnDisable;

    public static DestroyTrigger GetOrAdd(SceneObject target, bool useTriggerOnDisable = false)
    {
        // A destroyed object has no life left to bind to: it fails here as none at all does.
        var trigger = target.Alive()!.Get<DestroyTrigger>() ?? target.Add(new DestroyTrigger());
        trigger.useTriggerOnDisable = useTriggerOnDisable;
        return trigger;
    }

    public static DestroyTrigger GetOrAdd(Component component, bool useTriggerOnDisable = false) =>
        GetOrAdd(component.Alive()!.SceneObject, useTriggerOnDisable);

    public static CancellationToken GetDestroyToken(SceneObject target, bool useTriggerOnDisable = false) =>
        GetOrAdd(target, useTriggerOnDisable).Token;

    public static CancellationToken GetDestroyToken(Component component, bool useTriggerOnDisable = false) =>
        GetOrAdd(component, useTriggerOnDisable).Token;

    public CancellationToken Token
    {
        get
        {
            source ??= new();
            if (!woken && !watched)
                Watch().Detach();
            return source.Token;
        }
    }

    public override void OnCreate() => woken = true;

    public override void OnDisable()
    {
        if (useTriggerOnDisable)
            Remove();
    }

    public override void OnDestroy()
    {
        handled = true;
        var ending = source;
        source = null;
        ending?.Cancel();
        ending?.Dispose();
    }

    /// <summary>Until an object comes into play it has no hooks, so its end has to be looked for.</summary>
    async Task Watch()
    {
        watched = true;
        while (!handled && !woken)
        {
            await Wait.Until(RunTiming.Update);
            if (!handled && this.Alive() is null)
                OnDestroy();
        }
    }
}

public static partial class ZvComponentExtension
{
    /// <summary>Cancelled when the object is destroyed or leaves play.</summary>
    public static CancellationToken GetCancellationTokenOnDestroyOrOnDisable(this SceneObject target) =>
        DestroyTrigger.GetDestroyToken(target, true);

    public static CancellationToken GetCancellationTokenOnDestroyOrOnDisable(this Component component) =>
        DestroyTrigger.GetDestroyToken(component, true);
}
