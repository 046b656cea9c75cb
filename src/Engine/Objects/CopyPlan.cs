/*
 * Works out by reflection, once for each component type, what a copy must take over, and keeps the
 * plan for later copies. The constructor sorts the fields and properties of each class below
 * Component into members to copy and listeners to refuse; Copier then creates the twin and moves
 * values through the members. The static helpers classify types for Copier's conversion of values.
 * IsPlain and FieldsOf call each other: a struct is plain when none of its fields could lead into
 * a tree.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Orvantis.Engine;

/// <summary>What a copy takes over from one class of component: public fields and auto-properties, of engine components all settings.</summary>
internal sealed class CopyPlan
{
    /// <summary>
    /// DeclaredOnly, because reflection does not return a base class's private fields from the
    /// derived type; callers walk up the levels themselves.
    /// </summary>
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Keyed by type and never emptied, since the answer for a type does not change.
    /// </summary>
    static readonly ConcurrentDictionary<Type, CopyPlan> plans = [];
    static readonly ConcurrentDictionary<Type, bool> plain = [];
    static readonly ConcurrentDictionary<Type, FieldInfo[]> inside = [];
    /// <summary>
    /// MemberwiseClone is protected, so it is bound once as a delegate that takes the object as its
    /// argument. It copies field by field and runs no constructor.
    /// </summary>
    static readonly Func<object, object> clone =
        typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!.CreateDelegate<Func<object, object>>();

    readonly Type type;
    readonly List<FieldInfo> listeners = [];

    /// <summary>
    /// IsPlain lets Copier hand the value over without Convert; IsFixed marks a readonly field or a
    /// property without a setter.
    /// </summary>
    public readonly record struct Member(Func<object, object?> Get, Action<object, object?> Set, bool IsPlain, bool IsFixed);

    public List<Member> Members { get; } = [];

    CopyPlan(Type type)
    {
        this.type = type;
        // The type must derive from Component, or the walk would run past object into null.
        for (var level = type; level != typeof(Component); level = level.BaseType!)
        {
            var own = new List<Member>();
            foreach (var field in level.GetFields(Declared))
                if (typeof(IHasListeners).IsAssignableFrom(field.FieldType) || level.GetEvent(field.Name, Declared) != null)
                    listeners.Add(field);
                else if (field.IsPublic)
                    own.Add(Of(field, field.IsInitOnly));
            foreach (var property in level.GetProperties(Declared))
                if (Of(property, level) is { } member)
                    own.Add(member);
            // Each base class goes in front: for Door, derived from Hinge, the members of Hinge
            // are set before those of Door.
            Members.InsertRange(0, own);
        }
    }

    public static CopyPlan Of(Type type) => plans.GetOrAdd(type, static t => new(t));

    public Component Create()
    {
        try
        {
            // The constructor runs, so a twin has its initial values before any member is set. An
            // error thrown inside it arrives wrapped, so the catch below means only that no public
            // constructor without arguments exists.
            return (Component)Activator.CreateInstance(type)!;
        }
        catch (MissingMethodException)
        {
            throw new InvalidOperationException($"{type.Name} needs a constructor without arguments to be copied.");
        }
    }

    /// <summary>Listeners are never copied, so those of a template would be lost.</summary>
    public void RefuseListeners(Component model)
    {
        foreach (var field in listeners)
            if (field.GetValue(model) is Delegate or IHasListeners { Any: true })
                throw new InvalidOperationException($"{type.Name} of \"{model.Name}\" has listeners that a copy would lose: bind them in OnCreate.");
    }

    /// <summary>Holds nothing that could point into a tree.</summary>
    public static bool IsPlain(Type type) => plain.GetOrAdd(type, static t =>
        t.IsPrimitive || t.IsEnum || t == typeof(string) || t.IsValueType && FieldsOf(t).Length == 0);

    /// <summary>Records, and what belongs to one component alone.</summary>
    public static bool ClonesWhole(Type type) => typeof(IOwnedState).IsAssignableFrom(type) || type.GetMethod("<Clone>$") != null;

    /// <summary>
    /// Only these exact types: a class derived from HashSet&lt;T&gt; has a definition of its own
    /// and does not count.
    /// </summary>
    public static bool IsSet(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() is var set && (set == typeof(HashSet<>) || set == typeof(SortedSet<>));

    public static object Clone(object value) => clone(value);

    /// <summary>Its fields that could point into a tree.</summary>
    public static FieldInfo[] FieldsOf(Type type) => inside.GetOrAdd(type, static t =>
    {
        // Vector3 has only floats, so nothing is collected and it is plain; a struct with a
        // List<int> is not. A field declared as object is collected too, as its value could be
        // anything.
        var fields = new List<FieldInfo>();
        for (var level = t; level != null && level != typeof(object) && level != typeof(ValueType); level = level.BaseType)
            foreach (var field in level.GetFields(Declared))
                if (!field.FieldType.IsPrimitive && !field.FieldType.IsEnum && !field.FieldType.IsPointer && field.FieldType != t && !IsPlain(field.FieldType))
                    fields.Add(field);
        return [.. fields];
    });

    static Member? Of(PropertyInfo property, Type level)
    {
        // Leaves out indexers, and overrides, which count at the level that first declared them.
        if (property.GetMethod is not { IsPublic: true } getter || getter.GetParameters().Length > 0 || getter.GetBaseDefinition() != getter
            || property.IsDefined(typeof(NotCopiedAttribute)))
            return null;

        // An auto-property is reached through its backing field, so one without a setter can be
        // written too. With { get; set; } it is copied, with { get; } it is fixed, and with { get;
        // private set; } it is left out as inner state.
        if (level.GetField($"<{property.Name}>k__BackingField", Declared) is { } field)
            return typeof(IHasListeners).IsAssignableFrom(field.FieldType) || property.SetMethod is { IsPublic: false }
                ? null : Of(field, property.SetMethod is null);

        // Properties of engine components with code of their own are settings as well.
        return level.Assembly == typeof(Component).Assembly && property.SetMethod is { IsPublic: true }
            ? new Member(property.GetValue, property.SetValue, IsPlain(property.PropertyType), false)
            : null;
    }

    /// <summary>
    /// Judged by the declared type, not by the value held at the time, since the plan serves all
    /// components of the class.
    /// </summary>
    static Member Of(FieldInfo field, bool isFixed) => new(field.GetValue, field.SetValue, IsPlain(field.FieldType), isFixed);
}
