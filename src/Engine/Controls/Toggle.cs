/*
 * Holds an on or off state and shows one of two marks for it. A left click on a usable toggle
 * flips On, whose setter passes through SetSilently and then raises Changed.
 */
namespace Orvantis.Engine;

/// <summary>On or off.</summary>
public sealed class Toggle : Control
{
    bool on;

    /// <summary>Raises Changed when it differs.</summary>
    public bool On
    {
        get => on;
        set
        {
            if (on == value)
                return;

            // The state and the marks change first, so a handler of Changed finds both up to date.
            SetSilently(value);
            Changed.Raise(value);
        }
    }
    public EngineEvent<bool> Changed { get; } = new();

    /// <summary>Shown while on.</summary>
    public SceneObject? Mark
    {
        get;
        set
        {
            field = value;
            // A mark that is set later takes on the present state at once, without raising
            // Changed.
            SetSilently(on);
        }
    }

    /// <summary>Shown while off.</summary>
    public SceneObject? OffMark
    {
        get;
        set
        {
            field = value;
            SetSilently(on);
        }
    }

    public void SetSilently(bool on)
    {
        this.on = on;
        if (Mark != null)
            Mark.Active = on;
        if (OffMark != null)
            OffMark.Active = !on;
    }

    public override void OnPointerClick(PointerEvent? pointer)
    {
        if (IsLeft(pointer) && IsUsable)
            On = !on;
    }
}
