namespace Orvantis.Game;

static class TitleLogo
{
    public static SceneObject Build() => new("Logo")
    {
        UiRect = UiRect.OnBoard(30, 96, 632, 240),
        Children =
        [
            Plate("UI/logo").At(0, 0, 632, 152),
            Column(UiRect.At(0, 162, 632, 72),
                Text("오르반티스", 28, align: Align.Center, ink: true).With(new OtherLetters()),
                Text("이능의 도시, 틈새 너머로", 18, Palette.Second, Align.Center, ink: true)).Spaced(2),
        ],
    };
}

/// <summary>Says the name once more only to those who read other letters than the logo's.</summary>
sealed class OtherLetters : Component
{
    public override void OnCreate() => SceneObject.Active = Need<Label>().Text != "Orvantis";
}
