namespace Orvantis.Game;

/// <summary>A text in every language, by the Korean one.</summary>
public sealed class LocalizeCsvData
{
    public enum Type { KO, EN, JA, Zh_Hans, Zh_Hant, DE, FR, ES }

    public static Dictionary<string, LocalizeCsvData> dict = [];

    /// <summary>In the order of the languages.</summary>
    public string[] allLanguages = [];

    public static void LoadSync() { }
    public static void ReloadSync(byte[] csv) { }
}
