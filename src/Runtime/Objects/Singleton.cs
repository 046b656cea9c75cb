namespace Orvantis.Runtime;

/// <summary>One instance of a plain class, made at its first use on any thread.</summary>
public class Singleton<T> where T : class, new()
{
    static readonly Lazy<T> lazy = new(() => new());

    public static T Instance => lazy.Value;
}

/// <summary>Marks a static member that starts afresh with every run.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Event)]
public sealed class ClearOnReloadAttribute : Attribute
{
    public readonly object? valueToAssign;
    public readonly bool assignNewTypeInstance;

    public ClearOnReloadAttribute() { }
    public ClearOnReloadAttribute(object? valueToAssign) => this.valueToAssign = valueToAssign;
    public ClearOnReloadAttribute(bool assignNewTypeInstance = false) => this.assignNewTypeInstance = assignNewTypeInstance;
}
