/*
 * Reads and writes static and instance fields and properties by name, and invokes methods by name.
 * The public methods only choose the type, the target object and the binding flags; Field,
 * Property, Read, Write and Invoke do the work through the cached searches __FindField,
 * __FindProperty and __FindMethod. The static forms pass null as the target, the instance forms
 * search from the object's runtime type. A field or property that isn't found ends in an
 * ArgumentException that says whether a static or an instance one was sought. The generic forms
 * call the untyped ones and cast the result.
 */
using System.Reflection;

namespace Zv;

public static partial class ReflectionUtil
{
    public static object? __GetStaticFieldValue(Type type, string fieldName) => Field(type, fieldName, FULL_STATIC_BINDING).GetValue(null);
    /// <summary>
    /// The cast unboxes and doesn't convert: a boxed int read as long throws InvalidCastException,
    /// and null read as a plain value type throws NullReferenceException.
    /// </summary>
    public static T? __GetStaticFieldValue<T>(Type type, string fieldName) => (T?)__GetStaticFieldValue(type, fieldName);
    public static void __SetStaticFieldValue(Type type, string fieldName, object? value) => Field(type, fieldName, FULL_STATIC_BINDING).SetValue(null, value);

    public static object? __GetStaticPropertyValue(Type type, string propertyName) => Property(type, propertyName, FULL_STATIC_BINDING).GetValue(null);
    public static T? __GetStaticPropertyValue<T>(Type type, string propertyName) => (T?)__GetStaticPropertyValue(type, propertyName);

    /// <summary>
    /// A property without a setter is found all the same, and SetValue then throws
    /// ArgumentException.
    /// </summary>
    public static void __SetStaticPropertyValue(Type type, string propertyName, object? value) =>
        Property(type, propertyName, FULL_STATIC_BINDING).SetValue(null, value);

    /// <summary>A field if there is one, else a property.</summary>
    public static object? __GetStaticMemberValue(Type type, string memberName) => Read(type, memberName, null, FULL_STATIC_BINDING);
    public static T? __GetStaticMemberValue<T>(Type type, string memberName) => (T?)__GetStaticMemberValue(type, memberName);
    public static void __SetStaticMemberValue(Type type, string memberName, object? value) => Write(type, memberName, null, value, FULL_STATIC_BINDING);

    /// <summary>
    /// The search starts at the runtime type, so a field declared in a derived class is found
    /// through a base-typed reference; a null object throws before any search.
    /// </summary>
    public static object? __GetInstanceFieldValue(object obj, string fieldName) => Field(obj.GetType(), fieldName, FULL_INSTANCE_BINDING).GetValue(obj);
    public static T? __GetInstanceFieldValue<T>(object obj, string fieldName) => (T?)__GetInstanceFieldValue(obj, fieldName);

    public static void __SetInstanceFieldValue(object obj, string fieldName, object? value) =>
        Field(obj.GetType(), fieldName, FULL_INSTANCE_BINDING).SetValue(obj, value);

    public static object? __GetInstancePropertyValue(object obj, string propertyName) =>
        Property(obj.GetType(), propertyName, FULL_INSTANCE_BINDING).GetValue(obj);

    public static T? __GetInstancePropertyValue<T>(object obj, string propertyName) => (T?)__GetInstancePropertyValue(obj, propertyName);

    public static void __SetInstancePropertyValue(object obj, string propertyName, object? value) =>
        Property(obj.GetType(), propertyName, FULL_INSTANCE_BINDING).SetValue(obj, value);

    public static object? __GetInstanceMemberValue(object obj, string memberName) => Read(obj.GetType(), memberName, obj, FULL_INSTANCE_BINDING);
    public static T? __GetInstanceMemberValue<T>(object obj, string memberName) => (T?)__GetInstanceMemberValue(obj, memberName);

    public static void __SetInstanceMemberValue(object obj, string memberName, object? value) =>
        Write(obj.GetType(), memberName, obj, value, FULL_INSTANCE_BINDING);

