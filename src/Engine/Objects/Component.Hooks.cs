namespace Orvantis.Engine;

// What a component may override.
public abstract partial class Component
{
    /// <summary>For systems of the engine: comes into play (its object in play, Enabled on), before any hook of the same call.</summary>
    internal virtual void Join() { }

    /// <summary>For systems of the engine: left play, before OnDisable.</summary>
    internal virtual void Leave() { }

    /// <summary>Whether its class overrides that hook.</summary>
    internal bool Has(Hook hook) => (hooks & hook) != 0;

    /// <summary>Once, when its object first comes into play, inside that call.</summary>
    public virtual void OnCreate() { }

    /// <summary>Each time it comes into play, after every OnCreate of the same call.</summary>
    public virtual void OnEnable() { }

    /// <summary>Once, before its first step of any kind.</summary>
    public virtual void OnStart() { }

    public virtual void OnFixedStep() { }
    public virtual void OnFrame() { }

    /// <summary>After all frames and tweens, before layout and drawing: redraw here once.</summary>
    public virtual void OnLateFrame() { }

    /// <summary>Each time it leaves play, also when destroyed.</summary>
    public virtual void OnDisable() { }

    /// <summary>Once, if OnCreate has run.</summary>
    public virtual void OnDestroy() { }

    /// <summary>The window was minimised, or is back.</summary>
    public virtual void OnPause(bool paused) { }
    public virtual void OnQuit() { }

    /// <summary>First fixed step of a touch between a collider of this object or body and another.</summary>
    public virtual void OnContactStart(Collider other) { }

    /// <summary>Every fixed step of a touch, the first included.</summary>
    public virtual void OnContact(Collider other) { }
    public virtual void OnContactEnd(Collider other) { }

    /// <summary>Pointer hooks go to the topmost graphic, else to its nearest parent that has the hook.</summary>
    public virtual void OnPointerDown(PointerEvent? pointer) { }

    /// <summary>Goes where OnPointerDown went, wherever the pointer is by now.</summary>
    public virtual void OnPointerUp(PointerEvent? pointer) { }
    public virtual void OnPointerClick(PointerEvent? pointer) { }
    public virtual void OnPointerEnter(PointerEvent? pointer) { }
    public virtual void OnPointerExit(PointerEvent? pointer) { }

    /// <summary>From the drag threshold on, each frame in which the pointer moved.</summary>
    public virtual void OnDrag(PointerEvent? pointer) { }
    public virtual void OnDragEnd(PointerEvent? pointer) { }
}
