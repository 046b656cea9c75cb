namespace Orvantis.Game;

/// <summary>The battle screen, and above it the frames and popups of the game. The title shows both when play starts.</summary>
static class GameCanvas
{
    public const int InGameOrder = 0, UiOrder = 10, TitleOrder = 20, OverlayOrder = 30;

    public static SceneObject Build() => new("GameCanvas")
    {
        Children =
        [
            new("CanvasInGame") { Components = [new Canvas { Order = InGameOrder }, new CanvasGroup()] },
            new("CanvasUI")
            {
                Components = [new Canvas { Order = UiOrder }, new CanvasGroup()],
                Children = [new("FrameGroup") { UiRect = UiRect.Fill(), Children = [SettingFrame.Build()] }, new("PopupGroup") { UiRect = UiRect.Fill() }],
            },
        ],
    };
}
