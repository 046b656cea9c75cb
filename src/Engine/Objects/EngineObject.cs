namespace Orvantis.Engine;

/// <summary>Anything the engine can destroy; a destroyed one equals null.</summary>
public abstract class EngineObject
{
    static int lastId;

    /// <summary>Unique, and constant for life.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);

    /// <summary>A component's name is that of its scene object.</summary>
    public virtual string Name { get; set; } = "";

    internal bool IsDestroyed { get; private protected set; }

    /// <summary>Its last hooks run right now.</summary>
    internal bool IsEnding { get; set; }

    public static bool operator ==(EngineObject? left, EngineObject? right) =>
        left is null or { IsDestroyed: true } ? right is null or { IsDestroyed: true } : ReferenceEquals(left, right);

    public static bool operator !=(EngineObject? left, EngineObject? right) => !(left == right);

    /// <summary>Identity, also of destroyed things: maps keep working.</summary>
    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);
    public sealed override int GetHashCode() => Id;
    public override string ToString() => $"{Name} ({GetType().Name})";
}

/// <summary>Bridges between null and destroyed.</summary>
public static class EngineObjects
{
    /// <summary>The thing itself, or null once destroyed: use it before "?.", "??" and "is".</summary>
    public static T? Alive<T>(this T? thing) where T : class => thing is EngineObject { IsDestroyed: true } ? null : thing;
}