    /// <summary>By the types of the arguments, which must all be there; the NoParamTypes forms go by the name alone.</summary>
    public static object? __InvokeStaticMethod(Type type, string methodName, params object[] args) =>
        Invoke(type, methodName, null, args, TypesOf(args), FULL_STATIC_BINDING);

    public static T? __InvokeStaticMethod<T>(Type type, string methodName, params object[] args) => (T?)__InvokeStaticMethod(type, methodName, args);

    /// <summary>
    /// The lookup takes no types from the arguments, so null can be among them.
    /// </summary>
    public static object? __InvokeStaticMethod_NoParamTypes(Type type, string methodName, params object?[] args) =>
        Invoke(type, methodName, null, args, null, FULL_STATIC_BINDING);

    public static T? __InvokeStaticMethod_NoParamTypes<T>(Type type, string methodName, params object?[] args) =>
        (T?)__InvokeStaticMethod_NoParamTypes(type, methodName, args);

    public static object? __InvokeInstanceMethod(object obj, string methodName, params object[] args) =>
        Invoke(obj.GetType(), methodName, obj, args, TypesOf(args), FULL_INSTANCE_BINDING);

    public static T? __InvokeInstanceMethod<T>(object obj, string methodName, params object[] args) => (T?)__InvokeInstanceMethod(obj, methodName, args);

    public static object? __InvokeInstanceMethod_NoParamTypes(object obj, string methodName, params object?[] args) =>
        Invoke(obj.GetType(), methodName, obj, args, null, FULL_INSTANCE_BINDING);

    public static T? __InvokeInstanceMethod_NoParamTypes<T>(object obj, string methodName, params object?[] args) =>
        (T?)__InvokeInstanceMethod_NoParamTypes(obj, methodName, args);

    /// <summary>
    /// Runtime types, not declared ones: a string passed through an object variable counts as
    /// string. A null argument has no type and throws NullReferenceException.
    /// </summary>
    static Type[] TypesOf(object?[] args) => [.. args.Select(arg => arg!.GetType())];

    /// <summary>
    /// With null for types the name alone decides. An exception thrown by the called method comes
    /// out wrapped in a TargetInvocationException, and a void method gives null.
    /// </summary>
    static object? Invoke(Type type, string methodName, object? obj, object?[] args, Type[]? types, BindingFlags flags) =>
        (__FindMethod(type, methodName, types, flags) ?? throw NoMethod(type, methodName, TypesOf(args), ", ", flags)).Invoke(obj, args);

    static FieldInfo Field(Type type, string name, BindingFlags flags) =>
        __FindField(type, name, flags) ?? throw Missing("Field", type, name, flags);

    static PropertyInfo Property(Type type, string name, BindingFlags flags) =>
        __FindProperty(type, name, flags) ?? throw Missing("Property", type, name, flags);

    /// <summary>
    /// The field search runs through all base types before any property is tried, so a field of a
    /// base type wins over a property of the same name in the derived type.
    /// </summary>
    static object? Read(Type type, string name, object? obj, BindingFlags flags) => __FindField(type, name, flags) is { } field
        ? field.GetValue(obj)
        : (__FindProperty(type, name, flags) ?? throw Missing("Member", type, name, flags)).GetValue(obj);

    /// <summary>
    /// Keeps the order of Read, so that a name that is read and then written reaches the same
    /// member.
    /// </summary>
    static void Write(Type type, string name, object? obj, object? value, BindingFlags flags)
    {
        if (__FindField(type, name, flags) is { } field)
            field.SetValue(obj, value);
        else
            (__FindProperty(type, name, flags) ?? throw Missing("Member", type, name, flags)).SetValue(obj, value);
    }

    static ArgumentException Missing(string kind, Type type, string name, BindingFlags flags) =>
        new($"Not Found {Scope(flags)} {kind}: {type.Name}.{name}");
}
