namespace Orvantis.Game;

/// <summary>A text of a guild and its length. A longer one can be typed, and is refused when it is sent.</summary>
public sealed class GuildTextField : Component
{
    const float CaptionWidth = 112, LengthWidth = 64;

    public TextField input;
    public Label textLength;
    public int limit;

    public string Text { get => input.Text; set => input.Text = value; }

    public static SceneObject Build(out GuildTextField field, string caption, int limit, float width)
    {
        field = new() { limit = limit };
        return Row(new UiRect { Size = new(width, 44) },
            Text(caption, 16, Palette.Second).Sized(CaptionWidth, 44),
            TextField(out field.input, "").Growing(),
            Text(out field.textLength, 14, Palette.Second, Align.Right).Sized(LengthWidth, 44)).With(field);
    }

    public override void OnCreate()
    {
        input.KeepPlain();
        input.Changed.Add(_ => ShowLength());
        ShowLength();
    }

    /// <summary>Why it can't be sent, or nothing.</summary>
    public string? Refusal(string ifEmpty, string ifLong)
    {
        var refusal = Text.Length == 0 ? ifEmpty.LC() : Text.Length > limit ? LocalizeString.Format(ifLong.LC(), limit) : null;
        input.Need<FieldLook>().Refused = refusal is not null;
        return refusal;
    }

    // Read anew, since cleaning the text has changed it meanwhile.
    void ShowLength() => textLength.Text = Text.Length > limit ? $"(<color=#ff0000>{Text.Length}</color>/{limit})" : $"({Text.Length}/{limit})";
}
