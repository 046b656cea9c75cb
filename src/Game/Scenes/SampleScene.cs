namespace Orvantis.Game;

/// <summary>The game itself: the title, the field and all screens. Roots come into play in this order.</summary>
static class SampleScene
{
    [AtLoad]
    static void Define() => Scene.Define("SampleScene",
        ScreenServices.Build, Managers.Build, Field.Build, GameCanvas.Build, TravelCanvas.Build, OverlayCanvas.Build,
        AdCard.Build, AdRewardManager.Build, TitleCanvas.Build);
}
