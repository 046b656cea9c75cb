using System.Reflection;
using System.Text.RegularExpressions;

namespace Orvantis.DataUtil;

/// <summary>Patterns at hand, short forms of matching, and records filled from the groups of a match.</summary>
public static class RegexConst
{
    public const string IntNumber = "([-+]?[0-9]+)";
    public const string FloatNumber = @"([-+]?[0-9]*\.?[0-9]+)";
    public const string ExponentNumber = @"([-+]?[0-9]*\.?[0-9]+(?:[eE][-+]?[0-9]+))";
    public const string Word = @"(?:(\w+)\W*)";
    public const string Email =
        @"((?:[\w\._\-])*[a-zA-Z0-9]+(?:[\w\._\-])*(?:[a-zA-Z0-9])+(?:[\w\._\-])+@(?:[a-zA-Z0-9]+\.)+[a-zA-Z0-9]{2,8})";
    public const string PhoneNumber = @"([+]*[(]{0,1}[0-9]{1,4}[)]{0,1}[-\s\./0-9]*)";

    public static string ReplaceRegexAll(this string value, string pattern, string replacement) => Regex.Replace(value, pattern, replacement);
    public static bool IsMatch(this string str, string pattern, RegexOptions options = RegexOptions.None) => Regex.IsMatch(str, pattern, options);

    public static bool IsMatchIgnoreCase(this string str, string pattern, RegexOptions options = RegexOptions.None) =>
        Regex.IsMatch(str, pattern, options | RegexOptions.IgnoreCase);

    public static Match Match(this string str, string pattern, RegexOptions options = RegexOptions.None) => Regex.Match(str, pattern, options);

    /// <summary>The texts of all matches.</summary>
    public static string[] MatchGlobal(this string str, string pattern, RegexOptions options = RegexOptions.None) =>
        [.. str.MatchAllGlobal(pattern, options).Select(match => match.Value)];

    public static MatchCollection MatchAllGlobal(this string str, string pattern, RegexOptions options = RegexOptions.None) =>
        Regex.Matches(str, pattern, options);

    public static bool TryMatch(this string str, string pattern, out Match match, RegexOptions options = RegexOptions.None) =>
        (match = str.Match(pattern, options)).Success;

    public static bool TryMatchGlobal(this string str, string pattern, out string[] matchedArr, RegexOptions options = RegexOptions.None) =>
        (matchedArr = str.MatchGlobal(pattern, options)).Length > 0;

    public static bool TryMatchAllGlobal(this string str, string pattern, out MatchCollection matches, RegexOptions options = RegexOptions.None) =>
        (matches = str.MatchAllGlobal(pattern, options)).Count > 0;

    public static Group[] ToArray(this GroupCollection groups) => [.. groups.Cast<Group>()];
    public static Match[] ToArray(this MatchCollection matches) => [.. matches.Cast<Match>()];

    public static T Extract<T>(this string str, ExtractionPlan<T> plan) => plan.Extract(str);
    public static T Extract<T>(this string str, ExtractionOptions options = default) => str.Extract<T>(_GetRegexFromType(typeof(T)), options);
    public static T Extract<T>(this string str, string rx, ExtractionOptions options = default) => str.Extract<T>(new Regex(rx), options);

    public static T Extract<T>(this string str, string rx, RegexOptions rxOptions, ExtractionOptions options = default) =>
        str.Extract<T>(new Regex(rx, rxOptions), options);

    public static T Extract<T>(this string str, Regex rx, ExtractionOptions options = default) => new ExtractionPlan<T>(rx, options).Extract(str);

    /// <summary>One record for each text, made when the result is walked.</summary>
    public static IEnumerable<T> Extract<T>(this IEnumerable<string> str, ExtractionPlan<T> plan) => str.Select(plan.Extract);

    public static IEnumerable<T> Extract<T>(this IEnumerable<string> str, ExtractionOptions options = default) =>
        str.Extract<T>(_GetRegexFromType(typeof(T)), options);

    public static IEnumerable<T> Extract<T>(this IEnumerable<string> str, string rx, ExtractionOptions options = default) =>
        str.Extract<T>(new Regex(rx), options);

    public static IEnumerable<T> Extract<T>(this IEnumerable<string> str, string rx, RegexOptions rxOptions, ExtractionOptions options = default) =>
        str.Extract<T>(new Regex(rx, rxOptions), options);

    public static IEnumerable<T> Extract<T>(this IEnumerable<string> str, Regex rx, ExtractionOptions options = default) =>
        str.Extract(new ExtractionPlan<T>(rx, options));

    /// <summary>The type's own public constants EXTRACT_PATTERN and, if there is one, EXTRACT_OPTIONS.</summary>
    public static Regex _GetRegexFromType(Type type)
    {
        var pattern = Constant("EXTRACT_PATTERN") ?? throw new ArgumentException(
            $"No text pattern, regex or match was given, and {type.Name} declares no public constant EXTRACT_PATTERN");
        return new((string)pattern, (RegexOptions)(Constant("EXTRACT_OPTIONS") ?? RegexOptions.None));

        object? Constant(string name) =>
            type.GetField(name, BindingFlags.Public | BindingFlags.Static) is { IsLiteral: true } field ? field.GetValue(null) : null;
    }
}
