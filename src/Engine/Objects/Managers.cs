using System.Collections.Concurrent;
using System.Reflection;

namespace Orvantis.Engine;

/// <summary>On a static field in which a component keeps the one of its kind: the engine empties it once that one is destroyed, and at each start of a host. So "?." is always enough.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ManagerAttribute : Attribute;

/// <summary>Empties the fields marked with [Manager].</summary>
internal static class Managers
{
    static readonly ConcurrentDictionary<Type, FieldInfo[]> fields = [];

    public static void Forget(Component gone)
    {
        foreach (var field in fields.GetOrAdd(gone.GetType(), Find))
            if (ReferenceEquals(field.GetValue(null), gone))
                field.SetValue(null, null);
    }

    static FieldInfo[] Find(Type type) =>
        [.. type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic).Where(static field => field.IsDefined(typeof(ManagerAttribute))),
         .. type.BaseType is { } parent && parent != typeof(Component) ? Find(parent) : []];
}
