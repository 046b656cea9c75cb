namespace Orvantis.Game;

/// <summary>Puts a label into the player's language when it is created, and again when the server sends other texts.</summary>
public sealed class ZvLocaleTMPQel : Component
{
    /// <summary>Code writes the text itself.</summary>
    public bool textFromCode;

    /// <summary>The Korean text; the label's own when blank.</summary>
    public string? idStr;
    public Label? tmp;
    string? shown;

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
            tmp.Text = shown = text;
    }

    /// <summary>What code has written over it since stays.</summary>
    public void Renew()
    {
        if (shown is not null && tmp?.Text == shown)
            SetString();
    }

    public void SetFont() { }
    public void SetTransform() { }
}
