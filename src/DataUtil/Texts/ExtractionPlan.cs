using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Orvantis.DataUtil;

[Flags]
public enum ExtractionOptions { None = 0, Strict = 1 }

/// <summary>
/// Fills a value from the groups of a match: named groups go to the properties of that name, the others in order to the constructor or
/// the items of a tuple. A list takes all that its group caught, and a group that caught nothing leaves its place empty.
/// With Strict every text must match.
/// </summary>
public sealed class ExtractionPlan<T>(Regex regex, ExtractionOptions options = ExtractionOptions.None)
{
    public T Extract(string text) => Extract(regex.Match(text));

    public T Extract(Match match)
    {
        if (!match.Success)
            return options.HasFlag(ExtractionOptions.Strict) ? throw new FormatException($"The text does not match {regex}") : default!;

        var named = match.Groups.Values.Where(group => !char.IsAsciiDigit(group.Name[0])).ToList();
        var numbered = match.Groups.Values.Skip(1).Except(named).ToList();
        if (IsSimple(typeof(T)))
            return (T)Convert(numbered.Concat(named).FirstOrDefault() ?? match, typeof(T))!;

        var constructor = typeof(T).GetConstructors().FirstOrDefault(each => each.GetParameters().Length == numbered.Count);
        var value = constructor?.Invoke([.. constructor.GetParameters().Select((parameter, i) => Convert(numbered[i], parameter.ParameterType))])
            ?? (numbered.Count == 0 ? Activator.CreateInstance<T>()!
                : throw new ArgumentException($"{typeof(T).Name} has no constructor for {numbered.Count} groups"));
        foreach (var group in named)
            if (typeof(T).GetProperty(group.Name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase) is { CanWrite: true } property)
                property.SetValue(value, Convert(group, property.PropertyType));
        return (T)value;
    }

    static bool IsSimple(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(decimal);

    static object? Convert(Group group, Type type)
    {
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
        {
            var list = (IList)Activator.CreateInstance(type)!;
            foreach (Capture capture in group.Captures)
                list.Add(Convert(capture.Value, type.GenericTypeArguments[0]));
            return list;
        }
        return group.Success ? Convert(group.Value, Nullable.GetUnderlyingType(type) ?? type) : type.IsValueType ? Activator.CreateInstance(type) : null;
    }

    static object Convert(string text, Type type) =>
        type.IsEnum ? Enum.Parse(type, text, true) : System.Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
}
