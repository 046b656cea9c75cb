namespace Orvantis.Game;

/// <summary>Puts a label into the player's language once, when it is created.</summary>
public sealed class ZvLocaleTMPQel : Component
{
    /// <summary>Code writes the text itself.</summary>
    public bool textFromCode;

    /// <summary>The Korean text; the label's own when blank.</summary>
    public string? idStr;
    public Label? tmp;

    public override void OnCreate()
    {
        tmp ??= Get<Label>();
        if (string.IsNullOrWhiteSpace(idStr))
            idStr = tmp?.Text;
        Init();
    }

    public void Init()
    {
        if (!textFromCode)
            SetString();
    }

    public void SetString()
    {
        if (tmp != null && idStr != null && LocalizeManager.instance?.GetString(idStr) is { } text)
            tmp.Text = text;
    }

    public void SetFont() { }
    public void SetTransform() { }
}
