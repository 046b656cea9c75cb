/*
 * Wraps an array of types so that it compares and hashes by its elements in order, which lets
 * ReflectionUtil use it in the key of its method cache, with null and an empty array as different
 * keys.
 */
namespace Orvantis.DataUtil;

/// <summary>A list of parameter types as part of a key; absent means that none were given.</summary>
public readonly struct TypeArr(Type[]? types) : IEquatable<TypeArr>
{
    const int Seed = 16337;

    /// <summary>
    /// The array isn't copied, so it must not change while a dictionary holds the key: the hash
    /// would no longer match.
    /// </summary>
    public readonly Type[]? types = types;

    public static int HasCodeCombine<A, B>(A value1, B value2) where A : notnull where B : notnull =>
        unchecked(Seed + 31 * value1.GetHashCode() + value2.GetHashCode());

    public override int GetHashCode() => types switch
    {
        null => 0,
        [] => -1,
        _ => types.Skip(1).Aggregate(types[0].GetHashCode(), HasCodeCombine),
    };

    public bool Equals(TypeArr other) => types is null || other.types is null ? types == other.types : types.AsSpan().SequenceEqual(other.types);
    public override bool Equals(object? obj) => obj is TypeArr other && Equals(other);
    public static bool operator ==(TypeArr a, TypeArr b) => a.Equals(b);
    public static bool operator !=(TypeArr a, TypeArr b) => !a.Equals(b);

    public override string ToString() => types is null ? "null" : $"[{string.Join(", ", types.Select(type => type.FullName))}]";
}
