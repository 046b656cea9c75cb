/*
 * Registers the loading scene with a factory for its manager object and one for its canvas. The
 * canvas shows the title picture, the logo and a gauge whose parts are handed to the loading
 * component.
 */
namespace Orvantis.Game;

/// <summary>The first scene: the title picture with the bar of what still loads.</summary>
static class LoadingScene
{
    [AtLoad]
    static void Define() => Scene.Define("LoadingScene", () => new("LocalizeManager") { Components = [new LocalizeManager()] }, BuildCanvas);

    static SceneObject BuildCanvas()
    {
        // Made before the gauge, because Gauge writes its image and label straight into this
        // component's fields.
        var loading = new LoadingSceneComponent();
        var bar = Gauge(out loading.imageProgress, out loading.textProgress, 308, 28);
        loading.textProgress.Size = 15;
        // The bar starts empty.
        loading.imageProgress.Fill = 0;
        return new("CanvasLoading")
        {
            Components = [new Canvas(), loading],
            Children = [TitlePicture.Build(), TitleLogo.Build(), bar.OnBoard(192, 500)],
        };
    }
}
