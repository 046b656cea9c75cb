namespace Orvantis.Game;

static class TitleLogo
{
    public static SceneObject Build() => new("Logo")
    {
        UiRect = UiRect.OnBoard(30, 96, 632, 240),
        Children =
        [
            Plate("UI/logo").At(0, 0, 632, 152),
            Text("오르반티스", 28, align: Align.Center, ink: true).At(0, 162, 632, 40),
            Text("이능의 도시, 틈새 너머로", 18, Palette.Second, Align.Center, ink: true).At(0, 204, 632, 28),
        ],
    };
}
