using System.Numerics;

namespace Orvantis.Engine;

public enum BodyKind { Moving, Driven, Fixed }

/// <summary>Lets physics move its object: no gravity, no turning, no sleep.</summary>
public sealed class Body : Component
{
    Vector2 before, now, shown;
    Vector2? goal;

    /// <summary>Moving bodies are pushed by others, driven ones only by code.</summary>
    public BodyKind Kind { get; set; }
    public Vector2 Velocity { get; set; }
    public float Mass { get; set; } = 1;

    /// <summary>Part of its speed lost each second.</summary>
    public float Drag { get; set; }

    /// <summary>Goes there in the next fixed step, touching what lies between.</summary>
    public void MoveTo(Vector2 position) => goal = position;

    /// <summary>Stays where it is, whatever it was told before.</summary>
    public void Halt() => (Velocity, goal) = (default, null);

    public void Push(Vector2 impulse)
    {
        if (Kind == BodyKind.Moving)
            Velocity += impulse / MathF.Max(Mass, 0.0001f);
    }

    /// <summary>What this step wants, and what it has done so far.</summary>
    internal Vector2 Way, Moved;

    /// <summary>A body that stands below another goes along with it.</summary>
    Body? above;
    internal Vector2 WholeWay => Way + (above?.WholeWay ?? default);
    internal Vector2 WholeMove => Moved + (above?.WholeMove ?? default);
    internal static bool AreOne(Body? a, Body? b) => a?.IsBelow(b) == true || b?.IsBelow(a) == true;
    bool IsBelow(Body? other) => above is { } next && (ReferenceEquals(next, other) || next.IsBelow(other));

    /// <summary>How easily others push it; 0 is not at all.</summary>
    internal float Lightness => Kind == BodyKind.Moving ? 1 / MathF.Max(Mass, 0.0001f) : 0;

    internal override void Join()
    {
        before = now = shown = Position.XY();
        PhysicsLoop.Bodies.Add(this);
    }

    internal override void Leave()
    {
        PhysicsLoop.Bodies.Remove(this);
        goal = null;
    }

    /// <summary>Takes back the place that a step gave it, unless code has moved it since.</summary>
    internal void Settle()
    {
        HeedCode();
        if (shown != now)
            Put(now);
    }

    /// <summary>Where code has put it, there it is: nothing glides it back.</summary>
    internal void HeedCode()
    {
        var place = Position.XY();
        if (place != shown)
            before = now = shown = place;
    }

    /// <summary>Answers how far it wants to go.</summary>
    internal float PlanStep(float seconds)
    {
        above = SceneObject.Parent?.GetAbove<Body>();
        Moved = default;
        Way = Kind == BodyKind.Fixed ? default : goal - Position.XY() ?? Velocity * seconds;
        goal = null;
        Velocity *= 1 / (1 + Drag * seconds);
        return Way.Length();
    }

    internal void GiveWay(Vector2 way, float depth, float closing)
    {
        Moved += way * depth;
        if (closing > 0)
            Velocity += way * closing;
    }

    internal void EndStep()
    {
        before = now;
        if (Moved != default)
            Put(Position.XY() + Moved);
        now = shown = Position.XY();
        Moved = default;
    }

    /// <summary>Frames between two steps see it on its way from the last place to this one.</summary>
    internal void Show(float part)
    {
        if (before != now)
            Put(Vector2.Lerp(before, now, part));
        shown = Position.XY();
    }

    void Put(Vector2 place)
    {
        SceneObject.Position = place.AtZ(SceneObject.Position.Z);
        shown = place;
    }
}
