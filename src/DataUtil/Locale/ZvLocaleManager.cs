namespace Orvantis.DataUtil;

public enum LocaleLang { En, Ko, Jp, ZhCn, ZhTw, De, Fr, Es }

/// <summary>How texts of one language look: a label's material is exchanged for the one at the same place of the output list.</summary>
readonly record struct LocaleFont(
    Font? UiFont, Font? Font, Material? DefaultMaterial, Material[] InputMaterial, Material[] OutputMaterial, float GlobalScale);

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

    public Font? uiFontEn, uiFontKo, uiFontJp;
    public Font? fontEn, fontKo, fontJp;
    public Material? fontEnDefaultMaterial, fontKoDefaultMaterial, fontJpDefaultMaterial;
    public Material[] fontEnInputMaterial = [], fontKoInputMaterial = [], fontJpInputMaterial = [];
    public Material[] fontEnOutputMaterial = [], fontKoOutputMaterial = [], fontJpOutputMaterial = [];
    public float fontEnGlobalScale = 1, fontKoGlobalScale = 1, fontJpGlobalScale = 1;

    /// <summary>Other languages keep the look of their labels.</summary>
    internal LocaleFont? Look => curLocaleLang switch
    {
        LocaleLang.En => new(uiFontEn, fontEn, fontEnDefaultMaterial, fontEnInputMaterial, fontEnOutputMaterial, fontEnGlobalScale),
        LocaleLang.Ko => new(uiFontKo, fontKo, fontKoDefaultMaterial, fontKoInputMaterial, fontKoOutputMaterial, fontKoGlobalScale),
        LocaleLang.Jp => new(uiFontJp, fontJp, fontJpDefaultMaterial, fontJpInputMaterial, fontJpOutputMaterial, fontJpGlobalScale),
        _ => null,
    };

    /// <summary>It has nothing to prepare.</summary>
    public static void StaticInit() { }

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

    public void SetFontEnDataUI(Font font) => uiFontEn = font;
    public void SetFontKoDataUI(Font font) => uiFontKo = font;
    public void SetFontJpDataUI(Font font) => uiFontJp = font;

    public void SetFontEnDataRichText(Font fontAsset, Material defaultMat, Material[] inputMat, Material[] outputMat) =>
        (fontEn, fontEnDefaultMaterial, fontEnInputMaterial, fontEnOutputMaterial) = (fontAsset, defaultMat, inputMat, outputMat);

    public void SetFontKoDataRichText(Font fontAsset, Material defaultMat, Material[] inputMat, Material[] outputMat) =>
        (fontKo, fontKoDefaultMaterial, fontKoInputMaterial, fontKoOutputMaterial) = (fontAsset, defaultMat, inputMat, outputMat);

    public void SetFontJpDataRichText(Font fontAsset, Material defaultMat, Material[] inputMat, Material[] outputMat) =>
        (fontJp, fontJpDefaultMaterial, fontJpInputMaterial, fontJpOutputMaterial) = (fontAsset, defaultMat, inputMat, outputMat);
}
