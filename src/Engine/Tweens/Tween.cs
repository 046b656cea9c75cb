namespace Orvantis.Engine;

/// <summary>Moves a value over time; made in one call it starts by itself, its start value is read when it starts.</summary>
public abstract partial class Tween
{
    float delay;
    int loops = 1;
    bool back;
    Ease ease;
    Curve? curve;
    Action? started, updated, completed, killed;

    private protected Tween() => TweenLoop.Add(this);

    internal object? TargetObject { get; private set; }
    internal int? IdNumber { get; private set; }
    internal SceneObject? Owner { get; private set; }
    internal bool CompletesWithOwner { get; private set; }
    internal bool IsReal { get; private set; }
    internal bool IsFixed { get; private set; }
    internal bool IsKept { get; private set; }

    public Tween Ease(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    public Tween Ease(Curve curve)
    {
        this.curve = curve;
        return this;
    }

    /// <summary>Waits first.</summary>
    public Tween After(float seconds)
    {
        delay = MathF.Max(0, seconds);
        return this;
    }

    /// <summary>Real time, whatever the time scale.</summary>
    public Tween Real(bool real = true)
    {
        IsReal = real;
        return this;
    }

    /// <summary>Moves in fixed steps.</summary>
    public Tween Fixed()
    {
        IsFixed = true;
        return this;
    }

    /// <summary>-1 is without end; with back, every other run goes backwards.</summary>
    public Tween Loop(int times = -1, bool back = false)
    {
        loops = times < 0 ? -1 : Math.Max(1, times);
        this.back = back;
        return this;
    }

    /// <summary>What KillOf finds it by.</summary>
    public Tween Target(object target)
    {
        TargetObject = target;
        return this;
    }

    public Tween Id(int id)
    {
        IdNumber = id;
        return this;
    }

    /// <summary>Stays after its end and can be restarted.</summary>
    public Tween Keep()
    {
        IsKept = true;
        return this;
    }

    /// <summary>Ends when the object leaves play, at its end value or where it is.</summary>
    public Tween Link(SceneObject owner, bool complete = true)
    {
        Owner = owner;
        CompletesWithOwner = complete;
        TweenLoop.Watch(owner);
        return this;
    }

    public Tween OnStart(Action call)
    {
        started += call;
        return this;
    }

    public Tween OnUpdate(Action call)
    {
        updated += call;
        return this;
    }

    public Tween OnComplete(Action call)
    {
        completed += call;
        return this;
    }

    /// <summary>At its end, however it came.</summary>
    public Tween OnKill(Action call)
    {
        killed += call;
        return this;
    }

    /// <summary>Where OnComplete adds; a call may remove itself while it runs.</summary>
    public event Action? Completed { add => completed += value; remove => completed -= value; }
}
