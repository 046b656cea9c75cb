using System.Collections;

namespace Orvantis.Runtime;

/// <summary>A queue that threads share. Hold SyncRoot while walking it.</summary>
public sealed class SyncQueue<T> : ICollection, IEnumerable<T>
{
    readonly object lockObject = new();
    Queue<T> _queue = new();

    public object SyncRoot => lockObject;
    public bool IsSynchronized => true;
    public bool Available => Count > 0;

    public int Count
    {
        get
        {
            lock (lockObject)
                return _queue.Count;
        }
    }

    public void Enqueue(T item)
    {
        lock (lockObject)
            _queue.Enqueue(item);
    }

    public T Dequeue()
    {
        lock (lockObject)
            return _queue.Dequeue();
    }

    public T? DequeueOrDefault()
    {
        lock (lockObject)
            return _queue.TryDequeue(out var item) ? item : default;
    }

    public T Peek()
    {
        lock (lockObject)
            return _queue.Peek();
    }

    /// <summary>Keeps what the test says yes to.</summary>
    public void Clear(Func<T, bool>? exceptItemsPreficate = null)
    {
        lock (lockObject)
            _queue = exceptItemsPreficate is null ? new() : new(_queue.Where(exceptItemsPreficate));
    }

    public bool Contains(T item)
    {
        lock (lockObject)
            return _queue.Contains(item);
    }

    public T[] ToArray()
    {
        lock (lockObject)
            return _queue.ToArray();
    }

    public void TrimExcess()
    {
        lock (lockObject)
            _queue.TrimExcess();
    }

    public void CopyTo(Array array, int index)
    {
        lock (lockObject)
            _queue.CopyTo((T[])array, index);
    }

    public IEnumerator<T> GetEnumerator() => _queue.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
