namespace Orvantis.DataUtil;

public enum LocaleLang { En, Ko, Jp, ZhCn, ZhTw, De, Fr, Es }

/// <summary>How texts of one language look: a label's material is exchanged for the one at the same place of the output list.</summary>
public sealed record LocaleFont
{
    public Font? uiFont;
    public Font? font;
    public Material? defaultMaterial;
    public Material[] inputMaterial = [];
    public Material[] outputMaterial = [];
    public float globalScale = 1;
}

/// <summary>A small table of texts of its own, for labels that are placed with an id. The first manager stays.</summary>
public sealed class ZvLocaleManager : Component
{
    static bool _staticIniting;

    public static ZvLocaleManager? Instance { get; private set; }

    public bool useDeviceLanguage;
    public LocaleLang curLocaleLang;
    public TextAsset? localeJsonAsset;

    /// <summary>By escaped id an object with a text for each language; a text that is missing shows the id.</summary>
    public JSONObject? localeJson;

    /// <summary>Other languages keep the look of their labels.</summary>
    public Dictionary<LocaleLang, LocaleFont> fonts = new() { [LocaleLang.En] = new(), [LocaleLang.Ko] = new(), [LocaleLang.Jp] = new() };

    /// <summary>While a manager exists it keeps its table and language.</summary>
    public static void StaticInitWithJson(string jsonStr = "{}", LocaleLang defaultLang = LocaleLang.En, bool useDeviceLanguage = false)
    {
        _staticIniting = true;
        try
        {
            var manager = new ZvLocaleManager
            {
                localeJson = FastJson.ParseNode(jsonStr) as JSONObject,
                useDeviceLanguage = useDeviceLanguage,
                curLocaleLang = defaultLang,
            };
            manager.SetLangFromDeviceLang();
            Scene.Current.Add(new("ZvLocaleManager") { Components = [manager] });
        }
        finally
        {
            _staticIniting = false;
        }
    }

    public override void OnCreate()
    {
        if (Instance != null)
        {
            SceneObject.Destroy();
            return;
        }
        Instance = this;
        Scene.Persistent.Add(SceneObject);
        if (_staticIniting)
            return;
        SetLangFromDeviceLang();
        if (localeJson is null && localeJsonAsset != null)
            localeJson = FastJson.ParseNode(localeJsonAsset.Text) as JSONObject;
    }

    public void SetLangFromDeviceLang()
    {
        if (useDeviceLanguage)
            curLocaleLang = App.Language.Split('-')[0] switch { "ja" => LocaleLang.Jp, "ko" => LocaleLang.Ko, _ => LocaleLang.En };
    }

    public string GetLocaleString(string idStr) =>
        (localeJson?[StringUtil.Escape(idStr)] as JSONObject)?.GetFieldString(curLocaleLang.ToString(), null) ?? idStr;

    public void SetFontEnDataUI(Font font) => fonts[LocaleLang.En].uiFont = font;
    public void SetFontKoDataUI(Font font) => fonts[LocaleLang.Ko].uiFont = font;
    public void SetFontJpDataUI(Font font) => fonts[LocaleLang.Jp].uiFont = font;

    public void SetFontEnDataRichText(Font fontAsset, Material defaultMat, Material[] inputMat, Material[] outputMat) =>
        SetRichText(LocaleLang.En, fontAsset, defaultMat, inputMat, outputMat);

    public void SetFontKoDataRichText(Font fontAsset, Material defaultMat, Material[] inputMat, Material[] outputMat) =>
        SetRichText(LocaleLang.Ko, fontAsset, defaultMat, inputMat, outputMat);

    public void SetFontJpDataRichText(Font fontAsset, Material defaultMat, Material[] inputMat, Material[] outputMat) =>
        SetRichText(LocaleLang.Jp, fontAsset, defaultMat, inputMat, outputMat);

    void SetRichText(LocaleLang lang, Font fontAsset, Material defaultMat, Material[] inputMat, Material[] outputMat) =>
        (fonts[lang].font, fonts[lang].defaultMaterial, fonts[lang].inputMaterial, fonts[lang].outputMaterial) =
            (fontAsset, defaultMat, inputMat, outputMat);
}
