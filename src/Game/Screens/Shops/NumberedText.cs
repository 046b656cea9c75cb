namespace Orvantis.Game;

/// <summary>A label whose text names a number, in the player's language.</summary>
public sealed class NumberedText : Component
{
    public int number;

    string? format;

    public override void OnCreate()
    {
        format = Need<Label>().Text;
        if (LocalizeManager.instance != null)
            LocalizeManager.instance.eventChangeLanguage += Write;
        Write();
    }

    void Write() => Need<Label>().Text = LocalizeString.Format(format!.LC(), number);
}
