/*
 * Checks a language code against the fixed list and falls back to "KO" for an unknown code or a
 * missing value.
 */
namespace Orvantis.Server;

public static class Languages
{
    /// <summary>
    /// Case counts: "EN" is known, but Known("en") gives "KO".
    /// </summary>
    static readonly string[] All = ["KO", "EN", "JA", "DE", "FR", "ES", "Zh_Hans", "Zh_Hant"];

    /// <summary>Korean for anything that the game does not speak.</summary>
    public static string Known(string language) => IsKnown(language) ? language : "KO";

    public static string Of(Connection data, int user) => data.Value<string>($"select language from account where user_idx = {user}") ?? "KO";

    public static bool IsKnown(string language) => All.Contains(language);
}
