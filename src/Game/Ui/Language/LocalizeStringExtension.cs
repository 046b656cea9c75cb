/*
 * Gives the rest of the game short calls for translated texts, dates, numbers and filled formats.
 * Texts go through LocalizeManager.GetString, and dates follow the culture of the chosen language.
 * Numbers and formats use the manager's localCultureInfo instead, so a date and a number on one
 * screen may follow different cultures.
 */
using System.Globalization;

namespace Orvantis.Game;

public static class LocalizeStringExtension
{
    /// <summary>A Korean text in the player's language.</summary>
    public static string LC(this string strKey) => LocalizeManager.instance?.GetString(strKey) ?? strKey;

    /// <summary>A date in words.</summary>
    public static string toStringLC(this DateTimeOffset date) =>
        date.ToString("D", LocalizeManager.CultureOf(LocalizeManager.instance?.type ?? LocalizeCsvData.Type.KO));

    /// <summary>
    /// The format is a .NET one: with the invariant culture, 1234 and "N0" give "1,234".
    /// </summary>
    public static string ToStringLC(this int number, string format) => number.ToString(format, LocalizeString.Culture);
    public static string ToStringLC(this long number, string format) => number.ToString(format, LocalizeString.Culture);
    public static string ToStringLC(this float number, string format) => number.ToString(format, LocalizeString.Culture);
    public static string ToStringLC(this double number, string format) => number.ToString(format, LocalizeString.Culture);
}

/// <summary>Fills texts in the culture of the game's numbers.</summary>
public static class LocalizeString
{
    /// <summary>
    /// Read anew at each call, so a later change of localCultureInfo takes effect at once;
    /// invariant while there is no manager.
    /// </summary>
    internal static CultureInfo Culture => LocalizeManager.instance?.localCultureInfo ?? CultureInfo.InvariantCulture;

    public static string Format(string format, object? first) => string.Format(Culture, format, first);
    public static string Format(string format, object? first, object? second) => string.Format(Culture, format, first, second);
    public static string Format(string format, object? first, object? second, object? third) => string.Format(Culture, format, first, second, third);
    public static string Format(string format, params object?[] values) => string.Format(Culture, format, values);
}
