using System.Collections;

namespace Orvantis.Engine;

/// <summary>What belongs to a scene object; a walk through it sees the list as it stood at its start, and allocates nothing.</summary>
public sealed class Parts<T> : IReadOnlyList<T> where T : EngineObject
{
    T[] items = [];
    int walks; // under way through this very array
    SceneObject? owner;

    public int Count { get; private set; }
    public T this[int index] => index < Count ? items[index] : throw new ArgumentOutOfRangeException(nameof(index));

    /// <summary>Behind the others; in play, what this starts has run when the call returns.</summary>
    public void Add(T part)
    {
        ArgumentNullException.ThrowIfNull(part);
        if (owner is null)
            Append(part);
        else if (part is SceneObject child)
            owner.Adopt(child);
        else
            owner.Adopt((Component)(EngineObject)part);
    }

    internal void Append(T part)
    {
        // A walk knows its own length, so what stands behind it may change.
        if (Count == items.Length)
            Replace(Math.Max(4, Count * 2));
        items[Count++] = part;
    }

    internal void Take(T part)
    {
        var index = Array.IndexOf(items, part, 0, Count);
        if (index < 0)
            return;

        if (walks > 0)
            Replace(items.Length);
        Array.Copy(items, index + 1, items, index, --Count - index);
        items[Count] = null!;
    }

    internal int IndexOf(T part) => Array.IndexOf(items, part, 0, Count);

    internal void MoveTo(T part, int index)
    {
        Take(part);
        Append(part);
        index = Math.Clamp(index, 0, Count - 1);
        if (walks > 0)
            Replace(items.Length);
        Array.Copy(items, index, items, index + 1, Count - 1 - index);
        items[index] = part;
    }

    /// <summary>From now on the parts belong to that object.</summary>
    internal void BelongTo(SceneObject newOwner)
    {
        var (given, count) = (items, Count);
        (items, Count, owner) = ([], 0, newOwner);
        for (var i = 0; i < count; i++)
            Add(given[i]);
    }

    void Replace(int size)
    {
        var larger = new T[size];
        Array.Copy(items, larger, Count);
        (items, walks) = (larger, 0);
    }

    public Enumerator GetEnumerator() => new(this);
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator : IEnumerator<T>
    {
        readonly Parts<T> parts;
        readonly T[] items;
        readonly int count;
        int next;

        internal Enumerator(Parts<T> parts)
        {
            (this.parts, items, count) = (parts, parts.items, parts.Count);
            parts.walks++;
        }

        public readonly T Current => items[next - 1];
        readonly object IEnumerator.Current => Current;
        public bool MoveNext() => next < count && ++next > 0;
        public void Reset() => next = 0;

        public readonly void Dispose()
        {
            if (ReferenceEquals(parts.items, items) && parts.walks > 0)
                parts.walks--;
        }
    }
}
