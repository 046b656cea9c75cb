namespace Orvantis.Game;

/// <summary>The line around a text field: aqua while typing, red when the text was refused.</summary>
public sealed class FieldLook : Component
{
    bool refused;
    string shown = "";

    public bool Refused { get => refused; set => refused = value; }

    public override void OnCreate() => Need<TextField>().Changed.Add(_ => refused = false);

    public override void OnLateFrame()
    {
        var now = refused ? "UI/input-refused" : Need<TextField>().IsFocused ? "UI/input-focus" : "UI/input";
        if (shown == now)
            return;

        shown = now;
        Need<Image>().Sprite = Assets.Get<Sprite>(now);
    }
}
