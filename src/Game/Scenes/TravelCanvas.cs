/*
 * Builds the canvas for travelling: a closed iris, a flash and the title with its loading ring.
 * TravelScreen holds the same parts that are placed in the tree, so it can drive them directly.
 * The three objects start inactive, and the title comes last to lie over the darkness.
 */
namespace Orvantis.Game;

/// <summary>Over the battle, but under its windows, as the hero travels on while the player reads: darkness on the way, and the name of the place.</summary>
static class TravelCanvas
{
    /// <summary>
    /// Has to stay below the order of the windows, or the darkness would cover what the player
    /// reads.
    /// </summary>
    const int Order = GameCanvas.InGameOrder + 1;

    public static SceneObject Build()
    {
        // Iris and flash take no pointer, so touches pass through them to what lies below.
        var screen = new TravelScreen
        {
            lens = new(),
            iris = new() { TakesPointer = false, Openness = IrisGraphic.Closed },
            flash = new() { TakesPointer = false },
            titleGroup = new(),
        };
        return new("CanvasTravel")
        {
            Components = [new Canvas { Order = Order }, screen, screen.lens],
            Children =
            [
                new("Iris") { Active = false, UiRect = UiRect.At(0, 0, 0, 0, Align.BottomLeft), Components = [screen.iris] },
                new("Flash") { Active = false, UiRect = UiRect.Fill(), Components = [screen.flash] },
                new("Title")
                {
                    Active = false,
                    UiRect = new() { Size = new(900, 160), AnchoredPosition = new(0, TravelScreen.TitlePlace) },
                    Components = [screen.titleGroup],
                    Children =
                    [
                        Text(out screen.title, 44, align: Align.Top, ink: true).In(UiRect.Fill()),
                        Loading(40).In(new() { Size = new(40), AnchoredPosition = default }).As(out screen.loading).Hidden(),
                    ],
                },
            ],
        };
    }
}
