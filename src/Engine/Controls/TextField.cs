namespace Orvantis.Engine;

/// <summary>A line that the player writes.</summary>
public sealed partial class TextField : Control
{
    string text = "";

    public Label Label { get; set; } = null!;

    /// <summary>Shown while the text is empty.</summary>
    public Label? Hint { get; set; }

    /// <summary>Raises Changed when it differs, whoever sets it.</summary>
    public string Text
    {
        get => text;
        set
        {
            value ??= "";
            if (text == value)
                return;

            text = value;
            caret = Math.Min(caret, text.Length);
            mark = Math.Min(mark, text.Length);
            ShowText();
            Changed.Raise(text);
        }
    }
    public EngineEvent<string> Changed { get; } = new();

    /// <summary>Enter was pressed.</summary>
    public EngineEvent<string> Submitted { get; } = new();

    /// <summary>Text, place and new character in; the character to keep out, '\0' for none.</summary>
    public Func<string, int, char, char>? Check { get; set; }

    /// <summary>0 is without limit.</summary>
    public int Limit { get; set; }

    /// <summary>Shows dots, and nothing of it can be copied.</summary>
    public bool Conceals { get; set; }

    /// <summary>Characters go to it.</summary>
    [NotCopied]
    public bool IsFocused
    {
        get => ReferenceEquals(Selected, this);
        set
        {
            if (value)
                Selected = this;
            else if (IsFocused)
                Selected = null;
        }
    }

    public override void OnEnable()
    {
        Label.Rich = false;
        ShowText();
    }

    private protected override void OnSelected(bool selected)
    {
        caret = mark = selected ? text.Length : 0;
        ShowText();
    }

    public override void OnPointerDown(PointerEvent? pointer)
    {
        base.OnPointerDown(pointer);
        if (pointer is not null && IsFocused)
            caret = mark = IndexAt(pointer.Position);
        ShowCaret();
    }

    public override void OnDrag(PointerEvent? pointer)
    {
        if (pointer is null || !IsFocused)
            return;

        caret = IndexAt(pointer.Position);
        ShowCaret();
    }
}
