using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Behaviour of one scene object; its public fields are filled before OnCreate.</summary>
public abstract partial class Component : EngineObject
{
    readonly Hook hooks;
    SceneObject? owner;
    bool enabled = true;

    protected Component() => hooks = Hooks.Of(GetType());

    public SceneObject SceneObject => owner!;

    public override string Name
    {
        get => owner?.Name ?? "";
        set
        {
            if (owner is not null)
                owner.Name = value;
        }
    }

    /// <summary>Its own switch: hooks of the frame run only while it is on.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || IsDestroyed)
                return;

            enabled = value;
            Lifecycle.Update(this);
        }
    }

    /// <summary>Enabled, on an object that is in play.</summary>
    public bool InPlay => enabled && owner is { InPlay: true } && !IsDestroyed && !IsEnding;

    public Vector3 Position { get => SceneObject.Position; set => SceneObject.Position = value; }
    public Vector3 LocalPosition { get => SceneObject.LocalPosition; set => SceneObject.LocalPosition = value; }

    public T? Get<T>() where T : class => SceneObject.Get<T>();
    public T Need<T>() where T : class => SceneObject.Need<T>();

    /// <summary>Destroys this component alone.</summary>
    public void Remove() => Lifecycle.Destroy(this);

    // How far its life has come; only Lifecycle writes these.
    internal bool IsCreated, IsStarted, IsJoined, HeardEnable;
    internal Hook Listed;

    internal void MarkDestroyed()
    {
        IsDestroyed = true;
        Managers.Forget(this);
    }

    internal void JoinObject(SceneObject newOwner)
    {
        if (owner is not null)
            throw new InvalidOperationException($"This {GetType().Name} belongs to \"{owner.Name}\" already.");
        owner = newOwner;
    }

    /// <summary>Just became part of its object, which may still be loose.</summary>
    internal virtual void Joined() { }
}
