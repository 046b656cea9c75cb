using System.Globalization;

namespace Orvantis.DataUtil;

public static class EnumUtil
{
    static class Values<E> where E : struct, Enum
    {
        public static readonly E[] All = Enum.GetValues<E>();
    }

    /// <summary>By value; two names of one value count twice.</summary>
    public static E[] GetAllEnums<E>() where E : struct, Enum => [.. Values<E>.All];
    public static int GetEnumLength<E>() where E : struct, Enum => Values<E>.All.Length;
    public static int GetEnumIndex<E>(E @enum) where E : struct, Enum => Array.IndexOf(Values<E>.All, @enum);
    public static E GetRandomEnum<E>() where E : struct, Enum => Values<E>.All.Sample();

    /// <summary>In any letter case; a plain number is taken too, whether or not a name has it.</summary>
    public static bool TryParseEnum<E>(string? value, ref E @enum) where E : struct, Enum => Enum.TryParse(value, true, out @enum);

    public static E ParseEnum<E>(string? value, E defaultValue = default) where E : struct, Enum
    {
        E parsed = default;
        if (TryParseEnum(value, ref parsed))
            return parsed;
        zv.traceError(new ArgumentException(string.Create(CultureInfo.InvariantCulture, $"{typeof(E).Name} has no member \"{value}\"")));
        return defaultValue;
    }
}
