/*
 * Fits labels and pictures to the language in use, at creation and again at each
 * eventChangeLanguage. Localize takes the label's first text as its Korean key and the label's
 * first size and spacing as its base, so textFromCode has to be set before OnCreate. LocalizeImage
 * does the like with a sprite for each language. Without a LocalizeManager both take the language
 * to be Korean.
 */
namespace Orvantis.Game;

/// <summary>What a language adds to the size and spacing of a label.</summary>
public struct LocalizeSpacingOption
{
    /// <summary>
    /// Differences, not sizes: each is added to the label's own value, so 0 keeps it.
    /// </summary>
    public float fontSize, characterSpacing, wordSpacing, lineSpacing, paragraphSpacing;
}

/// <summary>
/// Unlike the spacing, these values replace what the label has.
/// </summary>
public struct LocalizeOverrideOption
{
    public bool autoSize;

    /// <summary>How much narrower letters may become.</summary>
    public float autoSizeWD;
}

public sealed class LocalizeSpacingOptionDict : Dictionary<LocalizeCsvData.Type, LocalizeSpacingOption>;
public sealed class LocalizeOverrideOptionDict : Dictionary<LocalizeCsvData.Type, LocalizeOverrideOption>;
public sealed class LocalizeSpriteDict : Dictionary<LocalizeCsvData.Type, Sprite>;

/// <summary>Keeps a label in the player's language, with the spacing that suits it.</summary>
public sealed class Localize : Component
{
    const float SmallestLetters = 12;

    public Label tmpro;
    /// <summary>
    /// Both the key for the table and the text shown in Korean.
    /// </summary>
    public string idKeyStr = "";

    /// <summary>Code writes the text; only the spacing is set here.</summary>
    public bool textFromCode;
    /// <summary>
    /// The label as it was before any option. SetOptions starts from here each time, so changes do
    /// not pile up: size 20 with an offset of -2 gives 18 however often it runs.
    /// </summary>
    public LocalizeSpacingOption spacingOptionOri;
    public LocalizeSpacingOptionDict? spacingOptionOffsets;
    public LocalizeOverrideOptionDict? overrideOptions;

    static LocalizeCsvData.Type Language => LocalizeManager.instance?.type ?? LocalizeCsvData.Type.KO;

    public override void OnCreate()
    {
        tmpro = Need<Label>();
        if (!textFromCode)
        {
            idKeyStr = StringUtil.Unescape(tmpro.Text, true);
            if (Language != LocalizeCsvData.Type.KO)
                SetText();
        }
        // SetOptions reads both dictionaries without a null check, so they must exist before it
        // runs.
        spacingOptionOffsets ??= [];
        overrideOptions ??= [];
        var own = tmpro.Spacing;
        spacingOptionOri = new() { fontSize = tmpro.Size, characterSpacing = own.X, wordSpacing = own.Y, lineSpacing = own.Z, paragraphSpacing = own.W };
        SetOptions();
        if (LocalizeManager.instance is { } manager)
            manager.eventChangeLanguage += OnChangeLanguage;
    }

    public string GetLocalizedString() => Language == LocalizeCsvData.Type.KO ? idKeyStr : idKeyStr.LC();

    public void SetText() => tmpro.Text = GetLocalizedString();

    /// <summary>A language without options of its own changes nothing.</summary>
    public void SetOptions()
    {
        if (spacingOptionOffsets!.TryGetValue(Language, out var add))
        {
            var own = spacingOptionOri;
            tmpro.Size = own.fontSize + add.fontSize;
            tmpro.Spacing = new(own.characterSpacing + add.characterSpacing, own.wordSpacing + add.wordSpacing,
                own.lineSpacing + add.lineSpacing, own.paragraphSpacing + add.paragraphSpacing);
        }
        // autoSizeWD is in percent: 30 becomes a Squeeze of 0.3. Without autoSize the MinSize is
        // 0.
        if (overrideOptions!.TryGetValue(Language, out var option))
            (tmpro.MinSize, tmpro.Squeeze) = (option.autoSize ? SmallestLetters : 0, option.autoSizeWD / 100);
    }

    public void OnChangeLanguage()
    {
        if (!textFromCode)
            SetText();
        SetOptions();
    }
}

/// <summary>Shows the picture made for the player's language, else the English one.</summary>
public sealed class LocalizeImage : Component
{
    public Image image;
    public LocalizeSpriteDict localizedSprites = [];

    public override void OnCreate()
    {
        image = Need<Image>();
        SetImage();
        if (LocalizeManager.instance is { } manager)
            manager.eventChangeLanguage += SetImage;
    }

    /// <summary>
    /// Tries the language in use, then English; with neither, the image's sprite becomes null.
    /// </summary>
    public void SetImage() => image.Sprite =
        localizedSprites.GetValueOrDefault(LocalizeManager.instance?.type ?? LocalizeCsvData.Type.KO)
            ?? localizedSprites.GetValueOrDefault(LocalizeCsvData.Type.EN);
}
