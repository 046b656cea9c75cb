namespace Orvantis.Game;

/// <summary>The language in use; every text is written in Korean and looked up here.</summary>
public sealed class LocalizeManager : Component
{
    public static LocalizeManager? instance;

    public LocalizeCsvData.Type type;

    /// <summary>Writes numbers as the player is used to.</summary>
    public System.Globalization.CultureInfo localCultureInfo = System.Globalization.CultureInfo.InvariantCulture;

    public event Action? eventChangeLanguage;

    public override void OnCreate() => instance = this;

    /// <summary>The text in the player's language, or the Korean one.</summary>
    public string GetString(string key) => key;

    public bool IsKorean() => type == LocalizeCsvData.Type.KO;

    public void RaiseChangeLanguage() => eventChangeLanguage?.Invoke();
}
