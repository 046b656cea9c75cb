/*
 * Builds the pieces of the title screen and the small components that keep them current. The
 * builders put the controls they make into fields of the Initializer they are given, so building a
 * piece also wires it up. StatusLine reads title.buttonStart, which StartButton sets, so
 * StartButton has to run first. After that, StartLine works out the look of the status plate from
 * the button and the text in each late frame.
 */
namespace Orvantis.Game;

static partial class TitleCanvas
{
    /// <summary>
    /// The motion takes its object as an argument, so the shared array holds nothing of a single
    /// panel. That object must carry an Image, as DarkPanel's does.
    /// </summary>
    static readonly AnimatorState[] Lifts = [new("Lifting") { Motion = panel => Fade(panel.Need<Image>(), 0.5f, 0, 0.8f), Stays = true }];
    static readonly AnimatorState[] Breathes = [new("Breathing") { Motion = text => Breathe(text), Loop = true }];

    static SceneObject DarkPanel(Initializer title) => new("DarkPanel")
    {
        UiRect = UiRect.Fill(),
        Components =
        [
            title.darkPanel = new() { Color = Palette.Ink with { A = 0 }, TakesPointer = false },
            title.darkPanelAnimator = new() { States = Lifts, Real = true },
        ],
    };

    /// <summary>A tap anywhere starts the game.</summary>
    static SceneObject StartButton(Initializer title) => new("ButtonStart")
    {
        UiRect = UiRect.Fill(),
        Components = [new Image { Color = Color.Clear }, title.buttonStart = new() { ShowsState = false }],
    };

    /// <summary>
    /// StartLine receives the button's value at this moment. Before StartButton has run it would
    /// get null and fail in its first late frame.
    /// </summary>
    static SceneObject StatusLine(Initializer title)
    {
        var plate = new Image { Sprite = Assets.Get<Sprite>("UI/button-primary"), TakesPointer = false };
        var line = Text(out title.textLogin, 19, align: Align.Center, ink: true).Filling(new(12, 12, 2, 10))
            .With(title.textLoginAnimator = new() { States = Breathes, Real = true });
        title.textLogin.Wrap = true;
        return new("Status")
        {
            UiRect = UiRect.OnBoard(192, 478, 308, 76),
            Components = [plate, new StartLine { plate = plate, text = title.textLogin, button = title.buttonStart }],
            Children = [line],
        };
    }

    /// <summary>
    /// Built inactive. The button, icon and label land in the title's fields, so the holder of the
    /// Initializer can fill them before showing the badge.
    /// </summary>
    static SceneObject AccountBadge(Initializer title) => new("AccountBadge")
    {
        UiRect = UiRect.OnBoard(206, 564, 280, 44),
        Active = false,
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel-hud") }, title.loginAccountTypeHolderButton = new()],
        Children = [Picture(out title.loginAccountTypeImage, "", 30).At(10, 0, Align.Left),
            Text(out title.loginAccountTypeText, 16, align: Align.Center, ink: true).Filling(new(42, 12, 0, 0))],
    };

    /// <summary>Frames a second, for developers.</summary>
    static SceneObject FrameRate()
    {
        // The counter exists before its label because Text writes the label straight into
        // counter.text. The same object then carries both.
        var counter = new FPS();
        return Text(out counter.text, 14, Palette.Value, ink: true).Named("Fps").OnBoard(1180, 692, 90, 22, Align.BottomRight).With(counter);
    }

    /// <summary>
    /// The popup is handed out separately so that the caller can place it later among the children
    /// than the button itself.
    /// </summary>
    static SceneObject LanguageButton(out SceneObject popup)
    {
        popup = PopupLanguage.Build(out var picker);
        var dropdown = Dropdown(out var button, out var value, 168).OnBoard(1096, 16, Align.TopRight).Named("ButtonLanguage");
        return dropdown.With(new LanguageButton { button = button, text = value, picker = picker });
    }

    /// <summary>
    /// Reads the colour anew at each step and replaces only its alpha, so a tint set during the
    /// fade survives.
    /// </summary>
    static Tween Fade(Image panel, float from, float to, float seconds) =>
        Tween.Run(from, to, seconds, alpha => panel.Color = panel.Color with { A = alpha });

    /// <summary>
    /// One full turn of the sine in 1.8 seconds: the size runs from 1 to 1.03, back through 1 to
    /// 0.97, and ends at 1. Start and end match and the pace is even, so the loop shows no jump.
    /// </summary>
    static Tween Breathe(SceneObject text) => Tween.Run(0, MathF.Tau, 1.8f, turn =>
    {
        var size = 1 + 0.03f * MathF.Sin(turn);
        text.LocalScale = new(size, size, 1);
    }).Ease(Ease.Linear);
}

/// <summary>A yellow plate as long as a tap starts the game; a plain line while it tells how far things are.</summary>
public sealed class StartLine : Component
{
    public Image plate;
    public Label text;
    public Button button;

    /// <summary>
    /// Null until the first late frame, so the first comparison always differs and the look is set
    /// even when the button is not ready.
    /// </summary>
    bool? isReady;

    public override void OnLateFrame()
    {
        var ready = button.Interactable && text.SceneObject.Active;
        if (ready == isReady)
            return;

        // Plate, colour and ink are written only when readiness flips. A colour set elsewhere
        // therefore stays until the next flip.
        isReady = ready;
        plate.Enabled = ready;
        text.Color = ready ? Palette.OnYellow : Palette.Main;
        Ink(text, !ready);
    }
}

/// <summary>Shows the language in use and opens the picker.</summary>
public sealed class LanguageButton : Component
{
    public Button button;
    public Label text;
    public PopupLanguage picker;

    public override void OnCreate()
    {
        button.Clicked.Add(() => picker.SetOn());
        // Without a LocalizeManager the label falls back to Korean.
        text.Text = LocalizeManager.GetLangStr(LocalizeManager.instance?.type ?? LocalizeCsvData.Type.KO);
    }
}
