using System.Globalization;
using static Orvantis.Game.LocalizeCsvData.Type;

namespace Orvantis.Game;

/// <summary>The language in use; every text is written in Korean and looked up here.</summary>
public sealed class LocalizeManager : Component
{
    const string Preference = "__language__";

    [Manager]
    public static LocalizeManager instance = null!;

    /// <summary>The loading scene reads every table anew.</summary>
    public static bool reloadCSV;

    /// <summary>Texts change with the reload, not one by one.</summary>
    public static bool disableChangeEvent;

    public LocalizeCsvData.Type type;

    /// <summary>Writes numbers as the player is used to.</summary>
    public CultureInfo localCultureInfo = CultureInfo.InvariantCulture;
    public char pointChar = '.';
    public char number3Char = ',';
    public Font? godoM = Font.Main, notoSansCJKkr = Font.OfSystem("Noto Sans CJK KR"), notoSansCJKjp = Font.OfSystem("Noto Sans CJK JP");

    public event Action? eventChangeLanguage;

    [AtLoad]
    public static void StaticInit()
    {
        reloadCSV = disableChangeEvent = false;
        LocalizeCsvData.LoadSync();
    }

    public override void OnCreate()
    {
        if (instance != this)
        {
            SceneObject.Destroy();
            return;
        }

        type = StoredOrOwn();
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = localCultureInfo = CultureInfo.InvariantCulture;
        ChangeFont(type);
        GameConst.ConstInit();
    }

    public override void OnDestroy()
    {
        if (instance != this)
            return;

        ChangeFont(KO);
    }

    /// <summary>The text in the player's language, or the Korean one.</summary>
    public string GetString(string strKey)
    {
        if (string.IsNullOrEmpty(strKey) || !LocalizeCsvData.dict.TryGetValue(strKey, out var row))
            return strKey;

        var text = (int)type < row.allLanguages.Length ? row.allLanguages[(int)type] : null;
        return string.IsNullOrWhiteSpace(text) ? strKey : text;
    }

    public void ChangeLanguage(LocalizeCsvData.Type type)
    {
        this.type = type;
        Preferences.Set(Preference, type.ToString());
        GameConst.ConstInit();
        ChangeFont(type);
        if (!disableChangeEvent)
            Raise(ref eventChangeLanguage);
    }

    /// <summary>Chinese signs are drawn apart in Korea and in Japan.</summary>
    public void ChangeFont(LocalizeCsvData.Type type)
    {
        if (godoM is { Fallbacks.Count: > 0 } && notoSansCJKkr is not null && notoSansCJKjp is not null)
            godoM.Fallbacks[0] = type == JA ? notoSansCJKjp : notoSansCJKkr;
    }

    /// <summary>A language's name for itself.</summary>
    public static string GetLangStr(LocalizeCsvData.Type type) => type switch
    {
        KO => "한국어",
        JA => "日本語",
        Zh_Hans => "简体中文",
        Zh_Hant => "繁體中文",
        DE => "Deutsch",
        FR => "Français",
        ES => "Español",
        _ => "English",
    };

    /// <summary>Writes dates; in one way for all where the system's library of languages is missing.</summary>
    public static CultureInfo CultureOf(LocalizeCsvData.Type type)
    {
        try
        {
            return CultureInfo.GetCultureInfo(type.ToString().ToLowerInvariant().Replace('_', '-'));
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.InvariantCulture;
        }
    }

    /// <summary>The server has sent new texts.</summary>
    public void RaiseChangeLanguage()
    {
        foreach (var label in Scene.All<ZvLocaleTMPQel>())
            label.Renew();
        Raise(ref eventChangeLanguage);
    }

    public bool IsKorean() => type == KO;
    public bool IsEnglish() => type == EN;

    /// <summary>Every language keeps the point so far.</summary>
    public bool IsUseEuropeComma() => false;

    static LocalizeCsvData.Type StoredOrOwn()
    {
        if (Enum.TryParse<LocalizeCsvData.Type>(Preferences.GetText(Preference), out var stored) && Enum.IsDefined(stored))
            return stored;

        var own = LanguageOf(App.Language);
        Preferences.Set(Preference, own.ToString());
        return own;
    }

    /// <param name="device">Such as "ko-KR".</param>
    public static LocalizeCsvData.Type LanguageOf(string device) => device.Split('-')[0] switch
    {
        "fr" => FR,
        "de" => DE,
        "ja" => JA,
        "ko" => KO,
        "es" => ES,
        "zh" => Chinese(device),
        _ => EN,
    };

    static LocalizeCsvData.Type Chinese(string name) => name switch
    {
        _ when name.Contains("Hant") || name.EndsWith("TW") || name.EndsWith("HK") || name.EndsWith("MO") => Zh_Hant,
        _ when name.Contains("Hans") || name.EndsWith("CN") || name.EndsWith("SG") => Zh_Hans,
        _ => EN,
    };
}
