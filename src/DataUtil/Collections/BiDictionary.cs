using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Orvantis.DataUtil;

/// <summary>One to one: every key and every value occurs once, and either finds the other.</summary>
public sealed class BiDictionary<K, V> : IEnumerable<BiDictionary<K, V>.Pair> where K : notnull where V : notnull
{
    public readonly record struct Pair(K Key, V Value)
    {
        public override string ToString() => $"{{{Key}:{Value}}}";
    }

    public struct Enumerator(Dictionary<K, V>.Enumerator _dictEnumerator) : IEnumerator<Pair>
    {
        public readonly Pair Current => new(_dictEnumerator.Current.Key, _dictEnumerator.Current.Value);
        readonly object IEnumerator.Current => Current;
        public bool MoveNext() => _dictEnumerator.MoveNext();
        public readonly void Reset() => throw new NotSupportedException();
        public readonly void Dispose() { }
    }

    readonly Dictionary<K, V> _keyToValue = [];
    readonly Dictionary<V, K> _valueToKey = [];

    public int Count => _keyToValue.Count;

    public void Add(K key, V value)
    {
        if (_keyToValue.ContainsKey(key))
            throw new ArgumentException($"Duplicate Key : {key}");
        if (!TryAdd(key, value))
            throw new ArgumentException($"Duplicate Value: {value}");
    }

    public bool TryAdd(K key, V value)
    {
        if (_keyToValue.ContainsKey(key) || !_valueToKey.TryAdd(value, key))
            return false;
        _keyToValue.Add(key, value);
        return true;
    }

    public V GetByKey(K key) => _keyToValue.TryGetValue(key, out var value) ? value : throw new ArgumentException("first");
    public K GetByValue(V value) => _valueToKey.TryGetValue(value, out var key) ? key : throw new ArgumentException("second");
    public bool TryGetByKey(K key, [MaybeNullWhen(false)] out V value) => _keyToValue.TryGetValue(key, out value);
    public bool TryGetByValue(V value, [MaybeNullWhen(false)] out K key) => _valueToKey.TryGetValue(value, out key);

    public void RemoveByKey(K key)
    {
        if (!TryRemoveByKey(key))
            throw new ArgumentException("first");
    }

    public void RemoveByValue(V value)
    {
        if (!TryRemoveByValue(value))
            throw new ArgumentException("second");
    }

    public bool TryRemoveByKey(K key) => _keyToValue.Remove(key, out var value) && _valueToKey.Remove(value);
    public bool TryRemoveByValue(V value) => _valueToKey.Remove(value, out var key) && _keyToValue.Remove(key);

    public void Clear()
    {
        _keyToValue.Clear();
        _valueToKey.Clear();
    }

    public Enumerator GetEnumerator() => new(_keyToValue.GetEnumerator());
    IEnumerator<Pair> IEnumerable<Pair>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
