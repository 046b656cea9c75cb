using System.Collections.Concurrent;
using System.Reflection;

namespace Orvantis.Engine;

/// <summary>
/// On a static field of a component's class: holds the first of exactly this class that lives,
/// from before the first OnCreate of its scene until after the last OnDestroy.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ManagerAttribute : Attribute
{
    /// <summary>The game fills the field; it is emptied all the same.</summary>
    public bool ByHand { get; init; }
}

/// <summary>Fills and empties the fields marked with [Manager].</summary>
internal static class Managers
{
    static readonly ConcurrentDictionary<Type, (FieldInfo Field, bool ByHand)?> known = [];
    static readonly List<Component> kept = [];
    static bool isSceneEnding;

    /// <summary>Before the first OnCreate of all that come into play together.</summary>
    public static void Enter(Component component)
    {
        if (!component.IsCreated && Of(component) is { ByHand: false } manager && (EngineObject?)manager.Field.GetValue(null) == null)
            manager.Field.SetValue(null, component);
    }

    /// <summary>While a scene ends its managers stay, so that no OnDestroy depends on the order of the roots.</summary>
    public static void Forget(Component gone)
    {
        if (Of(gone) is not { } manager || !ReferenceEquals(manager.Field.GetValue(null), gone))
            return;

        if (isSceneEnding)
            kept.Add(gone);
        else
            manager.Field.SetValue(null, null);
    }

    public static void KeepDuring(Action sceneEnd)
    {
        isSceneEnding = true;
        sceneEnd();
        isSceneEnding = false;
        kept.ForEach(Forget);
        kept.Clear();
    }

    static (FieldInfo Field, bool ByHand)? Of(Component component) => known.GetOrAdd(component.GetType(), static type =>
    {
        foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            if (field.GetCustomAttribute<ManagerAttribute>() is { } mark)
                return (field, mark.ByHand);
        return null;
    });
}
