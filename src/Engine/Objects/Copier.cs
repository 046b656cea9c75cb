/*
 * Copies a scene object with its components and children in two passes. CopyObject first builds
 * the whole tree with unfilled components and notes each model with its copy; only then does
 * CopyFields fill them, so a field may point to any part of the tree, also one further down.
 * CopyPlan tells which members to take over, and Convert decides for each value whether it is
 * shared, replaced by a known copy or copied anew. The notes are never cleared, so one Copier
 * serves one call of Copy.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Orvantis.Engine;

/// <summary>
/// Copies one tree. Assets, table rows and other class objects are shared; lists, maps, records and structs are new;
/// what points into the tree points into the copy.
/// </summary>
internal sealed class Copier
{
    /// <summary>
    /// From model to copy, by identity: two equal records remain two, and one list held by two
    /// fields remains one.
    /// </summary>
    readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);
    readonly List<(Component Model, Component Copy)> components = [];

    public SceneObject Copy(SceneObject model)
    {
        var copy = CopyObject(model);
        // Only the root is renamed, after its children were made: "Door" with a child "Knob"
        // becomes "Door(Clone)" with a child "Knob".
        copy.Name += "(Clone)";
        foreach (var (from, to) in components)
            CopyFields(from, to);
        return copy;
    }

    SceneObject CopyObject(SceneObject model)
    {
        var copy = new SceneObject(model.Name) { Tag = model.Tag, Layer = model.Layer, Active = model.Active, UiRect = model.UiRect?.Copy() };
        copy.TakePlaceOf(model);
        copies[model] = copy;
        foreach (var component in model.Components)
        {
            var twin = CopyPlan.Of(component.GetType()).Create();
            // Noted while still unfilled; a field that points to this component needs only the
            // reference.
            copies[component] = twin;
            components.Add((component, twin));
            copy.Components.Add(twin);
        }
        foreach (var child in model.Children)
            copy.Children.Add(CopyObject(child));
        return copy;
    }

    void CopyFields(Component from, Component to)
    {
        var plan = CopyPlan.Of(from.GetType());
        // Only a model that is not yet created is refused; with a created one the listeners are
        // left out silently.
        if (!from.IsCreated)
            plan.RefuseListeners(from);

        foreach (var member in plan.Members)
        {
            var value = member.Get(from);
            // A fixed member is written only if Convert made something new: a readonly List<int>
            // gets the copied list, while a readonly int or a shared object stays as the twin's
            // constructor set it.
            var copy = member.IsPlain ? value : Convert(value);

            // What a constructor made for good, it made for this copy too.
            if (!member.IsFixed || !ReferenceEquals(copy, value))
                member.Set(to, copy);
        }
        // Enabled is declared in Component, where the plan stops, so it is copied by hand. It
        // comes last because its setter calls Lifecycle.Update, which should find the fields
        // filled.
        to.Enabled = from.Enabled;
    }

    object? Convert(object? value)
    {
        if (value is null or string)
            return value;
        // Must come before the test for EngineObject, or parts of the tree would be returned as
        // the models themselves. It also ends cycles.
        if (copies.TryGetValue(value, out var known))
            return known;
        if (value is Component { SceneObject: null } loose)
            return CopyLoose(loose);
        // Engine objects outside the tree are shared, and a delegate keeps the target it has.
        if (value is EngineObject or Delegate)
            return value;

        // Arrays come first because they are ILists too. What no case takes stays shared, such as
        // a Queue<T> or a plain class.
        return value switch
        {
            Array array => CopyArray(array),
            IList list when IsFresh(list) => CopyList(list),
            IDictionary map when IsFresh(map) => CopyMap(map),
            _ when CopyPlan.IsSet(value.GetType()) => CopySet((IEnumerable)value),
            ValueType => CopyInside(RuntimeHelpers.GetObjectValue(value)),
            _ when CopyPlan.ClonesWhole(value.GetType()) => CopyWhole(value),
            _ => value,
        };
    }

    /// <summary>A component that stands on no object belongs to the field that holds it.</summary>
    Component CopyLoose(Component model)
    {
        var copy = CopyPlan.Of(model.GetType()).Create();
        // Noted before it is filled, so a loose component that leads back to itself ends here, and
        // two fields that hold it get the same copy.
        copies[model] = copy;
        CopyFields(model, copy);
        return copy;
    }

    /// <summary>
    /// Goes by the exact type: a game's own class derived from List&lt;T&gt; is not fresh.
    /// </summary>
    static bool IsFresh(object collection) => collection.GetType() is { IsGenericType: true, Namespace: "System.Collections.Generic" };

    Array CopyArray(Array array)
    {
        var copy = (Array)array.Clone();
        copies[array] = copy;
        // Clone has already copied the items as they are, which is enough for plain ones; SetValue
        // with one index fits only a single dimension.
        if (!CopyPlan.IsPlain(array.GetType().GetElementType()!) && array.Rank == 1)
            for (var i = 0; i < copy.Length; i++)
                copy.SetValue(Convert(copy.GetValue(i)), i);
        return copy;
    }

    IList CopyList(IList list)
    {
        var copy = (IList)Activator.CreateInstance(list.GetType())!;
        copies[list] = copy;
        foreach (var item in list)
            copy.Add(Convert(item));
        return copy;
    }

    IDictionary CopyMap(IDictionary map)
    {
        // The comparer goes along, so a map that ignores case still does. A key may be a component
        // not yet filled, as engine objects hash by their constant Id.
        var comparer = map.GetType().GetProperty("Comparer")?.GetValue(map);
        var copy = (IDictionary)(comparer is null ? Activator.CreateInstance(map.GetType()) : Activator.CreateInstance(map.GetType(), comparer))!;
        copies[map] = copy;
        foreach (DictionaryEntry entry in map)
            copy.Add(Convert(entry.Key)!, Convert(entry.Value));
        return copy;
    }

    object CopySet(IEnumerable set)
    {
        var copy = Activator.CreateInstance(set.GetType())!;
        copies[set] = copy;
        // Sets offer no Add without a type argument, hence the call by reflection.
        var add = set.GetType().GetMethod("Add")!;
        foreach (var item in set)
            add.Invoke(copy, [Convert(item)]);
        return copy;
    }

    object CopyWhole(object value)
    {
        var copy = CopyPlan.Clone(value);
        copies[value] = copy;
        return CopyInside(copy);
    }

    /// <summary>
    /// Expects an object that is already separate from the model and changes it in place. For a
    /// struct that is its box: a field pointing to a component of the tree gets the twin there, and
    /// the caller then stores the box.
    /// </summary>
    object CopyInside(object copy)
    {
        foreach (var field in CopyPlan.FieldsOf(copy.GetType()))
        {
            var value = field.GetValue(copy);
            var converted = Convert(value);
            if (value is ValueType || !ReferenceEquals(converted, value))
                field.SetValue(copy, converted);
        }
        return copy;
    }
}

/// <summary>Marks class objects that belong to one component alone, so a copy gets its own.</summary>
internal interface IOwnedState;

/// <summary>Marks a property that is no setting but tells of one thing alone.</summary>
[AttributeUsage(AttributeTargets.Property)]
internal sealed class NotCopiedAttribute : Attribute;
