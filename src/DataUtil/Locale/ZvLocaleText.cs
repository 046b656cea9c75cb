namespace Orvantis.DataUtil;

/// <summary>Gives the label beside it text, font and size of the language in use.</summary>
public abstract class ZvLocaleText : Component
{
    /// <summary>Code sets the text.</summary>
    public bool textFromCode;

    /// <summary>The label's own text when it is blank.</summary>
    public string? idStr;
    public bool useEnLocale = true, useKoLocale = true, useJpLocale = true;
    public float fontEnLocalScale = 1, fontKoLocalScale = 1, fontJpLocalScale = 1;

    protected Label label = null!;

    protected static ZvLocaleManager? Manager => ZvLocaleManager.Instance.Alive();
    private protected static LocaleFont? Look => Manager?.Look;

    protected float LocalScale => Manager?.curLocaleLang switch
    {
        LocaleLang.En => fontEnLocalScale,
        LocaleLang.Ko => fontKoLocalScale,
        LocaleLang.Jp => fontJpLocalScale,
        _ => 1,
    };

    public override void OnCreate()
    {
        label = Need<Label>();
        if (StringUtil.IsNullOrWhiteSpace(idStr))
            idStr = label.Text;
    }

    public void Init()
    {
        SetFont();
        if (!textFromCode)
            SetString();
        SetTransform();
    }

    public abstract void SetFont();
    public void SetString() => label.Text = Manager?.GetLocaleString(idStr ?? "") ?? label.Text;

    /// <summary>Each call scales again.</summary>
    public abstract void SetTransform();
}

/// <summary>For labels with tags; whoever owns the label calls Init.</summary>
public sealed class ZvLocaleRichText : ZvLocaleText
{
    public Label richText => label;

    public override void SetFont()
    {
        if (Look is not { Font: { } font } look)
            return;
        label.Font = font;
        var place = look.InputMaterial.IndexOf(label.Material);
        label.Material = (place < 0 ? look.DefaultMaterial : look.OutputMaterial[place])!;
    }

    public override void SetTransform() => label.Size *= (Look?.GlobalScale ?? 1) * LocalScale;
}

/// <summary>For plain labels, whose sizes are whole numbers; works by itself.</summary>
public sealed class ZvLocaleUIText : ZvLocaleText
{
    public Label uiText => label;

    public override void OnCreate()
    {
        base.OnCreate();
        if (Manager?.curLocaleLang switch { LocaleLang.En => useEnLocale, LocaleLang.Ko => useKoLocale, LocaleLang.Jp => useJpLocale, _ => false })
            Init();
    }

    public override void SetFont() => label.Font = Look?.UiFont ?? label.Font;

    public override void SetTransform()
    {
        if (Look is { } look)
            label.Size = (int)((int)(label.Size * look.GlobalScale) * LocalScale);
    }
}
