namespace Orvantis.Game;

/// <summary>Yellow leads, blue is the rest, aqua is paid by an advertisement; what is done is grey, but still answers.</summary>
public enum ButtonKind { Other, Aim, Ad, Done }

/// <summary>Pictures and text colours of a button; its face sinks while it is pressed.</summary>
public sealed class ButtonLook : Component
{
    const float Sinks = 4;

    /// <summary>Texts that change with the colour of the button.</summary>
    public List<Label> texts = [];
    public ButtonKind kind;

    bool isDown;

    public ButtonKind Kind
    {
        get => kind;
        set
        {
            kind = value;
            Dress();
        }
    }

    public override void OnCreate()
    {
        Need<Button>().StateChanged.Add(Show);
        Dress();
    }

    void Dress()
    {
        if (Get<Button>() is not { } button)
            return;

        var name = kind switch { ButtonKind.Aim => "primary", ButtonKind.Ad => "aqua", ButtonKind.Done => "disabled", _ => "secondary" };
        Need<Image>().Sprite = Assets.Get<Sprite>($"UI/button-{name}");
        button.PressedSprite = kind == ButtonKind.Done ? null : Assets.Get<Sprite>($"UI/button-{name}-pressed");
        button.DisabledSprite = Assets.Get<Sprite>("UI/button-disabled");
        ShowTexts(button.State);
    }

    void Show(ControlState state)
    {
        ShowTexts(state);
        var down = state == ControlState.Pressed;
        if (down == isDown)
            return;

        isDown = down;
        foreach (var child in SceneObject.Children)
            if (child.UiRect is { } rect)
                rect.AnchoredPosition += new Vector2(0, down ? -Sinks : Sinks);
    }

    void ShowTexts(ControlState state)
    {
        var off = state == ControlState.Disabled || kind == ButtonKind.Done;
        foreach (var text in texts)
        {
            text.Color = off ? Palette.OnGrey : kind == ButtonKind.Aim ? Palette.OnYellow : Palette.Main;
            Widgets.Ink(text, off || kind != ButtonKind.Aim);
        }
    }
}
