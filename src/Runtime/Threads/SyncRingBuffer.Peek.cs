namespace Orvantis.Runtime;

public sealed partial class SyncRingBuffer<T>
{
    public T PeekHead() => PeekAt(0);
    public T PeekTail() => PeekAt(size - 1);

    T PeekAt(int position)
    {
        lock (lockObject)
            return size > 0 ? buffer[Slot(position)] : throw new InvalidOperationException("buffer empty");
    }

    public int PeekHead(T[] dst) => PeekHead(dst, 0, dst.Length);

    public int PeekHead(T[] dst, int offset, int count)
    {
        lock (lockObject)
        {
            var found = Math.Min(count, size);
            for (var i = 0; i < found; i++)
                dst[offset + i] = buffer[Slot(i)];
            return found;
        }
    }

    public T[] PeekHead(int count)
    {
        var items = new T[count];
        PeekHead(items);
        return items;
    }

    public int PeekTail(T[] dst) => PeekTail(dst, 0, dst.Length);

    /// <summary>The newest goes to the end of the range; slots without an item stay as they are.</summary>
    public int PeekTail(T[] dst, int offset, int count)
    {
        lock (lockObject)
        {
            var found = Math.Min(count, size);
            for (var i = 1; i <= found; i++)
                dst[offset + count - i] = buffer[Slot(size - i)];
            return found;
        }
    }

    public T[] PeekTail(int count)
    {
        var items = new T[count];
        PeekTail(items);
        return items;
    }

    public bool StartWith(T[] starts)
    {
        lock (lockObject)
            return starts.Length <= size && this.Take(starts.Length).SequenceEqual(starts);
    }

    public bool EndsWith(T[] ends)
    {
        lock (lockObject)
            return ends.Length <= size && this.Skip<T>(size - ends.Length).SequenceEqual(ends);
    }

    public bool Contains(T item)
    {
        lock (lockObject)
            return Enumerable.Contains(this, item, EqualityComparer<T>.Default);
    }

    public void CopyTo(T[] array) => CopyTo(array, 0);

    public void CopyTo(T[] array, int arrayIndex)
    {
        lock (lockObject)
            PeekHead(array, arrayIndex, size);
    }

    /// <summary>Always from the oldest on.</summary>
    public void CopyTo(int index, T[] array, int arrayIndex, int count)
    {
        lock (lockObject)
        {
            if (count > size)
                throw new ArgumentOutOfRangeException(nameof(count), "count too large");
            PeekHead(array, arrayIndex, count);
        }
    }

    void System.Collections.ICollection.CopyTo(Array array, int index) => CopyTo((T[])array, index);

    public T[] ToArray()
    {
        lock (lockObject)
            return PeekHead(size);
    }
}
