/*
 * Finds fields, properties and methods by name, copies fields between objects and makes delegates
 * from methods. The lookups go through Search, which asks one type after another from the given
 * one up to the root and stops at the first hit. Static dictionaries that threads can share keep
 * the results, keyed by type, name and binding flags, for methods also by parameter types. The
 * delegate makers go through Need, which throws where __FindMethod returns null, and then build a
 * delegate type from the signature.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Linq.Expressions;
using System.Reflection;
using Orvantis.DataUtil;

namespace Zv;

/// <summary>Members by name, of any visibility, those of base types too. What a caller names from outside must be on a list of its own.</summary>
public static partial class ReflectionUtil
{
    public const BindingFlags FULL_BINDING = FULL_INSTANCE_BINDING | BindingFlags.Static;
    public const BindingFlags FULL_INSTANCE_BINDING =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy;
    public const BindingFlags FULL_STATIC_BINDING =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy;

    /// <summary>
    /// The flags belong to the key because the same name can lead to another member under other
    /// flags. Misses are stored as null too, so a missing name isn't searched for again until
    /// StaticInit clears the caches.
    /// </summary>
    static readonly ConcurrentDictionary<(Type, string, BindingFlags), FieldInfo?> _typeFieldsCache = new();
    static readonly ConcurrentDictionary<(Type, string, BindingFlags), PropertyInfo?> _typePropertiesCache = new();
    static readonly ConcurrentDictionary<(Type, string, TypeArr, BindingFlags), MethodInfo?> _typeMethodsCache = new();

    public static void StaticInit()
    {
        _typeFieldsCache.Clear();
        _typePropertiesCache.Clear();
        _typeMethodsCache.Clear();
    }

    public static FieldInfo? __FindField(Type type, string fieldName, BindingFlags flags = FULL_BINDING) => _typeFieldsCache.GetOrAdd(
        (type, fieldName, flags), key => Search(key.Item1, level => level.GetField(key.Item2, key.Item3)));

    public static PropertyInfo? __FindProperty(Type type, string propertyName, BindingFlags flags = FULL_BINDING) => _typePropertiesCache.GetOrAdd(
        (type, propertyName, flags), key => Search(key.Item1, level => level.GetProperty(key.Item2, key.Item3)));

    /// <summary>Without parameter types a name with several methods is ambiguous.</summary>
    public static MethodInfo? __FindMethod(Type type, string methodName, Type[]? paramTypes = null, BindingFlags flags = FULL_BINDING) =>
        _typeMethodsCache.GetOrAdd((type, methodName, new(paramTypes), flags), key => Search(key.Item1, level =>
            key.Item3.types is { } types ? level.GetMethod(key.Item2, key.Item4, types) : level.GetMethod(key.Item2, key.Item4)));

    /// <summary>
    /// Not cached. Where a level has several members of the name, the first that reflection returns
    /// is taken.
    /// </summary>
    public static MemberInfo? __FindMember(Type type, string memberName, BindingFlags flags = FULL_BINDING) =>
        Search(type, level => level.GetMember(memberName, flags).FirstOrDefault());

    /// <summary>Private members of base types are seen only on their own level.</summary>
    static M? Search<M>(Type? type, Func<Type, M?> find) where M : class
    {
        // The given type comes first, so a member of a derived type hides one of the same name
        // further up.
        for (; type is not null; type = type.BaseType)
            if (find(type) is { } member)
                return member;
        return null;
    }

    /// <summary>Interfaces first, then the base types up to the root.</summary>
    public static List<Type>? __GetAllBaseTypes(Type? type)
    {
        if (type is null)
            return null;
        // GetInterfaces already includes those inherited from base types, so the loop below adds
        // only the classes.
        List<Type> all = [.. type.GetInterfaces()];
        for (var parent = type.BaseType; parent is not null; parent = parent.BaseType)
            all.Add(parent);
        return all;
    }

    public static bool __HasStaticMethod(Type type, string methodName) => __FindMethod(type, methodName, null, FULL_STATIC_BINDING) is not null;
    public static bool __HasInstanceMethod(object obj, string methodName) => __FindMethod(obj.GetType(), methodName, null, FULL_INSTANCE_BINDING) is not null;

    /// <summary>Declared by the type itself.</summary>
    public static bool __HasExactStaticMethod(Type type, string methodName) => Declares(type, methodName, BindingFlags.Static);
    public static bool __HasExactInstanceMethod(object obj, string methodName) => Declares(obj.GetType(), methodName, BindingFlags.Instance);

    /// <summary>
    /// GetMember returns all matches, so a name with several overloads counts as declared instead
    /// of being ambiguous. DeclaredOnly leaves inherited methods out.
    /// </summary>
    static bool Declares(Type type, string methodName, BindingFlags scope) => type
        .GetMember(methodName, MemberTypes.Method, scope | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly).Length > 0;

    /// <summary>
    /// The invariant culture makes "1.5" the double 1.5 in any locale. Null passes for a reference
    /// type but throws InvalidCastException for a value type.
    /// </summary>
    public static object? Cast(object? value, Type type) => Convert.ChangeType(value, type, CultureInfo.InvariantCulture);

    /// <summary>All public fields.</summary>
    public static void CopyFields<T>(T from, T to)
    {
        // The fields are those of T as given at the call, not of the runtime type. The copy is
        // shallow: both objects then share what the fields refer to.
        foreach (var field in typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy))
            field.SetValue(to, field.GetValue(from));
    }

    /// <summary>Fields that both types have by name.</summary>
    public static void CopyFieldsWhenExist<TFrom, TTo>(
        TFrom from, TTo to, BindingFlags fromBidingFlag = FULL_BINDING, BindingFlags toBidingFlags = FULL_BINDING)
    {
        // There is no walk up the base types here, so private fields of a base class are not seen.
        // A target field that can't take the value's type makes SetValue throw ArgumentException.
        var targets = typeof(TTo).GetFields(toBidingFlags);
        foreach (var field in typeof(TFrom).GetFields(fromBidingFlag))
            targets.FirstOrDefault(target => target.Name == field.Name)?.SetValue(to, field.GetValue(from));
    }

    /// <summary>
    /// The return type goes last, as GetDelegateType expects: int M(string) becomes Func&lt;string,
    /// int&gt;, and a void method becomes an Action.
    /// </summary>
    public static Delegate CreateDelegateFromMethodInfo(MethodInfo method, object? target = null) => method.CreateDelegate(
        Expression.GetDelegateType([.. method.GetParameters().Select(parameter => parameter.ParameterType), method.ReturnType]), target);

    public static Delegate __FindStaticMethodDelegate(Type type, string methodName, Type[]? paramTypeArgs = null) =>
        CreateDelegateFromMethodInfo(Need(type, methodName, paramTypeArgs, FULL_STATIC_BINDING));

    public static Delegate __FindInstanceMethodDelegate(object obj, string methodName, Type[]? paramTypeArgs = null) =>
        CreateDelegateFromMethodInfo(Need(obj.GetType(), methodName, paramTypeArgs, FULL_INSTANCE_BINDING), obj);

    /// <summary>The instance is the first argument.</summary>
    public static Delegate __FindUnboundInstanceMethodDelegate(Type type, string methodName, Type[]? paramTypeArgs = null)
    {
        var method = Need(type, methodName, paramTypeArgs, FULL_INSTANCE_BINDING);
        return method.CreateDelegate(Expression.GetDelegateType([type,
            .. method.GetParameters().Select(parameter => parameter.ParameterType), method.ReturnType]));
    }

    /// <summary>
    /// Missing types mean a method without parameters here, while in __FindMethod null means that
    /// the name alone decides.
    /// </summary>
    static MethodInfo Need(Type type, string methodName, Type[]? types, BindingFlags flags) =>
        __FindMethod(type, methodName, types ?? [], flags) ?? throw NoMethod(type, methodName, types ?? [], ",", flags);

    static ArgumentException NoMethod(Type type, string methodName, IEnumerable<Type> types, string separator, BindingFlags flags) =>
        new($"Not Found {Scope(flags)} Method: {type.Name}.{methodName}({string.Join(separator, types.Select(each => each.Name))})");

    static string Scope(BindingFlags flags) => flags.HasFlag(BindingFlags.Static) ? "Static" : "Instance";
}
