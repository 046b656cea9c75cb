namespace Orvantis.Game;

/// <summary>The title, until play starts.</summary>
static class TitleCanvas
{
    public static SceneObject Build() => new("CanvasTitle")
    {
        Components = [new Canvas { Order = GameCanvas.TitleOrder }],
        Children = [TitlePicture.Build(), TitleLogo.Build()],
    };
}
