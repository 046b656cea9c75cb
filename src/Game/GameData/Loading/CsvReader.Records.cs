/*
 * Builds a record from one row: GetData goes through the public instance fields of T, and Value
 * converts the cell of the same name by the type of the field. A missing cell, or a null from
 * Value, leaves what the constructor set. Numbers that can't be read become 0, whereas an unknown
 * enum member or a malformed date throws.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using Row = System.Collections.Generic.Dictionary<string, string>;

namespace Orvantis.Game;

// Maps a row onto the public fields of a record, by their names.
public static partial class CsvReader
{
    /// <summary>
    /// Thousands marks are allowed, so "1,234.5" reads as 1234.5; the whole-number parsers take
    /// none and give 0 for "1,234".
    /// </summary>
    const NumberStyles Decimal = NumberStyles.Float | NumberStyles.AllowThousands;
    static readonly TimeSpan Korea = TimeSpan.FromHours(9);
    /// <summary>
    /// Keeps the reflected fields of each type; concurrent, because several tables may be mapped on
    /// worker threads at once.
    /// </summary>
    static readonly ConcurrentDictionary<Type, FieldInfo[]> fieldsOf = [];

    public static T GetData<T>(Row row) where T : new()
    {
        // Boxed once, so that SetValue also works on a struct; otherwise it would fill a copy.
        object record = new T();
        foreach (var field in fieldsOf.GetOrAdd(typeof(T), static type => type.GetFields(BindingFlags.Public | BindingFlags.Instance)))
            if (row.TryGetValue(field.Name, out var cell) && Value(field.FieldType, cell) is { } value)
                field.SetValue(record, value);
        return (T)record;
    }

    /// <summary>Null leaves the field as it is.</summary>
    static object? Value(Type type, string cell)
    {
        if (type == typeof(string))
            return cell;
        if (type.IsEnum)
            return cell.Length == 0 ? null : Member(type, cell);
        // Unlike an enum, a number takes 0 from an empty cell, even over a preset value.
        if (type == typeof(int))
            return getInt(cell);
        if (type == typeof(double))
            return getDouble(cell);
        if (type == typeof(float))
            return getFloat(cell);
        if (type == typeof(bool))
            return getBool(cell);
        if (type == typeof(long))
            return getInt64(cell);
        if (type == typeof(char))
            return getChar(cell);
        // The moment stays the same, only told at +09:00: 20:00Z becomes 05:00 of the next day.
        if (type == typeof(DateTimeOffset))
            return cell.Length == 0 ? null : DateTimeOffset.Parse(cell.Replace("Z", "+00:00"), CultureInfo.InvariantCulture).ToOffset(Korea);
        // Lists are passed over in silence, as loaders fill them, such as materials in
        // CraftCsvData. An array is an IList too, hence the second test.
        if (!type.IsAssignableTo(typeof(IList)) || type.IsArray)
            Log.Error("Not support type : " + type.Name);
        return null;
    }

    public static float getFloat(string cell) => float.TryParse(cell, Decimal, CultureInfo.InvariantCulture, out var number) ? number : 0;
    public static double getDouble(string cell) => double.TryParse(cell, Decimal, CultureInfo.InvariantCulture, out var number) ? number : 0;
    public static int getInt(string cell) => int.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
    public static long getInt64(string cell) => long.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
    public static char getChar(string cell) => cell is [var only] ? only : '\0';
    public static bool getBool(string cell) => cell == "1" || (bool.TryParse(cell, out var truth) && truth);

    /// <summary>By name or number; a name may lack its capital.</summary>
    static object Member(Type type, string cell) =>
        Enum.TryParse(type, cell, out var member) || (cell.Length > 0 && Enum.TryParse(type, char.ToUpperInvariant(cell[0]) + cell[1..], out member))
            ? member : throw new InvalidDataException($"\"{cell}\" is no {type.Name}.");
}
