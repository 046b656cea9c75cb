namespace Orvantis.Game;

/// <summary>The first scene: the title picture with the bar of what still loads.</summary>
static class LoadingScene
{
    [AtLoad]
    static void Define() => Scene.Define("LoadingScene", BuildCanvas);

    static SceneObject BuildCanvas()
    {
        var bar = Gauge(out var imageProgress, out var textProgress, width: 420, height: 26);
        return new("CanvasLoading")
        {
            Components = [new Canvas()],
            Children =
            [
                TitlePicture.Build(),
                TitleLogo.Build(),
                bar.OnBoard(137, 540, 420, 26),
            ],
        };
    }
}
