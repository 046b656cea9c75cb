namespace Orvantis.Game;

public sealed class LocalizeCsvData
{
    public enum Type { KO, EN, JA, Zh_Hans, Zh_Hant, DE, FR, ES }
    public static void ReloadSync(byte[] csv) { }
}
