namespace Orvantis.Game;

/// <summary>The language in use; every text is written in Korean and looked up here.</summary>
public sealed class LocalizeManager : Component
{
    public static LocalizeManager? instance;

    public LocalizeCsvData.Type type;

    /// <summary>Writes numbers as the player is used to.</summary>
    public System.Globalization.CultureInfo localCultureInfo = System.Globalization.CultureInfo.InvariantCulture;

    /// <summary>Stands for the decimal point where the language writes a comma.</summary>
    public char pointChar = '.';

    public event Action? eventChangeLanguage;

    public override void OnCreate() => instance = this;

    /// <summary>The text in the player's language, or the Korean one.</summary>
    public string GetString(string key) => key;

    public bool IsKorean() => type == LocalizeCsvData.Type.KO;

    /// <summary>Every language keeps the point so far.</summary>
    public bool IsUseEuropeComma() => false;

    public void RaiseChangeLanguage() => eventChangeLanguage?.Invoke();
}
