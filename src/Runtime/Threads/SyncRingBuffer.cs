using System.Collections;

namespace Orvantis.Runtime;

/// <summary>The newest items up to a fixed number, shared by threads. Full, it overwrites the oldest or refuses. Hold SyncRoot while walking it.</summary>
public sealed partial class SyncRingBuffer<T> : ICollection<T>, ICollection
{
    readonly object lockObject = new();
    int capacity, size, head;
    T[] buffer;

    public SyncRingBuffer(int capacity, bool allowOverflow = true)
    {
        if (capacity < 0)
            throw new ArgumentException("capacity error");
        this.capacity = capacity;
        buffer = new T[capacity];
        AllowOverflow = allowOverflow;
    }

    public bool AllowOverflow { get; set; }
    public int Size => size;
    public object SyncRoot => lockObject;
    public bool IsSynchronized => true;
    int ICollection<T>.Count => size;
    int ICollection.Count => size;
    bool ICollection<T>.IsReadOnly => false;

    int Tail => Slot(size);
    int Slot(int position) => capacity == 0 ? 0 : (head + position) % capacity;

    /// <summary>Keeps the items and their order.</summary>
    public int Capacity
    {
        get => capacity;
        set
        {
            lock (lockObject)
            {
                if (value == capacity)
                    return;
                if (value < size)
                    throw new ArgumentOutOfRangeException(nameof(value), "capacity too small");
                var larger = new T[value];
                CopyTo(larger);
                (buffer, capacity, head) = (larger, value, 0);
            }
        }
    }

    public void Put(T item) => Put(new ReadOnlySpan<T>(in item));
    public int Put(T[] src) => Put(src.AsSpan());
    public int Put(T[] src, int offset, int count) => Put(src.AsSpan(offset, count));

    int Put(ReadOnlySpan<T> items)
    {
        lock (lockObject)
        {
            if (capacity - size < items.Length && !AllowOverflow)
                throw new InvalidOperationException("buffer overflow");
            if (capacity == 0)
                return items.Length;
            foreach (var item in items)
            {
                buffer[Tail] = item;
                if (size < capacity)
                    size++;
                else
                    head = Slot(1);
            }
            return items.Length;
        }
    }

    public T Get()
    {
        lock (lockObject)
        {
            var item = PeekHead();
            Skip(1);
            return item;
        }
    }

    public int Get(T[] dst) => Get(dst, 0, dst.Length);

    public int Get(T[] dst, int offset, int count)
    {
        lock (lockObject)
        {
            var taken = PeekHead(dst, offset, count);
            Skip(taken);
            return taken;
        }
    }

    /// <summary>Always as long as asked for; what is missing stays empty.</summary>
    public T[] Get(int count)
    {
        var items = new T[count];
        Get(items);
        return items;
    }

    public void Skip(int count)
    {
        lock (lockObject)
        {
            head = Slot(count);
            size -= count;
        }
    }

    public void Clear()
    {
        lock (lockObject)
            size = head = 0;
    }

    /// <summary>The slots themselves.</summary>
    public T[] GetBuffer() => buffer;

    void ICollection<T>.Add(T item) => Put(item);

    /// <summary>Takes the oldest, whatever is asked for.</summary>
    bool ICollection<T>.Remove(T item)
    {
        lock (lockObject)
        {
            if (size == 0)
                return false;
            Skip(1);
            return true;
        }
    }

    public IEnumerator<T> GetEnumerator()
    {
        for (var i = 0; i < size; i++)
            yield return buffer[Slot(i)];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
