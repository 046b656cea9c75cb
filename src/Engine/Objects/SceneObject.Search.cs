namespace Orvantis.Engine;

// What it finds on itself and around it.
public sealed partial class SceneObject
{
    /// <summary>The first component that is a T, a class or interface, or null; allocates nothing.</summary>
    public T? Get<T>() where T : class
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T found)
                return found;
        return null;
    }

    /// <summary>As Get, but a missing one is an error that names the object and the type.</summary>
    public T Need<T>() where T : class =>
        Get<T>() ?? throw new InvalidOperationException($"\"{Name}\" has no {typeof(T).Name}.");

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add(new T());

    /// <summary>On this object, else on its nearest parent that has one.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var place = this; place is not null; place = place.Parent)
            if (place.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The first on this object and its descendants, each object before its children.</summary>
    public T? GetBelow<T>(bool activeOnly = false) where T : class
    {
        if (activeOnly && !active)
            return null;
        if (this is T self)
            return self;

        var found = Get<T>();
        for (var i = 0; found is null && i < children.Count; i++)
            found = children[i].GetBelow<T>(activeOnly);
        return found;
    }

    /// <summary>A new list of all on this object and its descendants, in the same order; T may be SceneObject itself.</summary>
    public List<T> GetAllBelow<T>(bool activeOnly = false) where T : class
    {
        var found = new List<T>();
        Collect(found, activeOnly);
        return found;
    }

    internal void Collect<T>(List<T> found, bool activeOnly) where T : class
    {
        if (activeOnly && !active)
            return;
        if (this is T self)
            found.Add(self);

        for (var i = 0; i < components.Count; i++)
            if (components[i] is T part)
                found.Add(part);
        for (var i = 0; i < children.Count; i++)
            children[i].Collect(found, activeOnly);
    }

    /// <summary>A direct child by name, or a descendant by path "Paths/Path3", hidden ones included.</summary>
    public SceneObject? Find(string path)
    {
        SceneObject? place = this;
        foreach (var part in path.AsSpan().Split('/'))
            place = place?.Child(path.AsSpan()[part]);
        return place;
    }

    SceneObject? Child(ReadOnlySpan<char> childName)
    {
        for (var i = 0; i < children.Count; i++)
            if (childName.SequenceEqual(children[i].name))
                return children[i];
        return null;
    }
}
