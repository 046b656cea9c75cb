/*
 * Builds one table per field type when the class is first used, mapping the name of each public
 * instance field of UserInfo to a small generated accessor. Callers look up a name, pass a record,
 * and read or assign through the reference they get back.
 */
using System.Reflection;

namespace Orvantis.Game;

/// <summary>The record's plain fields by name, as the server and the save name them.</summary>
public static class RecordFields
{
    public delegate ref T Place<T>(UserInfo record);

    public static readonly IReadOnlyDictionary<string, Place<int>> Ints = Find<int>();
    public static readonly IReadOnlyDictionary<string, Place<double>> Doubles = Find<double>();
    public static readonly IReadOnlyDictionary<string, Place<float>> Floats = Find<float>();
    public static readonly IReadOnlyDictionary<string, Place<string>> Texts = Find<string>();
    public static readonly IReadOnlyDictionary<string, Place<DateTimeOffset>> Dates = Find<DateTimeOffset>();

    /// <summary>
    /// The type must match exactly, so a nullable or enum field lands in none of the tables.
    /// </summary>
    static Dictionary<string, Place<T>> Find<T>() => typeof(UserInfo).GetFields(BindingFlags.Instance | BindingFlags.Public)
        .Where(field => field.FieldType == typeof(T))
        .ToDictionary(field => field.Name, PlaceOf<T>);

    static Place<T> PlaceOf<T>(FieldInfo field)
    {
        // The generated method loads the record and returns the field's address, which is why
        // Ints[name](record) = 5 writes into the record itself.
        var code = new System.Reflection.Emit.DynamicMethod(field.Name, typeof(T).MakeByRefType(), [typeof(UserInfo)], typeof(UserInfo).Module, true);
        var body = code.GetILGenerator();
        body.Emit(System.Reflection.Emit.OpCodes.Ldarg_0);
        body.Emit(System.Reflection.Emit.OpCodes.Ldflda, field);
        body.Emit(System.Reflection.Emit.OpCodes.Ret);
        return code.CreateDelegate<Place<T>>();
    }
}
