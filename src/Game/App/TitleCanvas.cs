/*
 * Assembles the title canvas around a single Initializer, which the builders fill with the
 * controls it works with. The order of the children matters: StartButton sets the button that
 * StatusLine reads, and LanguageButton makes the popup that is listed further down.
 */
namespace Orvantis.Game;

/// <summary>The title, until play starts.</summary>
static partial class TitleCanvas
{
    public static SceneObject Build()
    {
        var title = new Initializer();
        var screen = new SceneObject("Title")
        {
            UiRect = UiRect.Fill(),
            Children =
            [
                TitlePicture.Build(),
                DarkPanel(title),
                StartButton(title),
                TitleLogo.Build(),
                StatusLine(title),
                TitleLoginMenu.Build(out title.titleLoginMenu),
                AccountBadge(title),
                Text(out title.textVersion, 14, Palette.Second, ink: true).OnBoard(20, 688, 300, 24, Align.BottomLeft),
                new SceneObject("WhitePanel") { UiRect = UiRect.Fill(), Components = [title.whitePanel = new() { TakesPointer = false }] },
                PopupRule.Build(out title.popupRule),
                LanguageButton(out var languages),
                LoadGameFrame.Build(out title.loadGameFrame),
                languages,
                PopupAccountRestore.Build(out title.popupAccountRestore),
            ],
        };
        // List elements are evaluated from left to right, so FrameRate has set title.fps, and the
        // screen all its other fields, before the Initializer is attached to its object.
        return new("CanvasTitle")
        {
            Components = [new Canvas { Order = GameCanvas.TitleOrder }],
            Children = [screen, FrameRate().As(out title.fps), new("Initializer") { Components = [title] }],
        };
    }
}
